/*
 * Hands out the alliance's medal boxes, which come in a left and a right row. What a player may
 * take is worked out afresh by `due` from the medals and the ids already received; `take` then
 * records the ids and returns the rewards. Single claims, claiming all at once and the season's
 * end go through this same pair, so a box recorded by one of them is no longer due for the others.
 */
import { LEFT_BOXES_CUPS } from "@/Logic/Alliance/alliance.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { seasonEnd } from "../occasions";
import { giveInGroups } from "../players/give";
import { amountToday, medalsOf } from "../players/medals";
import type { Player } from "../players/Player";

const { Succeed, Failed, NoReward } = proto.Msg_ReceiveAllianceBoxRewardRsp.ErrorCode;
const All = proto.Msg_AutoReceiveAllianceBoxRewardRsp.ErrorCode;

interface Box {
  readonly id: number;
  readonly isLeft: boolean;
  readonly reward: proto.RewardSimpleInfo;
}

/**
 * A row counts as soon as the medals reach its Condition, so 100 medals open a row that asks for
 * 100. Each such row yields up to two boxes: the right one if its id isn't recorded, the left one
 * only if the player's highest score has also reached LEFT_BOXES_CUPS.
 */
function due(player: Player): Box[] {
  const { amount, left, right } = medalsOf(player);
  const hasCups = player.role.rankData.maxScore >= LEFT_BOXES_CUPS;
  return tab.Data.AllianceBoxRewardTable.filter(({ Condition }) => Condition <= amount).flatMap(
    (row) => [
      ...(hasCups && !left.includes(row.ID) ? [leftBox(row)] : []),
      ...(right.includes(row.ID) ? [] : [rightBox(row)]),
    ],
  );
}

const leftBox = (row: tab.AllianceBoxRewardTable): Box => ({
  id: row.ID,
  isLeft: true,
  reward: new proto.RewardSimpleInfo({
    rewardType: row.LeftRewardType,
    rewardId: row.LeftRewardID,
    rewardCount: row.LeftRewardCount,
  }),
});

const rightBox = (row: tab.AllianceBoxRewardTable): Box => ({
  id: row.ID,
  isLeft: false,
  reward: new proto.RewardSimpleInfo({
    rewardType: row.RightRewardType,
    rewardId: row.RightRewardID,
    rewardCount: row.RightRewardCount,
  }),
});

/**
 * Marks the boxes as received but gives nothing; the caller has to hand over the returned rewards.
 * It doesn't check for repeats, so pass it only boxes that come from `due`.
 */
function take(player: Player, boxes: readonly Box[]): proto.RewardSimpleInfo[] {
  const { left, right } = medalsOf(player);
  for (const { id, isLeft } of boxes) (isLeft ? left : right).push(id);
  return boxes.map(({ reward }) => reward);
}

answer(Ptl.GetAllianceBoxInfoReq, (_message, player, { alliances }) => {
  if (!alliances.of(player.role.id)) {
    player.send(Ptl.GetAllianceBoxInfoRsp);
    return;
  }
  const medals = medalsOf(player);
  const { amount, left, right } = medals;
  player.send(Ptl.GetAllianceBoxInfoRsp, {
    receivedLeftRewardIds: [...left],
    receivedRightRewardIds: [...right],
    todayMedalAmount: amountToday(medals),
    medalAmount: amount,
  });
});

answer(Ptl.ReceiveAllianceBoxRewardReq, ({ id, bLeft }, player, { alliances }) => {
  const reply = (result: proto.Msg_ReceiveAllianceBoxRewardRsp.ErrorCode) =>
    player.send(Ptl.ReceiveAllianceBoxRewardRsp, { result, id, bLeft });
  if (!alliances.of(player.role.id)) return reply(Failed);
  // Both sides of a row share one id, so the side has to match as well.
  const box = due(player).find((one) => one.id === id && one.isLeft === bLeft);
  if (!box) return reply(NoReward);
  const rewards = player.give(take(player, [box]));
  player.send(Ptl.ReceiveAllianceBoxRewardRsp, { result: Succeed, rewards, id, bLeft });
});

answer(Ptl.AutoReceiveAllianceBoxRewardReq, (_message, player, { alliances }) => {
  const boxes = alliances.of(player.role.id) ? due(player) : [];
  if (boxes.length === 0) {
    player.send(Ptl.AutoReceiveAllianceBoxRewardRsp, { result: All.NoReward });
    return;
  }
  const rewards = giveInGroups(player, take(player, boxes));
  // Read after `take`, so that the lists in the answer include the boxes received just now.
  const { left, right } = medalsOf(player);
  player.send(Ptl.AutoReceiveAllianceBoxRewardRsp, {
    result: All.Succeed,
    rewards,
    receivedLeftRewardIds: [...left],
    receivedRightRewardIds: [...right],
  });
});

// Nothing is given here: the rewards are added to the season's own list, and the boxes are marked
// as with any other claim.
seasonEnd.on((player, rewards) => rewards.push(...take(player, due(player))));
