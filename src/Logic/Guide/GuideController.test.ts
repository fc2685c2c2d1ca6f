/*
 * Runs tutorial tasks over an empty scene with a few buttons and checks what can be touched and
 * how the tasks end. Scene, guide and both records are made anew before each test. Buttons write
 * their names to `pressed`; the end of a task adds an entry to `ends`, which is undefined for
 * success and the reason otherwise. Time passes through `run`, so a command needs a short run
 * before its mask or text can be expected.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { after, type Node } from "@/engine";
import { fitScreen } from "@/engine/screen";
import { button, scrollArea } from "@/kit";
import { prepareClient } from "@/testing/client";
import { openGuide } from "@/testing/guide";
import { logIn } from "@/testing/player";
import { drag, emptyScene, run, tap, textOf } from "@/testing/stage";
import { Command } from "./Command";
import { Dialogue } from "./Dialogue";
import { GuideController } from "./GuideController";
import type { CommandRecord, GuideStepRecord } from "./GuideTask";
import { click, either, frame, inTurn, remark, say, together } from "./scripting";

let scene: Node;
let guide: GuideController;
let pressed: string[];
/** How the last task ended. */
let ends: unknown[];

beforeAll(prepareClient);
beforeEach(() => {
  logIn();
  scene = emptyScene();
  guide = openGuide();
  pressed = [];
  ends = [];
});
// One test makes the screen taller; this sets the size back for the next.
afterEach(() => fitScreen(640, 1136));

/**
 * The name serves as the node's name too, by which both `tap` and the commands find it.
 */
const addButton = (name: string, y: number) =>
  button(scene, name, { name, x: 320, y, click: () => pressed.push(name) });

/**
 * Every call of the callback is kept, so a task that ended twice would show two entries.
 */
const start = (...steps: GuideStepRecord[]) =>
  guide.runTask({ name: "test", steps }, 1, (failure) => ends.push(failure));
const command = (record: CommandRecord) => start({ command: record });

test("only what the finger points at can be touched, and it does what it always does", async () => {
  addButton("wanted", 300);
  addButton("other", 600);
  command(click("wanted"));
  await run(0.1);
  expect(() => tap("other")).toThrow("lies on top");
  tap("wanted");
  expect([pressed, ends]).toEqual([["wanted"], [undefined]]);
  tap("other");
  expect(pressed).toEqual(["wanted", "other"]);
});

test("what comes into view as the screen grows is blocked as well", async () => {
  addButton("wanted", 300);
  // Above the 1136 of the usual screen; it comes into view when the height grows to 1385.
  addButton("above", 1300);
  command(click("wanted"));
  await run(0.1);
  fitScreen(640, 1385);
  expect(() => tap("above")).toThrow("lies on top");
  tap("wanted");
  expect(pressed).toEqual(["wanted"]);
});

// Ten rows of 130 make 1300 in a view of 400, so 900 is the far end. Without gaps `row5` starts at
// 650: below the view at 0, above it at 900.
test.each([0, 900])("what the player has scrolled away comes back (from %i)", async (offset) => {
  const list = scrollArea(scene, { x: 320, y: 500, width: 300, height: 400 });
  for (let i = 0; i < 10; i++)
    button(list.content, "", {
      name: `row${i}`,
      height: 130,
      click: () => pressed.push(`row${i}`),
    });
  await run(0.1);
  list.scrollTo({ y: offset });
  await run(0.1);
  command(click("row5"));
  await run(0.1);
  // Tries to scroll the row away while the finger points at it. The tap a second later works only
  // if it has come back.
  await drag("row5", 0, 300);
  await run(1);
  tap("row5");
  expect(pressed).toEqual(["row5"]);
});

test("a node is waited for until it shows", async () => {
  command(click("late"));
  await run(1);
  const { node } = addButton("late", 300);
  // The node exists now, but as long as it is inactive the command must go on waiting.
  node.active = false;
  await run(0.2);
  expect(ends).toEqual([]);
  node.active = true;
  await run(0.2);
  tap("late");
  expect(ends).toEqual([undefined]);
});

test("what was to be blocked for ever is free after ten seconds", async () => {
  addButton("other", 600);
  // A step with no command has nothing that could end it, so the block has to give way by time: it
  // holds at 9 and is gone at 10.1.
  start({ onStart: () => {} });
  await run(9);
  expect(() => tap("other")).toThrow("lies on top");
  await run(1.1);
  tap("other");
  expect(pressed).toEqual(["other"]);
});

test("a step that fails ends the task; what it had put up goes, and no late word counts", async () => {
  addButton("wanted", 300);
  const later: string[] = [];
  start(
    {
      command: together(remark(101), frame("wanted"), click("wanted"), {
        cmd: Command.Custom,
        // Fails after 1 while the click is still being waited for.
        args: (done) => after(1, () => done("no use")),
      }),
      onEnd: () => later.push("end hook"),
    },
    { onStart: () => later.push("next step") },
  );
  await run(0.5);
  // The dialogue's box and the frame. The finger isn't among the hints.
  expect(guide.hints.children).toHaveLength(2);
  await run(0.6);
  expect([ends, guide.hints.children, GuideController.isGuiding()]).toEqual([
    ["no use"],
    [],
    false,
  ]);
  // The button works again, but this touch must neither end the task a second time nor start the
  // end hook or the next step.
  tap("wanted");
  await run(0.1);
  expect([ends, later]).toEqual([["no use"], []]);
});

test("one touch leads on from what is shown as a picture, on the picture as well", async () => {
  command(say(304));
  await run(0.1);
  // Text 304 is shown as a picture, which `Dialogue` counts as complete from the start. With no
  // text waiting, the first touch closes the box and ends the command.
  tap(guide.hints.getBelow(Dialogue)!.bossPicture.toWorld());
  expect(ends).toEqual([undefined]);
});

test("a cancelled task never goes on", async () => {
  addButton("wanted", 300);
  start({ delayTime: 1, command: click("wanted") });
  // Cancelled halfway through the delay. The clock then runs to 1.5, past the moment at which the
  // finger would have come.
  await run(0.5);
  GuideController.CancelGuide();
  expect(String(ends[0])).toBe("Error: Guide Cancelled");
  await run(1);
  expect(guide.finger.active).toBe(false);
});

test("what a cancelled task was waiting for isn't looked for any more", async () => {
  const find = vi.spyOn(scene, "find");
  command(click("late"));
  await run(0.5);
  expect(find).toHaveBeenCalledWith("late", true);
  GuideController.CancelGuide();
  // Forgets the searches made before the cancelling, so that the last check sees later ones alone.
  find.mockClear();
  await run(0.5);
  expect(find).not.toHaveBeenCalled();
});

const groups: [string, (...records: CommandRecord[]) => CommandRecord, string[], string[]][] = [
  ["one after the other", inTurn, ["a", "b"], []],
  ["all, in any order", together, ["a", "b"], ["b", "a"]],
];

test.each(groups)("a group asks for %s", async (_, group, order) => {
  addButton("a", 300);
  addButton("b", 600);
  command(group(click("a"), click("b")));
  for (const name of order) {
    await run(0.1);
    // In a group of clicks the mask leaves one node free at most, so it is taken away to let the
    // other be tapped. The check that follows shows that the group isn't through before its last
    // tap.
    guide.touchMask.hide();
    expect(ends).toEqual([]);
    tap(name);
  }
  expect(ends).toEqual([undefined]);
});

test("either of two buttons will do", async () => {
  // There is no button `a`: the search for it must not keep `b` from ending the group.
  addButton("b", 600);
  command(either(click("a"), click("b")));
  await run(0.1);
  tap("b");
  expect(ends).toEqual([undefined]);
});

test("a text is read by touches: one shows all of it, the next leads on", async () => {
  command(say(106, 107));
  await run(0.1);
  const texts: string[] = [];
  // Touch 0 completes the first text, 1 leads to the second, 2 completes that and 3 closes the
  // box. So the texts are read after the even touches, and the task may not end before the fourth.
  for (let i = 0; i < 4; i++) {
    expect(ends).toEqual([]);
    tap("GuideDialogue");
    await run(0.05);
    if (i % 2 === 0) texts.push(textOf("GuideDialogue"));
  }
  expect(texts[0]).toContain("英雄会自动攻击敌人");
  expect(texts[1]).toContain("银币");
  expect(ends).toEqual([undefined]);
});

test("a remark stays, and lets the touch through that it asks for", async () => {
  addButton("wanted", 300);
  let hasEnded = false;
  const onEnd = () => {
    hasEnded = true;
  };
  start({ command: together(remark(101), click("wanted")), onEnd });
  await run(0.1);
  // The touch reaches the button and the box. The box isn't modal and has no further text, so
  // `Dialogue` completes the text and reports at once, without closing.
  tap("wanted");
  await run(0.1);
  // One touch has done both.
  expect([pressed, hasEnded]).toEqual([["wanted"], true]);
  expect(textOf("GuideDialogue")).toContain("召唤");
});
