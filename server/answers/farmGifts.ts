/*
 * Gives a reward for each level that a farm reaches. The rows of the table become goals with the
 * level as target, and the general code for goals decides which are reached, taken or due. The
 * list and the handing out share the player's record of taken gifts, so what was received shows as
 * such the next time.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { brings } from "../economy";
import { farmOf, hasFarm, hasFarmAt, levelOf } from "../farm/Farm";
import { farmerOf } from "../farm/farmer";
import { goalsOf, statusOf, takeGoals, usualWorth } from "../players/goals";
import type { Player } from "../players/Player";

const { Succeed, Failed } = proto.CommonErrorCode;

/** Days until a farm has its last level. */
const GROWTH = 90;

/** Only who has a farm has its first level. */
const levelFor = (player: Player): number => (hasFarm(player) ? levelOf(farmOf(player)) : 0);

const gifts = () => goalsOf(tab.Data.FarmReward, ({ Lv }) => Lv);

brings("levels of the farm", "farm", ({ cups }) => {
  // All levels together, as the growth of a farm takes them one after the other over the same
  // stretch of days.
  const rewards = gifts().flatMap((gift) => gift.rewards);
  return hasFarmAt(cups) ? usualWorth(rewards, GROWTH) : 0;
});

answer(Ptl.FarmRewardHomeReq, (_message, player) => {
  const { gifts: taken } = farmerOf(player);
  // The id is looked up by position, so the goals must stay in the order of the table's rows.
  const list = gifts().map(
    ({ target, rewards }, i) =>
      new proto.FarmRewardStatusCell({
        id: tab.Data.FarmReward[i]?.ID,
        status: statusOf(target, levelFor(player), taken),
        rewards: [...rewards],
      }),
  );
  player.send(Ptl.FarmRewardHomeRsp, { result: Succeed, list });
});

answer(Ptl.ReceiveFarmRewardReq, ({ id }, player) => {
  // An unknown id becomes level 0, for which nothing is due, and the request fails below.
  const level = tab.Data.FarmRewardByID.getValue(id)?.Lv ?? 0;
  // This also notes the gifts as taken, before they are given. A second request for the same level
  // finds nothing due and fails.
  const due = takeGoals(gifts(), levelFor(player), farmerOf(player).gifts, level);
  const Awards = player.give(due);
  player.send(Ptl.ReceiveFarmRewardRsp, { result: due.length > 0 ? Succeed : Failed, id, Awards });
});
