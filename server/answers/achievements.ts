/*
 * Shows players how far they are in each kind of achievement and hands out the reward of a step
 * once. Progress isn't stored here: counters read it from fights, level, farm and first places
 * whenever it is needed. The only thing saved is the list of claimed rows, which the claim extends
 * and the overview returns. The rankings come from the boards and are added on request.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import type { Board } from "../boards/Board";
import type { Boards } from "../boards/Boards";
import { recent } from "../boards/recent";
import { brings, worthOf } from "../economy";
import { spritesOf } from "../farm/Farm";
import { fightsOf } from "../matches/result";
import { firstPlacesOf } from "../players/lastStanding";
import type { Player } from "../players/Player";
import { keep } from "../players/PlayerData";

const { Succeed, Failed } = proto.Msg_GetAchievementAwardRsp.ErrorCode;
const { AchievementType } = tab;

/** Rows of the table whose reward was taken. */
const claimedOf = keep<{ achievements: number[] }>({ achievements: [] });

/**
 * Each entry gives a total to compare with a row's Param. A type without an entry counts as 0 when
 * a step is claimed.
 */
const counters: Readonly<Record<number, (player: Player) => number>> = {
  [AchievementType.AchievementType_PvpWinCount]: (player) => fightsOf(player).fights.won,
  [AchievementType.AchievementType_RoleLevel]: ({ role }) => role.level,
  [AchievementType.AchievementType_FarmCollect]: (player) => spritesOf(player).spritesGained,
  [AchievementType.AchievementType_TaoShaTop1Count]: (player) => firstPlacesOf(player).firstPlaces,
};

const rewardOf = (row: tab.AchievementTable): proto.RewardSimpleInfo =>
  new proto.RewardSimpleInfo({
    rewardType: row.AchievementAwardType,
    rewardId: row.AchievementAwardId,
    rewardCount: row.AchievementAwardCount,
  });

// A step of ten victories every other day: the level's steps make up for those that lie further apart.
brings("achievements", "profile", ({ fights }) => {
  const [first] = tab.Data.AchievementTable;
  // Half of the fights are taken as won. If the first step needs 10 wins, 40 fights make 20 wins,
  // which is worth 2 of its rewards. An empty table is worth nothing.
  return first ? (fights / 2 / first.Param) * worthOf(rewardOf(first)) : 0;
});

/**
 * A board yields ids and scores, so the summary of each player is looked up here. The table's
 * configuration limits the length.
 */
const best = (boards: Boards, board: Board) =>
  board
    .top(tab.Data.GetKeyValue_ConfigTable().RankListMaxCount)
    .map(({ id, score }) => ({ roleBaseData: boards.summaryOf(id), score }));

/**
 * The four lists are built alike and differ in the board, the class of the cell and the field that
 * takes the score.
 */
const bestOf = recent((boards: Boards) => ({
  fights: best(boards, boards.wins).map(
    ({ roleBaseData, score }) =>
      new proto.AchievementFightRankCell({ roleBaseData, pvpWinCount: score }),
  ),
  levels: best(boards, boards.levels).map(
    ({ roleBaseData, score }) =>
      new proto.AchievementLevelRankCell({ roleBaseData, roleLv: score }),
  ),
  farms: best(boards, boards.sprites).map(
    ({ roleBaseData, score }) =>
      new proto.AchievementFarmRankCell({ roleBaseData, collect: score }),
  ),
  battles: best(boards, boards.firstPlaces).map(
    ({ roleBaseData, score }) =>
      new proto.AchievementTaoShaRankCell({ roleBaseData, top1Count: score }),
  ),
}));

answer(Ptl.GetAchievementInfoReq, ({ isWithRankInfo }, player, { boards }) => {
  const { id, level: roleLv } = player.role;
  // Without the request the lists stay undefined, but the player's own counts and places are sent
  // all the same.
  const lists = isWithRankInfo ? bestOf(boards) : null;
  player.send(Ptl.GetAchievementInfoRsp, {
    isWithRankInfo,
    haveAwardAchievements: [...claimedOf(player).achievements],
    fightAchievement: new proto.AchievementFightInfo({
      winCount: fightsOf(player).fights.won,
      roleRank: boards.wins.placeOf(id),
      ranklist: lists?.fights,
    }),
    levelAchievement: new proto.AchievementLevelInfo({
      roleLv,
      roleRank: boards.levels.placeOf(id),
      ranklist: lists?.levels,
    }),
    farmAchievement: new proto.AchievementFarmInfo({
      collect: spritesOf(player).spritesGained,
      roleRank: boards.sprites.placeOf(id),
      ranklist: lists?.farms,
    }),
    taoshaAchievement: new proto.AchievementTaoShaInfo({
      top1Count: firstPlacesOf(player).firstPlaces,
      roleRank: boards.firstPlaces.placeOf(id),
      ranklist: lists?.battles,
    }),
  });
});

answer(Ptl.GetAchievementAwardReq, ({ achievementId }, player) => {
  // This is the saved list itself, not a copy, so the push below is what records the claim.
  const { achievements } = claimedOf(player);
  const row = tab.Data.AchievementTableByID.getValue(achievementId);
  // An unknown id ends up at 0 here and is refused below by the missing row.
  const reached = row ? (counters[row.AchievementType]?.(player) ?? 0) : 0;
  // Refused are an unknown row, a step not reached yet and one that was claimed before. Reaching
  // Param exactly is enough.
  if (!row || reached < row.Param || achievements.includes(achievementId)) {
    player.send(Ptl.GetAchievementAwardRsp, { result: Failed, achievementId });
    return;
  }
  // Recorded before the reward is given, so a repeated request meets the refusal above.
  achievements.push(achievementId);
  const awards = player.give([rewardOf(row)]);
  player.send(Ptl.GetAchievementAwardRsp, { result: Succeed, achievementId, awards });
});
