/*
 * Keeps a player's progress through the tutorial and pays its reward. The trunk is a single number
 * that only rises, while finished branches are collected in a list. Both handlers move the trunk
 * through advance, which also announces the end of the tutorial.
 */
import { GuideStep } from "@/Logic/Guide/GuideConfig.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { tutorialEnd } from "../occasions";
import type { Player } from "../players/Player";
import { itemReward } from "../players/rewards";

const { Succeed, Failed } = proto.CommonErrorCode;
const { GuideType_Branch } = tab.GuideType;

/** For whoever has been through the tutorial. */
const reward = itemReward(proto.ConstItemID.CTI_Diamond, 100);

answer(Ptl.GuideSetStepReq, ({ guideStepID, isTrunk }, player) => {
  const { role } = player;
  const lesson = tab.Data.GuideTableByGuidID.getValue(guideStepID);
  if (isTrunk) advance(player, guideStepID);
  else if (lesson?.Type === GuideType_Branch && !role.guideBranch.includes(guideStepID))
    role.guideBranch.push(guideStepID);
  // The client takes the step as it comes, even a lower one.
  const step = isTrunk ? role.guideTrunk : guideStepID;
  player.send(Ptl.GuideSetStepRsp, { guideStepID: step, isTrunk });
});

answer(Ptl.GuideTakeRewardReq, (_message, player) => {
  const { role } = player;
  // The step itself records whether the reward was taken: advancing to RewardTaken leaves this
  // range, so it can't be had twice.
  const isDue = role.guideTrunk >= GuideStep.Fight_4 && role.guideTrunk < GuideStep.RewardTaken;
  if (!isDue) {
    player.send(Ptl.GuideTakeRewardRsp, { result: Failed });
    return;
  }
  player.give([reward]);
  advance(player, GuideStep.RewardTaken);
  player.send(Ptl.GuideSetStepRsp, { guideStepID: role.guideTrunk, isTrunk: true });
  player.send(Ptl.GuideTakeRewardRsp, { result: Succeed, rewards: [reward] });
});

function advance(player: Player, step: number): void {
  const { role } = player;
  const before = role.guideTrunk;
  role.guideTrunk = Math.max(before, step);
  const end = GuideStep.GuideTrunkDone;
  // Fires only on the step that crosses the end. Later steps start at or beyond it.
  if (before < end && role.guideTrunk >= end) tutorialEnd.happen(player);
}
