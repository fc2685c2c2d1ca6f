/*
 * Checks how a text with markup is cut into runs, and how these become child labels with a place,
 * a look and, for links, a button. Setting `text` is enough to have the labels rebuilt, so the
 * tests read the children right afterwards, without running a frame. The font size of 20 makes the
 * Chinese signs 20 wide, which the expected places build on.
 */
import { beforeEach, expect, test } from "vitest";
import { emptyScene, tap } from "@/testing/stage";
import type { TextLook } from "../Look";
import { addNode } from "../layout";
import { Label } from "./Label";
import { escapeMarkup } from "./markup";
import { RichText } from "./RichText";

let rich: RichText;
beforeEach(() => {
  rich = addNode(emptyScene()).add(RichText);
  rich.setStyle({ fontSize: 20 });
});

/** The text and the named traits of each run. */
function runs(...traits: ("color" | "fontSize" | "bold" | "italic" | "underline" | "outline")[]) {
  return rich.node.children.map((node) => {
    const look = node.look as TextLook;
    // The color is put on the label's node and not into its style, so it has to be merged in here.
    const shown = { ...look, color: node.color };
    return [node.get(Label)?.text, ...traits.map((trait) => shown[trait])];
  });
}

test("each stretch of one style is a label, in order", () => {
  rich.text = "包含<color=#F4D646>火炮</c>、<color=red><b>冰</b>塔</color>";
  expect(runs("color", "bold")).toEqual([
    ["包含", "#ffffff", false],
    ["火炮", "#F4D646", false],
    ["、", "#ffffff", false],
    ["冰", "#ff6b6b", true],
    ["塔", "#ff6b6b", false],
  ]);
  expect(rich.node.width).toBe(140);
  // Labels are anchored at their left edge. Seven signs of 20 make 140, centered from -70, and
  // each run begins where the one before it ends: -70 + 2 * 20 = -30.
  expect(rich.node.children.map((node) => node.x)).toEqual([-70, -30, 10, 30, 50]);
});

test("size, outline, italic and underline", () => {
  rich.text = "<outline color=blank width=2><size=30>大</size><i>斜</i></outline><u>线</u>";
  const outline = { color: "#000000", width: 2 };
  expect(runs("fontSize", "outline", "italic", "underline")).toEqual([
    ["大", 30, outline, false, false],
    ["斜", 20, outline, true, false],
    ["线", 20, null, false, true],
  ]);
});

// A tag that is left out doesn't split the text around it, hence one run "ab". Where tags cross,
// both runs are red, but the first is bold as well, so they stay apart.
test.each([
  ["unknown tags are left out", "a<foo x=1>b</foo>", [["ab", "#ffffff"]]],
  ["unknown colors change nothing", "<color=mud>a</color>", [["a", "#ffffff"]]],
  ["what is no tag stays", "1 < 2 <3> <哈>", [["1 < 2 <3> <哈>", "#ffffff"]]],
  [
    "tags may cross",
    "<b><color=red>a</b>b</color>",
    [
      ["a", "#ff6b6b"],
      ["b", "#ff6b6b"],
    ],
  ],
  [
    "a missing and a surplus end do no harm",
    "</b>a<color=red>b",
    [
      ["a", "#ffffff"],
      ["b", "#ff6b6b"],
    ],
  ],
  ["names show as typed", escapeMarkup("<b>&lt;"), [["<b>&lt;", "#ffffff"]]],
])("%s", (_, text, expected) => {
  rich.text = text;
  expect(runs("color")).toEqual(expected);
});

test("a run that wraps goes on in a label of its own", () => {
  rich.node.width = 60;
  rich.text = "一<color=red>二三四</color><br/>五";
  // Three signs fit into 60, so the red run breaks after two of its own. The three rows are 25
  // high, which puts their middles at 25, 0 and -25.
  expect(runs()).toEqual([["一"], ["二三"], ["四"], ["五"]]);
  expect(rich.node.children.map((node) => [node.x, node.y])).toEqual([
    [-30, 25],
    [-10, 25],
    [-10, 0],
    [-10, -25],
  ]);
});

test("the same text set again shows in full, even when it was being typed out", () => {
  rich.text = "ab<b>c</b>";
  const [first, second] = rich.node.children;
  rich.text = "ab<b>c</b>";
  expect(rich.node.children[0]).toBe(first);
  // A label that differs from what was laid out makes the widget rebuild them all, even though the
  // text is the same. The children must be read anew after that, as the old ones are destroyed.
  first!.get(Label)!.text = "a";
  second!.active = false;
  rich.text = "ab<b>c</b>";
  expect(runs()).toEqual([["ab"], ["c"]]);
  expect(rich.node.children.every((node) => node.active)).toBe(true);
});

test("a tap on a link tells its name; the text around it takes none", () => {
  const links: string[] = [];
  rich.onLink = (name) => links.push(name);
  rich.node.setPosition(300, 300);
  rich.text = "请<link=clean>清除缓存</link>，重试";
  // A link's label node bears the link's name, which is how the tap finds it.
  tap("clean");
  expect(() => tap(rich.node.children[0]!)).toThrow("nothing there listens");
  expect(links).toEqual(["clean"]);
});
