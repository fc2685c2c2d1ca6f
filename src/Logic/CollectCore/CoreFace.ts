/*
 * Draws a core from its id alone: picture, glow and name, the name in the colour of the quality
 * that setCore gives back. Whether the player owns the core plays no part.
 */
import { Component, type Label, type Node, type Skeleton } from "@/engine";
import { getColorByQuality, setCore } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";
import { showCoreGlow } from "./coreGlow";

/** A core with its name, whoever has it. */
export class CoreFace extends Component {
  panel!: Node;
  /** Behind the rarer ones. */
  glow!: Skeleton;
  lbl_name!: Label;

  /**
   * Read inside show, so a change takes effect only with the next call.
   */
  glows = true;

  show(coreId: number): void {
    const quality = setCore(this.panel, coreId);
    showCoreGlow(this.glow, this.glows ? quality : undefined);
    this.lbl_name.text = tab.Data.CoreTableByID.getValue(coreId)?.Name ?? "";
    // An unknown quality is written in the colour for white.
    this.lbl_name.node.color = getColorByQuality(quality ?? tab.ItemQuality.ItemQuality_White);
  }
}
