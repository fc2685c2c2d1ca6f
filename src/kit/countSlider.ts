/*
 * Lays out a bar with a handle to slide and a button on either side, and passes each slide and
 * click on to the `Counter`. It keeps no count itself: the parts are returned so that the caller
 * can show the state on them.
 */
import { addPart, type Node, type NodeOptions, Slider } from "@/engine";
import { button } from "./button";
import { picture } from "./picture";

interface Counter {
  onSlide(position: number): void;
  onClickAdd(): void;
  onClickDesc(): void;
}

interface CountSliderOptions extends Pick<NodeOptions, "y"> {
  /** What the player slides. */
  icon: string;
}

const WIDTH = 348;
const HEIGHT = 36;
const STEP = 68;

/** Chooses how many to buy: by sliding, or one by one. */
export function countSlider(parent: Node, counter: Counter, { icon, y }: CountSliderOptions) {
  picture(parent, "UI/bar", { y, width: WIDTH, height: HEIGHT, fit: "sliced" });
  // Anchored at its left end, so it grows to the right from x 4 - 174 = -170, which is also where
  // the 340 wide slider begins.
  const fill = picture(parent, "UI/bar_yellow", {
    x: 4 - WIDTH / 2,
    y,
    height: HEIGHT - 8,
    anchor: [0, 0.5],
    fit: "sliced",
  });
  const slider = addPart(parent, Slider, { y, width: WIDTH - 8, height: 64 }, (part, root) => {
    part.onSlide = (position) => counter.onSlide(position);
    return { handle: picture(root, icon, { width: 64, height: 64 }).node };
  });
  const step = { y, width: STEP, height: STEP, color: "blue" } as const;
  // 174 + 50 = 224: a button of 68 then begins at 190, 16 beyond the bar's end.
  const x = WIDTH / 2 + 50;
  const less = { ...step, name: "descBtn", x: -x, click: () => counter.onClickDesc() };
  const more = { ...step, name: "addBtn", x, click: () => counter.onClickAdd() };
  return {
    slider,
    progressNode: fill.node,
    descBtn: button(parent, "-", less),
    addBtn: button(parent, "+", more),
  };
}
