/*
 * Scrolls a list of 10,000 rows and one of 100 by the same steps and compares the time of a frame.
 * Both lists hang in one scene and use one row prefab, so they share the counter `made`, and each
 * scrolling run switches its own list on and off.
 */
import { type Label, Node, prefab } from "@/engine";
import { stepFrame } from "@/engine/frame";
import { runScene } from "@/engine/scenes";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { prepareClient } from "@/start";
import { label, list } from "../src/kit";
import { compare, print } from "./measure";

const FRAMES = 300;

let made = 0;

class Row extends InfiniteCell<number> {
  lblText!: Label;

  UpdateContent(row: number): void {
    this.lblText.text = row;
  }
}

const row = prefab(Row, { width: 500, height: 90 }, (_, root) => {
  made++;
  return { lblText: label(root) };
});

/** Scrolling a long list beside a short one: only the rows in sight may cost anything. */
export default async function benchList(): Promise<void> {
  await prepareClient();
  const scene = new Node("Bench");
  runScene(scene);
  const open = (count: number) => {
    const rows = Array.from({ length: count }, (_, i) => i);
    const view = list(scene, { width: 500, height: 900 });
    view.InitRows(() => rows, row);
    return view;
  };
  const scroll = (view: InfiniteList) => () => {
    view.node.active = true;
    for (let frame = 0; frame < FRAMES; frame++) {
      // The last offset is 299 × 25 = 7,475. A hundred rows of 90 less the 900 in view leave
      // 8,100, so the short list doesn't reach its end either.
      view.scrollToOffset({ y: frame * 25 }, 0);
      stepFrame(1 / 60);
    }
    // Otherwise `stepFrame` would go on updating this list while the other one is timed.
    view.node.active = false;
  };
  const long = open(10_000);
  scroll(long)();
  // Read before the short list opens, because its views would be counted as well.
  const views = made;
  const short = open(100);
  const [longTime, shortTime] = compare(60, scroll(long), scroll(short));
  const micros = (time: number) => `${((time / FRAMES) * 1000).toFixed(1)} µs`;
  print("views made for 10,000 rows", `${views} (10 are in sight, 1 was measured)`);
  print("a frame of scrolling 10,000 rows", micros(longTime));
  print("a frame of scrolling 100 rows", micros(shortTime));
  print("ratio", `${(longTime / shortTime).toFixed(2)} (aim: 1.1 or less)`);
}
