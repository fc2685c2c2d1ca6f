/*
 * Checks the views of a box's contents: the bubble, the pop-up with a row for each quality, and
 * the window that a touch on a box opens. They all read the same few table rows, set anew before
 * each test, and are compared by the texts they show.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { addNode, type Node, screen } from "@/engine";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { prepareClient } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, hold, run, textOf } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { boxBubble } from "./boxBubble.part";
import { boxShowNode } from "./boxes.part";

beforeAll(prepareClient);

let scene: Node;
// Box 1 has 5 cards of quality 0 for sure and 2 of quality 2 perhaps, as 999 is just below the
// 1000 that `isSure` asks for; quality 3 drops out with a count of 0. Group 7 stands for box 2.
beforeEach(() => {
  useRows({
    BoxTable: [
      {
        BoxID: 1,
        BoxName: "木宝箱",
        GoldCount: 100,
        GoldMaxCount: 200,
        CardType: [0, 2, 3],
        CardCount: [5, 2, 0],
        CardWeight: [1000, 999, 1000],
      },
      // Epic cards for sure, and perhaps more of them.
      { BoxID: 2, CardType: [2, 2, 1], CardCount: [3, 1, 4], CardWeight: [1000, 10, 1000] },
    ],
    RankBoxTable: [{ BoxGroupID: 7, BoxLevel: [2] }],
    RankGradeTable: [{ Grade: 0, BoxLevel: 0 }],
  });
  logIn();
  scene = emptyScene();
});

// Box 1 has 5 sure cards and 7 in all, so "x5~7"; its sure ones are common and have no place in a
// row, so that line is missing. Box 2 has neither gold nor common cards, which hides the top line.
test.each([
  [1, "x100~200\nx5~7\n可包含：\nx2"],
  [2, "必包含：\nx4\nx3\n可包含：\nx1"],
])("the bubble tells what is in box %i", (boxId, text) => {
  const bubble = boxBubble(scene);
  bubble.setTips(0, addNode(scene, { x: 300, y: 300 }), boxId);
  expect(textOf(bubble.node)).toBe(text);
});

test("the bubble keeps to the screen, closes on demand and comes back", () => {
  const bubble = boxBubble(scene);
  // So near the right edge the bubble has to be pushed back in. The anchor is in the lower half,
  // so the bubble stands above it, from 100 + 40 / 2 = 120 upwards.
  const anchor = addNode(scene, { x: 620, y: 100, width: 40, height: 40 });
  const show = () => {
    bubble.setTips(7, anchor);
    const { x, y, width } = bubble.node.worldBox();
    return { right: x + width, bottom: y, active: bubble.node.active };
  };
  const shown = { right: screen.width, bottom: 120, active: true };
  expect(show()).toEqual(shown);
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyClosedBoxTips);
  expect(bubble.node.active).toBe(false);
  expect(show()).toEqual(shown);
});

test("the pop-up counts all qualities, and what may be missing from 0", async () => {
  const tips = (await openPopup("prefab/SimpleBoxTipsLayer"))!;
  // A hidden row may keep an old text, so it counts as empty.
  const shown = () =>
    tips.quecardnode_number.map(({ node, text }) => (node.parent?.active ? text : ""));
  tips.setViewbyBoxID(1);
  expect(shown()).toEqual(["5", "", "0~2", ""]);
  tips.setViewbyGroupID(7);
  // Quality 2 is in box 2 twice, 3 for sure and 1 perhaps; the latter is what shows.
  expect(shown()).toEqual(["", "4", "0~1", ""]);
});

test("a touch on a box tells what is in it", async () => {
  const box = boxShowNode(scene, { x: 300, y: 300 });
  box.initData(1);
  expect(textOf(box.node)).toBe("x7");
  hold(box.node)();
  await run(0.5);
  const contents = ["x100~200", "x", "5", "x", "0~2"];
  expect(textOf("window").split("\n")).toEqual(expect.arrayContaining([...contents, "木宝箱"]));
  // No figure of box 1 has a 4 in it, so one anywhere in the window is out of place.
  expect(textOf("window")).not.toContain("4");
});
