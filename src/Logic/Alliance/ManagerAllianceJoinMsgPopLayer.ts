/*
 * Shows the open applications and how many of the permitted number there are. The list and the
 * count both read the alliance cache through one getter, and refresh redraws them when a message
 * tells of a change.
 */
import type { Label, Prefab } from "@/engine";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { AllianceApplyMsgPfb } from "./AllianceApplyMsgPfb";
import { AllianceDataCacheManager } from "./AllianceDataCacheManager";

/** Who wants to join. */
export class ManagerAllianceJoinMsgPopLayer extends PopLayer {
  lbl_count!: Label;
  lbl_empty_tip!: Label;
  list!: InfiniteList;
  row!: Prefab<AllianceApplyMsgPfb>;

  override onLoad(): void {
    // Takes a function rather than an array, so the rows can be looked up again later. This must
    // precede refresh, which reloads the list.
    this.list.InitRows(() => this.applications, this.row);
    const { LocalMsg_Refresh_ApplyInfo, LocalMsg_UpdateAllianceBtnReddot } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_Refresh_ApplyInfo, this.refresh, this);
    // Somebody else has applied.
    Net.listenLoaclMessage(LocalMsg_UpdateAllianceBtnReddot, this.refresh, this);
    this.refresh();
  }

  private get applications() {
    // Without alliance data it is empty, which shows 0 and the empty tip.
    return AllianceDataCacheManager.getInstance().allianceInfo?.applyInfo ?? [];
  }

  private refresh(): void {
    const { length } = this.applications;
    this.lbl_count.text = `${length}/${tab.Data.GetKeyValue_ConfigTable().AllianceMaxApplyCount}`;
    this.lbl_empty_tip.node.active = length === 0;
    this.list.Reload(true);
  }
}
