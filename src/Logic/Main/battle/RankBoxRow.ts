import { Component } from "@/engine";
import { popRewardLayer_Ex, ShowTips, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { askForBoxes, isSpedUp } from "../rankBoxes/rankBoxes";
import type { timeboxsnode } from "../rankBoxes/timeboxsnode";

const { Reserve, Unlocking, Unlocked } = proto.RankBoxData.BoxState;

/** The boxes won in fights, waiting to be opened. */
export class RankBoxRow extends Component {
  timeBoxVec!: readonly timeboxsnode[];

  private boxes: readonly proto.RankBoxData[] = [];

  override onLoad(): void {
    Net.listen(
      Ptl.GetRankPackageInfoRsp,
      (info) => {
        this.boxes = info.rankBoxList;
        this.showBoxes();
        Net.pushLoaclMessage(LOCAL_MESSAGE.OnPackageInfo, info);
      },
      this,
    );
    Net.listen(Ptl.OpenRankBoxRsp, this.onOpened, this);
    Net.listen(Ptl.ImmediatelyOpenRankBoxRsp, this.onOpenedNow, this);
    const listen = (id: LOCAL_MESSAGE, heard: () => void) =>
      Net.listenLoaclMessage(id, heard, this);
    listen(LOCAL_MESSAGE.CheckRankBoxUnlocked, this.tellUnlocked);
    listen(LOCAL_MESSAGE.LocalMsg_OnBuyEvilPass, this.showBoxes);
    listen(LOCAL_MESSAGE.LocalMsg_RefreshBoxSpeedUpTimeLeft, this.refreshBuffTime);
    // Ends every check of the season, which may have brought a speed-up.
    listen(LOCAL_MESSAGE.LocalMsg_NewSeasonJustBeginning, this.refreshBuffTime);
  }

  private showBoxes(): void {
    const last = (state: proto.RankBoxData.BoxState) =>
      this.boxes.findLastIndex((box) => box.boxId > 0 && box.state === state);
    const [reserved, unlocking] = [last(Reserve), last(Unlocking)];
    for (const [i, slot] of this.timeBoxVec.entries()) {
      const box = this.boxes[i] ?? new proto.RankBoxData({ boxId: -1 });
      slot.setView(i, box, reserved, unlocking);
    }
    this.tellUnlocked();
  }

  /** The tutorial waits for a box that can be opened. */
  private tellUnlocked(): void {
    for (const [i, { boxId, state }] of this.boxes.entries()) {
      if (boxId > 0 && state === Unlocked) Net.pushLoaclMessage(LOCAL_MESSAGE.RankBoxUnlocked, i);
    }
  }

  private onOpened({ result, boxPosIndex, rewards }: proto.Msg_OpenRankBoxRsp): void {
    if (result !== proto.CommonErrorCode.Succeed) return;
    popRewardLayer_Ex(rewards);
    Net.pushLoaclMessage(LOCAL_MESSAGE.RankBoxOpen, boxPosIndex);
    askForBoxes();
  }

  /** For diamonds or an advert. The pop-up that asked for it may be gone by now. */
  private onOpenedNow({ result, rewards }: proto.Msg_ImmediatelyOpenRankBoxRsp): void {
    const { Succeed, NotEnoughDiamond } = proto.Msg_ImmediatelyOpenRankBoxRsp.ErrorCode;
    if (result === Succeed) {
      const { LocalMsg_TodayAD_Check_ADTicket } = LOCAL_MESSAGE;
      popRewardLayer_Ex(rewards, () => Net.pushLoaclMessage(LocalMsg_TodayAD_Check_ADTicket));
    } else if (result === NotEnoughDiamond) ShowTips("DiamondNotEnough");
    else ShowTipsOfCustomString(`错误码:${result}`);
    askForBoxes();
  }

  /** Once the speed-up is over, all boxes take longer again. */
  refreshBuffTime(): void {
    if (isSpedUp()) this.schedule(this.watchSpeedUp, 1);
  }

  private readonly watchSpeedUp = (): void => {
    if (isSpedUp()) return;
    this.unschedule(this.watchSpeedUp);
    askForBoxes();
  };
}
