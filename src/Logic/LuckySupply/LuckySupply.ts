import type { Label } from "@/engine";
import { ofAccount } from "@/Logic/Common/account/account";
import { earnByAdvert } from "@/Logic/Common/CommonInterface";
import {
  getServerUtcTime,
  popRewardLayer_Ex,
  ShowTips,
  setLocalData,
} from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

const { AdvertPosType_LuckySupply } = tab.AdvertPosType;

/** When the player last saw one, kept on the device. */
const LuckySupply_key = "luckySupply";

/** After a victory, an advert may bring something more. What comes next waits until it is over. */
export class LuckySupply extends PopLayer {
  /** Each ranked victory may bring another one. */
  static readonly last = ofAccount(() => ({ isGivenUp: false }));

  override notCloseWhenClickEmpty = 1;

  lbTimes!: Label;

  /** Null until the server has told. */
  private leftTimes: number | null = null;
  /** The advert was watched, and its supply is on the way. */
  private isEarned = false;

  override onLoad(): void {
    Net.listen(Ptl.LuckySupplyRsp, this.onSupply, this);
    Net.listen(Ptl.LuckySupplyGetAwardRsp, this.onAward, this);
    Net.keepUpToDate(this.ask, this);
  }

  override start(): void {
    this.markSeen();
  }

  ask(): void {
    // What was earned may have got lost with the line: what was paid for it still counts.
    this.isEarned = false;
    Net.request(Ptl.LuckySupplyReq);
  }

  private markSeen(): void {
    setLocalData(LuckySupply_key, String(getServerUtcTime()), true);
  }

  private onSupply({ LeftTimes }: proto.Msg_LuckySupplyRsp): void {
    this.setLeftTimes(LeftTimes);
    if (LeftTimes > 0 || this.isClosing) return;
    // It has come, though its answer hasn't.
    goOn();
    this.hide();
  }

  setLeftTimes(left: number): void {
    this.leftTimes = left;
    const row = tab.Data.AdvertPosTableByAdvertPos.getValue(AdvertPosType_LuckySupply);
    this.lbTimes.text = `${left}/${row?.EveryDayAdvertCount ?? 0}`;
  }

  onAVDClick(): void {
    if (this.leftTimes === null || this.isEarned) return;
    if (this.leftTimes <= 0) {
      ShowTips("LeftTimesNotEnough");
      return;
    }
    earnByAdvert(AdvertPosType_LuckySupply, () => {
      this.isEarned = true;
      Net.requestOnce(Ptl.LuckySupplyGetAwardReq);
    });
  }

  private onAward({ result, Awards, leftTimes }: proto.Msg_LuckySupplyGetAwardRsp): void {
    this.isEarned = false;
    if (result !== proto.Msg_LuckySupplyGetAwardRsp.ErrorCode.Succeed) {
      this.setLeftTimes(0);
      ShowTips("LeftTimesNotEnough");
      return;
    }
    this.setLeftTimes(leftTimes);
    popRewardLayer_Ex(Awards, goOn, true);
    this.hide();
  }

  onClose(): void {
    if (this.isEarned) return;
    LuckySupply.last().isGivenUp = true;
    goOn();
    this.markSeen();
    this.hide();
  }
}

/** The season pass may be offered now. */
const goOn = (): void => Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Check_AutoPop_EvilPassBuy);
