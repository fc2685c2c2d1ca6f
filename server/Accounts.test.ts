import { expect, test } from "vitest";
import { pass } from "@/testing/clock";
import { Accounts } from "./Accounts";

test("of two who take a new name at once, one gets it", async () => {
  const accounts = new Accounts();
  const ids = await Promise.all(["one", "other"].map((word) => accounts.logIn("小明", word)));
  expect(ids.filter((id) => id !== null)).toHaveLength(1);
});

test("whoever guesses passwords gets a few tries a minute, even all at once", async () => {
  const accounts = new Accounts();
  const id = await accounts.logIn("小明", "secret");
  const guesses = ["1", "2", "3", "4", "5"].map((guess) => accounts.logIn("小明", guess));
  expect(await accounts.logIn("小明", "secret")).toBeNull();
  expect(await Promise.all(guesses)).toEqual(guesses.map(() => null));
  expect(await accounts.logIn("小红", "secret")).not.toBeNull();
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
  expect(await accounts.logIn("小明", "secret")).toBe(id);
  expect(made).toBeLessThan(10);
  await Promise.all(flood);
  expect(made).toBe(20);
});
