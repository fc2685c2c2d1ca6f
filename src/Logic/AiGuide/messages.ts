/*
 * Stores the rewards from each successful answer first and only then announces the refresh, so
 * whoever redraws the guide list on that message finds the new ones.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { setLessonRewards } from "./lessonRewards";

export default function listen(): void {
  Net.listen(Ptl.GetTutorialAIVideoRewardRsp, ({ result, videoReward }) => {
    if (result !== proto.CommonErrorCode.Succeed) return;
    setLessonRewards(videoReward);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_refreshAiguideList);
  });
}
