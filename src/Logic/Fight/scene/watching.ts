/*
 * Methods run with the fight scene as their this, covering three situations. For a spectator, one
 * call hides the player's controls, fills in the watched player and turns touches into looking at
 * cards. Automatic play goes in two halves: a click only sends the wish, and the state kept in
 * deletegateOP changes when the status is set. The guiding part limits merges, holds enemies and
 * finds the places of cells, and it keeps the sign it puts up in aiguideEffect so that it can be
 * taken away again.
 */
import type { Rect, Vec2 } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { getAllianceText, openPopup, setTitle, showMainScene } from "@/Logic/Utils/GameUtils";
import { FightPtl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { FightMsgManager } from "../FightMsgManager";
import type { FightScene } from "../FightScene";

/** Fights that others fight, and what guides the player's own. */
export const watching = {
  // Only null means that nobody is being watched; a fight type of 0 would still count as watching.
  isLookModel(this: FightScene): boolean {
    return FightMsgManager.Instance.battleLiveFightType !== null;
  },

  isMultiplePvp(this: FightScene): boolean {
    return FightMsgManager.Instance.fightType === proto.FightType.MultiplePvp;
  },

  /** A spectator can't do anything but look and leave. */
  setLookModeUIElementVisible(this: FightScene): void {
    if (this.lookFight_Node) this.lookFight_Node.active = true;
    this.showWatchedPlayer();
    // Of the mana label its parent is hidden, so what surrounds the number goes with it.
    const { btnBuild, lblMana, btnEmoji, gmNode, lookFight_WatchingNode } = this;
    const ofPlayers = [btnBuild.node, lblMana.node.parent, btnEmoji, gmNode];
    for (const node of [...ofPlayers, lookFight_WatchingNode]) {
      if (node) node.active = false;
    }
    this.setSurrenderVisible(false);
    // Hiding the buttons does not stop moves made on the board itself, so these switches go off as
    // well.
    this.enableStrength = false;
    this.enableCompound = false;
    this.uiNode.on("touch-start", (touch) => this.onUITouchStart(touch.start), this);
    this.uiNode.on("touch-end", () => this.onUITouchEnd(), this);
  },

  // The watched player takes the place of the player's own data. Without that data the labels keep
  // what they show.
  showWatchedPlayer(this: FightScene): void {
    const fighter = FightMsgManager.Instance.myFightData;
    if (!fighter) return;
    const {
      lookFight_bottomPlayer_Name: name,
      lookFight_bottomPlayer_Ranklv: level,
      lookFight_bottomPlayer_AlliName: alliance,
    } = this;
    if (name) name.text = fighter.name;
    if (level) level.text = fighter.roleLv;
    if (alliance) alliance.text = getAllianceText(fighter.allianceName);
    setTitle(this.lblMineTitle, fighter.titleID);
  },

  // Both halves are tested, the top one first; a touch outside both shows nothing.
  onUITouchStart(this: FightScene, place: Vec2): void {
    for (const isOwn of [false, true]) {
      const half = isOwn ? this.bottomGridNode : this.topGridNode;
      if (half.contains(place)) this.showCardAt(place, isOwn);
    }
  },

  onUITouchEnd(this: FightScene): void {
    this.recoredNoOperationTime = 0;
    if (this.lookFight_ChatAndBackNode) this.lookFight_ChatAndBackNode.active = true;
  },

  onClickOutLook(this: FightScene): void {
    showMainScene();
  },

  async onClickOpenChatPage(this: FightScene): Promise<void> {
    const page = await openPopup("prefab/ChatMainPage");
    page?.initData(proto.ChatChannelType.WorldChannel);
  },

  // --- Playing by itself ---

  /** Nothing changes until the server has answered. */
  onClickTuoguan(this: FightScene): void {
    const { Activate, DeActivate } = proto.DeletegateOP;
    // The wish is the opposite of the current state. As that state is not touched here, a second
    // click before the answer asks for the same thing, not for its reverse.
    const op = this.inDeletegateOP() ? DeActivate : Activate;
    Net.requestOnce(FightPtl.DeletegateOperateReq, { roleId: Role.Instance.ID, op });
  },

  setDeletegateOPStatus(this: FightScene, op: proto.DeletegateOP): void {
    const { tuoGuanNode, tuoGuanOK, tuoGuanCancle, tuoGuanTouchCover } = this;
    if (!tuoGuanNode) return;
    // Must be stored before inDeletegateOP is asked below, as that reads this field. In a scene
    // without tuoGuanNode the state is not stored at all.
    this.deletegateOP = op;
    const isOn = this.inDeletegateOP();
    if (tuoGuanOK) tuoGuanOK.active = !isOn;
    for (const node of [tuoGuanCancle, tuoGuanTouchCover]) if (node) node.active = isOn;
    // Switching on also drops the selected tower and the aim, so that nothing begun by hand is
    // left half done.
    if (!isOn) return;
    this.clearTowerSelect();
    this.stopAiming();
  },

  inDeletegateOP(this: FightScene): boolean {
    return this.deletegateOP === proto.DeletegateOP.Activate;
  },

  // --- Guiding ---

  /** The one merge that a lesson allows; -1 and -1 for any. */
  setCompoundIndex(this: FightScene, source: number, target: number): void {
    this.aiGuideCompoundScrIndex = source;
    this.aiGuideCompoundDstIndex = target;
  },

  getbottomGridBoundingbox(this: FightScene, cell: number): Rect | null {
    // Relies on the children standing in the order of the cells; a cell beyond them gives null.
    return this.bottomGridNode.children[cell]?.worldBox() ?? null;
  },

  /** The place of a cell on either half. Of another player among many there is only the face. */
  getGridPos(this: FightScene, playerTag: number, cell: number, playerNum = -1): Vec2 | null {
    // Comes first because tag and cell don't matter for such a player.
    if (this.isOtherPlayer(playerNum)) return this.getDSTPlayerNodePosOnGround(playerNum);
    return this.gridOf(this.isOwnTag(playerTag))[cell] ?? null;
  },

  setPauseEnemy(this: FightScene, paused: boolean): void {
    // Unlike setResumeGame, which only clears the flag, this also stops or releases the enemies
    // that are alive now.
    this.enemyPaused = paused;
    for (const enemy of this.livingEnemies()) {
      if (paused) enemy.pauseWalk();
      else this.letWalk(enemy);
    }
  },

  removeAllEnemyWithDestroy(this: FightScene): void {
    this.removeAllEnemies();
  },

  /** A sign that stands still on a cell, to point at it. */
  async addAiGuideEffectByGridIndex(
    this: FightScene,
    cell: number,
    effectId: number,
  ): Promise<void> {
    const place = this.getGridPos(0, cell);
    if (!place) return;
    const effect = this.addEffect(effectId, place);
    // Kept before the wait, so that removeAiGuideEffect can take the sign away while its spine is
    // still loading.
    this.aiguideEffect = effect;
    const spine = await effect.getSpine();
    // Not quite zero: at 0.001 one second of the animation lasts 1000 seconds, which looks like
    // standing still.
    if (spine?.has(effect.getAnimeName())) spine.timeScale = 0.001;
  },

  removeAiGuideEffect(this: FightScene): void {
    // The effect may already have gone by itself. The field is cleared either way, so a second
    // call does nothing.
    if (this.aiguideEffect?.valid) this.aiguideEffect.node.destroy();
    this.aiguideEffect = null;
  },
};
