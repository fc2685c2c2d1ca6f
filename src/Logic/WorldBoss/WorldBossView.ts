/*
 * Shows the world boss in one of three states and sends the player's summons, fights and box
 * requests from there. worldBossDataManager holds the state; the view keeps just the step it last
 * drew. A refresh message leads to setInfo, which reads the step, switches the nodes, then fills
 * in the counts and the clock. A timer compares the steps once a second, so a change that comes
 * with time alone is drawn too. Item changes redraw the counts, and a received box redraws the
 * boxes.
 */
import type { Button, Label, Node, Prefab, Skeleton, Sprite } from "@/engine";
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import type { RedDot } from "@/Logic/Common/redDots/RedDot";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import {
  CreateSpine,
  openPopup,
  ShowTips,
  setNodeAllGray,
  setTexture,
  setTimeTXT,
} from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { textRule } from "@/Logic/Utils/TextRule";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { BossBox } from "./BossBox";
import { WorldBossStep, worldBossDataManager } from "./WorldBossDataManger";

const { CTI_WorldBossSummonTicket, CTI_WorldBossChallengeTicket, CTI_WorldBossCompassTicket } =
  proto.ConstItemID;
const { FreeBox } = proto.WorldBossBoxType;

/** Where the world's boss is summoned and fought, and where its boxes wait. */
export class WorldBossView extends PopLayer {
  /** Shows while there is no boss. */
  zhaohuan_Node!: Node;
  RewardNode!: Node;
  simpleItem!: Prefab<SimpleItem>;
  lbSummonTicket!: Label;

  /** Shows while there is a boss, or boxes of it are left. */
  tiaozhan_Node!: Node;
  lb_term!: Label;
  lbTimeDes!: Label;
  lb_lessTime_boss!: Label;

  ketiaozhan_Node!: Node;
  lblName!: Label;
  lblDesc!: Label;
  spBoss!: Sprite;
  spineNode!: Node;
  lb_summonRole!: Label;
  btnChallenge!: Button;
  lbFightCount!: Label;
  icon_tzq!: Sprite;
  lbChallengeTicket!: Label;

  tiaozhanjieshu_Node!: Node;
  FreeNode!: BossBox;
  KillNode!: BossBox;
  compassRed!: RedDot;

  /**
   * The step that the nodes were last set for; it can trail the manager's step until the next tick
   * of the timer.
   */
  private curStep = WorldBossStep.step_open;
  private figure: Skeleton | null = null;

  override onLoad(): void {
    const { LocalMsg_Refresh_WorldBoss_View, LocalMsg_Refresh_ItemAttr } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_Refresh_WorldBoss_View, this.setInfo, this);
    Net.listenLoaclMessage(LocalMsg_Refresh_ItemAttr, this.setBaseInfo, this);
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_WorldBoss_Received_Box_Success,
      this.setBoxStatus,
      this,
    );
    // Draws what the manager already knows, as the answer to the request in start comes later.
    this.setInfo();
  }

  override start(): void {
    worldBossDataManager.req_Msg_WorldBossInfoReq();
    this.schedule(() => this.seasonTimeCountDown(), 1);
  }

  private setInfo(): void {
    this.curStep = worldBossDataManager.getCurStep();
    this.setViewShow();
    this.setBaseInfo();
    this.showTime();
  }

  private seasonTimeCountDown(): void {
    // A full redraw asks for the boss's figure again while it can be fought, so an unchanged step
    // gets a new clock and nothing else.
    if (worldBossDataManager.getCurStep() !== this.curStep) this.setInfo();
    else this.showTime();
  }

  private showTime(): void {
    setTimeTXT(this.lb_lessTime_boss, worldBossDataManager.timeLeft);
  }

  private setViewShow(): void {
    const { step_open, step_challenge, step_end } = WorldBossStep;
    this.zhaohuan_Node.active = this.curStep === step_open;
    // Shown in both step_challenge and step_end; the next two lines pick the part that fits.
    this.tiaozhan_Node.active = this.curStep !== step_open;
    this.ketiaozhan_Node.active = this.curStep === step_challenge;
    this.tiaozhanjieshu_Node.active = this.curStep === step_end;
    if (this.curStep === step_open) this.showSummonRewards();
    else this.showBoss();
    if (this.curStep === step_end) this.setBoxStatus();
  }

  // --- None stands ---

  private showSummonRewards(): void {
    // Goes over a copy, since destroying a child may change the list being walked.
    for (const child of [...this.RewardNode.children]) child.destroy();
    const [row] = tab.Data.WorldBossSummonRewardTable;
    if (!row) return;
    for (const reward of rewardsOf(row.RewardID, row.RewardCount, row.RewardType)) {
      const item = this.simpleItem.instantiate();
      this.RewardNode.addChild(item.node);
      item.setView(reward);
    }
  }

  /**
   * The count is checked here first, so a player without a ticket gets a hint and no request goes
   * out.
   */
  onBtnSummon_open(): void {
    const tickets = worldBossDataManager.getTicketCount(CTI_WorldBossSummonTicket);
    if (tickets > 0) worldBossDataManager.req_Msg_WorldBossSummonReq();
    else ShowTips("World_Boss_SummonTicket_Less");
  }

  // --- One stands ---

  private showBoss(): void {
    const { worldBossInfo } = worldBossDataManager;
    if (!worldBossInfo) return;
    const { term, bossId, summonRoleName } = worldBossInfo;
    const isStanding = this.curStep === WorldBossStep.step_challenge;
    this.lb_term.text = `第${term}期`;
    this.lbTimeDes.text = isStanding ? "剩余时间" : "拾取宝箱剩余时间";
    this.lb_summonRole.text = `召唤者：${summonRoleName}`;
    const row = tab.Data.EnemyTableByID.getValue(bossId);
    // Once the fight is over ketiaozhan_Node is hidden, so no figure is loaded for it.
    if (isStanding && row) this.setBossData(row);
  }

  private async setBossData(row: tab.EnemyTable): Promise<void> {
    this.lblName.text = row.Name;
    this.lblDesc.text = row.EnemyDesc;
    setTexture(this.spBoss, row.Portrait);
    // A failed load becomes null, and the texts and portrait set above remain.
    const figure = await CreateSpine(row.SpineID, undefined, false).catch(() => null);
    // The last one asked for stays.
    if (!figure || !this.valid || worldBossDataManager.worldBossInfo?.bossId !== row.ID) {
      figure?.node.destroy();
      return;
    }
    // The old figure goes when the new one is ready, so the place isn't empty during the load and
    // repeated calls don't stack figures.
    this.figure?.node.destroy();
    this.figure = figure;
    this.spineNode.addChild(figure.node);
    figure.play("walk_0", true);
  }

  /** Fights and tickets that are left. Before the server has told of them nothing is known. */
  private setBaseInfo(): void {
    const { WorldBossFreeChallengeTimes: all } = tab.Data.GetKeyValue_ConfigTable();
    const free = worldBossDataManager.getFreeCount();
    const tickets = worldBossDataManager.getTicketCount(CTI_WorldBossChallengeTicket);
    const compass = worldBossDataManager.getTicketCount(CTI_WorldBossCompassTicket);
    const summons = worldBossDataManager.getTicketCount(CTI_WorldBossSummonTicket);
    // Free fights come first: 2 free of 3 gives "2/3", while none free and 4 tickets gives "4/1".
    this.lbFightCount.text = free > 0 ? `${free}/${all}` : `${tickets}/1`;
    this.icon_tzq.node.active = free === 0;
    this.lbSummonTicket.text = `剩余：${summons}`;
    this.lbChallengeTicket.text = `剩余：${tickets}`;
    this.compassRed.setFlag("ticket", compass > 0);
    // Without roleInfo the button stays off even if there are tickets.
    const canFight = worldBossDataManager.roleInfo !== null && free + tickets > 0;
    this.btnChallenge.interactable = canFight;
    setNodeAllGray(this.btnChallenge.node, !canFight);
  }

  onBtnTiaozhan(): void {
    const tickets = worldBossDataManager.getTicketCount(CTI_WorldBossChallengeTicket);
    if (worldBossDataManager.getFreeCount() + tickets > 0) FightLoader.Instance.MatchWorldBoss();
    else ShowTips("World_Boss_ChallengeTicket_Less");
  }

  // --- Its boxes ---

  /** While it stands. */
  onGetBossBox(): void {
    ShowTips("World_Boss_Wait_End");
  }

  private setBoxStatus(): void {
    const { roleInfo } = worldBossDataManager;
    if (!roleInfo) return;
    const { IsRewardDropBox, killedBossCount, leftDropBoxCount } = roleInfo;
    this.FreeNode.setStatus(!IsRewardDropBox, "宝箱已领取");
    // With 2 killed and 0 left the box reads as taken; with none killed the text says there was no
    // kill box.
    const isLeft = killedBossCount > 0 && leftDropBoxCount > 0;
    this.KillNode.setStatus(isLeft, killedBossCount > 0 ? "宝箱已领取" : "无击杀宝箱");
    this.KillNode.setCount(leftDropBoxCount);
  }

  /**
   * Asks the manager for the step instead of using curStep, which may be about a second old.
   * Outside step_end a tap just brings the hint to wait. In step_end the free box is judged by its
   * flag and the other by its count, and a box known to be taken isn't asked for.
   */
  toGetBox(type: proto.WorldBossBoxType): void {
    const { roleInfo } = worldBossDataManager;
    if (worldBossDataManager.getCurStep() !== WorldBossStep.step_end) {
      this.onGetBossBox();
      return;
    }
    const isTaken = type === FreeBox ? roleInfo?.IsRewardDropBox : !roleInfo?.leftDropBoxCount;
    if (isTaken) ShowTips("World_Boss_IsRewardDropBox");
    else worldBossDataManager.req_Msg_GetWorldBossBoxReq(type);
  }

  // --- What lies beside it ---

  onCompass(): void {
    openPopup("prefab/WorldBossCompassViewNode");
  }

  onHurtRank(): void {
    openPopup("prefab/WorldBoss_DamageRankView");
  }

  onRewardRank(): void {
    openPopup("prefab/WorldBoss_RewardRankView");
  }

  onBtnHelp(): void {
    textRule.showRule(tab.HelpTitleName.HelpTitleName_WorldBoss);
  }
}
