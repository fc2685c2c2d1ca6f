/*
 * Runs Store on a real temporary folder, and compares the files there with what the store itself
 * reads. Records are marked with touch and written by commit; a kill is played by leaving a commit
 * file behind and making a new Store on the same folder. The later tests put damaged or older
 * files there first, to tell load, which begins anew, from read, which throws.
 */
import {
  existsSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmdirSync,
  rmSync,
  writeFileSync,
} from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Store } from "./Store";

let folder: string;
let errors: ReturnType<typeof vi.spyOn>;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), "store-"));
  // Keeps expected complaints out of the output, and lets the tests count them.
  errors = vi.spyOn(console, "error").mockImplementation(() => {});
});
afterEach(() => {
  errors.mockRestore();
  rmSync(folder, { recursive: true });
});

const fileOf = (name: string) => join(folder, `${name}.json`);
const textIn = (name: string) =>
  existsSync(fileOf(name)) ? readFileSync(fileOf(name), "utf8") : null;

/**
 * All are marked before the one commit. Two or more texts go into commit.json first; a single one
 * is written straight to its file, unless a commit file is still there.
 */
function write(store: Store, texts: Record<string, string | null>): void {
  for (const [name, text] of Object.entries(texts)) store.touch(name, () => text);
  store.commit();
}

test("a commit writes what was marked, as it is then, and removes what is gone", () => {
  const store = new Store(folder);
  write(store, { "players/u1": "1", chat: "2" });
  let text = "3";
  store.touch("chat", () => text);
  text = "4";
  // A read asks the waiting function, and so is ahead of the file until the commit.
  expect([textIn("chat"), store.read("chat", Number)]).toEqual(["2", 4]);
  // Chat is still marked from above, so this commit removes one record and writes the other.
  write(store, { "players/u1": null });
  expect([textIn("chat"), store.list("players"), readdirSync(folder)]).toEqual([
    "4",
    [],
    ["chat.json", "players"],
  ]);
});

test("what a kill cut off holds after the next start, all of it", () => {
  writeFileSync(fileOf("one"), "old");
  writeFileSync(fileOf("gone"), "old");
  writeFileSync(fileOf("commit"), JSON.stringify({ one: "new", other: "new", gone: null }));
  const store = new Store(folder);
  // The constructor marks all that the commit file holds and commits it, and removes that file
  // once the rest is in place.
  expect(["one", "other", "gone", "commit"].map(textIn)).toEqual(["new", "new", null, null]);
  expect(store.read("one", String)).toBe("new");
});

test("what can't be written holds up nothing, is tried again, and never brings back what is older", () => {
  const store = new Store(folder);
  // A folder in the file's place makes writing this one record fail.
  mkdirSync(fileOf("blocked"));
  write(store, { blocked: "1", free: "1" });
  // The blocked record is still marked, so the commit file is made anew with both. Had it kept
  // free as 1, the next start would put that over the 2.
  write(store, { free: "2" });
  expect([textIn("free"), store.read("blocked", String)]).toEqual(["2", "1"]);
  // Both commits failed on it, but a name that has failed is complained of once.
  expect(errors).toHaveBeenCalledOnce();
  // Killed now, it finds both at the next start.
  rmdirSync(fileOf("blocked"));
  new Store(folder);
  expect(["free", "blocked", "commit"].map(textIn)).toEqual(["2", "1", null]);
  // The first store doesn't know that the other has finished its work: it writes the same texts
  // again, which must change nothing.
  store.commit();
  expect(["free", "blocked", "commit"].map(textIn)).toEqual(["2", "1", null]);
});

test("a record that fails to make its text holds up no other", () => {
  const store = new Store(folder);
  // The error comes while texts are gathered, so this record is left out of the commit and stays
  // marked.
  store.touch("broken", () => {
    throw new Error("no text");
  });
  write(store, { sound: "1" });
  expect(textIn("sound")).toBe("1");
});

const fresh = { since: 5, bets: {}, last: null };

// The first two don't parse. The others do, but aren't of the same kind as the fresh state, at the
// top or in a field.
test.each([
  ["half", '{"since":7,"be'],
  ["empty", ""],
  ["null", "null"],
  ["a list", "[]"],
  ["with one of another kind", '{"since":7,"bets":[],"last":null}'],
])("shared state that is %s is put aside, and begins anew", (_, text) => {
  writeFileSync(fileOf("state"), text);
  expect(new Store(folder).load("state", fresh)).toBe(fresh);
  const [aside] = readdirSync(folder);
  expect(readFileSync(join(folder, aside!), "utf8")).toBe(text);
  expect(errors.mock.calls.join()).toContain(aside);
});

test("shared state from before a field was added has it from then on, however deep it lies", () => {
  writeFileSync(fileOf("state"), '{"since":7,"bets":{"u1":3}}');
  const first = { ...fresh, bets: { total: 0 }, news: ["first"] };
  const state = new Store(folder).load("state", first);
  expect(state).toEqual({ since: 7, bets: { u1: 3, total: 0 }, last: null, news: ["first"] });
  // What was filled in must be a copy, or a change to the state would also change the fresh one.
  state.news.push("second");
  expect(first.news).toEqual(["first"]);
});

test("what must not begin anew stays where it is", () => {
  writeFileSync(fileOf("accounts"), "{");
  expect(() => new Store(folder).read("accounts", JSON.parse)).toThrow(fileOf("accounts"));
  expect(textIn("accounts")).toBe("{");
});
