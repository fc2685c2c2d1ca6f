/*
 * Draws each player's map and the buffs that lie on the cells of the ground. A buff event replaces
 * all that was known of a cell: its sums in groundBuffSums, under player tag and cell, and its
 * drawn effects, kept in one map for each side. Labels for risen values compare the new sums with
 * the stored ones, so they have to come before the sums are replaced.
 */
import type { Sprite, Vec2 } from "@/engine";
import { Effect } from "@/Logic/Fight/Effect";
import { createActionLable, setTexture } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { type BuffSums, buffSums } from "../buffSums.rules";
import { FightZIndex } from "../Config.rules";
import { FightMsgManager } from "../FightMsgManager";
import type { FightScene } from "../FightScene";

/**
 * A player's half has three rows of five cells, numbered row by row from 0 to 14.
 */
const COLUMNS = 5;
const CELLS = 15;

const isCell = (index: number): boolean => index >= 0 && index < CELLS;

/** The ground: each player's map, and what lies on its cells. */
export const grounds = {
  // Cell 7 lies in row 1, as 7 / 5 rounds down to 1, and in column 2, the remainder. A cell
  // outside 0 to 14 gives -1 for both.
  getBufferFramesRowIndex(this: FightScene, cell: number): number {
    return isCell(cell) ? Math.floor(cell / COLUMNS) : -1;
  },

  getBufferFramesColumnIndex(this: FightScene, cell: number): number {
    return isCell(cell) ? cell % COLUMNS : -1;
  },

  setBattleMap(this: FightScene): void {
    const { myFightData, otherFightData } = FightMsgManager.Instance;
    const { InitBattleMap } = tab.Data.GetKeyValue_ConfigTable();
    const own = myFightData?.usedBattleMapID ?? 0;
    // The other side gets the initial map both when its ID is missing and when it is 0.
    const other = otherFightData?.usedBattleMapID || InitBattleMap;
    // Nothing is loaded for the initial map, so the sprite keeps the picture it has.
    if (!this.checkIsInitBattleMap(other)) this.createBattleMap(other, this.spr_top_map, true);
    if (!this.checkIsInitBattleMap(own)) this.createBattleMap(own, this.spr_bottom_map, false);
    // Only remembered here; setMiddleLineVisible applies it and so has to be called afterwards.
    this._bVisibleMiddleLine = own !== other;
  },

  checkIsInitBattleMap(this: FightScene, mapId: number): boolean {
    return mapId === tab.Data.GetKeyValue_ConfigTable().InitBattleMap;
  },

  createBattleMap(this: FightScene, mapId: number, sprite: Sprite, isTop: boolean): void {
    const map = tab.Data.BattleMapTableByID.getValue(mapId);
    // A map that isn't in the table leaves the sprite as it was.
    if (map) this.loadMap(sprite, isTop ? map.TopMapPath : map.BottomMapPath);
  },

  loadMap(this: FightScene, sprite: Sprite, path: string): void {
    setTexture(sprite, path);
  },

  /** Between two different grounds. */
  setMiddleLineVisible(this: FightScene): void {
    if (this.spr_line) this.spr_line.node.active = this._bVisibleMiddleLine;
  },

  /** Each entry holds all buffs of a cell. */
  updateTowerGroundBuff(this: FightScene, { gridBuff }: proto.FightEvtData): void {
    const cells = gridBuff?.buffDatas ?? [];
    // Must come before the reset below. Once the new sums are stored, tellOfGround would compare
    // them with themselves and find that nothing has risen.
    if (this.tellsOfBuffs()) for (const cell of cells) this.tellOfGround(cell);
    this.resetGroundGridBuff(cells);
  },

  /** Says above a cell what has risen there. */
  tellOfGround(this: FightScene, { playerTag, gridIdx, buff }: proto.GridBuffData): void {
    const isOwn = this.isOwnTag(playerTag);
    const place = this.getGridPos(playerTag, gridIdx);
    // Cells without a place get no label, nor do those of other players in a battle of many.
    if (!place || (!isOwn && this.isMultiplePvp())) return;
    const before = this.groundSumsAt(playerTag, gridIdx);
    const now = buffSums(buff);
    createActionLable(
      isOwn ? this.bottomTowerNode : this.topTowerNode,
      place,
      now.attack > before.attack,
      now.speed > before.speed,
      now.criticalDamage > before.criticalDamage,
      now.criticalRate > before.criticalRate,
    );
  },

  groundSumsAt(this: FightScene, playerTag: number, cell: number): BuffSums {
    // A cell with nothing stored counts as having no buffs, so its first buff shows as a rise.
    return this.groundBuffSums.get(`${playerTag} ${cell}`) ?? buffSums([]);
  },

  resetGroundGridBuff(this: FightScene, cells: readonly proto.GridBuffData[]): void {
    for (const { buff, playerTag, gridIdx } of cells) this.addGroundBuff(buff, playerTag, gridIdx);
  },

  addGroundBuff(
    this: FightScene,
    buffs: readonly proto.SingleBuffData[],
    playerTag: number,
    cell: number,
  ): void {
    // Replaces the sums and doesn't add to them, since the list holds all buffs of the cell. An
    // empty list therefore clears the cell.
    this.groundBuffSums.set(`${playerTag} ${cell}`, buffSums(buffs));
    const isOwn = this.isOwnTag(playerTag);
    const effects = isOwn ? this.bottomGroundBuffEffect : this.topGroundBuffEffect;
    // The effects of the last update go first, or they would pile up on the cell with every event.
    for (const old of effects.get(cell) ?? []) if (old.valid) old.node.destroy();
    const place = this.gridOf(isOwn)[cell];
    // A copy, because dealGroundBuffecffect shortens the array it is given and the server's list
    // should stay whole.
    const drawn = [...buffs];
    this.dealGroundBuffecffect(drawn);
    const marks = drawn.map(({ buffID }) => tab.Data.BuffTableByID.getValue(buffID)?.EffectID ?? 0);
    // Each buff with an effect gives two nodes, one on the floor and a sign among the texts. Both
    // are stored, so the next update can destroy them. A cell without a place stores an empty
    // list.
    effects.set(
      cell,
      place
        ? marks
            .filter((id) => id > 0)
            .flatMap((id) => [
              this.addEffect(id, place, FightZIndex.Floor),
              this.addGroundSign(id, place),
            ])
        : [],
    );
  },

  /** Towers hide the ground that they stand on. */
  addGroundSign(this: FightScene, effectId: number, place: Vec2): Effect {
    const sign = Effect.create(effectId);
    sign.node.position = place;
    this.addTextNode(sign.node);
    // The sign can play only when its skeleton is there, so it is started later without holding up
    // the caller.
    sign.getSpine().then((spine) => spine?.play("sign", true));
    return sign;
  },

  /** Leaves those whose effects are drawn: what comes together has one. */
  dealGroundBuffecffect(this: FightScene, buffs: proto.SingleBuffData[]): void {
    const typeOf = ({ buffID }: proto.SingleBuffData) =>
      tab.Data.BuffTableByID.getValue(buffID)?.Type;
    const { BuffType_GridAtkUp, BuffType_GridAtkSpeedUp, BuffType_GridCriticalRate } = tab.BuffType;
    // An attack buff is never drawn, and a critical rate buff only if no attack speed buff lies on
    // the cell. Speed, critical rate and attack together leave just speed; critical rate and
    // attack leave critical rate.
    const isFast = buffs.some((buff) => typeOf(buff) === BuffType_GridAtkSpeedUp);
    const left = buffs.filter((buff) => {
      const type = typeOf(buff);
      return type !== BuffType_GridAtkUp && !(isFast && type === BuffType_GridCriticalRate);
    });
    // Changes the given array itself, as nothing is returned and addGroundBuff goes on reading the
    // same one.
    buffs.splice(0, buffs.length, ...left);
  },
};
