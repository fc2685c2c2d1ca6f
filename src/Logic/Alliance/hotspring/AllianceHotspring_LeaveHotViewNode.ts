/*
 * Works out what the player's bath has earned so far and asks whether to leave, or settles up when
 * the time is over. start reads the player's pool and end time from HotspringManager and remembers
 * the pool for the request. The amount here is for display; confirming sends the pool alone.
 */
import type { Label, Node } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { HotspringManager } from "./HotspringManager";
import { perInterval } from "./perHour";

/** Asks before the player leaves the water, and tells what the bath brings. */
export class AllianceHotspring_LeaveHotViewNode extends PopLayer {
  lbText!: Label;
  item!: SimpleItem;
  /** In place of both while there is nothing to get. */
  noReward!: Node;
  /** Back into the water; nobody goes there once the bath is over. */
  btn_confirm!: Node;

  private pool = proto.AllianceHotspringType.NormalAllianceHotspring;

  override start(): void {
    const spring = HotspringManager.getInstance();
    const { ownPool } = spring;
    const own = spring.getSelfHotspringInfo();
    // Without a bath there is nothing to ask, so the pop-up closes before it shows any figures.
    if (ownPool === null || !own) {
      this.hide();
      return;
    }
    this.pool = ownPool;
    const { AllianceHotspringDuration: duration, AllianceSpeicalHotspringExpInterval: interval } =
      tab.Data.GetKeyValue_ConfigTable();
    // Held at 0 once the end has passed, so that the time bathed cannot exceed the full duration.
    const left = Math.max(0, own.endTime - getServerUtcTime());
    this.lbText.text = left > 0 ? "现在离开只能获得部分奖励，是否离开？" : "奖励结算";
    this.btn_confirm.active = left > 0;
    // Only whole intervals count: with a duration of 7200, 5400 left and an interval of 600, the
    // 1800 bathed make 3 times perInterval; after 599 it would still be 0.
    const exp = perInterval(ownPool) * Math.floor((duration - left) / interval);
    this.lbText.node.active = exp > 0;
    this.item.node.active = exp > 0;
    this.noReward.active = exp === 0;
    this.item.setView(
      new proto.RewardSimpleInfo({
        rewardType: tab.RewardType.RewardType_RoleExp,
        rewardId: proto.ConstItemID.CTI_RoleExp,
        rewardCount: exp,
      }),
    );
  }

  onClickConfirm(): void {
    // The pop-up closes at once and does not wait for the answer.
    this.hide();
    Net.requestOnce(Ptl.AllianceHotspringLeaveReq, { hotspringType: this.pool });
  }
}
