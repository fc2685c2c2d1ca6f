/*
 * Shows one drawn thing, either as a core with its count or as a plain reward, as the core table
 * decides. setInfo leaves the core's id for showCoreInfo, where 0 means that there is no core to
 * tell about.
 */
import { Component, type Label } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { getCountText, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import type { CoreFace } from "./CoreFace";

/** One thing that a draw gave. */
export class CoreNodeItem extends Component {
  core!: CoreFace;
  lbl_count!: Label;
  item!: SimpleItem;

  private coreId = 0;

  setInfo({ staticId, count }: proto.ItemData): void {
    const isCore = tab.Data.CoreTableByID.containsKey(staticId);
    // Both nodes are switched on every call, so a reused item doesn't keep its former face.
    this.core.node.active = isCore;
    this.item.node.active = !isCore;
    this.coreId = isCore ? staticId : 0;
    if (isCore) {
      this.core.show(staticId);
      this.lbl_count.text = getCountText(count);
      return;
    }
    const rewardType = tab.RewardType.RewardType_ItemType;
    this.item.setView(
      new proto.RewardSimpleInfo({ rewardType, rewardId: staticId, rewardCount: count }),
    );
  }

  async showCoreInfo(): Promise<void> {
    // Taken before the wait, so the popup tells of the core that was tapped even if setInfo runs
    // meanwhile.
    const { coreId } = this;
    if (coreId === 0) return;
    const info = await openPopup("prefab/CoreInfoViewNode");
    info?.setView(coreId);
  }
}
