import { events } from "@/engine";

/*
 * Makes the managers, and ends them with what they belong to: a player's with their account, so
 * that nobody sees what another one left, those of the device never.
 */

type Forget = () => void;

const accountsOwn: Forget[] = [];
const devicesOwn: Forget[] = [];
let account = "";

/**
 * `static readonly getInstance = ofAccount(() => new MailManager());` Made when first asked for,
 * and anew for each account.
 */
export const ofAccount = <T extends object>(make: () => T): (() => T) => keep(make, accountsOwn);

/** The same for sound, host and login data. Only tests begin anew. */
export const ofDevice = <T extends object>(make: () => T): (() => T) => keep(make, devicesOwn);

function keep<T extends object>(make: () => T, owned: Forget[]): () => T {
  let instance: T | null = null;
  owned.push(() => {
    if (instance) events.offOwner(instance);
    instance = null;
  });
  return () => {
    instance ??= make();
    return instance;
  };
}

/**
 * For what is exported itself: `make` assigns it, now and for each account.
 *
 *     export let marks: Marks;
 *     forEachAccount(() => (marks = new Marks()));
 */
export function forEachAccount<T extends object>(make: () => T): void {
  let instance = make();
  accountsOwn.push(() => {
    events.offOwner(instance);
    instance = make();
  });
}

/** For values of the device that stand by themselves: gives them what they begin with. */
export function atStart(begin: () => void): void {
  devicesOwn.push(begin);
  begin();
}

/** At each login. Whoever logs in again finds all as it was. */
export function enterAccount(id: string): void {
  if (id !== account) forgetAccount();
  account = id;
}

function forgetAccount(): void {
  for (const forget of accountsOwn) forget();
}

/** As after a start of the client, for tests. */
export function forgetEverything(): void {
  account = "";
  forgetAccount();
  for (const forget of devicesOwn) forget();
}
