import type { Label, Node } from "@/engine";
import { earnByAdvert } from "@/Logic/Common/CommonInterface";
import {
  getFormatString,
  getTip,
  openPopup,
  popRewardLayer_Ex,
  ShowTips,
  setNodeAllGray,
} from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

const { AdvertPosType_AddBoxSpeedUpTime } = tab.AdvertPosType;

const askAgain = () => Net.request(Ptl.LookADAddBoxSpeedUpTimeInfoReq);

/** Boxes open faster for a time: some adverts a day make it longer. */
export class BoxSpeedUpLayer extends PopLayer {
  speedUpDocTxt!: Label;
  times!: Label;
  btnBackG!: Node;

  private watched = 0;

  override onLoad(): void {
    Net.listen(Ptl.LookADAddBoxSpeedUpTimeInfoRsp, ({ times }) => this.showWatched(times), this);
    Net.listen(Ptl.LookADAddBoxSpeedUpTimeRsp, this.onEarned, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect, this.hide, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_NewDay, askAgain, this);
    this.showWatched(0);
    askAgain();
  }

  private get allowance(): number {
    const row = tab.Data.AdvertPosTableByAdvertPos.getValue(AdvertPosType_AddBoxSpeedUpTime);
    return row?.EveryDayAdvertCount ?? 0;
  }

  private showWatched(watched: number): void {
    this.watched = watched;
    const { BoxSpeedUpTimeHour } = tab.Data.GetKeyValue_ConfigTable();
    const seconds = tab.Data.BagSpeedUpTableByID.getValue(BoxSpeedUpTimeHour)?.BagSpeedUpTime ?? 0;
    this.speedUpDocTxt.text = getFormatString(getTip("BoxSpeedUpDocTxt"), seconds / 3600);
    this.times.text = `${Math.max(0, this.allowance - watched)}/${this.allowance}`;
    setNodeAllGray(this.btnBackG, watched >= this.allowance);
  }

  onAVDClick(): void {
    if (this.watched >= this.allowance) {
      ShowTips("BoxSpeedUpTimesOut");
      return;
    }
    earnByAdvert(AdvertPosType_AddBoxSpeedUpTime, () =>
      Net.requestOnce(Ptl.LookADAddBoxSpeedUpTimeReq),
    );
  }

  private async onEarned({ times, reward }: proto.Msg_LookADAddBoxSpeedUpTimeRsp): Promise<void> {
    this.showWatched(times);
    popRewardLayer_Ex(reward, () =>
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_TodayAD_Check_ADTicket),
    );
    if (!reward.some(({ rewardType }) => rewardType === tab.RewardType.RewardType_BagSpeedUp))
      return;
    // More time is no thing that the rewards' pop-up could show.
    const effect = await openPopup("prefab/UnlockAccelerateEffect");
    effect?.initData(1);
  }
}
