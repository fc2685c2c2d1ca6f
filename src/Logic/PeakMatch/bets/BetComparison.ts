/*
 * Shows one value for each of two sides with an arrow at the larger, the numbers hidden from
 * `onLoad` until `show` first runs.
 */
import { Component, type Label, type Node } from "@/engine";

/** A number of both sides, the larger one marked. */
export class BetComparison extends Component {
  label0!: Label;
  label1!: Label;
  df_jiantou0!: Node;
  df_jiantou1!: Node;

  override onLoad(): void {
    // Equal values switch both arrows off, as they do for a tie later.
    this.compare(0, 0);
    for (const { node } of [this.label0, this.label1]) node.active = false;
  }

  /**
   * `word` changes the text alone: 60 and 55 may read `60%` and `55%`, but the arrows compare the
   * bare numbers.
   */
  show(one: number, other: number, word: (value: number) => string = String): void {
    this.compare(one, other);
    for (const [label, value] of [
      [this.label0, one],
      [this.label1, other],
    ] as const) {
      label.node.active = true;
      label.text = word(value);
    }
  }

  private compare(one: number, other: number): void {
    this.df_jiantou0.active = one > other;
    this.df_jiantou1.active = other > one;
  }
}
