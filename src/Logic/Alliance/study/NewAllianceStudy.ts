/*
 * Shows the alliance's weekly study and lets the player hand in materials. The data lives in
 * AllianceStudyManager: initInfo asks for it, and local messages tell the page to draw again,
 * wholly or in part. A tap on a material sends a request and floats its points at once, but the
 * bars move only with the next draw. The popups beside it are opened from here, and two of them
 * get a value once they are open.
 */
import {
  Component,
  call,
  type Label,
  moveBy,
  type Node,
  type Prefab,
  type ProgressBar,
  runAction,
  type Sprite,
  sequence,
} from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import type { RedDot } from "@/Logic/Common/redDots/RedDot";
import {
  CreateSpineFromPool,
  getServerUtcTime,
  openPopup,
  ShowTipsOfCustomString,
  setTexture,
  setTimeTXT,
} from "@/Logic/Utils/GameUtils";
import { textRule } from "@/Logic/Utils/TextRule";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { AlliancePage } from "../NewAlliance_layer";
import { AllianceStudyManager, StudyState } from "./AllianceStudyManager";

const { RewardType_ItemType } = tab.RewardType;

/** Points that a player can hand in a day. */
const MOST_POINTS = 100;
const FIGURE_SCALE = 1.8;
/** A figure that stands still. */
const STANDING = 105;
/** What rises above a material that was handed in. */
const RISE = 50;

/** The alliance's weekly study: all members hand in materials to lift it through its stages. */
export class NewAllianceStudy extends Component implements AlliancePage {
  lb_phase!: Label;
  spr_phase!: Sprite;
  bar_alliance!: ProgressBar;
  lb_alliance!: Label;
  lb_time!: Label;
  bar_role!: ProgressBar;
  lb_role!: Label;
  dayReward!: SimpleItem;
  bossNode!: Node;
  lb_bossName!: Label;
  lb_bossDesc!: Label;
  /** The boss's own, and three common ones. */
  materials!: readonly SimpleItem[];
  /**
   * Parallel to `materials`: the same index means the same material.
   */
  materialReds!: readonly RedDot[];
  floatText!: Prefab<Label>;
  btn_award!: Node;
  awardRed!: RedDot;
  taskRed!: RedDot;

  /**
   * Set before the figure loads, not after, so that a draw during the load doesn't bring a second
   * one.
   */
  private hasFigure = false;
  /** Today's boss asks for it. */
  private bossMaterial = 0;

  /**
   * Asked for anew each time, since the manager belongs to an account.
   */
  private get manager(): AllianceStudyManager {
    return AllianceStudyManager.getInstance();
  }

  override onLoad(): void {
    const {
      LocalMsg_InitAllianceStudy,
      LocalMsg_UpdateAllianceStudy,
      LocalMsg_UpdateAllianceStudyTaskAward,
      LocalMsg_UpdateAllianceStudyRewardRed,
      LocalMsg_UpdateItemData,
    } = LOCAL_MESSAGE;
    for (const change of [LocalMsg_InitAllianceStudy, LocalMsg_UpdateAllianceStudy])
      Net.listenLoaclMessage(change, this.draw, this);
    Net.listenLoaclMessage(LocalMsg_UpdateAllianceStudyTaskAward, this.onTasksChanged, this);
    Net.listenLoaclMessage(LocalMsg_UpdateAllianceStudyRewardRed, this.showDots, this);
    Net.listenLoaclMessage(LocalMsg_UpdateItemData, this.showMaterials, this);
    // Counts the remaining time down once a second.
    this.schedule(this.showTime, 1);
    // The manager may already hold data from before, which then shows without waiting for the
    // reply.
    this.draw();
  }

  initInfo(): void {
    this.manager.reqAllianceStudyInfo();
  }

  // --- What it shows ---

  private draw(): void {
    // Stands before the check, as the time is drawn without data too.
    this.showTime();
    const { commonData, roleData } = this.manager;
    if (!commonData || !roleData) return;
    this.showStage(commonData);
    // 40 points fill the bar to 0.4.
    this.bar_role.progress = roleData.todayPoint / MOST_POINTS;
    this.lb_role.text = `${roleData.todayPoint}/${MOST_POINTS}`;
    // Appears only when last week left rewards.
    this.btn_award.active = commonData.lastWeekRewards.length > 0;
    this.showDayReward(roleData);
    this.showBoss(roleData.todayBossId);
    this.showMaterials();
    this.showDots();
  }

  private showStage({ phaseId, phaseVal }: proto.AllianceStudyCommonData): void {
    const { AllianceStudyLevelTableByLevel: levels } = tab.Data;
    const own = levels.getValue(phaseId);
    // The goal is the Exp of the next stage: in stage 2, that of level 3. The last stage has no
    // next one and falls back to its own.
    const goal = (levels.getValue(phaseId + 1) ?? own)?.Exp ?? 0;
    this.lb_phase.text = `阶段${phaseId}`;
    setTexture(this.spr_phase, own?.StudyRewardIcon);
    this.bar_alliance.progress = phaseVal / goal;
    this.lb_alliance.text = `${phaseVal}/${goal}`;
  }

  private showDayReward({ todayReward, todayRewardStatus }: proto.AllianceStudyRoleData): void {
    const canClaim = todayRewardStatus === StudyState.claimable;
    this.dayReward.setView(todayReward);
    this.dayReward.setCanReceiveVisible(canClaim);
    this.dayReward.setAleadyGetVisible(todayRewardStatus === StudyState.claimed);
    const claim = () => Net.requestOnce(Ptl.AllianceStudyGetTodayRewardReq);
    // Null takes away the handler of an earlier draw, so a reward that has been claimed doesn't
    // send the request again.
    this.dayReward.setClickCallback(canClaim ? claim : null);
  }

  /**
   * `draw` doesn't wait for this, so the rest of the page is there before the figure has loaded.
   */
  private async showBoss(bossId: number): Promise<void> {
    const boss = tab.Data.AllianceStudyBossTableByID.getValue(bossId);
    const enemy = boss && tab.Data.EnemyTableByID.getValue(boss.EnemyID);
    if (this.hasFigure || !enemy) return;
    this.hasFigure = true;
    this.lb_bossName.text = enemy.Name;
    this.lb_bossDesc.text = enemy.EnemyDesc;
    const figure = await CreateSpineFromPool(enemy.SpineID);
    // The page may be gone by the time the figure arrives. It has no parent yet, so nothing else
    // would remove it.
    if (!this.valid) {
      figure.node.destroy();
      return;
    }
    // Multiplies the scale that the figure comes with: 0.5 becomes 0.9.
    figure.node.setScale(FIGURE_SCALE * figure.node.scaleX);
    // A figure from a pool could still carry the handler of its last user.
    figure.whenEnded = null;
    this.bossNode.addChild(figure.node);
    figure.play(enemy.SpineID === STANDING ? "idle_0" : "walk_0", true);
  }

  /**
   * Fills the slots in a fixed order: the boss's material first, then those of StudyMaterial. It
   * also runs by itself when the player's items change, perhaps before any study data has come,
   * hence its own check.
   */
  private showMaterials(): void {
    const { roleData } = this.manager;
    if (!roleData) return;
    const { StudyMaterial } = tab.Data.GetKeyValue_ConfigTable();
    const boss = tab.Data.AllianceStudyBossTableByID.getValue(roleData.todayBossId);
    // Kept for onStudyHelp, which passes it to the exchange popup.
    this.bossMaterial = boss?.NeedItem ?? 0;
    const isNeeded = roleData.todayPoint < MOST_POINTS;
    for (const [i, id] of [this.bossMaterial, ...StudyMaterial].entries()) {
      // The table may name more materials than there are slots; the surplus is skipped.
      const item = this.materials[i];
      if (item) this.showMaterial(item, id);
      const isOwned = Role.Instance.RoleItemAtrr.getItemCount(id) > 0;
      // Once the player has the day's 100 points, the dots go out even for materials still owned.
      this.materialReds[i]?.setFlag("owned", isOwned && isNeeded);
    }
  }

  /**
   * Shows the player's stock as if it were a reward, with the owned count in place of the
   * reward's. A material that isn't owned turns grey but can still be tapped, and handIn then says
   * that it is lacking.
   */
  private showMaterial(item: SimpleItem, rewardId: number): void {
    const owned = Role.Instance.RoleItemAtrr.getItemByStaticID(rewardId);
    const rewardCount = owned?.count ?? 0;
    const rewardType = RewardType_ItemType;
    item.setView(new proto.RewardSimpleInfo({ rewardId, rewardType, rewardCount }));
    item.ItemsCn.node.active = true;
    item.setGray(!owned);
    item.setClickCallback(() => this.handIn(item));
  }

  /** A reward that was claimed may have brought materials. */
  private onTasksChanged(claimed?: 1): void {
    this.showDots();
    if (claimed) this.showMaterials();
  }

  /**
   * Without data both flags are false, so the dots are simply off.
   */
  private showDots(): void {
    this.taskRed.setFlag("task", this.manager.hasTaskReward);
    this.awardRed.setFlag("card", this.manager.hasCard);
  }

  /** The next week's record may come at any time. */
  private showTime(): void {
    const { commonData } = this.manager;
    const left = commonData ? commonData.overTime - getServerUtcTime() : 0;
    // Only a known end can have passed; before the data comes, a plain zero is shown instead.
    if (commonData && left <= 0) this.lb_time.text = "已结束";
    else setTimeTXT(this.lb_time, left);
  }

  // --- Handing in ---

  private handIn(item: SimpleItem): void {
    const { commonData, roleData } = this.manager;
    // Read at the tap, so it is the material that the slot shows by then.
    const itemId = item.getItemId();
    if (!commonData || !roleData) return;
    if (!Role.Instance.RoleItemAtrr.getItemByStaticID(itemId)) {
      ShowTipsOfCustomString("材料不足");
      return;
    }
    // Goes out at 100 points as well; only the floating number depends on the limit.
    Net.request(Ptl.AllianceStudySendReq, { seasonId: commonData.seasonId, itemId });
    if (roleData.todayPoint < MOST_POINTS) this.floatPoints(item.node, this.pointsOf(itemId));
  }

  /**
   * The boss's material is looked at first, so its own value wins if it is among the common ones
   * too. For the others, the two table rows run in parallel: the third material has the third
   * value, and an unknown one counts 0.
   */
  private pointsOf(itemId: number): number {
    const { StudyMaterial, StudyMaterialValue } = tab.Data.GetKeyValue_ConfigTable();
    const boss = tab.Data.AllianceStudyBossTableByID.getValue(
      this.manager.roleData?.todayBossId ?? 0,
    );
    if (itemId === boss?.NeedItem) return boss.Value;
    return StudyMaterialValue[StudyMaterial.indexOf(itemId)] ?? 0;
  }

  private floatPoints(slot: Node, points: number): void {
    const label = this.floatText.instantiate();
    label.text = `+${points}`;
    // Measured like the slot's own position, which is why the label joins the slot's parent. It
    // starts 50 above the slot and ends 100 above it, half a second later.
    label.node.setPosition(slot.x, slot.y + RISE);
    slot.parent?.addChild(label.node);
    // Without this, each tap would leave a label behind.
    const end = call(() => label.node.destroy());
    runAction(label.node, sequence(moveBy(0.5, { y: RISE }), end));
  }

  // --- What lies beside it ---

  async onStudyHelp(): Promise<void> {
    const exchange = await openPopup("prefab/newAlliance/NewAllianceStudyChange");
    // Still 0 if no material has been drawn yet.
    if (exchange) exchange.needItemId = this.bossMaterial;
  }

  onStudyTask(): void {
    openPopup("prefab/newAlliance/NewAllianceStudyTask");
  }

  onStudyRank(): void {
    openPopup("prefab/newAlliance/NewAllianceStudyRank");
  }

  onStudyAward(): void {
    openPopup("prefab/newAlliance/NewAllianceStudyAward");
  }

  async onStudyStage(): Promise<void> {
    const stages = await openPopup("prefab/newAlliance/NewAllianceStudyStage");
    // Handed over after opening; without data the stage is 0.
    if (stages) stages.isShowStage = this.manager.commonData?.phaseId ?? 0;
  }

  onBtnHelp(): void {
    textRule.showRule(tab.HelpTitleName.HelpTitleName_AllianceStudy);
  }
}
