/*
 * Hands the server's answers on both clubs to their managers. Home answers count only if they
 * succeeded; claims go on whatever their result, since `onClaimed` checks it.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { gameclub } from "./GameClubManager";
import { QQgameclub } from "./QQGameClubManager";

const { Succeed } = proto.CommonErrorCode;

export default function listen(): void {
  // The flag is renamed so that both clubs give `setDays` the same shape.
  Net.listen(Ptl.GetGameClubHomeRsp, ({ result, isDailyVisit: isToday, ...days }) => {
    if (result === Succeed) gameclub.setDays({ ...days, isToday });
  });
  Net.listen(Ptl.VisitGameClubRsp, ({ dayCount }) => gameclub.countToday(dayCount));
  // The manager is looked up when the answer comes, so a replaced one isn't called.
  Net.listen(Ptl.ReceiveGameClubVisitRewardRsp, (answer) => gameclub.onClaimed(answer));

  Net.listen(Ptl.GetDoQQDailyShareRsp, ({ result, isDailyShare: isToday, ...days }) => {
    if (result === Succeed) QQgameclub.setDays({ ...days, isToday });
  });
  Net.listen(Ptl.DoQQDailyShareRsp, ({ dayCount }) => QQgameclub.countToday(dayCount));
  Net.listen(Ptl.ReceiveQQDailyShareRewardRsp, (answer) => QQgameclub.onClaimed(answer));
  // A card of choice is claimed elsewhere.
  Net.listen(Ptl.ReceiveGoldCardRsp, () => QQgameclub.req_Msg_GetGameClubHomeReq());
}
