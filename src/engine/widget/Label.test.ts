/*
 * Checks the size a label gives its node, where its lines break, how far it shrinks and where each
 * line is placed. The numbers rest on a font size of 20 and a line height of 30: a Chinese
 * character is 20 wide, so five of them fill a width of 100. Results are read right after a
 * change, without waiting for a frame.
 */
import { beforeEach, expect, test } from "vitest";
import { emptyScene } from "@/testing/stage";
import type { TextLook } from "../Look";
import { addNode, type NodeOptions } from "../layout";
import type { Node } from "../Node";
import { Label } from "./Label";

let scene: Node;
beforeEach(() => {
  scene = emptyScene();
});

function addLabel(text: string, options: NodeOptions = {}): Label {
  const label = addNode(scene, options).add(Label);
  label.setStyle({ fontSize: 20, lineHeight: 30 });
  label.text = text;
  return label;
}

const lookOf = (label: Label) => label.node.look as TextLook;
const linesOf = (label: Label) => lookOf(label).lines.map((line) => line.text);

test("a label is as large as its text, and known at once", () => {
  const label = addLabel("你好");
  expect([label.node.width, label.node.height]).toEqual([40, 30]);
  label.text = "你好\n世界杯";
  expect([label.node.width, label.node.height]).toEqual([60, 60]);
  // Two lines are 60 high and centered on the node: the top is at 30, so their middles are at 30 -
  // 15 = 15 and at -15.
  expect(lookOf(label).lines).toMatchObject([
    { x: -20, y: 15, width: 40 },
    { x: -30, y: -15, width: 60 },
  ]);
});

// Five characters would fit, but a line gives up its last one when a mark would otherwise begin
// the next, or an opening bracket end this one. The space at a break is dropped from the line.
test.each([
  ["Chinese breaks anywhere", "一二三四五六七", ["一二三四五", "六七"]],
  ["marks don't begin a line", "一二三四五，六", ["一二三四", "五，六"]],
  ["nor do opening ones end it", "一二三四（五）", ["一二三四", "（五）"]],
  ["words stay whole", "to be or nothing", ["to be or", "nothing"]],
  ["unless longer than a line", "12345678901234", ["12345678", "901234"]],
  ["a pair of halves stays together", "一二三四😀😀", ["一二三四😀", "😀"]],
  ["empty lines count", "一\n\n二", ["一", "", "二"]],
])("wraps: %s", (_, text, lines) => {
  const label = addLabel(text, { width: 100 });
  expect(linesOf(label)).toEqual(lines);
  expect([label.node.width, label.node.height]).toEqual([100, lines.length * 30]);
});

test("up to a largest width, a text is as wide as it needs to be", () => {
  const label = addLabel("一二三四五六七");
  label.setStyle({ maxWidth: 100 });
  expect([linesOf(label), label.node.width]).toEqual([["一二三四五", "六七"], 100]);
  label.text = "一二";
  expect(label.node.width).toBe(40);
});

test("a text shrinks until it fits its box", () => {
  const label = addLabel("一二三四五六七八九十", { width: 100, height: 30 });
  // Ten characters take 200 at size 20, and just the given 100 at size 10, which is also where
  // shrinking stops.
  expect(lookOf(label).fontSize).toBe(10);
  expect([label.node.width, label.node.height]).toEqual([100, 30]);
  label.text = "一二三";
  // The search starts from the style's size each time, so a shorter text grows back.
  expect(lookOf(label).fontSize).toBe(20);
});

test("lines keep to their side of the box, also when box or anchor change", () => {
  const label = addLabel("你好", { width: 100, height: 90 });
  label.setStyle({ align: "right", valign: "top" });
  // The box reaches from -50 to 50 and up to 45: x is 50 - 40 = 10, y is 45 - 15 = 30.
  expect(lookOf(label).lines).toMatchObject([{ x: 10, y: 30 }]);
  label.node.width = 200;
  label.node.setAnchor(0, 1);
  // With the anchor at the upper left, the box spans 0 to 200 and hangs down from 0: x is 200 -
  // 40, y is -15.
  expect(lookOf(label).lines).toMatchObject([{ x: 160, y: -15 }]);
});

test("setting the same text again does nothing", () => {
  const label = addLabel("5");
  const look = label.node.look;
  label.text = 5;
  // Each layout makes a new look, so the same object means that none has run. The number 5 counts
  // as the text "5".
  expect(label.node.look).toBe(look);
  label.text = 6;
  expect(linesOf(label)).toEqual(["6"]);
});
