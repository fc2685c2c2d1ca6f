/*
 * Shows a group of lessons under one title, which is taken from the first of them, and makes a
 * cell for each ID in the order given. An empty group has no cells.
 */
import { Component, type Label, type Node, type Prefab } from "@/engine";
import { tab } from "@/Table/table_gen";
import type { AiGuideCell } from "./AiGuideCell";

/** Lessons that belong together, below their title. */
export class AiGuideInner extends Component {
  title!: Label;
  layout_content!: Node;
  aiGuideCell!: Prefab<AiGuideCell>;

  /**
   * Adds cells without removing earlier ones, so it is meant to be called once for each instance.
   */
  setView(ids: readonly number[]): void {
    const [first = 0] = ids;
    this.title.text = tab.Data.AIGuideTableByID.getValue(first)?.MainTitle ?? "";
    for (const id of ids) {
      const cell = this.aiGuideCell.instantiate();
      this.layout_content.addChild(cell.node);
      cell.setView(id);
    }
  }
}
