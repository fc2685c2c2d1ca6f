/*
 * Runs the recorder on a scene with a single button and reads its draft back from the console.
 */
import { beforeAll, expect, test, vi } from "vitest";
import { addPart, Label } from "@/engine";
import { button } from "@/kit";
import { prepareClient } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap } from "@/testing/stage";
import { GuideRecorder } from "./GuideRecorder";

beforeAll(prepareClient);

test("what is tapped while it records comes out as the draft of a lesson", async () => {
  logIn();
  const scene = emptyScene("MainScene");
  const recorder = addPart(scene, GuideRecorder, {}, (_, root) => ({
    recordText: root.add(Label),
  }));
  button(scene, "战斗", { name: "btnFight", x: 320, y: 300 });
  const printed = vi.spyOn(console, "log");
  tap("btnFight");
  // Starts recording, so the tap before it is left out and the delay counts from here.
  recorder.onRecordClick();
  await run(2);
  tap("btnFight");
  recorder.onRecordClick();
  // Recording has stopped by now: a second entry in the draft would mean that this tap was still
  // noted.
  tap("btnFight");
  const [, json] = printed.mock.calls.at(-1)!;
  expect(JSON.parse(json)).toEqual([
    {
      desc: "点击MainScene/btnFight",
      command: { cmd: "finger", args: "MainScene/btnFight" },
      delay: expect.closeTo(2, 1),
    },
  ]);
});
