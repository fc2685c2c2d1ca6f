import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import type { Board } from "../boards/Board";
import type { Boards } from "../boards/Boards";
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
  return first ? (fights / 2 / first.Param) * worthOf(rewardOf(first)) : 0;
});

answer(Ptl.GetAchievementInfoReq, ({ isWithRankInfo }, player, { boards }) => {
  const { id, level: roleLv } = player.role;
  const winCount = fightsOf(player).fights.won;
  const count = isWithRankInfo ? tab.Data.GetKeyValue_ConfigTable().RankListMaxCount : 0;
  player.send(Ptl.GetAchievementInfoRsp, {
    isWithRankInfo,
    haveAwardAchievements: [...claimedOf(player).achievements],
    fightAchievement: new proto.AchievementFightInfo({
      winCount,
      roleRank: boards.wins.placeOf(id),
      ranklist: best(boards, boards.wins, count).map(
        ({ roleBaseData, score }) =>
          new proto.AchievementFightRankCell({ roleBaseData, pvpWinCount: score }),
      ),
    }),
    levelAchievement: new proto.AchievementLevelInfo({
      roleLv,
      roleRank: boards.levels.placeOf(id),
      ranklist: best(boards, boards.levels, count).map(
        ({ roleBaseData, score }) =>
          new proto.AchievementLevelRankCell({ roleBaseData, roleLv: score }),
      ),
    }),
    farmAchievement: new proto.AchievementFarmInfo({
      collect: spritesOf(player).spritesGained,
      roleRank: boards.sprites.placeOf(id),
      ranklist: best(boards, boards.sprites, count).map(
        ({ roleBaseData, score }) =>
          new proto.AchievementFarmRankCell({ roleBaseData, collect: score }),
      ),
    }),
    taoshaAchievement: new proto.AchievementTaoShaInfo({
      top1Count: firstPlacesOf(player).firstPlaces,
      roleRank: boards.firstPlaces.placeOf(id),
      ranklist: best(boards, boards.firstPlaces, count).map(
        ({ roleBaseData, score }) =>
          new proto.AchievementTaoShaRankCell({ roleBaseData, top1Count: score }),
      ),
    }),
  });
});

const best = (boards: Boards, board: Board, count: number) =>
  board.top(count).map(({ id, score }) => ({ roleBaseData: boards.summaryOf(id), score }));

answer(Ptl.GetAchievementAwardReq, ({ achievementId }, player) => {
  const { achievements } = claimedOf(player);
  const row = tab.Data.AchievementTableByID.getValue(achievementId);
  const reached = row ? (counters[row.AchievementType]?.(player) ?? 0) : 0;
  if (!row || reached < row.Param || achievements.includes(achievementId)) {
    player.send(Ptl.GetAchievementAwardRsp, { result: Failed, achievementId });
    return;
  }
  achievements.push(achievementId);
  const awards = player.give([rewardOf(row)]);
  player.send(Ptl.GetAchievementAwardRsp, { result: Succeed, achievementId, awards });
});
