import { Component } from "@/engine";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { askForBoxes, isSpedUp, viewOf } from "../rankBoxes/rankBoxes";
import type { timeboxsnode } from "../rankBoxes/timeboxsnode";

const { Unlocked } = proto.RankBoxData.BoxState;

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
    const listen = (id: LOCAL_MESSAGE, heard: () => void) =>
      Net.listenLoaclMessage(id, heard, this);
    listen(LOCAL_MESSAGE.CheckRankBoxUnlocked, this.tellUnlocked);
    listen(LOCAL_MESSAGE.LocalMsg_OnBuyEvilPass, this.showBoxes);
    listen(LOCAL_MESSAGE.LocalMsg_RefreshBoxSpeedUpTimeLeft, this.refreshBuffTime);
    // Ends every check of the season, which may have brought a speed-up.
    listen(LOCAL_MESSAGE.LocalMsg_NewSeasonJustBeginning, this.refreshBuffTime);
  }

  private showBoxes(): void {
    for (const [i, slot] of this.timeBoxVec.entries()) slot.setView(...viewOf(i, this.boxes));
    this.tellUnlocked();
  }

  /** The tutorial waits for a box that can be opened. */
  private tellUnlocked(): void {
    for (const [i, { boxId, state }] of this.boxes.entries()) {
      if (boxId > 0 && state === Unlocked) Net.pushLoaclMessage(LOCAL_MESSAGE.RankBoxUnlocked, i);
    }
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
