/*
 * Turns the server's replies about invitations into state on Role and into reward popups. The two
 * status replies are stored whole. After a stage or friend reward is shown, the matching status is
 * requested again, while the daily reward is marked as taken locally.
 */
import { Role } from "@/Logic/Common/account/Role";
import {
  popRewardLayer_Ex,
  popRewardLayer_Vec_Recycle,
  ShowTipsOfCustomString,
} from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

const { Succeed } = proto.CommonErrorCode;
const Friend = proto.Msg_GetOneSharedAwardRsp.ErrorCode;

/** What friends have brought is shown even if the windows have closed meanwhile. */
export default function listen(): void {
  Net.listen(Ptl.SharedGameRsp, (stage) => {
    Role.Instance.sharedData = stage;
  });
  Net.listen(Ptl.DailyShareInviteRsp, (today) => {
    Role.Instance.everyDaySharedData = today;
  });

  Net.listen(Ptl.GetSharedAwardRsp, ({ result, awards }) => {
    if (result !== Succeed) return;
    popRewardLayer_Vec_Recycle(awards);
    Net.request(Ptl.SharedGameReq);
  });

  Net.listen(Ptl.GetOneSharedAwardRsp, ({ result, awards }) => {
    if (result !== Friend.Succeed) {
      ShowTipsOfCustomString(`错误码:${result}`);
      return;
    }
    popRewardLayer_Ex(awards);
    Net.request(Ptl.AleadySharedListReq);
  });

  // Sets todayFinish on the stored reply itself, without another request. If no daily reply has
  // come yet there is nothing to mark, but the red dot message and the popup still follow.
  Net.listen(Ptl.GetDailyShareInviteRewardRsp, ({ result, reward }) => {
    if (result !== Succeed) return;
    const { everyDaySharedData: today } = Role.Instance;
    if (today) today.todayFinish = true;
    Net.pushLoaclMessage(LOCAL_MESSAGE.HideInviteReddot);
    popRewardLayer_Ex([reward]);
  });
}
