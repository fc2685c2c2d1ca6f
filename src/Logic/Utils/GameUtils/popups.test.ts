/*
 * Drives the opening and closing of pop-ups and the floating notices on a scene that is emptied
 * before each test. Two small layouts are registered once under test paths; the tests open them by
 * path, let time pass with `run`, and then look at nodes, callbacks or messages sent through
 * `Net`. Some outcomes depend on how far an opening or closing has got, so the durations are part
 * of what is checked.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { addNode, type Node, prefab, runningScene, screen } from "@/engine";
import { button, panel } from "@/kit";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { addPrefab, prepareClient } from "@/testing/client";
import { emptyScene, find, run, tap, textOf } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { PopLayer } from "../PopLayer";
import { GetPopLayer, ShowTips, ShowTipsOfCustomString, showPopLayer, showPopLayerV2 } from ".";

class Note extends PopLayer {
  window!: Node;
}

const PATH = "prefab/test/Note";
const OTHER_PATH = "prefab/test/Other";

beforeAll(async () => {
  await prepareClient();
  for (const path of [PATH, OTHER_PATH]) {
    const note = prefab(Note, { width: 640, height: 1136 }, (it, root) => {
      const window = panel(root, { width: 400, height: 300 });
      button(window, "close", { name: "close", y: -100, click: () => it.onClickClosed() });
      return { window };
    });
    note.path = path;
    addPrefab(path, note);
  }
});

let scene: Node;
beforeEach(() => {
  scene = emptyScene();
});

/**
 * The extra 0.2 seconds let the opening run on. The result is non-null only while PATH is
 * registered and the scene stays the same during the load.
 */
async function open(): Promise<Note> {
  const note = await showPopLayerV2(PATH, Note);
  await run(0.2);
  return note!;
}

test("a pop-up covers the screen with its mask, and its opening is told", async () => {
  const opened = vi.fn();
  Net.listenLoaclMessage(LOCAL_MESSAGE.PopLayer, opened, scene);
  const note = await open();
  expect(opened).toHaveBeenCalledWith("prefab_test_Note");
  // A root of 640 by 1136 with its anchor at 0.5 is put at 320, 568, which brings its lower left
  // corner to 0, 0.
  expect(note.node.worldBox()).toMatchObject({ x: 0, y: 0, width: screen.width });
  expect(note.mGrayNode).toMatchObject({ opacity: 204, color: "#000000" });
  expect(GetPopLayer(PATH)).toBe(note.node);
});

test("opening it again hands out the open one, also when two calls overlap", async () => {
  // Neither call finds an open node at its start, so both load and build; the later one then finds
  // the first one's node by name and drops its own.
  const [first, second] = await Promise.all([showPopLayer(PATH), showPopLayer(PATH)]);
  expect(first).toBe(second);
  expect(await showPopLayer(PATH)).toBe(first);
  expect(scene.children).toHaveLength(1);
});

test("what opens lies in front of what is open, and so does one that is asked for again", async () => {
  const order = () => {
    scene.sortChildren();
    return scene.children.map(({ name }) => name);
  };
  await ShowTipsOfCustomString("told before");
  await showPopLayerV2(PATH, Note, false, 1100);
  // Asked for at 0, it is raised to the 1100 of the open Note; left at 0 it would lie behind.
  await showPopLayer(OTHER_PATH);
  expect(order()).toEqual(["prefab_test_Note", "prefab_test_Other", "BlackTips"]);
  await showPopLayer(PATH);
  expect(order()).toEqual(["prefab_test_Other", "prefab_test_Note", "BlackTips"]);
});

test("one that still loads when the scene changes doesn't open in the next", async () => {
  const late = showPopLayer(PATH);
  // Replaced while the load is pending: `showPopLayer` compares the scene it started in with the
  // running one and then answers null.
  const next = emptyScene();
  expect([await late, next.children]).toEqual([null, []]);
});

test("while it closes, the same path opens a new one", async () => {
  const note = await open();
  note.hide();
  expect(GetPopLayer(PATH)).toBeNull();
  const next = await showPopLayerV2(PATH, Note);
  expect(next).not.toBe(note);
  await run(0.2);
  expect([note.valid, next?.valid]).toEqual([false, true]);
});

test("what is on it can't be pressed while it closes", async () => {
  const note = await open();
  const pressed = vi.fn();
  const { node } = button(note.window, "yes", {
    click: () => {
      pressed();
      note.hide();
    },
  });
  // No time passes between the two taps, so the second arrives when the closing has only just
  // begun.
  tap(node);
  tap(node);
  expect(pressed).toHaveBeenCalledTimes(1);
});

test("a touch beside the window closes it, one on the window doesn't", async () => {
  const note = await open();
  const closed = vi.fn();
  note.setCloseCallBack(closed);
  tap(note.window);
  await run(0.2);
  expect(note.valid).toBe(true);
  // The window is 400 by 300, so a point 300 to the left and 500 up lies outside it, yet still on
  // the 640 by 1136 root.
  const corner = addNode(note.node, { x: -300, y: 500, width: 10, height: 10 });
  tap(corner);
  await run(0.2);
  expect([note.valid, closed.mock.calls.length]).toEqual([false, 1]);
});

test("the second tap of a double tap on its button doesn't close what the first opened", async () => {
  const note = await showPopLayerV2(PATH, Note);
  // At 0.25 seconds a touch on the mask is still ignored; in the test above it comes after 0.4
  // seconds and closes.
  await run(0.25);
  if (note) tap(addNode(note.node, { x: -300, y: 500, width: 10, height: 10 }));
  await run(0.2);
  expect(note?.valid).toBe(true);
});

test("the close button also takes floating tips along; the callback runs once", async () => {
  const note = await open();
  const closed = vi.fn();
  const tipsClosed = vi.fn();
  note.setCloseCallBack(closed);
  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyClosedItemTips, tipsClosed, scene);
  tap("close");
  await run(0.2);
  expect([closed.mock.calls.length, tipsClosed.mock.calls.length]).toEqual([1, 1]);
});

test("one that is closed while it opens leaves no mask behind, and closes once", async () => {
  const note = (await showPopLayerV2(PATH, Note))!;
  const hidden = vi.spyOn(note, "hideNotifyLocalMsg");
  await run(0.1);
  note.hide();
  await run(0.05);
  // This call comes 0.05 seconds into the closing and must not start it over: another 0.05 later
  // the node is gone.
  note.hide();
  expect(note.mGrayNode).toBeNull();
  await run(0.05);
  expect([note.valid, hidden.mock.calls.length]).toEqual([false, 1]);
});

test("one message closes every open pop-up", async () => {
  const note = await open();
  Net.pushLoaclMessage(LOCAL_MESSAGE.Localmsg_Close_Pop);
  await run(0.2);
  expect(note.valid).toBe(false);
});

test("a path without a pop-up ends softly", async () => {
  expect(await showPopLayerV2("prefab/Nowhere", Note)).toBeNull();
  expect(runningScene()).toBe(scene);
});

test("at most six notices show; the oldest makes room; each goes by itself", async () => {
  for (let i = 1; i <= 7; i++) {
    ShowTipsOfCustomString(`notice ${i}`);
    await run(0.05);
  }
  // Seven notices at 0.05 seconds each take 0.35, too short for one to expire, so the first was
  // pushed out by the seventh.
  expect(textOf("BlackTips")).toBe([2, 3, 4, 5, 6, 7].map((i) => `notice ${i}`).join("\n"));
  await run(2.5);
  expect(textOf("BlackTips")).toBe("");
});

test("a text that still shows isn't shown twice, and leaves no gap where it was", async () => {
  for (const text of ["a", "b", "c", "b"]) {
    ShowTipsOfCustomString(text);
    await run(0.3);
  }
  expect(textOf("BlackTips")).toBe("a\nc\nb");
  const heights = find("BlackTips").children.map(({ y }) => y);
  // Rows are 84 apart with the newest at 0. Had the older "b" left its gap, "a" would stand at 252
  // instead of 168.
  expect(heights).toEqual([168, 84, 0]);
});

test("two first notices at once share one column; a key without a text shows none", async () => {
  useRows({ TipsTable: { LoginSuccess: "" } });
  await Promise.all([
    ShowTipsOfCustomString("a"),
    ShowTipsOfCustomString("b"),
    ShowTips("LoginConnErr"),
  ]);
  expect(scene.children).toHaveLength(1);
  expect(textOf("BlackTips")).toBe("a\nb");
});
