import { Ptl } from "@/Protocol/client_protocol";
import { answer } from "../answer";

answer(Ptl.GuideSetStepReq, ({ guideStepID, isTrunk }, player) => {
  const { role } = player;
  if (isTrunk) role.guideTrunk = Math.max(role.guideTrunk, guideStepID);
  else if (!role.guideBranch.includes(guideStepID)) role.guideBranch.push(guideStepID);
  // The client takes the step as it comes, even a lower one.
  const step = isTrunk ? role.guideTrunk : guideStepID;
  player.send(Ptl.GuideSetStepRsp, { guideStepID: step, isTrunk });
});
