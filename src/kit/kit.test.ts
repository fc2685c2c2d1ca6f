/*
 * Tests the kit's parts on an empty stage, by tapping nodes found by name and by measuring where
 * they end up. Layout that depends on content is settled by awaiting `run` before measuring. One
 * pop-up template, built on a small recording component, serves two of the tests.
 */
import { afterEach, expect, test } from "vitest";
import { type Button, Component, type Label, type Toggle } from "@/engine";
import { fitScreen } from "@/engine/screen";
import { button, checkBox, label, popup, scrollArea, tab, tabBar, window } from "@/kit";
import { emptyScene, find, run, tap, textOf } from "@/testing/stage";

// One test makes the screen higher; without this the later ones would measure from another middle.
afterEach(() => fitScreen(640, 1136));

/**
 * Stands in for a real dialog: the layout fills its fields, and its handlers note in `calls` which
 * was run.
 */
class ConfirmTips extends Component {
  lblContent!: Label;
  btnOk!: Button;
  calls: string[] = [];

  onClickOk(): void {
    this.calls.push("ok");
  }
  onClickClosed(): void {
    this.calls.push("closed");
  }
}

/**
 * No `close` is given, so the close button falls back to `onClickClosed`.
 */
const confirmTips = popup(ConfirmTips, { title: "提示", size: [560, 420] }, (tips, body) => ({
  lblContent: label(body, { y: 60, width: 480 }),
  btnOk: button(body, "确定", { x: 130, y: -140, click: () => tips.onClickOk() }),
}));

test("a pop-up's layout gives a window that can be closed", () => {
  const scene = emptyScene();
  // Counts taps that get through to a button lying right under the window. It has to stay 0 even
  // after the tap on the window itself.
  let pressedBelow = 0;
  button(scene, "下面", { x: 320, y: 568, click: () => pressedBelow++ });
  const tips = confirmTips.instantiate();
  tips.node.setPosition(320, 568);
  scene.addChild(tips.node);
  tips.lblContent.text = "要离开吗？";
  expect(textOf("window")).toBe("提示\n要离开吗？\n确定");
  tap("btnOk");
  tap("close");
  tap("window");
  expect([tips.calls, pressedBelow]).toEqual([["ok", "closed"], 0]);
});

test("a box is ticked by its text, too, and once by a double tap", async () => {
  const box = checkBox(emptyScene(), { x: 320, y: 568, text: { name: "beside", text: "同意" } });
  await run();
  tap("beside");
  // The second tap follows with no time between and must not untick the box again. After half a
  // second a tap counts once more.
  tap("beside");
  expect(box.checked).toBe(true);
  await run(0.5);
  tap("beside");
  expect(box.checked).toBe(false);
});

test("a pop-up stays in the middle while the window changes its size", () => {
  emptyScene().addChild(confirmTips.instantiate().node);
  // The window is already on the scene when the height changes, so its middle has to move along,
  // to 1400 / 2 = 700.
  fitScreen(640, 1400);
  expect(find("window").toWorld()).toEqual({ x: 320, y: 700 });
});

test("a window without a height is as high as what is on it", async () => {
  const body = window(emptyScene(), { title: "奖励", size: [500], close: () => {} });
  const height = () => find("window").height;
  button(body, "一", { height: 100 });
  await run();
  const before = height();
  const second = button(body, "二", { height: 100 });
  await run();
  // A second button adds its own 100 and a gap of 40.
  expect(height() - before).toBe(140);
  expect(find("close").toWorld().y).toBe(find("window").worldBox().y + height() - 16);
  // A hidden child takes neither room nor gap, so the height goes back to what it was.
  second.node.active = false;
  await run();
  expect(height()).toBe(before);
});

test("a text stands where its side is meant to be", () => {
  const left = label(emptyScene(), { x: 100, y: 50, align: "left", valign: "top", text: "你好" });
  // `y` goes upwards and the box is measured from its lower left corner: with the top at 50 and a
  // height of 30, it begins at 20.
  expect(left.node.worldBox()).toMatchObject({ x: 100, y: 20, width: 48, height: 30 });
});

test("of several tabs one is marked", () => {
  const bar = tabBar(emptyScene(), { x: 320, y: 500 });
  const taps: string[] = [];
  const friends: Toggle = tab(bar, "好友", { checked: true, click: () => taps.push("好友") });
  const followed = tab(bar, "关注", { name: "followed", click: () => taps.push("关注") });
  tap("followed");
  expect([friends.checked, followed.checked, taps]).toEqual([false, true, ["关注"]]);
});

test("what is put on a scroll area lines up from its top, and it scrolls to the last", async () => {
  const view = scrollArea(emptyScene(), { x: 320, y: 500, width: 400, height: 300, spacing: 0 });
  for (let i = 0; i < 5; i++) button(view.content, `${i}`, { name: `row${i}`, height: 100 });
  // Five rows of 100 without gaps are 500 high, and 300 of that is in view, which leaves 200 to
  // scroll.
  expect(view.maxOffset.y).toBe(200);
  expect(find("row0").worldBox()).toMatchObject({ x: 220, y: 550 });
  // The view's last child is the shade at its far end, which shows while there is more to scroll
  // to.
  const endLiesInTheShade = () => view.node.children.at(-1)!.activeInTree;
  await run();
  expect(endLiesInTheShade()).toBe(true);
  view.scrollTo("bottom");
  // The view's lower edge is at 500 - 150 = 350, where the last row must now stand.
  expect(find("row4").worldBox()).toMatchObject({ x: 220, y: 350 });
  await run();
  expect(endLiesInTheShade()).toBe(false);
});
