/*
 * Takes the server's answers about the calendar and passes them on in a fixed order: first the
 * data is changed, then the red dot is worked out from it, then local events make the open views
 * redraw. A new calendar is also asked for after a reconnection and when a new day begins. Refused
 * claims change nothing and only show a tip.
 */
import { seasonSignMag } from "@/Logic/SeasonSign/SeasonSignDataManager";
import { popRewardLayer_Ex, ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

const Day = proto.Msg_ReceiveSeasonSignInRewardRsp.ErrorCode;
const Stage = proto.Msg_ReceiveSeasonSignInStageRewardRsp.ErrorCode;

export default function listen(): void {
  Net.listen(Ptl.GetSeasonSignInInfoRsp, (info) => {
    seasonSignMag.seasonSignData = info;
    seasonSignMag.showRed();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Season_Sign_Refresh_View);
  });

  // Each lobby asks for it, too: see `AutoPop`.
  for (const event of [LOCAL_MESSAGE.LocalMsg_Reconnect, LOCAL_MESSAGE.LocalMsg_NewDay])
    Net.listenLoaclMessage(event, () => seasonSignMag.req_Msg_GetSeasonSignInInfoReq());

  Net.listen(Ptl.ReceiveSeasonSignInRewardRsp, ({ result, rewards, day }) => {
    if (result !== Day.Succeed) return refuse(result === Day.AlreadyReceived);
    popRewardLayer_Ex(rewards, undefined, true);
    // Uses the day in the answer rather than `curDay`, which may have moved on meanwhile. Days
    // count from 1, the list from 0.
    const entry = seasonSignMag.seasonSignData?.rewardInfoList[day - 1];
    // Must precede `showRed` and the events, since their listeners read this flag.
    if (entry) entry.bReceived = true;
    seasonSignMag.showRed();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Season_Sign_Check_Common);
    // One more signed day may be the one that reaches the stage.
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Season_Sign_Check_Stage);
  });

  Net.listen(Ptl.ReceiveSeasonSignInStageRewardRsp, ({ result, rewards }) => {
    if (result !== Stage.Succeed) return refuse(result === Stage.AlreadyReceived);
    popRewardLayer_Ex(rewards, undefined, true);
    const { seasonSignData } = seasonSignMag;
    if (seasonSignData) seasonSignData.stageRewardInfo.bReceived = true;
    seasonSignMag.showRed();
    // The days stay as they are, so only the stage's event is sent.
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Season_Sign_Check_Stage);
  });
}

function refuse(isReceived: boolean): void {
  if (isReceived) ShowTips("SeasonSignView_Received");
  else ShowTips("SeasonSignView_Fail");
}
