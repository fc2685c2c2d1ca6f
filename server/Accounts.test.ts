/*
 * Tests logins that overlap, and accounts that outlive a restart. Many calls are started without
 * waiting for them, since the outcome depends on the order in which `Accounts` gives them their
 * turn. Counters such as `made` and `done` show how far a flood has come when somebody else is
 * served.
 */
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { readFile } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { expect, test } from "vitest";
import { pass } from "@/testing/clock";
import { Accounts } from "./Accounts";
import { Store } from "./Store";

test("of two who take a new name at once, one gets it", async () => {
  const accounts = new Accounts();
  // Both find the name free and queue up. The second then finds it taken, goes on as a login to
  // the new account, and fails on its different password.
  const ids = await Promise.all(["one", "other"].map((word) => accounts.logIn("小明", word)));
  expect(ids.filter((id) => id !== null)).toHaveLength(1);
});

test("whoever guesses passwords gets a few tries a minute, even all at once", async () => {
  const accounts = new Accounts();
  const id = await accounts.logIn("小明", "secret");
  // The first guess starts at once and the others wait, the latest first: 1, 5, 4, 3, 2 use up the
  // five tries, so the right password comes sixth and is refused as well.
  const guesses = ["1", "secret", "2", "3", "4", "5"].map((guess) => accounts.logIn("小明", guess));
  expect(await Promise.all(guesses)).toEqual(guesses.map(() => null));
  expect(await accounts.logIn("小红", "secret")).not.toBeNull();
  // The count begins anew once a full minute has passed since its first guess.
  pass(60);
  expect(await accounts.logIn("小明", "secret")).toBe(id);
});

test("who has an account doesn't wait for a flood of new ones", async () => {
  const accounts = new Accounts();
  const id = await accounts.logIn("小明", "secret");
  let made = 0;
  const flood = Array.from({ length: 20 }, (_, i) =>
    accounts.logIn(`flood${i}`, "x").then(() => made++),
  );
  // New accounts queue apart from known ones, so this waits for one password only, while the flood
  // has made a few at most.
  expect(await accounts.logIn("小明", "secret")).toBe(id);
  expect(made).toBeLessThan(10);
  await Promise.all(flood);
  expect(made).toBe(20);
});

test("whoever has hung up gets no account, and keeps nobody waiting", async () => {
  const accounts = new Accounts();
  // Nobody waits for these, so each gives null before any password is hashed.
  const flood = Array.from({ length: 50 }, (_, i) => accounts.logIn(`flood${i}`, "x", () => false));
  expect(await accounts.logIn("小明", "secret")).not.toBeNull();
  expect(new Set(await Promise.all(flood))).toEqual(new Set([null]));
});

test("accounts that an older version kept in one record outlive it, and each gets its own", async () => {
  const folder = mkdtempSync(join(tmpdir(), "accounts-"));
  const together = join(folder, "accounts.json");
  const start = () => {
    const store = new Store(folder);
    const accounts = new Accounts(store);
    store.commit();
    return accounts;
  };
  const first = start();
  const id = (await first.logIn("小明", "secret"))!;
  const own = join(folder, "accounts", `${id}.json`);
  // Rebuilds the old form: the name becomes the key under which the rest of the account lies, and
  // the account's own file goes.
  const { name, ...account } = JSON.parse(readFileSync(own, "utf8"));
  const { key } = JSON.parse(readFileSync(together, "utf8"));
  rmSync(own);
  writeFileSync(together, JSON.stringify({ key, accounts: { [name]: account } }));
  // The first start takes the account from the common record, the second from its own. Equal
  // tokens show that the key was kept.
  for (const _ of ["converted", "read again"]) {
    const accounts = start();
    expect(accounts.tokenOf(id)).toBe(first.tokenOf(id));
    expect(await accounts.logIn("小明", "secret")).toBe(id);
  }
  expect(readFileSync(together, "utf8")).not.toContain("小明");
  rmSync(folder, { recursive: true });
});

test("whoever logs in to many accounts at once keeps neither others nor files waiting", async () => {
  const accounts = new Accounts();
  const names = Array.from({ length: 12 }, (_, i) => `own${i}`);
  await Promise.all(["me", ...names].map((name) => accounts.logIn(name, "x")));
  let [done, isThere] = [0, true];
  const flood = [...names, ...names, ...names].map((name) =>
    accounts.logIn(name, "x", () => isThere).then(() => done++),
  );
  // Hashing and reading files share Node's few threads; this read ends only if the flood leaves
  // one free.
  await readFile("package.json");
  expect(await accounts.logIn("me", "x")).not.toBeNull();
  expect(done).toBeLessThan(10);
  // Those still waiting now end without hashing, which keeps the test short.
  isThere = false;
  await Promise.all(flood);
});
