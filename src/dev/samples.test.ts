import { beforeAll, expect, test } from "vitest";
import { runningScene } from "@/engine";
import { prepareClient } from "@/testing/client";
import { run } from "@/testing/stage";
import { sampleNames, showSample } from "./samples";

beforeAll(prepareClient);

/* Any error in a hook, listener, timer or action fails the test: see `stage.ts`. */
test.each(await sampleNames())("%s opens without an error", async (name) => {
  const opening = showSample(name);
  opening.catch(() => {});
  // Some wait for their first frame before they go on.
  await run(0.5);
  await opening;
  expect(runningScene()?.children.length).toBeGreaterThan(1);
});
