import { forEachAccount } from "@/Logic/Common/account";
import { RedDotType } from "@/Logic/Common/ReddotManager";
import { rewardsOf } from "@/Logic/Common/rewardsOf";
import { popRewardLayer_Ex } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { ClubRewards, type ClubRow } from "./ClubRewards";

export { ClubRewardStatus as QQGameClubRewardStatus } from "./ClubRewards";

const { Succeed } = proto.CommonErrorCode;
const { DailyShare, TotalShare } = proto.Msg_ReceiveQQDailyShareRewardReq.ShareType;
const { QQShareType_DailyShare, QQShareType_TotalShare } = tab.QQShareType;

function rowsOf(type: tab.QQShareType): ClubRow[] {
  const row = tab.Data.QQShareByQQShareTypeID.getValue(type);
  if (!row) return [];
  return rewardsOf(row.QsRewardId, row.QsRewardCount, row.QsRewardType).map((reward, i) => ({
    day: row.DayCount[i] ?? 0,
    reward,
    text: row.Describe[i] ?? "",
  }));
}

/** Rewards for sharing the game with one's friends on QQ. */
class QQGameClubManager extends ClubRewards {
  protected readonly dot = RedDotType.QQGameClub_Red;

  constructor() {
    super();
    Net.listen(
      Ptl.GetDoQQDailyShareRsp,
      ({ result, isDailyShare: isToday, ...days }) => {
        if (result === Succeed) this.setDays({ ...days, isToday });
      },
      this,
    );
    Net.listen(Ptl.DoQQDailyShareRsp, ({ dayCount }) => this.countToday(dayCount), this);
    Net.listen(Ptl.ReceiveQQDailyShareRewardRsp, this.onClaimed, this);
    // A card of choice is claimed elsewhere.
    Net.listen(Ptl.ReceiveGoldCardRsp, () => this.req_Msg_GetGameClubHomeReq(), this);
  }

  isOpen(): boolean {
    return SdkManager.Instance.getChannelType() === tab.ChannelType.ChannelType_Shouq;
  }

  get daily(): ClubRow | undefined {
    return rowsOf(QQShareType_DailyShare)[0];
  }

  get ladder(): readonly ClubRow[] {
    return rowsOf(QQShareType_TotalShare);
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
    this.req_Msg_ReceiveGameClubVisitRewardReq(day ? TotalShare : DailyShare, day);
  }

  private onClaimed(answer: proto.Msg_ReceiveQQDailyShareRewardRsp): void {
    if (!this.days) return;
    if (answer.result === Succeed) {
      this.noteClaim(answer.type === DailyShare, answer.curDay);
      popRewardLayer_Ex(answer.awards);
    }
    this.tell();
  }

  protected push(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_QQGameClub_Info_Back);
  }
}

export let QQgameclub: QQGameClubManager;
forEachAccount(() => (QQgameclub = new QQGameClubManager()));
