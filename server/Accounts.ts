import { createHmac, randomBytes, randomInt, scrypt, timingSafeEqual } from "node:crypto";
import { promisify } from "node:util";
import { Store } from "./Store";
import { now } from "./time";

interface Account {
  readonly name: string;
  readonly id: string;
  readonly salt: string;
  readonly password: string;
}

/** The record that has the key, and the folder with one for each account. */
const RECORD = "accounts";

/** So many wrong passwords a minute are mistakes; beyond them, no other is tried. */
const MISTAKES = 5;
const MINUTE = 60;

/**
 * One password at a time, since the machine reads files by the same few threads. Who came last comes
 * first: a flood waits behind whoever comes after it.
 */
class Turns {
  private isTaken = false;
  private readonly waiting: (() => void)[] = [];

  async take<T>(run: () => Promise<T>): Promise<T> {
    while (this.isTaken) await new Promise<void>((go) => this.waiting.push(go));
    this.isTaken = true;
    return run().finally(() => {
      this.isTaken = false;
      this.waiting.pop()?.();
    });
  }
}

/** Who may play. */
export class Accounts {
  /** Signs the tokens; kept, so that they outlive the server. */
  private readonly key: Buffer;
  private readonly byName = new Map<string, Account>();
  private readonly ids = new Set<string>();
  /** By name: the wrong passwords of a minute, and the one that is being looked at. */
  private readonly guesses = new Map<string, { count: number; readonly since: number }>();

  /** Who has an account doesn't wait for new ones. */
  private readonly newcomers = new Turns();
  private readonly known = new Turns();

  constructor(private readonly store = new Store()) {
    const saved = read(store, RECORD, parse);
    this.key = saved?.key ?? randomBytes(32);
    for (const record of store.list(RECORD)) this.add(read(store, record, parseAccount)!);
    // Older versions kept all in one record.
    for (const account of saved?.accounts ?? []) this.save(account);
    if (saved?.accounts.length !== 0)
      store.touch(RECORD, () => JSON.stringify({ key: this.key.toString("hex") }));
  }

  /**
   * The id of the account, or null if the password is wrong, or there were too many wrong ones. A
   * new name makes a new account, unless nobody waits for it any more when its turn comes.
   */
  async logIn(name: string, password: string, isAwaited = () => true): Promise<string | null> {
    if (!this.byName.has(name)) {
      const id = await this.newcomers.take(() => this.make(name, password, isAwaited));
      if (id) return id;
    }
    const account = this.byName.get(name);
    if (!account) return null;
    return this.known.take(async () => {
      // Whoever has hung up learns nothing from it: no guess.
      if (!isAwaited() || !this.mayGuess(name)) return null;
      if (!isSame(await hash(password, account.salt), account.password)) return null;
      this.guesses.delete(name);
      return account.id;
    });
  }

  /** Whoever has it may play as this account. */
  tokenOf(id: string): string {
    return createHmac("sha256", this.key).update(id).digest("hex");
  }

  isToken(id: string, token: string): boolean {
    return isSame(token, this.tokenOf(id));
  }

  /** Null if nobody waits for it, or somebody else has taken the name meanwhile. */
  private async make(
    name: string,
    password: string,
    isAwaited: () => boolean,
  ): Promise<string | null> {
    if (!isAwaited() || this.byName.has(name)) return null;
    const salt = randomBytes(16).toString("hex");
    const hashed = await hash(password, salt);
    if (this.byName.has(name)) return null;
    const id = this.freeId();
    this.save({ name, id, salt, password: hashed });
    this.store.commit();
    return id;
  }

  private mayGuess(name: string): boolean {
    const known = this.guesses.get(name);
    const guess = known && now() - known.since < MINUTE ? known : { count: 0, since: now() };
    this.guesses.set(name, guess);
    return ++guess.count <= MISTAKES;
  }

  private save(account: Account): void {
    this.add(account);
    this.store.touch(`${RECORD}/${account.id}`, () => JSON.stringify(account));
  }

  private add(account: Account): void {
    this.byName.set(account.name, account);
    this.ids.add(account.id);
  }

  private freeId(): string {
    const id = `u${randomInt(1e7, 1e8)}`;
    return this.ids.has(id) ? this.freeId() : id;
  }
}

/** Nobody could get back to their players if the server began anew by itself. */
function read<T>(store: Store, record: string, parse: (text: string) => T): T | null {
  try {
    return store.read(record, parse);
  } catch (cause) {
    const { message } = cause as Error;
    const advice = "Mend it, or put back a copy: without it, whoever it held begins anew.";
    throw new Error(`${message}. It says who may log in. ${advice}`, { cause });
  }
}

function parse(text: string): { key: Buffer; accounts: Account[] } {
  const { key, accounts = {} } = JSON.parse(text);
  if (typeof key !== "string") throw new Error("The key is missing");
  const list = Object.entries<Omit<Account, "name">>(accounts);
  return {
    key: Buffer.from(key, "hex"),
    accounts: list.map(([name, account]) => ({ name, ...account })),
  };
}

function parseAccount(text: string): Account {
  const { name, id, salt, password } = JSON.parse(text);
  if (!name || !id || !salt || !password) throw new Error("Something is missing");
  return { name, id, salt, password };
}

/** Takes a while on purpose, beside the server's other work. */
async function hash(password: string, salt: string): Promise<string> {
  const key = await promisify<string, string, number, Buffer>(scrypt)(password, salt, 32);
  return key.toString("hex");
}

function isSame(a: string, b: string): boolean {
  const [left, right] = [Buffer.from(a), Buffer.from(b)];
  return left.length === right.length && timingSafeEqual(left, right);
}
