import { isValid, type Vec2 } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { LoadPreNode } from "@/Logic/Utils/GameUtils";
import { PlaySound } from "@/Logic/Utils/Sound";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { BubbleTip } from "../BubbleTip";
import { buildFlash } from "../buildFlash";
import {
  AddCompoundOneEid,
  AddCompoundTwoEid,
  AnimationType,
  FightZIndex,
  getZIndexWithPos,
} from "../Config.rules";
import { FightMsgManager } from "../FightMsgManager";
import type { FightScene } from "../FightScene";
import { firstShapeOf } from "../merge.rules";
import { Tower, TowerPlaceholder } from "../Tower";

/** What else is known of a tower that is built. */
interface BuildOptions {
  /** How it comes: with a flash, without one, or not to be seen coming. */
  animation?: AnimationType;
  instanceId?: number;
  /** Milliseconds until it changes, and how long that takes in all. */
  countdown?: number;
  duration?: number;
  /** In its other shape. */
  avatar?: boolean;
  silent?: boolean;
  /** Leaves the counting of levels to the caller. */
  uncounted?: boolean;
}

const flashes: Partial<Record<AnimationType, string>> = {
  [AnimationType.TowerAppear]: "appear_0",
  [AnimationType.TowerCompound]: "synthetise_0",
};

/** The build options that a record of the server has. */
export const optionsOf = (record: proto.FightTowerData): BuildOptions => ({
  instanceId: record.towerID,
  countdown: record.countdown,
  duration: record.duration,
  avatar: record.avatar || record.superMode,
});

/** What can happen to the towers on the board, whoever wants it. */
export const towers = {
  gridOf(this: FightScene, isOwn: boolean): readonly Vec2[] {
    return isOwn ? this.bottomGrid : this.topGrid;
  },

  towersOf(this: FightScene, isOwn: boolean): (Tower | null)[] {
    return isOwn ? this.bottomTowerGrid : this.topTowerGrid;
  },

  /** Null where nothing shows: for a card that only the server can make, a placeholder. */
  buildTower(
    this: FightScene,
    cell: number,
    cardId: number,
    level: number,
    isOwn: boolean,
    options: BuildOptions = {},
  ): Tower | null {
    const place = this.gridOf(isOwn)[cell];
    if (level <= 0 || !place) return null;
    const { animation = AnimationType.None, instanceId = 0, avatar = false } = options;
    const card = tab.Data.CardTableByID.getValue(cardId);
    // Nothing shows ahead of the server but the latest command.
    const cmdId = instanceId === 0 ? this.autoCmdId : 0;
    if (instanceId === 0 && card && card.CreateSkill > 0) {
      const placeholder = TowerPlaceholder.make(cardId, level);
      if (placeholder) {
        placeholder.cmdId = cmdId;
        placeholder.PlayerTag = this.getPlayerTag(isOwn);
        placeholder.node.position = place;
      }
      this.towersOf(isOwn)[cell] = placeholder;
      return null;
    }
    if (!isOwn && this.isMultiplePvp()) return null;
    const { myFightData, otherFightData } = FightMsgManager.Instance;
    const deck = (isOwn ? myFightData : otherFightData)?.deckData ?? [];
    const deckCard = card && firstShapeOf(card);
    const slot = deck.findIndex(({ staticId }) => staticId === deckCard);
    const { level: cardLv = 1, skinId = 0 } = deck[slot] ?? {};
    const tower = Tower.create(cardId, level, instanceId, cardLv, skinId);
    if (!tower) return null;
    tower.cmdId = cmdId;
    tower.PlayerTag = this.getPlayerTag(isOwn);
    tower.setStrengthLv((isOwn ? this.strengthData : this.strengthDataOther)[slot] ?? 0);
    tower.TransformAnotherAvata = avatar;
    const z = getZIndexWithPos(FightZIndex.Enemy, place);
    (isOwn ? this.bottomTowerNode : this.topTowerNode).addChild(tower.node, z);
    this.towersOf(isOwn)[cell] = tower;
    tower.setPosition(place);
    tower.setTowerGroundIndex(cell);
    tower.isBottom = isOwn;
    this.checkNewTowerBuff(tower);
    if (animation !== AnimationType.None) {
      if (!options.silent) PlaySound("Build");
      this.flashUp(tower, animation);
      if (isOwn) this.explainCard(tower);
    }
    tower.setCountdown(options.countdown ?? 0, options.duration ?? 0);
    if (this.isLordSelecting) this.showLordSkillGrid();
    if (!options.uncounted) this.checkTotalCompoundLv(isOwn);
    return tower;
  },

  async flashUp(this: FightScene, tower: Tower, animation: AnimationType): Promise<void> {
    tower.hide();
    const place = tower.node.position;
    const z = getZIndexWithPos(FightZIndex.Floor, place);
    const name = flashes[animation];
    const hasFlash = name ? await buildFlash(this.groundNode, name, { ...place, z }) : false;
    if (!this.valid) return;
    this.scheduleOnce(
      () => {
        if (tower.valid) tower.showAppear(0.4);
      },
      hasFlash ? 0.2 : 0,
    );
  },

  /**
   * Once a card and fight, for newcomers. Only one bubble stands there at a time: a card that comes
   * meanwhile is explained with its next tower.
   */
  async explainCard(this: FightScene, tower: Tower): Promise<void> {
    const { FightTipsScore } = tab.Data.GetKeyValue_ConfigTable();
    const { Tips, TipsY, ID } = tower.Table;
    if (Role.Instance.RoleCup >= FightTipsScore || this.towerBubbled.has(ID) || Tips === "") return;
    const bubble = await LoadPreNode("prefab/BubbleTip", BubbleTip);
    if (!bubble) return;
    if (!tower.valid || isValid(this.bubbles.own)) {
      bubble.node.destroy();
      return;
    }
    this.towerBubbled.add(ID);
    this.bubbles.own = bubble.node;
    bubble.setData(Tips);
    bubble.node.setPosition(0, TipsY);
    tower.addBubble(bubble.node);
  },

  deleteTower(this: FightScene, cell: number, isOwn: boolean, animated = false): void {
    const half = this.towersOf(isOwn);
    const tower = half[cell];
    if (!tower) return;
    tower.unscheduleAll();
    half[cell] = null;
    this.checkTotalCompoundLv(isOwn);
    tower.updateTowerGrideNodeColor(tab.FloorBufferColor.FloorBufferColor_White);
    if (animated && !(tower instanceof TowerPlaceholder)) {
      tower.showDisappear(() => tower.node.destroy());
    } else tower.node.destroy();
  },

  compoundTower(
    this: FightScene,
    source: number,
    target: number,
    cardId: number,
    level: number,
    isOwn: boolean,
    options: BuildOptions = {},
  ): void {
    this.deleteTower(source, isOwn, true);
    this.deleteTower(target, isOwn);
    const animation = AnimationType.TowerCompound;
    this.buildTower(target, cardId, level, isOwn, { ...options, animation });
  },

  /** Puts another tower into a cell; one that transforms is seen doing so. */
  copyTower(
    this: FightScene,
    cell: number,
    cardId: number,
    level: number,
    isOwn: boolean,
    options: BuildOptions = {},
  ): void {
    const half = this.towersOf(isOwn);
    const old = half[cell];
    const replace = (place: number) => {
      this.deleteTower(place, isOwn);
      const animation = AnimationType.TowerAppear;
      this.buildTower(place, cardId, level, isOwn, { ...options, animation });
    };
    const seconds = old?.isTransform() ? old.setAnimation(AnimationType.Transform, false) : 0;
    if (!old || seconds === 0) {
      replace(cell);
      return;
    }
    const gate = this.enablePreArray[cell];
    gate?.addRef();
    this.scheduleOnce(() => {
      gate?.decRef();
      // It may have been moved, or be gone.
      const place = half.indexOf(old);
      if (place >= 0) replace(place);
    }, seconds);
  },

  /** The same from a record of the server. */
  changeTower(this: FightScene, record: proto.FightTowerData): void {
    const { playerTag, gridIndex, cardID, towerCompound } = record;
    const isOwn = this.isOwnTag(playerTag);
    if (!isOwn && this.isMultiplePvp()) return;
    if (!this.isUpToDate(playerTag, gridIndex)) return;
    this.copyTower(gridIndex, cardID, towerCompound, isOwn, optionsOf(record));
  },

  /** What the other tower gets from it, its buffs tell. */
  consumeTower(this: FightScene, source: number, _target: number, isOwn: boolean): void {
    this.deleteTower(source, isOwn, true);
  },

  addCompoundTower(
    this: FightScene,
    source: number,
    target: number,
    levels: number,
    isOwn: boolean,
  ): void {
    const tower = this.towersOf(isOwn)[target];
    if (tower && !(tower instanceof TowerPlaceholder)) {
      tower.setCompoundLv(tower.Level + levels);
      const { x, y } = tower.node;
      this.addEffect(levels > 1 ? AddCompoundTwoEid : AddCompoundOneEid, { x, y: y + 20 });
      this.checkTotalCompoundLv(isOwn);
    }
    this.deleteTower(source, isOwn, true);
  },

  /** A tower that the server has hit, wherever it stands by now. 0: it has hit nothing. */
  findStruck(this: FightScene, instanceId: number, playerTag: number): Tower | null {
    if (instanceId === 0) return null;
    const tower = this.getTowerByInstanceID(instanceId);
    if (!tower) {
      this.RequestSnapshot();
      return null;
    }
    const cell = this.towersOf(this.isOwnTag(playerTag)).indexOf(tower);
    return this.isUpToDate(playerTag, cell) ? tower : null;
  },

  /** Without a level left it is gone. */
  levelTower(this: FightScene, tower: Tower, level: number, isOwn: boolean): void {
    if (level > 0) tower.setCompoundLv(level);
    else {
      this.deleteTower(this.towersOf(isOwn).indexOf(tower), isOwn);
      if (this.isLordSelecting) this.showLordSkillGrid();
    }
    this.checkTotalCompoundLv(isOwn);
  },

  switchTower(this: FightScene, source: number, target: number, isOwn: boolean): void {
    const half = this.towersOf(isOwn);
    const places = this.gridOf(isOwn);
    const [from, to] = [places[source], places[target]];
    if (!from || !to) return;
    const [dragged, other] = [half[source], half[target]];
    if (!dragged || !other) {
      this.RequestSnapshot();
      return;
    }
    const move = (tower: Tower, cell: number, place: Vec2) => {
      tower.moveTo(place, 0.2);
      tower.node.zIndex = getZIndexWithPos(FightZIndex.Enemy, place);
      tower.setTowerGroundIndex(cell);
      half[cell] = tower;
    };
    move(dragged, target, to);
    move(other, source, from);
    this.checkTotalCompoundLv(isOwn);
  },

  // --- Finding ---

  getTowerByInstanceID(this: FightScene, instanceId: number): Tower | null {
    let found: Tower | null = null;
    this.visitAllTowers((tower) => {
      if (tower.InstanceId === instanceId) found = tower;
      return !found;
    });
    return found;
  },

  /** First the player's own, by cell. The visitor answers false to stop. */
  visitAllTowers(this: FightScene, visit: (tower: Tower) => boolean): void {
    const all = this.isMultiplePvp()
      ? this.bottomTowerGrid
      : [...this.bottomTowerGrid, ...this.topTowerGrid];
    for (const tower of all) if (tower && !visit(tower)) return;
  },
};
