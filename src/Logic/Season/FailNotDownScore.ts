import type { Label } from "@/engine";
import { forEachAccount } from "@/Logic/Common/account/account";
import { earnByAdvert } from "@/Logic/Common/CommonInterface";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

const { AdvertPosType_ResumeSeasonScore } = tab.AdvertPosType;

/** Offers the cups back that a lost fight has cost. */
export class FailNotDownScore extends PopLayer {
  /** How many adverts were watched for lost cups today. */
  static watchADTimes = 0;
  /** What the last ranked fight has cost; 0 after a win. */
  static changeCup = 0;

  lbl_left_times!: Label;
  lbl_cups!: Label;

  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect, () => this.setVisible(false), this);
    Net.listen(
      Ptl.WatchAdResumeSeasonScoreRsp,
      ({ result }) => {
        const { Succeed } = proto.Msg_WatchAdResumeSeasonScoreRsp.ErrorCode;
        if (result === Succeed) this.setVisible(false);
      },
      this,
    );
  }

  override start(): void {
    this.setLeftWatchAdTime(FailNotDownScore.watchADTimes);
  }

  setLeftWatchAdTime(watched: number): void {
    const place = tab.Data.AdvertPosTableByAdvertPos.getValue(AdvertPosType_ResumeSeasonScore);
    const most = place?.EveryDayAdvertCount ?? -1;
    // Without a limit, the layout's text says so.
    if (most !== -1) this.lbl_left_times.text = `${most - watched}/${most}`;
    this.lbl_cups.text = `-${FailNotDownScore.changeCup}`;
  }

  onAVDClick(): void {
    earnByAdvert(AdvertPosType_ResumeSeasonScore, () => {
      this.sendResumeScoreReq();
    });
  }

  sendResumeScoreReq(): void {
    Net.request(Ptl.WatchAdResumeSeasonScoreReq);
  }
}

forEachAccount(() => Object.assign(FailNotDownScore, { watchADTimes: 0, changeCup: 0 }));
