/*
 * Keeps the rewards for sharing on QQ, by the same round as the WeChat club: ask for the days,
 * pick rows from the tables, claim, then show what came. It differs in its messages and tables,
 * and in leaving the inherited `getList` as it is, so that claimed rewards stay listed.
 */
import { forEachAccount } from "@/Logic/Common/account/account";
import { RedDotType } from "@/Logic/Common/redDots/ReddotManager";
import { popRewardLayer_Ex } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { ClubRewards } from "./ClubRewards";
import { type ClubRow, shareRows } from "./clubRows.rules";

export { ClubRewardStatus as QQGameClubRewardStatus } from "./ClubRewards";

const { Succeed } = proto.CommonErrorCode;
const { DailyShare, TotalShare } = proto.Msg_ReceiveQQDailyShareRewardReq.ShareType;
const { QQShareType_DailyShare, QQShareType_TotalShare } = tab.QQShareType;

/** Rewards for sharing the game with one's friends on QQ. `messages.ts` takes the answers. */
class QQGameClubManager extends ClubRewards {
  protected readonly dot = RedDotType.QQGameClub_Red;

  isOpen(): boolean {
    return SdkManager.Instance.getChannelType() === tab.ChannelType.ChannelType_Shouq;
  }

  get daily(): ClubRow | undefined {
    // Undefined when the table has no row for the type, as `shareRows` then gives an empty list.
    return shareRows(QQShareType_DailyShare)[0];
  }

  get ladder(): readonly ClubRow[] {
    return shareRows(QQShareType_TotalShare);
  }

  req_Msg_GetGameClubHomeReq(): void {
    if (this.isOpen()) Net.request(Ptl.GetDoQQDailyShareReq);
  }

  req_Msg_VisitGameClubReq(): void {
    Net.request(Ptl.DoQQDailyShareReq);
  }

  req_Msg_ReceiveGameClubVisitRewardReq(
    type: proto.Msg_ReceiveQQDailyShareRewardReq.ShareType,
    curDay = 0,
  ): void {
    Net.requestOnce(Ptl.ReceiveQQDailyShareRewardReq, { type, curDay });
  }

  claim(day = 0): void {
    // Day 0 is no day of the ladder, so it can stand for the daily reward: `claim(3)` sends
    // TotalShare with 3.
    this.req_Msg_ReceiveGameClubVisitRewardReq(day ? TotalShare : DailyShare, day);
  }

  onClaimed(answer: proto.Msg_ReceiveQQDailyShareRewardRsp): void {
    // An answer that comes before the days are known has nothing to be noted in.
    if (!this.days) return;
    if (answer.result === Succeed) {
      this.noteClaim(answer.type === DailyShare, answer.curDay);
      popRewardLayer_Ex(answer.awards);
    }
    // Outside the check of the result, so a refused claim gets here too, without a reward or a
    // note.
    this.tell();
  }

  protected push(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_QQGameClub_Info_Back);
  }
}

export let QQgameclub: QQGameClubManager;
forEachAccount(() => (QQgameclub = new QQGameClubManager()));
