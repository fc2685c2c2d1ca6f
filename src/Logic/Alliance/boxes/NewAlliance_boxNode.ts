/*
 * Shows the medal boxes as a scrolling ladder, with today's medals and the time left in the
 * season. initInfo starts a visit: it draws what MedalBoxes already holds, requests fresh data,
 * and the answer draws the page again. Nothing from the messages is kept here; setView reads the
 * shared MedalBoxes, so the listeners in messages.ts must have updated it before this page
 * redraws.
 */
import { type Button, Component, type Label, type Prefab, type Sprite } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { Countdown } from "@/Logic/Utils/Countdown";
import { openPopup, ShowTips, setGray, setTimeTXT } from "@/Logic/Utils/GameUtils";
import { textRule } from "@/Logic/Utils/TextRule";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { MedalBoxes } from "./MedalBoxes";
import type { NewAlliance_boxNode_ItemCell } from "./NewAlliance_boxNode_ItemCell";

/** So many medals a day are there to be won. */
const A_DAY = 200;

/** The season's medals, and what they open. */
export class NewAlliance_boxNode extends Component {
  m_sv_list!: InfiniteList;
  itemCell!: Prefab<NewAlliance_boxNode_ItemCell>;
  lbTime!: Label;
  lbMedalAmount!: Label;
  btnReciveAll!: Button;
  spr_receive_all!: Sprite;

  private readonly boxes = MedalBoxes.getInstance();
  private readonly countdown = new Countdown(
    this,
    (left) => setTimeTXT(this.lbTime, left),
    () => {},
  );
  /**
   * False from initInfo until the first box info answer, so that the list scrolls once per visit
   * and later refreshes leave the player's place alone.
   */
  private hasBeenShown = false;

  override onLoad(): void {
    this.m_sv_list.InitRows(() => tab.Data.AllianceBoxRewardTable, this.itemCell);
    Net.listen(
      Ptl.GetAllianceBoxInfoRsp,
      () => {
        this.setView();
        // The player may be somewhere else in the list by now.
        if (!this.hasBeenShown) {
          // A negative firstDue means that no box waits to be claimed; the list then goes to the
          // row the medals have reached.
          const { firstDue, rowReached } = this.boxes;
          this.m_sv_list.ScrollToCell(firstDue >= 0 ? firstDue : rowReached, 0.3);
        }
        this.hasBeenShown = true;
      },
      this,
    );
    // Both answers redraw whatever their result, as setView takes its state from MedalBoxes and
    // not from the message.
    for (const claim of [
      Ptl.ReceiveAllianceBoxRewardRsp,
      Ptl.AutoReceiveAllianceBoxRewardRsp,
    ] as const)
      Net.listen(claim, this.setView, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_NewSeasonJustBeginning, this.showTime, this);
  }

  initInfo(): void {
    this.hasBeenShown = false;
    Net.request(Ptl.GetAllianceBoxInfoReq);
    this.showTime();
    this.setView();
  }

  private showTime(): void {
    const { fightId } = Role.Instance.RoleData.rankData;
    const end = tab.Data.RankFightTableById.getValue(fightId)?.EndTime;
    // Without a table row or an end time the countdown is left as it was.
    if (end) this.countdown.start(end);
  }

  private setView(): void {
    this.lbMedalAmount.text = `${this.boxes.todayMedalAmount}/${A_DAY}`;
    this.m_sv_list.Reload(true);
    setGray(this.spr_receive_all, this.boxes.firstDue < 0);
  }

  /**
   * The grey button still takes clicks, so the case of nothing to claim is caught again here and
   * answered with a tip.
   */
  onBtnRecivedAll(): void {
    if (this.boxes.firstDue < 0) ShowTips("Alliance_Get_AllBox_Tip");
    else Net.requestOnce(Ptl.AutoReceiveAllianceBoxRewardReq);
  }

  onBtnRule(): void {
    textRule.showRule(tab.HelpTitleName.HelpTitleName_Alliance_Box);
  }

  onBtnAdd(): void {
    openPopup("prefab/NewAlliance_boxMedalPop");
  }
}
