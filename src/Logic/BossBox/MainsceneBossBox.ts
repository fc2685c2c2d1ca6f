/*
 * Turns Role's pass record into one of two views, a call to claim or the next level with its
 * energy. Loading and two local messages lead to refresh, which has initBossBoxInfo fill the view
 * and then shows or hides the node. The record is renewed through askForPass, whose answer is
 * stored before the update message goes out. Double energy runs apart from this: showDoubleEnergy
 * reads ManagerDoubleEnergy and schedules itself again while time is left.
 */
import {
  type ClipPlayer,
  Component,
  type Label,
  type Node,
  type ProgressBar,
  runAction,
  type Skeleton,
  type Sprite,
  scaleTo,
  sequence,
} from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { checkFunctionIsOpen, checkSeasonLevel } from "@/Logic/Common/CommonInterface";
import { openPopup, setTextTime_3, setTimeTXT } from "@/Logic/Utils/GameUtils";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { Analytics, CAEvtID, CAEvtName } from "@/Update/Analytics";
import type { DoubleEnergyTipsPop } from "./DoubleEnergyTipsPop";
import { ManagerDoubleEnergy } from "./ManagerDoubleEnergy";
import { waitingLevels } from "./pass.rules";
import { goldOfPass, passLevels, showNextLevel } from "./seasonPass";

const DAY = 24 * 3600;

/** The season pass on the lobby's home page: the next level, or that there is something to claim. */
export class MainsceneBossBox extends Component {
  bossBoxLv!: Label;
  bossPointL!: Label;
  bossBoxPro!: ProgressBar;
  /** All that tells of the next level. */
  bossBox_di!: Node;
  goldicon!: Sprite;
  normalIcon!: Sprite;
  reward_node!: Node;
  reward_saoguang!: ClipPlayer;
  /** Energy arrives. */
  sk_cup!: Skeleton;
  node_double_energy!: Node;
  lbl_double_energy_cutdown_time!: Label;
  node_double_energy_tips!: DoubleEnergyTipsPop;

  static get bossBoxCfgData(): readonly tab.BossBoxTable[] {
    return passLevels();
  }

  static getCurGoldbagNumber(): number {
    return goldOfPass();
  }

  override onLoad(): void {
    const { LocalMsg_UpdateMainsceneBossBox, LocalMsg_RoleGradeChanged } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_UpdateMainsceneBossBox, this.refresh, this);
    Net.listenLoaclMessage(LocalMsg_RoleGradeChanged, this.refresh, this);
    // The handler takes nothing from the answer itself. It reads ManagerDoubleEnergy, which
    // messages.ts fills from the same answer, so that has to be stored first.
    Net.listen(Ptl.SearchDoubleEnergyInfoRsp, this.showDoubleEnergy, this);
    this.showDoubleEnergy();
    this.refresh();
    Net.keepUpToDate(askForPass, this);
  }

  /** It hides while there is nothing to show; newcomers don't know the pass yet. */
  private refresh(): void {
    // initBossBoxInfo stands first because it also fills the view; behind a failed season check it
    // would be skipped.
    this.node.active = this.initBossBoxInfo() && checkSeasonLevel(1);
  }

  /** False without a pass to show. */
  initBossBoxInfo(): boolean {
    const { bossBoxData: record, evilData: hasPass } = Role.Instance;
    const topLevel = passLevels().length - 1;
    if (!record || topLevel < 0) return false;
    // This caps the shared record in Role, not a copy: with 30 as the top, a level of 99 stays 30
    // for whoever reads it next.
    record.lv = Math.min(record.lv, topLevel);
    // With level 4 reached, free rewards claimed up to 2 and no lock, levels 3 and 4 wait.
    const { free, paid } = waitingLevels(record, hasPass);
    const isWaiting = free.length + paid.length > 0;
    this.reward_node.active = isWaiting;
    this.bossBox_di.active = !isWaiting;
    if (isWaiting) {
      this.reward_saoguang.play("baoxiangsaoguang");
      return true;
    }
    const isAtTop = hasPass && record.lv === topLevel;
    this.goldicon.node.active = isAtTop;
    this.normalIcon.node.active = !isAtTop;
    showNextLevel(
      {
        level: this.bossBoxLv,
        badge: this.normalIcon,
        bar: this.bossBoxPro,
        energy: this.bossPointL,
      },
      record,
    );
    return true;
  }

  // --- Back from a fight ---

  playFlash(): void {
    // The energy to add is cleared when the animation completes, not when it starts.
    this.sk_cup.whenCompleted = () => {
      Role.Instance.AddShanDian = 0;
    };
    this.sk_cup.play("idle");
  }

  playScaleAct(): void {
    runAction(this.node, sequence(scaleTo(0.15, 1.5), scaleTo(0.4, 1)));
    // Calls initBossBoxInfo and not refresh, so the numbers change but the node's own visibility
    // doesn't.
    this.initBossBoxInfo();
  }

  // --- Double energy ---

  private showDoubleEnergy(): void {
    // Both the timer and a server answer lead here. Dropping the old timer first keeps a single
    // one running.
    this.unschedule(this.showDoubleEnergy);
    const left = ManagerDoubleEnergy.getInstance().secondsLeft();
    this.node_double_energy.active = left > 0;
    // secondsLeft never goes below 0. The timer is already gone here, so counting resumes only
    // with another call, such as the next answer.
    if (left === 0) return;
    const showTime = left >= DAY ? setTimeTXT : setTextTime_3;
    showTime(this.lbl_double_energy_cutdown_time, left);
    this.schedule(this.showDoubleEnergy, 1);
  }

  onDoubleEnergy(): void {
    const { node } = this.node_double_energy_tips;
    node.active = !node.active;
  }

  onClick(): void {
    openPopup("prefab/BossBoxLayer");
    Analytics.Instance.EventSuccess(CAEvtID.EventTracking, CAEvtName.ClickBossBox);
    // Set outright, since a toggle like the one in onDoubleEnergy would open a tip that is closed.
    this.node_double_energy_tips.node.active = false;
  }
}

function askForPass(): void {
  Net.request(Ptl.BossBoxInfoReq);
  if (checkFunctionIsOpen(tab.OpenFunctionName.OpenFunctionName_DoubleEnergy))
    Net.request(Ptl.SearchDoubleEnergyInfoReq);
}
