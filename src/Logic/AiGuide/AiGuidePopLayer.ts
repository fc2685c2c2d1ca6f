import type { Node, Prefab } from "@/engine";
import { forEachAccount } from "@/Logic/Common/account/account";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { tab } from "@/Table/table_gen";
import type { AiGuideInner } from "./AiGuideInner";

/** The lessons that the player can take, by what they are about. */
export class AiGuidePopLayer extends PopLayer {
  /** A lesson leads back here: its fight takes the place of the open list. */
  static bopen = false;

  override notCloseWhenClickEmpty = 1;

  /** Of the scroll view. */
  content!: Node;
  aiGuideInner!: Prefab<AiGuideInner>;

  // Before anybody can close it.
  override onLoad(): void {
    AiGuidePopLayer.bopen = true;
  }

  override start(): void {
    const rows = tab.Data.AIGuideTable;
    for (const area of new Set(rows.map(({ AreaID }) => AreaID))) {
      const block = this.aiGuideInner.instantiate();
      this.content.addChild(block.node);
      block.setView(rows.flatMap(({ ID, AreaID }) => (AreaID === area ? ID : [])));
    }
  }

  closelayer(): void {
    this.hide();
  }

  override hideNotifyLocalMsg(): void {
    AiGuidePopLayer.bopen = false;
  }
}

forEachAccount(() => Object.assign(AiGuidePopLayer, { bopen: false }));
