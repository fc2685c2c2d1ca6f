import type { Button, Label, Node } from "@/engine";
import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface/gates";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { peakMatchManager } from "@/Logic/PeakMatch/peakMatchManager";
import { getTaoShaOpenTime, openPopup, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { textRule } from "@/Logic/Utils/TextRule";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** Seconds from one look at the room to the next. */
const LOOK = 10;

/** Where a battle of many begins, of whom one is left. */
export class PvpLaunchDTS extends PopLayer {
  lbl_rank!: Label;
  /** In the room that fills now. */
  lbl_people!: Label;
  lbl_hours!: Label;
  btnFightIn!: Button;
  node_full!: Node;

  /** The player has pressed the button; the next word on the room decides. */
  private _requestGetInRoom = false;

  override onLoad(): void {
    this.node_full.active = false;
    Net.listen(
      Ptl.GetDaTaoShaInfoRsp,
      ({ highestRank, curPeoplesCnt }) => this.showRoom(highestRank, curPeoplesCnt),
      this,
    );
  }

  override start(): void {
    const hours = getTaoShaOpenTime()?.opentimecfg;
    if (hours) this.lbl_hours.text = `每日${hours.StartHour}时~${hours.EndHour}时开启`;
    this.requestTaoShaInfo();
    this.schedule(this.requestTaoShaInfo, LOOK);
  }

  readonly requestTaoShaInfo = () => Net.request(Ptl.GetDaTaoShaInfoReq);

  /** `highestRank`: today, 0 for none. */
  showRoom(highestRank: number, people: number): void {
    const most = tab.Data.GetKeyValue_ConfigTable().DaTaoShaRoomMaxPeopleLimit;
    this.lbl_rank.text = highestRank > 0 ? highestRank : "--";
    this.lbl_people.text = `${people}/${most}`;
    if (people >= most) this.closeRoom();
    else if (this._requestGetInRoom && !peakMatchManager.isInPeakMatch()) {
      this._requestGetInRoom = false;
      FightLoader.Instance.MatchPVPDST();
    }
  }

  private closeRoom(): void {
    this.node_full.active = true;
    this.btnFightIn.node.active = false;
    this.unschedule(this.requestTaoShaInfo);
    if (this._requestGetInRoom) ShowTipsOfCustomString("房间人数已满");
    this._requestGetInRoom = false;
  }

  onClickFightIn(): void {
    if (!checkFunctionIsOpen(tab.OpenFunctionName.OpenFunctionName_DaTaoSha)) {
      ShowTipsOfCustomString("竞技场积分达到3000分后才可加入！");
    } else if (!getTaoShaOpenTime()?.bopen) ShowTipsOfCustomString("未到开启时间");
    else {
      this._requestGetInRoom = true;
      this.requestTaoShaInfo();
    }
  }

  /** No button asks for it: the track shows the same rewards. */
  async onClickReware(): Promise<void> {
    const rewards = await openPopup("prefab/ArenaContestRewardViewNode");
    rewards?.setListDST();
  }

  onClickhelp(): void {
    textRule.showRule(tab.HelpTitleName.HelpTitleName_DaTaoSha);
  }
}
