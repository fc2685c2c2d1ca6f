/*
 * Records how far the player has come in the guide and pays a single reward near its end. Trunk
 * progress is one number that only rises through step requests, while branch steps are collected
 * in a list. The reward request reads the trunk number, and moves it on once it has paid.
 */
import { GuideStep } from "@/Logic/Guide/GuideConfig";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { answer } from "../answer";
import { tutorialEnd } from "../occasions";
import { itemReward } from "../players/rewards";

const { Succeed, Failed } = proto.CommonErrorCode;

/** For whoever has been through the tutorial. */
const reward = itemReward(proto.ConstItemID.CTI_Diamond, 100);

answer(Ptl.GuideSetStepReq, ({ guideStepID, isTrunk }, player) => {
  const { role } = player;
  // With the trunk at 8, a late request for 5 leaves it at 8. A branch step that is already listed
  // isn't added twice.
  if (isTrunk) role.guideTrunk = Math.max(role.guideTrunk, guideStepID);
  else if (!role.guideBranch.includes(guideStepID)) role.guideBranch.push(guideStepID);
  // The client takes the step as it comes, even a lower one.
  const step = isTrunk ? role.guideTrunk : guideStepID;
  player.send(Ptl.GuideSetStepRsp, { guideStepID: step, isTrunk });
});

answer(Ptl.GuideTakeRewardReq, (_message, player) => {
  const { role } = player;
  const isDue = role.guideTrunk >= GuideStep.Fight_4 && role.guideTrunk < GuideStep.RewardTaken;
  if (!isDue) {
    player.send(Ptl.GuideTakeRewardRsp, { result: Failed });
    return;
  }
  player.give([reward]);
  // This closes the window checked above, so a second request gets Failed.
  role.guideTrunk = GuideStep.RewardTaken;
  player.send(Ptl.GuideSetStepRsp, { guideStepID: role.guideTrunk, isTrunk: true });
  tutorialEnd.happen(player);
  player.send(Ptl.GuideTakeRewardRsp, { result: Succeed, rewards: [reward] });
});
