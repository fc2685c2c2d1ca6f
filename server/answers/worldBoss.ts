/*
 * Answers what a client asks about the world boss: its state, the damage ranking, summoning, boxes
 * and the wheel, and lets players into its fight. The boss itself is shared by all through
 * world.worldBoss, while fights, kills and boxes of one player are kept in the entry from
 * bossEntryOf. Requests that cost something are checked first, then paid, and only then change
 * anything, so a refusal takes no ticket.
 */
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { drawPlace } from "../draw";
import { brings, worthOf } from "../economy";
import { entrance } from "../entrances";
import { WorldBossFight } from "../matches/WorldBossFight";
import { countDeed, OtherDeed } from "../players/deeds";
import { isOpen } from "../players/gates";
import type { Player } from "../players/Player";
import { bossEntryOf } from "../players/worldBoss";
import type { World } from "../World";

const { Succeed, Failed } = proto.CommonErrorCode;
const Summoned = proto.Msg_WorldBossSummonRsp.ErrorCode;
const Drawn = proto.Msg_WorldBossCompassLotteryRsp.ErrorCode;
const { CTI_WorldBossSummonTicket, CTI_WorldBossChallengeTicket, CTI_WorldBossCompassTicket } =
  proto.ConstItemID;

/** How many rows of the ranking are told. */
const LISTED = 100;
/** What somebody takes part in, of eight bosses a day. */
const USUAL = 2;

/** The wheel's places, by how likely they are. */
const WEIGHTS = [30, 15, 15, 10, 10, 8, 8, 4];

/**
 * Row 1 is the free box and row 2 the one for a kill. Without a row the box is simply empty.
 */
const boxOf = (id: number): proto.RewardSimpleInfo[] => {
  const row = tab.Data.WorldBossDropBoxRewardTableByID.getValue(id);
  return row ? rewardsOf(row.RewardID, row.RewardCount, row.RewardType) : [];
};

// Reckons with one free box and one kill for each boss taken part in: boxes worth 50 and 100 would
// make 2 * 150 = 300.
brings("world boss", "bosses and tournament", () => {
  const boxes = [...boxOf(1), ...boxOf(2)];
  return USUAL * boxes.reduce((sum, reward) => sum + worthOf(reward), 0);
});

const isOpenTo = (player: Player): boolean =>
  isOpen(player, tab.OpenFunctionName.OpenFunctionName_WorldBossOpen);

function tell(player: Player, world: World): void {
  // hasFreeBox means that the free box has been taken, not that it is waiting. Boxes for kills are
  // counted instead: 3 kills with 1 box taken leave 2.
  const { fights, kills, boxesTaken, hasFreeBox } = bossEntryOf(player, world);
  const roleInfo = new proto.RoleWorldBossInfo({
    FightCount: fights,
    IsRewardDropBox: hasFreeBox,
    leftDropBoxCount: kills - boxesTaken,
    killedBossCount: kills,
  });
  player.send(Ptl.WorldBossInfoRsp, { roleInfo, boss: world.worldBoss.info });
}

answer(Ptl.WorldBossInfoReq, (_message, player, world) => tell(player, world));

answer(Ptl.WorldBossDamageRanklistReq, (_message, player, { worldBoss, boards }) => {
  // Cut before the rows are built, so summaries are looked up just for those listed. The cut
  // relies on the order that ranking() gives.
  const roles = worldBoss
    .ranking()
    .slice(0, LISTED)
    .map(
      ({ id, damage: Damage, kills: WinCount, fights: ChallengeCount }) =>
        new proto.WorldBossDamageRankRole({
          roleInfo: boards.summaryOf(id),
          Damage,
          WinCount,
          ChallengeCount,
        }),
    );
  player.send(Ptl.WorldBossDamageRanklistRsp, { roles });
});

answer(Ptl.WorldBossSummonReq, (_message, player, { worldBoss }) => {
  // Comes before the payment, so whoever is too late keeps the ticket.
  if (worldBoss.info) {
    player.send(Ptl.WorldBossSummonRsp, { ret: Summoned.Exist });
    return;
  }
  // The order matters: pay takes the ticket as soon as it can, so it must not be reached while the
  // feature is closed to the player.
  if (!isOpenTo(player) || !player.pay({ [CTI_WorldBossSummonTicket]: 1 })) {
    player.send(Ptl.WorldBossSummonRsp, { ret: Summoned.Failed });
    return;
  }
  // Has to come before the reply, which reads worldBoss.info again to show the new boss.
  worldBoss.summon(player.role.name);
  countDeed(player, OtherDeed.SummonWorldBoss);
  // Only the first row is used. An empty table still lets the summoning succeed, without rewards.
  const [row] = tab.Data.WorldBossSummonRewardTable;
  const rewards = player.give(row ? rewardsOf(row.RewardID, row.RewardCount, row.RewardType) : []);
  player.send(Ptl.WorldBossSummonRsp, { ret: Summoned.Succeed, rewards, boss: worldBoss.info });
});

answer(Ptl.GetWorldBossBoxReq, ({ boxType }, player, world) => {
  const entry = bossEntryOf(player, world);
  const isFree = boxType === proto.WorldBossBoxType.FreeBox;
  // The free box can be had once, the others as often as there are kills. Any type but FreeBox is
  // treated as a box for a kill.
  const isLeft = isFree ? !entry.hasFreeBox : entry.kills > entry.boxesTaken;
  if (!world.worldBoss.hasBoxes || !isOpenTo(player) || !isLeft) {
    player.send(Ptl.GetWorldBossBoxRsp, { ret: Failed });
    return;
  }
  // Noted before the rewards are given, so that the same box can't be claimed again. The count
  // sent below already includes this one.
  if (isFree) entry.hasFreeBox = true;
  else entry.boxesTaken++;
  const rewards = player.give(boxOf(isFree ? 1 : 2));
  const leftDropBoxCount = entry.kills - entry.boxesTaken;
  player.send(Ptl.GetWorldBossBoxRsp, { ret: Succeed, rewards, leftDropBoxCount });
});

answer(Ptl.WorldBossCompassLotteryReq, (_message, player) => {
  // The drawn place is an index into the table, so its rows have to stand in the order of WEIGHTS.
  // These add up to 100: the first place comes up 30 times in 100.
  const slot = isOpenTo(player) && tab.Data.WorldBossCompassTable[drawPlace(WEIGHTS)];
  // The turn is drawn before it is paid. Without a ticket the drawn place is dropped, and the
  // reply is NotEnough; Failed means closed or no such row.
  if (!slot || !player.pay({ [CTI_WorldBossCompassTicket]: 1 })) {
    player.send(Ptl.WorldBossCompassLotteryRsp, { result: slot ? Drawn.NotEnough : Drawn.Failed });
    return;
  }
  const { ID, RewardId: rewardId, RewardType: rewardType, RewardCount: rewardCount } = slot;
  const rewards = player.give([new proto.RewardSimpleInfo({ rewardId, rewardType, rewardCount })]);
  player.send(Ptl.WorldBossCompassLotteryRsp, { result: Drawn.Succeed, ID, rewards });
});

entrance(proto.FightType.SinglePve, (player, _request, world) => {
  const { worldBoss, matches } = world;
  const entry = bossEntryOf(player, world);
  const { WorldBossFreeChallengeTimes } = tab.Data.GetKeyValue_ConfigTable();
  const bossId = worldBoss.info?.bossId;
  if (!bossId || !worldBoss.canBeFought || !isOpenTo(player)) return false;
  // Counts the fights before this one: with 3 free ones, 0, 1 and 2 pass and the fourth needs a
  // ticket.
  const isFree = entry.fights < WorldBossFreeChallengeTimes;
  if (!isFree && !player.pay({ [CTI_WorldBossChallengeTicket]: 1 })) return false;
  // Counted at the start, so a fight that is lost or given up uses up a free one as well.
  entry.fights++;
  matches.start([player], (id) => new WorldBossFight(id, player, world, bossId));
  return true;
});
