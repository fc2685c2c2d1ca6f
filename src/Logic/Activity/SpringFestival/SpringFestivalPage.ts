/*
 * Lets the player choose a festival day, claim it singly or doubled, and buy the unlocking. The
 * calendar itself stays in the shared manager; the page keeps only the selected day and redraws
 * cells and buttons on the manager's local message. Server answers can also move the selection to
 * a day that can be claimed. A countdown renews the time and the buttons each second until the
 * festival is over.
 */
import type { Label, Node } from "@/engine";
import { checkRechargeInterfaceIsOpen } from "@/Logic/Common/CommonInterface";
import { getServerUtcTime, setTextTime_3, setTimeTXT } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { ManagerSpringFestivalData } from "./ManagerSpringFestivalData";
import type { SpringFestivalRewardInfo } from "./SpringFestivalRewardInfo";

const { Succeed } = proto.Msg_ReceiveSpringFestivalRewardRsp.ErrorCode;
const DAY = 24 * 3600;
const MINUTE = 60;

/** The festival's calendar: each day on which the player was there can be claimed, also later. */
export class SpringFestivalPage extends PopLayer {
  days!: readonly SpringFestivalRewardInfo[];
  lbl_cutdown_time!: Label;
  btn_signin!: Node;
  /** Claims double. */
  btn_signin_single!: Node;
  node_already_signin!: Node;
  /** What is sold. */
  chargeNode!: Node;
  btn_double!: Node;
  btn_double_All!: Node;
  lbPrice!: Label;
  lbPrice_All!: Label;

  private selectedDay = 0;

  private get info() {
    return ManagerSpringFestivalData.getInstance().info;
  }

  override onLoad(): void {
    // Opens on the latest reached day, even if that one is already claimed.
    this.selectedDay = this.info.curLoginDay;
    const { LocalMsg_CheckSpringFestivalSignInIsOver } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_CheckSpringFestivalSignInIsOver, this.refresh, this);
    // These three handlers ask the manager for the next day, so it must have taken in the same
    // message before them. Otherwise nextDay could return the day that was just claimed.
    Net.listen(Ptl.ReceiveSpringFestivalRewardRsp, this.selectNext, this);
    Net.listen(Ptl.PushSpringFestivalCharge, this.leaveClaimed, this);
    Net.listen(Ptl.SearchSpringFestivalInfoRsp, this.leaveClaimed, this);
  }

  override start(): void {
    const { SpringFestivalRechargeID, SpringFestivalRechargeID_All } =
      tab.Data.GetKeyValue_ConfigTable();
    showPrice(this.lbPrice, SpringFestivalRechargeID);
    showPrice(this.lbPrice_All, SpringFestivalRechargeID_All);
    this.refresh();
    // Must precede the direct call, which removes the timer again if the festival is already over.
    this.schedule(this.countDown, 1);
    this.countDown();
  }

  private refresh(): void {
    for (const [i, cell] of this.days.entries()) {
      const record = this.info.rewardInfoList[i];
      const day = i + 1;
      // Hides cells that the calendar has no record for: with 12 records, the last three of the 15
      // cells disappear.
      cell.node.active = record !== undefined;
      if (record) cell.initData(day, record, day === this.selectedDay, (day) => this.select(day));
    }
    this.showButtons();
  }

  private select(day: number): void {
    this.selectedDay = day;
    this.refresh();
  }

  private selectNext({ result }: proto.Msg_ReceiveSpringFestivalRewardRsp): void {
    // nextDay is 0 when nothing is left, and the selection then stays where it is. A refused claim
    // doesn't move it either.
    if (result === Succeed)
      this.select(ManagerSpringFestivalData.getInstance().nextDay() || this.selectedDay);
  }

  /** A purchase or midnight may open days; a claimed one would hide the button for them. */
  private leaveClaimed(): void {
    const calendar = ManagerSpringFestivalData.getInstance();
    // A selected day that can still be claimed is left alone, so the player's choice isn't lost
    // when new data arrives.
    if (!calendar.canClaim(this.selectedDay)) this.select(calendar.nextDay() || this.selectedDay);
  }

  private timeLeft(): number {
    return this.info.overTime - getServerUtcTime();
  }

  private showButtons(): void {
    const { rewardInfoList, unLockDouble } = this.info;
    // Undefined if the selected day has no record; the two claim buttons and the claimed note are
    // then all hidden.
    const record = rewardInfoList[this.selectedDay - 1];
    this.btn_signin.active = record?.bReceived === false && !unLockDouble;
    this.btn_signin_single.active = record?.bReceived === false && unLockDouble;
    this.node_already_signin.active = record?.bReceived === true;
    // Doesn't depend on the selected day: the offers stay until doubling is unlocked, provided
    // that recharging is open.
    this.chargeNode.active = !unLockDouble && checkRechargeInterfaceIsOpen();
    const { SpringFestivalRemainTime } = tab.Data.GetKeyValue_ConfigTable();
    // The table value counts minutes: with 60, the offer for all days would replace the plain one
    // once less than 3600 seconds are left.
    this.btn_double_All.active = this.timeLeft() < MINUTE * SpringFestivalRemainTime;
    this.btn_double.active = !this.btn_double_All.active;
  }

  private countDown(): void {
    const left = this.timeLeft();
    // Exactly one day still takes this format; anything shorter takes the other one.
    if (left >= DAY) setTimeTXT(this.lbl_cutdown_time, left);
    else if (left > 0) setTextTime_3(this.lbl_cutdown_time, left);
    else {
      // Stopped before the message goes out, so the end is announced once and not every second.
      this.unschedule(this.countDown);
      this.lbl_cutdown_time.text = tab.Data.TipsTableByKey.getValue("ActivityOver")?.Value ?? "";
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_CheckSpringFestivalSignInIsOver);
    }
    // The offers change with the time left, which no message announces, so the buttons are renewed
    // on each tick.
    this.showButtons();
  }

  onClickReceive(): void {
    this.sendReceiveReward(false);
  }

  onClickDouble(): void {
    this.sendReceiveReward(true);
  }

  private sendReceiveReward(bDoubleReward: boolean): void {
    const day = this.selectedDay;
    // Changes nothing locally. The record is marked, and the selection moves on, when the server's
    // answer arrives.
    Net.requestOnce(Ptl.ReceiveSpringFestivalRewardReq, { bDoubleReward, day });
  }

  onClickDoubleReceive(): void {
    const { SpringFestivalRechargeID } = tab.Data.GetKeyValue_ConfigTable();
    SdkManager.Instance.sendPayStartMsg(SpringFestivalRechargeID);
  }

  onClickUnlockAll(): void {
    const { SpringFestivalRechargeID_All } = tab.Data.GetKeyValue_ConfigTable();
    SdkManager.Instance.sendPayStartMsg(SpringFestivalRechargeID_All);
  }
}

function showPrice(label: Label, rechargeID: number): void {
  const goods = tab.Data.RechargeTableByID.getValue(rechargeID);
  // An ID that is missing from the table leaves the label's text as it was.
  if (goods) label.text = `¥${goods.Price}`;
}
