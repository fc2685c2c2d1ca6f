import {
  type Button,
  ClipPlayer,
  Component,
  type Label,
  type Node,
  now,
  type Prefab,
  type Skeleton,
  type Sprite,
  type Vec2,
} from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import {
  loadFightDamgeInfoState,
  loadFightTxtTipsState,
} from "@/Logic/Common/CommonInterface/displaySettings";
import {
  ClearEnemyAniPool,
  ClearSpinePool,
  getAllianceText,
  getLocalData,
  ShowTipsOfCustomString,
  setTitle,
} from "@/Logic/Utils/GameUtils";
import type { PopLayer } from "@/Logic/Utils/PopLayer";
import { Sound } from "@/Logic/Utils/Sound";
import type { Stopwatch } from "@/Logic/Utils/Stopwatch";
import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { EXTRA_MSG, Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { hasDeveloperTools } from "@/Update/wechat_ver";
import type { BossForecast } from "./BossForecast";
import type { BuffSums } from "./buffSums.rules";
import { FightPlayerInfoEffectID, FightZIndex, getZIndexWithPos } from "./Config.rules";
import { Effect, EffectAutoRemove } from "./Effect";
import type { Enemy } from "./Enemy";
import type { FightCardInfo } from "./FightCardInfo";
import type { FightEmojiSelector } from "./FightEmojiSelector";
import { FightMsgManager } from "./FightMsgManager";
import type { FightPortrait } from "./FightPortrait";
import { FightRef } from "./FightRef";
import type { FightSelfCardInfo } from "./FightSelfCardInfo";
import { type FightCmd, FightStatus, type HalfCover } from "./fightTypes";
import type { LordSkillTip } from "./LordSkillTip";
import type { DSTAfterDead } from "./lastStanding/DSTAfterDead";
import type { DSTKillCount } from "./lastStanding/DSTKillCount";
import type { DSTMoudle } from "./lastStanding/DSTMoudle";
import type { DSTPlayersNodeAll } from "./lastStanding/DSTPlayersNodeAll";
import type { DSTPowerSkill } from "./lastStanding/DSTPowerSkill";
import { lengthOf, stretchesOf } from "./paths.rules";
import type { SurrenderWatchLive } from "./SurrenderWatchLive";
import { answers } from "./scene/answers";
import { attacks } from "./scene/attacks";
import { betweenPlayers } from "./scene/betweenPlayers";
import { bossSkills } from "./scene/bossSkills";
import { bullets } from "./scene/bullets";
import { cardPanels } from "./scene/cardPanels";
import { commands } from "./scene/commands";
import { echoes } from "./scene/echoes";
import { emotes } from "./scene/emotes";
import { ending } from "./scene/ending";
import { enemies } from "./scene/enemies";
import { feedback } from "./scene/feedback";
import { grounds } from "./scene/grounds";
import { lastStanding } from "./scene/lastStanding";
import { playback } from "./scene/playback";
import { raids } from "./scene/raids";
import { recording } from "./scene/recording";
import { snapshot } from "./scene/snapshot";
import { snipes } from "./scene/snipes";
import { start } from "./scene/start";
import { strength } from "./scene/strength";
import { tips } from "./scene/tips";
import { touches } from "./scene/touches";
import { towerEvents } from "./scene/towerEvents";
import { towers } from "./scene/towers";
import { tutorial } from "./scene/tutorial";
import { watching } from "./scene/watching";
import type { Tower } from "./Tower";

export { type FightCmd, FightCmdType, FightStatus } from "./fightTypes";

/** The fight that is on the screen, if any. */
export let FightInstance: FightScene | null = null;

/** Everything a fight does, a file for each side of it. */
const operations = [
  answers,
  attacks,
  betweenPlayers,
  bullets,
  cardPanels,
  commands,
  echoes,
  emotes,
  ending,
  enemies,
  feedback,
  grounds,
  bossSkills,
  lastStanding,
  playback,
  raids,
  recording,
  snapshot,
  snipes,
  start,
  strength,
  tips,
  touches,
  towerEvents,
  towers,
  tutorial,
  watching,
] as const;

type Together<T> = (T extends unknown ? (part: T) => void : never) extends (part: infer All) => void
  ? All
  : never;
type Operations = Together<(typeof operations)[number]>;

/** A cell's row or column that a tower's buff frames. */
type Frames = readonly Node[];

export interface FightScene extends Operations {}

/**
 * Shows the fight that the server simulates, and lets the player take part. This file has its
 * state, its parts and what all sides of it share; the rest lies in `scene/`. Everything is called
 * on the object, so that other kinds of fights, and the tutorial, can put their own in place.
 *
 * The player's own half of the board is the lower one, whichever tag the server gave them.
 */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the operations are joined to it right here
export class FightScene extends Component {
  static {
    for (const part of operations) Object.assign(FightScene.prototype, part);
  }

  // --- Layers of the board, from the ground up. All lie on the world's own coordinates. ---

  /** Everything of the board, to be shaken. */
  shakeNode!: Node;
  undergroundNode!: Node;
  groundNode!: Node;
  topTowerNode!: Node;
  bottomTowerNode!: Node;
  effectNode!: Node;
  bulletNode!: Node;
  textNode!: Node;
  /** Their children are the corners of the paths. */
  bottomPathNode!: Node;
  topPathNode!: Node;
  /** Their children are the cells, row by row. */
  bottomGridNode!: Node;
  topGridNode!: Node;
  /** Hears every touch before anything else does. */
  touchRoot!: Node;
  topBgNode!: Node;
  spr_bottom_map!: Sprite;
  spr_top_map!: Sprite;
  spr_line?: Sprite;
  topMask?: Node;
  /** All that tells of the opponent above the board. */
  topInfo!: Node;
  bottom_buffer_red_color_frames!: Frames;
  top_buffer_red_color_frames!: Frames;
  bottom_buffer_blue_color_frames!: Frames;
  top_buffer_blue_color_frames!: Frames;

  // --- The two players ---

  bottomPortraits!: readonly FightPortrait[];
  topPortraits!: readonly FightPortrait[];
  bottomMaster!: FightPortrait;
  topMaster!: FightPortrait;
  bottomHearts!: readonly Node[];
  topHearts!: readonly Node[];
  lblOtherName!: Label;
  lblOtherLv!: Label;
  lblOtherFamily!: Label;
  lblOtherTitle!: Label;
  lordSkillBottom!: LordSkillTip;
  lordSkillTop!: LordSkillTip;
  hurtBottom?: ClipPlayer;
  hurtTop?: ClipPlayer;
  /** With a label "lblName". */
  prefabPlayerInfo!: Prefab;
  /** Damage of the last second. */
  lbfight_self?: Label;
  lbfight_enemy?: Label;
  /** What the fire on the road has grown to. */
  VarkelDamageTxt?: Label;
  VarkelDamageTxt_top?: Label;

  // --- The others, where many fight ---

  topDSTPlayersNode?: DSTPlayersNodeAll;
  DSTLeftPeople?: Label;
  DTSMoudle?: DSTMoudle;
  dtspowerNode?: DSTPowerSkill;
  dtsKillCount?: DSTKillCount;
  /** Lies on the player's target. */
  DTSMiaoZhunEffect?: Node;
  DTSLine?: Prefab;

  // --- Building ---

  btnBuild!: Button;
  /** Shows while there is mana enough. */
  btnBuildSpinenode!: Node;
  lblMana!: Label;
  lblCost!: Label;
  /** What waits for the first wave. The finger goes on the first of them. */
  uiNodeArray!: readonly Node[];
  uiNode!: Node;
  prefabFinger!: Prefab;

  // --- Waves ---

  lblRoundNum!: Label;
  lblBossCountdown?: Label;
  lblBossName?: Label;
  bossInfoNode!: Node;
  /** Point out the way of the enemies, and where it leads into the opponent's half. */
  node_walk_path_tips?: Node;
  node_transfer_arrow_tips?: Node;
  bossTipsNode!: Node;
  bossname!: Label;
  bossdesc!: Label;
  bossIcon!: Sprite;
  prefabBossForecast!: Prefab<BossForecast>;
  prefabBossCoutdown!: Prefab;
  prefabBossWarning!: Prefab;

  // --- Buttons and pop-ups ---

  btnSurrender?: Node;
  btnSurrenderForAiGuide?: Node;
  beginRecoredVideo!: Node;
  endRecoredVideo!: Node;
  gmNode?: Node;
  btnEmoji?: Node;
  emojiSelector?: FightEmojiSelector;
  spr_silent_flag?: Node;
  lookFight_Node?: Node;
  lookFight_ChatAndBackNode?: Node;
  /** The player below, for spectators. */
  lookFight_bottomPlayer_Name?: Label;
  lookFight_bottomPlayer_Ranklv?: Label;
  lookFight_bottomPlayer_AlliName?: Label;
  lblMineTitle?: Label;
  lookFight_WatchingNode?: Node;
  lookFight_WatchingNumber?: Label;
  /** The server plays in the player's place: what starts it, what stops it, what lies over the board. */
  tuoGuanNode?: Node;
  tuoGuanOK?: Node;
  tuoGuanCancle?: Node;
  tuoGuanTouchCover?: Node;
  /** What tells about a card: of the opponent's deck, of the own one, and of a tower. */
  node_card_info?: Node;
  node_self_card_info?: FightSelfCardInfo;
  common_card_info?: FightCardInfo;

  // --- State ---

  status = FightStatus.Running;
  /** The server has let the client into the fight. */
  isReady = false;
  /** Requests for the whole board that the server hasn't answered. */
  snapshotsAwaited = 0;

  bottomPath: Vec2[] = [];
  topPath: Vec2[] = [];
  /** Of the segments that lead to each corner. */
  arrayPathLen: number[] = [];
  totalPathLen = 0;
  bottomGrid: Vec2[] = [];
  topGrid: Vec2[] = [];
  bottomTowerGrid: (Tower | null)[] = [];
  topTowerGrid: (Tower | null)[] = [];
  /** Above 0, a cell takes no merge that shows before the server has answered. */
  enablePreArray: FightRef[] = [];

  m_EnemyArray: Enemy[] = [];
  /** Enemies that the server had dead before they were there, and the mana they bring. */
  readonly dyingEnemy = new tab.Dictionary<number, number>();
  /** Buffs of towers that aren't there yet. */
  readonly towerBuffDict = new tab.Dictionary<number, proto.SingleBuffData[]>();
  /** What newcomers have been told of, by tower, and by cell of either side. */
  readonly groundBuffSums = new Map<string, BuffSums>();
  /** By cell. */
  readonly bottomGroundBuffEffect = new Map<number, Effect[]>();
  readonly topGroundBuffEffect = new Map<number, Effect[]>();
  /** Made when first needed. */
  VarkelEffectLoadspine_mine: Promise<Skeleton | null> | null = null;
  VarkelEffectLoadspine_other: Promise<Skeleton | null> | null = null;
  petSkillSpine_mine: Promise<Skeleton | null> | null = null;
  petSkillSpine_other: Promise<Skeleton | null> | null = null;
  /** Cards that have been explained. */
  readonly towerBubbled = new Set<number>();
  /** The one that stands on either half: about a card, or what its player says. */
  readonly bubbles: { own: Node | null; other: Node | null } = { own: null, other: null };
  LeihuoSpine: Skeleton | null = null;
  LeihuoSpinetop: Skeleton | null = null;

  deckItems: readonly proto.FightCardData[] = [];
  /** By place in the deck. */
  strengthData: number[] = [];
  strengthDataOther: number[] = [];
  lordSkillTbl: tab.LordSkillTable | null = null;
  autoCmdId = 0;
  cmdArray: FightCmd[] = [];
  movingTowerAvatar: Skeleton | null = null;
  selectedTowerIdx = -1;
  /** The lord's skill waits for its target. */
  isLordSelecting = false;
  readonly enablePrebuild = new FightRef();
  enablePrecompound = true;

  currentMana = 0;
  /** One of the server's is being played. */
  isInFrame = false;
  /** The enemy, by its row, that took the player's latest heart; 0 for none. */
  lastThief = 0;
  currentCost = 0;
  costIncrement = 0;
  firstBuildLv = 1;
  lordSkillCost = 0;

  currentWave = 1;
  preCountdown = 0;
  bossStopwatch: Stopwatch | null = null;
  enemyPaused = false;
  /** The player's cells at which a boss takes aim. */
  aims: readonly number[] = [];
  /** From its warning on, all stand until it walks. */
  isBossEntering = false;

  playerHp = [3, 3];
  fightEndData: proto.Msg_FightEnd | null = null;
  scr_surrender: PopLayer | null = null;
  scr_surrender_watch: SurrenderWatchLive | null = null;
  showBtnSurrender = false;

  showPrologue = true;
  prologueEid = FightPlayerInfoEffectID;
  halfCover: HalfCover = {
    flames: 20071,
    roar: 0,
    roarCloser: 0,
    wave: "idle",
    aside: 0,
    scaleX: 1,
  };

  // Where many fight. Players go by their numbers; -1 is nobody.
  selfDSTNumber = -1;
  readonly DSTPlayerNum2Node = new Map<number, Node>();
  DTSMoudleType = proto.MultiPvpTargetRule.CounterAttack;
  /** Whom the player has chosen for a target. */
  specialDSTIndex = -1;
  DSTAfterDeadNode: DSTAfterDead | null = null;

  // Switches of the tutorial
  enableStrength = true;
  /** Whether a boss goes on after its skill. */
  enableBossWalk = true;
  enableCompound = true;
  enableWatchCardInfo = true;
  /** While false, only one merge is allowed: from the first of these cells to the second. */
  closeDesignatedSpotCompound = true;
  _srcCompoundGridIdx = -1;
  _dstCompoundGridIdx = -1;
  /** The same for a lesson, where both are cells. */
  aiGuideCompoundScrIndex = -1;
  aiGuideCompoundDstIndex = -1;
  aiguideEffect: Effect | null = null;

  lastTip = { key: "", time: 0 };
  enableTips = true;
  enableStrengthTips = true;
  /** The card that the finger points at. */
  strengTipsIdx = -1;
  fingerTips: Node | null = null;
  _checkTotalCompoundLvBottom: (() => void) | null = null;
  _checkTotalCompoundLvTop: (() => void) | null = null;

  playingAtkSE = 0;
  playingCiritalSE = 0;
  readonly playingEffect = new Map<number, number>();
  fightDtaArr: { type: proto.FightEvtNum; data: proto.FightEvtData; time: number }[] = [];
  _dt = 0;
  /** When the last frame came, and how many seconds frames have lost since the board was whole. */
  lastFrameAt = 0;
  secondsLost = 0;
  bGameSettingShowEnemyDamage = true;
  bGameSettingShowTXTTips = true;
  _bVisibleMiddleLine = false;
  /** The emotes of the other player don't show. */
  bSilent = false;
  recoredFightingTime = 0;
  recoredNoOperationTime = 0;
  deletegateOP = proto.DeletegateOP.DeActivate;
  /** The touch that asked for the panel is still on the screen. */
  _bShowCardInfo = false;
  /** What the panel will be about in a moment. */
  towerToRead: Tower | null = null;

  override onLoad(): void {
    Sound.Instance.setFightEffectVolume(0.2);
    ClearSpinePool();
    ClearEnemyAniPool();
    this.setSurrenderVisible(false);
    if (this.spr_line) this.spr_line.node.active = false;
    this.loadIsSilent();
    this.setBattleMap();
    FightInstance = this;
    const { FightCostIncrement, FightTipsScore } = tab.Data.GetKeyValue_ConfigTable();
    this.costIncrement = FightCostIncrement;
    this.measureBoard();
    this.showFighters();
    this.listenClick();
    if (this.gmNode) this.gmNode.active = hasDeveloperTools;
    this.listen();
    this.listenToCards();
    for (const tip of [this.lordSkillBottom, this.lordSkillTop]) tip.node.active = false;
    for (const label of [this.VarkelDamageTxt, this.VarkelDamageTxt_top]) {
      if (label?.node.parent) label.node.parent.active = false;
    }
    this.bGameSettingShowEnemyDamage = loadFightDamgeInfoState();
    this.bGameSettingShowTXTTips = loadFightTxtTipsState();
    if (Role.Instance.RoleCup < FightTipsScore) this.helpNewcomer();
    this.countWatchers();
    this.listenToGuide();
  }

  override start(): void {
    this.begin();
  }

  override onDestroy(): void {
    ClearSpinePool();
    ClearEnemyAniPool();
    this.removeAllEnemies();
    if (FightInstance === this) FightInstance = null;
  }

  private measureBoard(): void {
    const places = (node: Node) => node.children.map((child) => child.toWorld());
    this.bottomPath = places(this.bottomPathNode);
    this.topPath = places(this.topPathNode);
    this.arrayPathLen = stretchesOf(this.bottomPath);
    this.totalPathLen = lengthOf(this.arrayPathLen);
    this.bottomGrid = places(this.bottomGridNode);
    this.topGrid = places(this.topGridNode);
    this.bottomTowerGrid = this.bottomGrid.map(() => null);
    this.topTowerGrid = this.topGrid.map(() => null);
    this.enablePreArray = this.bottomGrid.map(() => new FightRef());
  }

  private showFighters(): void {
    const { myFightData, otherFightData } = FightMsgManager.Instance;
    this.deckItems = myFightData?.deckData ?? [];
    this.strengthData = this.deckItems.map(() => 0);
    this.strengthDataOther = this.deckItems.map(() => 0);
    this.showDeck(myFightData, this.bottomPortraits, this.bottomMaster);
    this.showDeck(otherFightData, this.topPortraits, this.topMaster);
    for (const [slot, portrait] of this.bottomPortraits.entries()) {
      portrait.node.name = `deck_${slot}`;
      portrait.setClickCallback((cardId, index) => this.onStrength(cardId, index));
    }
    this.bottomMaster.node.name = "guide_master";
    this.bottomMaster.setClickCallback(() => this.onLordSkill());
    const lord = myFightData?.lordData?.staticId ?? 0;
    this.lordSkillTbl = tab.Data.LordSkillTableByLordID.getValue(lord) ?? null;
    if (!otherFightData) return;
    const { titleID, name, roleLv, allianceName } = otherFightData;
    setTitle(this.lblOtherTitle, titleID);
    this.lblOtherName.text = name;
    this.lblOtherLv.text = roleLv;
    this.lblOtherFamily.text = getAllianceText(allianceName);
  }

  private showDeck(
    fighter: proto.FightData | null,
    portraits: readonly FightPortrait[],
    master: FightPortrait,
  ): void {
    if (!fighter) return;
    for (const [slot, portrait] of portraits.entries()) {
      const card = fighter.deckData[slot];
      portrait.node.active = card !== undefined;
      if (card) portrait.setCardData(card.staticId, card.level, slot, card.skinId);
    }
    const { lordData } = fighter;
    if (lordData) master.setCardData(lordData.staticId, lordData.level, 6, 0);
  }

  private listen(): void {
    const { LocalMsg_UpdateRedColorBufferFrame, LocalMsg_UpdateBlueColorBufferFrame } =
      LOCAL_MESSAGE;
    Net.listenLoaclMessage(
      LocalMsg_UpdateRedColorBufferFrame,
      ({ index, bBottom, bVisible }) => {
        const rows = bBottom
          ? this.bottom_buffer_red_color_frames
          : this.top_buffer_red_color_frames;
        const frame = rows[this.getBufferFramesRowIndex(index)];
        if (frame) frame.active = bVisible;
      },
      this,
    );
    Net.listenLoaclMessage(
      LocalMsg_UpdateBlueColorBufferFrame,
      ({ index, bBottom, bVisible }) => {
        const columns = bBottom
          ? this.bottom_buffer_blue_color_frames
          : this.top_buffer_blue_color_frames;
        const frame = columns[this.getBufferFramesColumnIndex(index)];
        if (frame) frame.active = bVisible;
      },
      this,
    );
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_FightReady, () => this.ready(), this, true);
    Net.listen(Ptl.PushAllianceExpelMember, () => this.showFightTips("BeExpelAllianceTip"), this);
    Net.listen(FightPtl.DeletegateOperateRsp, this.onDeletegateRsp, this);
    Net.listen(FightPtl.FightMultiPvpSetTargetRuleRsp, this.followTargetRule, this);
    // The dialog that comes up now needs the next touch.
    Net.listenExtraMsg(EXTRA_MSG.EXTRA_MSG_CLOSE, () => this.stopAiming(), this);
    // A new line brings no answers to what was asked before.
    Net.listenExtraMsg(
      EXTRA_MSG.EXTRA_MSG_CONNCET,
      () => {
        this.snapshotsAwaited = 0;
        this.cmdArray = [];
      },
      this,
    );
  }

  private onDeletegateRsp({ result, op }: proto.Msg_DeletegateOperateRsp): void {
    const { Succeed, DeletegateCDNotRunOut } = proto.Msg_DeletegateOperateRsp.ErrorCode;
    if (result === Succeed) {
      this.setDeletegateOPStatus(op);
      // Frames that still wait tell of strengthenings that the player hasn't foretold.
      if (!this.inDeletegateOP()) this.RequestSnapshot();
    } else if (result === DeletegateCDNotRunOut) ShowTipsOfCustomString("托管CD时间未到");
    else ShowTipsOfCustomString("托管失败");
  }

  private helpNewcomer(): void {
    this.fingerTips = this.prefabFinger.instantiate().node;
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.EnableFightTips,
      (enabled) => {
        this.enableTips = enabled;
        if (!enabled) this.fingerTips?.detach();
      },
      this,
    );
  }

  /** What the tutorial points out. */
  private listenToGuide(): void {
    const { LocalMsg_NotifyGuideWalkPath, LocalMsg_NotifyGuideTransferArrow } = LOCAL_MESSAGE;
    const { node_walk_path_tips: path, node_transfer_arrow_tips: arrow } = this;
    for (const [event, hint] of [
      [LocalMsg_NotifyGuideWalkPath, path],
      [LocalMsg_NotifyGuideTransferArrow, arrow],
    ] as const) {
      if (!hint) continue;
      hint.active = false;
      Net.listenLoaclMessage(
        event,
        (shown) => {
          hint.active = shown;
        },
        this,
      );
    }
  }

  /** How many others look on. */
  private countWatchers(): void {
    const { lookFight_WatchingNode: node, lookFight_WatchingNumber: label } = this;
    if (!node || !label || this.isLookModel()) return;
    node.active = false;
    Net.listen(
      Ptl.LiveRoomInfoRsp,
      ({ instanceId, watcherCount }) => {
        if (instanceId !== FightMsgManager.Instance.FightInstanceID) return;
        label.text = watcherCount;
        node.active = watcherCount > 0;
      },
      this,
    );
  }

  private askForWatchers(): void {
    Net.request(Ptl.LiveRoomInfoReq, { instanceId: FightMsgManager.Instance.FightInstanceID });
  }

  /** What a fight does again and again, from the start on and after each new board. */
  initScheduler(): void {
    this.lastFrameAt = now();
    this.secondsLost = 0;
    this.schedule((dt) => this.updateEvent(dt));
    if (this.lblBossCountdown) this.schedule((dt) => this.updateCountdown(dt), 0.1);
    if (this.fingerTips) this.schedule(() => this.checkFightTips(), 0.2);
    if (this.lookFight_WatchingNode && !this.isLookModel()) {
      this.schedule(() => this.askForWatchers(), 5);
    }
  }

  // --- Mana ---

  /**
   * What the player's own doing makes of it; the server's figure is the limit. While a frame is
   * played there is none: the figure has all its prices in it, and they would be paid twice.
   */
  setMana(
    mana: number,
    limit = this.isInFrame ? Number.POSITIVE_INFINITY : FightMsgManager.Instance.Mana,
  ): void {
    this.currentMana = Math.min(Math.max(0, mana), limit);
    this.lblMana.text = this.currentMana;
    this.updateBuildBtnStatus();
  }

  addMana(change: number): void {
    this.setMana(this.currentMana + change);
  }

  /** Of the next tower. */
  setCost(cost: number): void {
    this.currentCost = Math.max(0, cost);
    this.lblCost.text = this.currentCost;
  }

  addCost(change: number): void {
    this.setCost(this.currentCost + change);
  }

  setLordSkillCost(cost: number): void {
    this.lordSkillCost = Math.max(0, cost);
    this.bottomMaster.setLordSkillCost(this.lordSkillCost);
  }

  // --- What shows on the board ---

  /** Plays an effect and takes it away at its end. Without a `zIndex`, it lies where its row says. */
  addEffect(effectId: number, place: Vec2, zIndex?: number): Effect {
    const effect = Effect.create(effectId, (ended) => {
      EffectAutoRemove(ended);
      this.playingEffect.set(effectId, Math.max(0, this.getEffectCount(effectId) - 1));
    });
    const { node } = effect;
    node.position = place;
    const band = node.zIndex < 0 ? FightZIndex.Floor : FightZIndex.Effect;
    const z = zIndex ?? getZIndexWithPos(band, place);
    (z > FightZIndex.Floor ? this.effectNode : this.undergroundNode).addChild(node);
    this.playingEffect.set(effectId, this.getEffectCount(effectId) + 1);
    return effect;
  }

  /** How many of a kind play now. */
  getEffectCount(effectId: number): number {
    return this.playingEffect.get(effectId) ?? 0;
  }

  addTextNode(node: Node, zIndex = 0): void {
    this.textNode.addChild(node, zIndex);
  }

  /** Plays something once over the board. */
  playBanner(prefab: Prefab): Node {
    const { node } = prefab.instantiate();
    this.node.addChild(node);
    const player = node.getBelow(ClipPlayer);
    if (player) player.whenFinished = () => node.destroy();
    return node;
  }

  getPlayerTag(isOwn: boolean): number {
    const { PlayerTag } = FightMsgManager.Instance;
    if (isOwn) return PlayerTag;
    return PlayerTag === 0 ? 1 : 0;
  }

  /** A tower only hits enemies on its own side. */
  checkIsMyEnemy(tower: Tower, enemy: Enemy): boolean {
    if (tower.PlayerTag === enemy.PlayerTag) return true;
    const { CardId, PlayerTag } = tower;
    const { PlayerTag: other, TableID } = enemy;
    console.log(`tag mismatch!! cardID=${CardId}, tag=${PlayerTag}, ${other}, ${TableID}`);
    return false;
  }

  loadIsSilent(): void {
    this.setSilent(getLocalData(`${Role.Instance.ID}_silent`) === "true");
    const { LocalMsg_NotifyUpdateSilentState } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_NotifyUpdateSilentState, this.setSilent, this);
  }

  private setSilent(isSilent: boolean): void {
    this.bSilent = isSilent;
    if (this.spr_silent_flag) this.spr_silent_flag.active = isSilent;
  }
}
