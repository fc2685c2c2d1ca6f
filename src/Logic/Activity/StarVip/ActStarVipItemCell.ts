/*
 * Shows one star level with its rewards and decides what the row's button offers. UpdateContent
 * compares the amount the level needs with the player's own and marks each reward as taken or
 * locked. What was taken has three cases: undefined for nothing, SeniorReward for everything, and
 * any other value for the first reward only.
 */
import { ActivityController } from "@/Logic/Activity/ActivityController";
import { RewardRow, RowState } from "@/Logic/Activity/window/RewardRow";
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { showShopSection } from "@/Logic/shop/showShopSection";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

const { SeniorReward } = proto.StarVipAwardStat;

/** What a star level brings: the first reward to all, the others to members. */
export class ActStarVipItemCell extends RewardRow<tab.StarVipTable> {
  private level = 0;

  private get vip(): proto.StarVipData {
    const { LimitActivityID_StarVip } = tab.LimitActivityID;
    const { starVipData } =
      ActivityController.getInstance().getActivityDataByID(LimitActivityID_StarVip);
    return starVipData ?? new proto.StarVipData();
  }

  private get taken(): proto.StarVipAwardStat | undefined {
    return ActivityController.getInstance().getRewardInfo(this.level)?.state;
  }

  UpdateContent(row: tab.StarVipTable): void {
    // Set before taken is read below, because that getter looks up the reward by this level.
    this.level = row.ID;
    const { rmb, senior } = this.vip;
    const { taken } = this;
    const isReached = row.Rmb <= rmb;
    this.lbTitle.text = `星级<color=#ffe14d>${row.ID}</color>  累计充值${row.Rmb}元`;
    const free = rewardsOf([row.NormalAwardID], [row.NormalAwardCnt], [row.NormalAwardType]);
    const paid = rewardsOf(row.SeniorAwardID, row.SeniorAwardCnt, row.SeniorAwardType);
    // Only the paid rewards lose their entries with a count of 0. The free one is never filtered,
    // so place 0 stays its own.
    this.setRewards([...free, ...paid.filter(({ rewardCount }) => rewardCount > 0)], (place) =>
      place === 0
        ? { isTaken: taken !== undefined, isLocked: !isReached }
        : { isTaken: taken === SeniorReward, isLocked: !senior || !isReached },
    );
    this.setState(stateOf(isReached, taken));
  }

  override onClickClaim(): void {
    // Someone who has the free reward but isn't a member gets a tip, as the rest is for members.
    if (this.taken !== undefined && !this.vip.senior) ShowTips("ActStarVip_Lock");
    else Net.requestOnce(Ptl.StarVipRewardReq, { ID: this.level });
  }

  override onClickGo(): void {
    showShopSection("node_zhuanshi");
  }
}

function stateOf(isReached: boolean, taken: proto.StarVipAwardStat | undefined): RowState {
  // Checked first, so a fully taken level is done whatever the amount says. A reached level gives
  // Claim while nothing is taken and More once the first reward is.
  if (taken === SeniorReward) return RowState.Done;
  if (!isReached) return RowState.Go;
  return taken === undefined ? RowState.Claim : RowState.More;
}
