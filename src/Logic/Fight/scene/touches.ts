/*
 * Turns touches on both halves of the board into reading, merging and aiming, and keeps the build
 * button's state. Listeners on touchRoot get a touch in the capture phase, so while
 * isLordSelecting is set they can stop it and use it as a target. Otherwise a tap or a drag on the
 * own half puts a cell into selectedTowerIdx, and the next release hands that cell and the one
 * under the finger to tryMerge. The dragged ghost, the frames and the greyed towers belong to this
 * selection and are cleared together by clearTowerSelect.
 */
import { type Color, Node, Skeleton, type Touch, type Vec2 } from "@/engine";
import { grayButtonButTouchEnable } from "@/Logic/Utils/GameUtils";
import { AnimationDirection, AnimationType, FightZIndex } from "../Config.rules";
import type { FightScene } from "../FightScene";
import { FightStatus } from "../fightTypes";
import { GridBg } from "../GridBg";
import { canCompound, type MergeKind, mergeKind, unitedLevel } from "../merge.rules";
import { type Tower, TowerPlaceholder } from "../Tower";

const SELECTED: Color = "#3f9dff";
const POSSIBLE: Color = "#ffe14d";
const WHITE: Color = "#ffffff";
const REFUSED: Color = "#808080";

/** Squared; a finger never stands quite still. */
const DRAG_DISTANCE = 10;

/** Seconds until a touch on a tower tells about it: most are the start of a merge. */
const READING_AFTER = 0.2;

/** A dragged tower hangs from the finger. */
const HELD_BELOW = 25;

/**
 * A placeholder fills its cell, so nothing else can be built there, but it can't be read, dragged
 * or merged.
 */
const isTower = (piece: Tower | null | undefined): piece is Tower =>
  Boolean(piece) && !(piece instanceof TowerPlaceholder);

/** How the player's fingers build, merge and aim. */
export const touches = {
  listenClick(this: FightScene): void {
    const { bottomGridNode, topGridNode } = this;
    const root = this.touchRoot;
    for (const isOwn of [true, false]) {
      const half = isOwn ? bottomGridNode : topGridNode;
      half.on(
        "touch-start",
        ({ start }) => {
          this.closedEnemyCardInfoPage();
          this.showCardAt(start, isOwn);
        },
        this,
      );
    }
    bottomGridNode.on("touch-move", (touch) => this.onDrag(touch), this);
    bottomGridNode.on("touch-cancel", () => this.clearTowerSelect(), this);
    bottomGridNode.on("touch-end", (touch) => this.onRelease(touch), this);
    root.on("capture:touch-start", (touch) => this.onAnyTouch(touch), this);
    root.on("capture:touch-move", (touch) => this.isLordSelecting && touch.stop(), this);
    root.on("capture:touch-end", (touch) => this.onAnyRelease(touch), this);
  },

  unlistenClick(this: FightScene): void {
    // Works because listenClick registers its listeners with this scene as owner; one added
    // without it would stay behind.
    for (const node of [this.bottomGridNode, this.topGridNode, this.touchRoot]) node.offOwner(this);
  },

  /** Tells about the tower at a place, unless the finger has gone on to merge it. */
  showCardAt(this: FightScene, place: Vec2, isOwn: boolean): void {
    const half = isOwn ? this.bottomGridNode : this.topGridNode;
    // Outside of all cells the index is -1, which reads undefined from the array and is turned
    // away by isTower.
    const tower = this.towersOf(isOwn)[this.getTouchedGridIdx(half, place)];
    if (!isTower(tower) || this.common_card_info?.node.active) return;
    this._bShowCardInfo = true;
    this.towerToRead = tower;
    this.scheduleOnce(() => {
      // towerToRead decides whether this timer still counts. A drag sets it to null and a touch on
      // another tower replaces it: touch A, then B 0.1 seconds later, and only B is shown.
      if (this.towerToRead !== tower || !tower.valid) return;
      this.towerToRead = null;
      this.showCommonCardInfo(tower);
    }, READING_AFTER);
  },

  stopReading(this: FightScene): void {
    this.towerToRead = null;
    this.common_card_info?.close();
  },

  onAnyTouch(this: FightScene, { start }: Touch): void {
    this.closedEnemyCardInfoPage();
    // While the lord's skill is being aimed, a touch on the other half is a target and not a wish
    // to drop the selection.
    if (!this.isLordSelecting && !this.bottomGridNode.contains(start)) this.clearTowerSelect();
    const isOnBoss = this.bossInfoNode.active && this.bossIcon.node.contains(start);
    // A touch on the boss icon toggles the tips; a touch anywhere else closes them.
    this.bossTipsNode.active = isOnBoss && !this.bossTipsNode.active;
    this.explainStatus(start);
  },

  onAnyRelease(this: FightScene, touch: Touch): void {
    this.closeCommonCardInfo(touch.point);
    this.closeSelfCardInfo(touch.point);
    if (!this.isLordSelecting) return;
    // Aiming ends after one release, whether it hit a tower or not, and a miss costs no mana.
    // Stopping the touch keeps onRelease from selecting the tower that was just aimed at.
    this.aimLordSkill(touch);
    this.stopAiming();
    touch.stop();
  },

  /** The next touch is an ordinary one again. */
  stopAiming(this: FightScene): void {
    if (!this.isLordSelecting) return;
    this.isLordSelecting = false;
    this.clearLordSkillGrid();
  },

  aimLordSkill(this: FightScene, { start, point }: Touch): void {
    if (this.status !== FightStatus.Running) return;
    for (const isOwn of [true, false]) {
      const half = isOwn ? this.bottomGridNode : this.topGridNode;
      // The half is chosen by where the touch began, the cell by where it ended. A finger that has
      // slid off that half finds cell -1, and nothing is cast.
      if (!half.contains(start)) continue;
      const cell = this.getTouchedGridIdx(half, point);
      if (this.towersOf(isOwn)[cell]) this.castLordSkill(this.getPlayerTag(isOwn), cell);
      return;
    }
  },

  // --- Merging ---

  onDrag(this: FightScene, { start, point }: Touch): void {
    // Compares squares to spare the root: 3 across and 1 up make 10, which is still a tap; 3
    // across and 2 up make 13, a drag.
    const hasMoved = (point.x - start.x) ** 2 + (point.y - start.y) ** 2 > DRAG_DISTANCE;
    if (!this.enableCompound) {
      // Whoever drags has no wish to read, even where merging is still to be taught.
      if (hasMoved) this.stopReading();
      return;
    }
    // A tower is already chosen, so moving only carries its ghost. After a mere tap there is no
    // ghost, and nothing moves.
    if (this.selectedTowerIdx >= 0) {
      this.movingTowerAvatar?.node.setPosition(point.x, point.y - HELD_BELOW);
      return;
    }
    if (!hasMoved) return;
    // Looks at the start and not at the present point, since the finger may already be over the
    // neighbouring cell.
    const cell = this.getTouchedGridIdx(this.bottomGridNode, start);
    const tower = this.bottomTowerGrid[cell];
    if (!isTower(tower)) return;
    // While a spot for merging is prescribed, only the tower of the source cell can be lifted.
    if (!this.closeDesignatedSpotCompound && cell !== this._srcCompoundGridIdx) return;
    this.stopReading();
    this.selectedTowerIdx = cell;
    this.showGridSelect(cell);
    this.movingTowerAvatar = this.makeGhost(tower, point);
  },

  /** What hangs from the finger. */
  makeGhost(this: FightScene, tower: Tower, { x, y }: Vec2): Skeleton | null {
    // Without an avatar there is no ghost, but the selection stands and the merge still works.
    if (!tower.Avatar) return null;
    const ghost = new Node().add(Skeleton);
    const { scaleX, scaleY } = tower.Avatar.node;
    ghost.data = tower.Avatar.data;
    ghost.node.setScale(-scaleX, scaleY);
    ghost.node.opacity = 150;
    ghost.node.setPosition(x, y - HELD_BELOW);
    ghost.play(tower.getAnimationName(AnimationType.Idle, AnimationDirection.RIGHT), true);
    this.groundNode.addChild(ghost.node, FightZIndex.Bullet);
    return ghost;
  },

  onRelease(this: FightScene, { point }: Touch): void {
    if (!this.enableCompound) return;
    const cell = this.getTouchedGridIdx(this.bottomGridNode, point);
    // The source may come from a drag or from an earlier tap, so tapping A and then B merges like
    // dragging A onto B. Tapping A twice gives tryMerge the same tower twice, which only clears
    // the selection.
    const source = this.selectedTowerIdx;
    if (source >= 0) {
      this.stopReading();
      this.tryMerge(source, cell);
    } else if (isTower(this.bottomTowerGrid[cell])) {
      this.selectedTowerIdx = cell;
      this.showGridSelect(cell);
    } else this.clearTowerSelect();
  },

  tryMerge(this: FightScene, source: number, target: number): void {
    const [dragged, other] = [this.bottomTowerGrid[source], this.bottomTowerGrid[target]];
    const isAllowed =
      this.closeDesignatedSpotCompound ||
      (source === this._srcCompoundGridIdx && target === this._dstCompoundGridIdx);
    if (isTower(dragged) && isTower(other) && dragged !== other && isAllowed) {
      const [from, to] = [this.aiGuideCompoundScrIndex, this.aiGuideCompoundDstIndex];
      const isGuided = from >= 0 && to >= 0;
      const fits = this.canCompound(dragged, other);
      // While both guide cells are set, a pair that would fit but isn't the guided one is dropped
      // without merging.
      if (fits && isGuided && (source !== from || target !== to)) {
        this.clearTowerSelect();
        return;
      }
      // The selection goes first: what comes now changes the board.
      this.clearTowerSelect();
      if (!fits) return;
      if (this.status === FightStatus.Running) this.mergeTowers(source, target);
      this.setCompoundIndex(-1, -1);
      return;
    }
    this.clearTowerSelect();
  },

  canCompound(this: FightScene, source: Tower | null, target: Tower | null): boolean {
    // The inner call is the imported rule, not this method. Null is accepted here so that callers
    // can pass cells as they are.
    return isTower(source) && isTower(target) && canCompound(source, target);
  },

  mergeTowers(this: FightScene, source: number, target: number): void {
    const [dragged, other] = [this.bottomTowerGrid[source], this.bottomTowerGrid[target]];
    if (!dragged || !other) return;
    // Keyed by MergeKind, so a new kind doesn't compile until it has an entry here. The entries
    // are functions so that only the chosen one runs, and AddCompoundLv and unitedLevel are called
    // for their own kind alone.
    const foretell: Record<MergeKind, () => void> = {
      copy: () => this.preCopyTower(source, target),
      bless: () => this.preConsumeTower(source, target),
      addLevel: () => this.preAddCompoundTower(source, target, dragged.AddCompoundLv()),
      exchange: () => this.preSwitchTower(source, target),
      snipe: () => this.preSnipingTower(source, target),
      unite: () => this.preCompoundTower(source, target, unitedLevel(dragged, other)),
    };
    foretell[mergeKind(dragged, other)]();
  },

  /** -1 outside of all cells. */
  getTouchedGridIdx(this: FightScene, half: Node, place: Vec2): number {
    // The position among the children serves as index into the tower grids, so the cell nodes must
    // stay in the grid's order.
    return half.children.findIndex((cell) => cell.contains(place));
  },

  // --- What shows where a tower can go ---

  showGridBg(this: FightScene, cell: Node | undefined, shaded: boolean, frame?: Color): void {
    const ground = cell?.getBelow(GridBg);
    ground?.showBg(shaded);
    // Shade wins over frame: callers may pass a colour for every cell, and the shaded ones still
    // show none.
    if (!shaded && frame) ground?.showFrame(frame);
    else ground?.hideFrame();
  },

  showGridSelect(this: FightScene, index: number): void {
    const selected = this.bottomTowerGrid[index] ?? null;
    if (!selected) return;
    for (const [cell, node] of this.bottomGridNode.children.entries()) {
      if (cell === index) {
        this.showGridBg(node, false, SELECTED);
        continue;
      }
      const tower = this.bottomTowerGrid[cell] ?? null;
      // An empty cell gives null and so never fits: it is shaded like a tower that can't be
      // merged.
      const fits = this.canCompound(selected, tower);
      this.showGridBg(node, !fits, POSSIBLE);
      tower?.setColor(fits ? WHITE : REFUSED);
    }
  },

  clearTowerSelect(this: FightScene): void {
    this.movingTowerAvatar?.node.destroy();
    this.movingTowerAvatar = null;
    // Returns before touching the cells when nothing is selected, so a cancelled touch doesn't
    // wipe the frames drawn for the lord's skill.
    if (this.selectedTowerIdx < 0) return;
    this.selectedTowerIdx = -1;
    for (const cell of this.bottomGridNode.children) this.showGridBg(cell, false);
    for (const tower of this.bottomTowerGrid) tower?.setColor(WHITE);
  },

  showLordSkillGrid(this: FightScene): void {
    for (const isOwn of [true, false]) {
      const half = isOwn ? this.bottomGridNode : this.topGridNode;
      for (const [cell, node] of half.children.entries()) {
        // Frames what aimLordSkill accepts: it tests the same entry, so an empty cell is shaded
        // and can't be hit.
        this.showGridBg(node, !this.towersOf(isOwn)[cell], POSSIBLE);
      }
    }
  },

  clearLordSkillGrid(this: FightScene): void {
    for (const half of [this.bottomGridNode, this.topGridNode]) {
      for (const cell of half.children) this.showGridBg(cell, false);
    }
  },

  // --- Building ---

  onClickBuild(this: FightScene): void {
    this.preBuildTower();
    // A finger at a portrait stays, as building doesn't answer that hint. Only one placed for
    // building is taken away and placed anew.
    if (this.strengTipsIdx >= 0 || !this.fingerTips?.parent) return;
    this.fingerTips.detach();
    this.checkFightTips();
  },

  /** Tells the player why not. */
  canBuildTower(this: FightScene): boolean {
    // Space is looked at first, so when mana is lacking too, only the missing space is told. A
    // fight that isn't running refuses without a tip.
    if (!this.hasEmptySpace()) this.showFightTips("FightBuildNoSpace");
    else if (this.currentMana < this.currentCost) this.showFightTips("FightBuildNoMoney");
    else return this.status === FightStatus.Running;
    return false;
  },

  hasEmptySpace(this: FightScene): boolean {
    return this.bottomTowerGrid.includes(null);
  },

  /** Only scripted fights build by themselves. */
  autoBuildTower(this: FightScene): void {},

  updateBuildBtnStatus(this: FightScene): void {
    const canPay = this.currentMana >= this.currentCost;
    grayButtonButTouchEnable(this.btnBuild, !canPay);
    this.btnBuildSpinenode.active = canPay;
    // The lord's portrait is refreshed with the cards, since his skill is paid from the same mana.
    for (const portrait of [...this.bottomPortraits, this.bottomMaster]) {
      portrait.updateStatus(this.currentMana);
    }
  },
};
