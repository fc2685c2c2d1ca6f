/*
 * Opens an entrance for each guided fight type listed below and tells players which lessons they
 * have won. A request to enter goes from the type to its table row, past the gate of the feature,
 * and ends in a LessonFight for one player. The answer about video rewards reads the same table
 * beside the player's own record of lessons won.
 */
import { fightOfLesson } from "@/Logic/AiGuide/lessons.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { entrance } from "../entrances";
import { LessonFight } from "../matches/LessonFight";
import { isOpen } from "../players/gates";
import { lessonsOf } from "../players/lessons";

const { FightType } = proto;
const { OpenFunctionName_NewPlayerAIGuide } = tab.OpenFunctionName;

for (const type of [
  FightType.AIGuideID1RookiePvPid,
  FightType.AIGuideID2RookiePvPid,
  FightType.AIGuideID3RookiePvPid,
  FightType.AIGuideID4RookiePvPid,
  FightType.AIGuideID5RookiePvPid,
  FightType.AIGuideID6RookiePvPid,
]) {
  entrance(type, (player, _request, { matches }) => {
    // A type without a row, or a player for whom the guide isn't open yet, gets false, and no
    // match is started.
    const lesson = tab.Data.AIGuideTable.find((row) => fightOfLesson(row) === type);
    if (!lesson || !isOpen(player, OpenFunctionName_NewPlayerAIGuide)) return false;
    matches.start([player], (id) => new LessonFight(id, player, type, lesson));
    return true;
  });
}

answer(Ptl.GetTutorialAIVideoRewardReq, (_message, player) => {
  const { lessonsWon } = lessonsOf(player);
  // One item goes out per table row, won or not: with rows 1, 2, 3 and lessonsWon [2], completed
  // reads false, true, false.
  const videoReward = tab.Data.AIGuideTable.map(
    ({ ID: itemId }) =>
      new proto.TutorialAIVideoRewardItem({ itemId, completed: lessonsWon.includes(itemId) }),
  );
  player.send(Ptl.GetTutorialAIVideoRewardRsp, {
    result: proto.CommonErrorCode.Succeed,
    videoReward,
  });
});
