/*
 * Gives rewards by level for the money a player has paid in total, with a free part and a part for
 * members. The kept state notes per level how much was taken; `dueOf` compares it with the
 * payments and the membership, and the claim handler gives what is due and then moves the state
 * on. Buying the membership raises no level's state, so levels claimed before can be claimed again
 * for the members' part.
 */
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { sell } from "../players/deliveries";
import { isOpen } from "../players/gates";
import { firstDeck } from "../players/newPlayer";
import type { Player } from "../players/Player";
import { keep } from "../players/PlayerData";
import { paidBy } from "../players/recharge";
import { timedActivity } from "../players/timedActivities";

const { Succeed, Fail } = proto.Msg_StarVipRewardRsp.ErrorCode;
const { NormalReward, SeniorReward } = proto.StarVipAwardStat;

/**
 * A level missing from `starRewards` is untouched, `NormalReward` leaves the members' part open,
 * and `SeniorReward` closes it.
 */
const membershipOf = keep({
  isStarSenior: false,
  /** By level, what was taken of it. */
  starRewards: {} as Record<number, proto.StarVipAwardStat>,
});

const isOpenTo = (player: Player): boolean =>
  isOpen(player, tab.OpenFunctionName.OpenFunctionName_StarVip_Activity);

timedActivity(tab.LimitActivityID.LimitActivityID_StarVip, {
  show(player) {
    const { isStarSenior: senior, starRewards } = membershipOf(player);
    // Object keys come back as strings, so the level is turned into a number again.
    const rewardVips = Object.entries(starRewards).map(
      ([lv, state]) => new proto.StarVipAwardInfo({ lv: Number(lv), state }),
    );
    const { totalRecharge: rmb } = paidBy(player);
    return { starVipData: new proto.StarVipData({ rmb, senior, rewardVips }) };
  },
});

sell(tab.RechargeGoodsType.RechargeGoodsType_StarSeniorVip, {
  // One per player, and none while the feature is closed.
  left: (player) => (isOpenTo(player) && !membershipOf(player).isStarSenior ? 1 : 0),
  deliver(player) {
    membershipOf(player).isStarSenior = true;
    const { decks } = player.role;
    // Members get one more deck, made like a new player's first. The reply then holds the whole
    // list, not just the new one.
    decks.push(firstDeck(player));
    player.send(Ptl.BuyStarSeniorVipRsp, { decks });
  },
});

/** All that the player can take of a level now. */
function dueOf(player: Player, level: tab.StarVipTable): proto.RewardSimpleInfo[] {
  const { isStarSenior, starRewards } = membershipOf(player);
  const taken = starRewards[level.ID];
  // Levels not paid for and levels taken in full are both empty, which the handler answers with
  // `Fail`.
  if (level.Rmb > paidBy(player).totalRecharge || taken === SeniorReward) return [];
  const { NormalAwardID, NormalAwardCnt, NormalAwardType } = level;
  const { SeniorAwardID, SeniorAwardCnt, SeniorAwardType } = level;
  // A member who claims for the first time gets both parts; one who took the free part before
  // joining gets the second alone.
  return [
    ...(taken === undefined ? rewardsOf([NormalAwardID], [NormalAwardCnt], [NormalAwardType]) : []),
    ...(isStarSenior ? rewardsOf(SeniorAwardID, SeniorAwardCnt, SeniorAwardType) : []),
  ];
}

answer(Ptl.StarVipRewardReq, ({ ID: id }, player) => {
  const level = tab.Data.StarVipTableByID.getValue(id);
  const due = level && isOpenTo(player) ? dueOf(player, level) : [];
  if (due.length === 0) {
    player.send(Ptl.StarVipRewardRsp, { result: Fail, id });
    return;
  }
  const { isStarSenior, starRewards } = membershipOf(player);
  // Written after `dueOf` has read the old state. A member's claim goes straight to
  // `SeniorReward`, since it includes the free part if that was still open.
  starRewards[id] = isStarSenior ? SeniorReward : NormalReward;
  player.send(Ptl.StarVipRewardRsp, { result: Succeed, id, Awards: player.give(due) });
});
