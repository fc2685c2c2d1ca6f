/*
 * Steps preloading frame by frame against a source whose paths decide whether a load succeeds,
 * fails or takes 5 milliseconds.
 */
import { expect, test } from "vitest";
import { expectError, run } from "@/testing/stage";
import { Json } from "./files";
import { preload, preloadLimits } from "./preload";
import { addSource } from "./resources";

test("starts as many loads as the limits allow, and goes on when one fails", async () => {
  Object.assign(preloadLimits, { inFlight: 2, startedPerFrame: 1 });
  const started: string[] = [];
  addSource(Json, {
    find: (path) => async () => {
      started.push(path);
      if (path === "bad") throw new Error("broken");
      if (path === "slow") await new Promise<void>((done) => setTimeout(done, 5));
      return new Json(path);
    },
    list: () => [],
  });
  expectError(/broken/);
  const loads = ["slow", "bad", "last"].map((path) => preload(Json, path));
  expect(started).toEqual([]);
  await run(1 / 60);
  expect(started).toEqual(["slow"]);
  await run(0.1);
  // While "slow" may still hold one of the two places, "bad" takes the other and frees it by
  // failing, for "last".
  expect(started).toEqual(["slow", "bad", "last"]);
  // A failed preload resolves to null instead of rejecting.
  expect((await Promise.all(loads)).map((asset) => asset !== null)).toEqual([true, false, true]);
});
