/*
 * Shows a core's face and description, and leads from there to its card in the deck page's list.
 * setView has to come first, since it stores the card whose filter and row onJump asks for.
 */
import { after, type Label } from "@/engine";
import { lobby } from "@/Logic/Main/lobby";
import { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { CoreFace } from "./CoreFace";
import { collectCoreManager } from "./collectCoreManager";

/** Tells about a core, and knows the way to where it is raised. */
export class CoreInfoViewNode extends PopLayer {
  core!: CoreFace;
  lbl_desc!: Label;

  private cardID = 0;

  setView(coreStaticId: number): void {
    const core = tab.Data.CoreTableByID.getValue(coreStaticId);
    // An unknown id changes nothing, neither what is drawn nor the card to jump to.
    if (!core) return;
    this.cardID = core.CardID;
    this.core.show(coreStaticId);
    const text = tab.Data.ItemTableByID.getValue(coreStaticId)?.Desc ?? "";
    this.lbl_desc.text = text.replace("\\n", "\n");
  }

  onJump(): void {
    const { cardID } = this;
    const quality = tab.Data.ItemTableByID.getValue(cardID)?.Quality;
    collectCoreManager.showCoreUpgrade = true;
    // The list's initData takes this filter once and puts golden back, so each jump has to set it
    // anew. A card without an item row falls back to golden.
    collectCoreManager.setShowQuality(quality ?? tab.ItemQuality.ItemQuality_Golden);
    lobby()?.showNodeLayer(NodeLayerName.DeckLayer);
    // The page builds its list first.
    after(0, () => {
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_DeckLayer_CoreUpgrade_ScrollToIdx, cardID);
      Net.pushLoaclMessage(LOCAL_MESSAGE.Localmsg_Close_Pop);
    });
  }
}
