/*
 * Runs the fight that two players share against waves. A new wave or a snapshot goes through the
 * base scene first, which sets `currentWave`; the white flag and the reward counters are then
 * derived from it. Fallen bosses, the chat and the hearts work through callbacks and local
 * messages that `onLoad` and `addEnemyByPlayerTag` hook up. At the end the best wave is reported
 * and a result opens, and both depend on whether this client plays or looks on.
 */
import {
  call,
  delay,
  type Label,
  moveTo,
  type Node,
  runAction,
  sequence,
  stopActions,
  type Vec2,
} from "@/engine";
import type { ChatMainPage } from "@/Logic/Chat/ChatMainPage";
import { ManagerLocalChatMsg } from "@/Logic/Chat/ManagerLocalChatMsg";
import { pushTeamLine } from "@/Logic/Chat/teamLine";
import { Role } from "@/Logic/Common/account/Role";
import { FightDropGoldEid, PvePlayerInfoEffectID } from "@/Logic/Fight/Config.rules";
import { cooperationReward } from "@/Logic/Fight/cooperationReward.rules";
import type { Enemy } from "@/Logic/Fight/Enemy";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import type { FightScene } from "@/Logic/Fight/FightScene";
import { WORTH_SHOWING } from "@/Logic/Fight/scene/ending";
import { BattleLayer } from "@/Logic/Main/BattleLayer";
import {
  getPveMaxCount,
  getServerUtcTime,
  openPopup,
  ScrollNum,
  ShowTipsOfCustomString,
  setLocalData,
} from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { FightPtl, type proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { DefenceScene } from "./DefenceScene";

/** From the next wave on nobody leaves a partner alone. */
const LAST_SURRENDER = 10;

/**
 * A missing fighter or pet is looked up as id 0. No row, or one with an empty `AddHp`, means that
 * no hearts are added.
 */
const hasHearts = (fighter: proto.FightData | null): boolean =>
  (tab.Data.PetTableByID.getValue(fighter?.pet?.staticId ?? 0)?.AddHp.length ?? 0) > 0;

/** Two defend their halves together, against waves without end. */
export class FightPvEScene extends DefenceScene {
  /** What the fight has brought so far. */
  lblRewardGold!: Label;
  lblRewardSoul!: Label;
  lblRewardBox!: Label;
  /**
   * Where the gold of a fallen boss flies to.
   */
  GoldFlyDest!: Node;
  pveSurrendNode!: Node;
  /** The hearts that both share, where pets have brought more than the one. */
  heartNode!: Node;
  iconHeart!: Node;
  heartCnt!: Label;
  chatNode!: ChatMainPage;
  chatNodeReddot!: Node;

  /**
   * One heart for each side to begin with; pets may add more.
   */
  override playerHp = [1, 1];
  override prologueEid = PvePlayerInfoEffectID;
  /**
   * True until the first wave event, so that the initial gold is set at once and just later waves
   * count up.
   */
  firstCalculate = true;

  override onLoad(): void {
    super.onLoad();
    // Empties the cache before the listener below is set, so the last fight's lines are gone and
    // none of the new ones is lost.
    ManagerLocalChatMsg.getInstance().clearFightChatMsg();
    // The message carries just the content, so the partner's fight data is passed along to say who
    // speaks.
    Net.listen(
      FightPtl.FightChatContentSync,
      ({ content }) => pushTeamLine(FightMsgManager.Instance.otherFightData, content),
      this,
    );
    const {
      Localmsg_FightChatMsgEmoji,
      Localmsg_FightChatMsgEmojiTXT,
      LocalMsg_ChatNodeReddotVisible,
      localMsg_PetEvent_Update_PlayerHp,
    } = LOCAL_MESSAGE;
    // Emojis are chosen inside the chat, so showing one also closes it and clears the view of the
    // field.
    Net.listenLoaclMessage(
      Localmsg_FightChatMsgEmoji,
      (id) => {
        this.PlayEmoji(id, true);
        this.onCloseChat();
      },
      this,
    );
    Net.listenLoaclMessage(
      Localmsg_FightChatMsgEmojiTXT,
      (id) => {
        this.PlayTXTEmoji(id, true);
        this.onCloseChat();
      },
      this,
    );
    Net.listenLoaclMessage(
      LocalMsg_ChatNodeReddotVisible,
      (hasNews) => {
        // With the chat open the line is seen anyway, so no dot appears.
        this.chatNodeReddot.active = hasNews && !this.bchatOpen;
      },
      this,
    );
    Net.listenLoaclMessage(localMsg_PetEvent_Update_PlayerHp, this.showHearts, this);
  }

  override ready(): void {
    super.ready();
    const session = FightMsgManager.Instance;
    const fighters = [session.myFightData, session.otherFightData];
    // One pet with hearts is enough, whichever player brought it, because both share the count.
    this.heartNode.active = session.isPve() && fighters.some(hasHearts);
  }

  /** Both defend the same land, whatever maps they own. */
  override setBattleMap(): void {}

  /**
   * Shows the lower of the two counts: `[3, 2]` gives "x2". At 0 the icon goes and the message
   * about the death is sent out.
   */
  protected showHearts(hearts: readonly number[]): void {
    const left = Math.min(...hearts);
    this.heartCnt.text = `x${left}`;
    this.iconHeart.active = left > 0;
    if (left < 1) Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_PetEvent_ShowDead);
  }

  // --- Waves, and what they bring ---

  override updateNewWave(event: proto.FightEvtData): void {
    // Has to come first: it sets `currentWave`, which the flag and the reward are worked out from.
    super.updateNewWave(event);
    this.showWhiteFlag();
    this.calculateReward(!this.firstCalculate);
    this.firstCalculate = false;
  }

  /**
   * The board jumps to a given state, so the gold is set at once instead of being counted up.
   */
  override ResetBySnapshot(board: proto.Msg_FightSnapshotRsp): void {
    super.ResetBySnapshot(board);
    this.showWhiteFlag();
    this.calculateReward();
  }

  /** `animate`: the gold is counted up. */
  calculateReward(animate = false): void {
    // Assisting begins when the count equals the maximum, not after it. For an onlooker the own
    // count says nothing about the players, so it is left out.
    const isAssisting = !this.isLookModel() && getPveMaxCount() <= BattleLayer.pveCount;
    const { gold, soul, box } = cooperationReward(this.currentWave, isAssisting);
    this.lblRewardSoul.text = soul;
    this.lblRewardBox.text = box;
    // A count that is still running would go on writing over the new amount.
    stopActions(this.lblRewardGold.node);
    if (animate) ScrollNum(this.lblRewardGold, 0.3, gold);
    else this.lblRewardGold.text = gold;
  }

  override addEnemyByPlayerTag(
    ...enemy: Parameters<FightScene["addEnemyByPlayerTag"]>
  ): Enemy | null {
    // May be null when no enemy was added, and that is passed on to the caller.
    const added = super.addEnemyByPlayerTag(...enemy);
    if (added?.IsBoss) {
      added.addDieCallback(() => {
        // With two bosses on the field the first to fall still finds the other alive and brings no
        // gold; the second finds none and does. The check has to wait for the death, since more
        // bosses may join in the meantime.
        const isLast = !this.livingEnemies().some(({ IsBoss }) => IsBoss);
        if (isLast) this.flyGold(added.node.position);
      });
    }
    return added;
  }

  flyGold(place: Vec2): void {
    const { node } = this.addEffect(FightDropGoldEid, place);
    node.setScale(0.5);
    // The effect moves within the ground while the counter belongs to the HUD, so the target is
    // converted by way of world coordinates.
    const target = this.groundNode.toLocal(this.GoldFlyDest.toWorld());
    // Runs after 0.66 + 0.33 = 0.99 seconds, so the counter moves when the gold arrives, not when
    // the boss falls.
    const land = call(() => {
      node.destroy();
      this.calculateReward(true);
    });
    runAction(node, sequence(delay(0.66), moveTo(0.33, target), land));
  }

  // --- What the partners say ---

  get bchatOpen(): boolean {
    // Read from the node itself, so there is no second flag to keep in step.
    return this.chatNode.node.active;
  }

  onClickChat(): void {
    this.chatNode.node.active = true;
    this.chatNode.onClickFightChannel();
    this.chatNode.setEmojiSelectorNodeVisible(false);
    this.chatNodeReddot.active = false;
    // Lets a tap beside the chat close it. The listener lasts as long as the chat is open, and
    // `onCloseChat` takes it off.
    this.uiNode.on("touch-end", this.onCloseChat, this);
  }

  onCloseChat(): void {
    this.chatNode.node.active = false;
    // Needs the same method and `this` as in `onClickChat`, or the listener stays.
    this.uiNode.off("touch-end", this.onCloseChat, this);
  }

  // --- The end ---

  private showWhiteFlag(): void {
    // Worked out again after each wave and snapshot, because both can move `currentWave` past the
    // limit.
    this.pveSurrendNode.active = this.currentWave <= LAST_SURRENDER && !this.isLookModel();
  }

  async PveSurrender(): Promise<void> {
    const question = await this.askToSurrender("prefab/SurrenderPve");
    // The wave is checked again on OK, because the fight goes on behind the dialog: opened in wave
    // 10 and confirmed in wave 11, it gives a hint and sends nothing.
    question?.setOkCall(() => {
      if (this.currentWave <= LAST_SURRENDER) Net.request(FightPtl.FightSurrender);
      else ShowTipsOfCustomString("合作战斗已超过10波，无法退出战斗");
    });
  }

  override async showFightEnd(end: proto.Msg_FightEnd): Promise<void> {
    FightMsgManager.Instance.ClearEvent();
    this.stopRecording();
    // When this takes care of the end, no wave is reported and no result opens.
    if (this.leaveLostFight(end)) return;
    // What an onlooker has watched is no achievement of their own.
    if (!this.isLookModel()) this.reportWave(end.waveNum);
    await this.showResult(end);
  }

  protected async showResult(end: proto.Msg_FightEnd): Promise<void> {
    // Below the configured wave there is no reward to list, so a plain pop-up opens that gets no
    // data. The configured wave itself already counts as a result.
    if (end.waveNum < tab.Data.GetKeyValue_ConfigTable().PveFightNotHaveAward) {
      await openPopup("prefab/PvEFightEndFail");
      return;
    }
    const result = await openPopup("prefab/PvEFightEnd");
    // Passes on whether the fight lasted longer than `WORTH_SHOWING`; exactly that long isn't
    // enough.
    result?.setShowState(this.recoredFightingTime > WORTH_SHOWING);
    result?.setFightEndData(end);
  }

  private reportWave(wave: number): void {
    const { RoleData, ID } = Role.Instance;
    // The best can't drop: with a best of 5, an end in wave 4 leaves 5, one in wave 7 makes it 7.
    RoleData.maxWaveNum = Math.max(RoleData.maxWaveNum, wave);
    // Read after the update, so the score sent is the new best, which may be higher than the wave
    // just reached.
    const { maxWaveNum, name } = RoleData;
    const time = getServerUtcTime();
    SdkManager.Instance.ReportedScore2WeChat(maxWaveNum, time, name, "pveRanking");
    // The lobby needn't report it again.
    setLocalData(`${ID}_pve_rank`, "true");
  }
}
