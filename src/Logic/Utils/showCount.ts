/*
 * Shows a count out of a maximum on a slider, its bar and the two buttons beside it.
 */
import type { Button, Node, Slider } from "@/engine";

/** Chooses how many to buy. */
interface CountSlider {
  readonly slider: Slider;
  readonly progressNode: Node;
  readonly descBtn: Button;
  readonly addBtn: Button;
}

export function showCount(
  { slider, progressNode, descBtn, addBtn }: CountSlider,
  count: number,
  most: number,
): void {
  // With `most` at 0 it divides by 1, so that 0 gives an empty bar and not NaN.
  slider.progress = count / (most || 1);
  progressNode.width = slider.node.width * slider.progress;
  descBtn.interactable = count > 0;
  addBtn.interactable = count < most;
}
