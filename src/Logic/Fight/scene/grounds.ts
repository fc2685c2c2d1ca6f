import type { Sprite } from "@/engine";
import { setTexture } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { FightMsgManager } from "../FightMsgManager";
import type { FightScene } from "../FightScene";

const COLUMNS = 5;
const CELLS = 15;

const isCell = (index: number): boolean => index >= 0 && index < CELLS;

/** The ground: each player's map, and what lies on its cells. */
export const grounds = {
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
    const other = otherFightData?.usedBattleMapID || InitBattleMap;
    if (!this.checkIsInitBattleMap(other)) this.createBattleMap(other, this.spr_top_map, true);
    if (!this.checkIsInitBattleMap(own)) this.createBattleMap(own, this.spr_bottom_map, false);
    this._bVisibleMiddleLine = own !== other;
  },

  checkIsInitBattleMap(this: FightScene, mapId: number): boolean {
    return mapId === tab.Data.GetKeyValue_ConfigTable().InitBattleMap;
  },

  createBattleMap(this: FightScene, mapId: number, sprite: Sprite, isTop: boolean): void {
    const map = tab.Data.BattleMapTableByID.getValue(mapId);
    if (map) this.loadMap(sprite, isTop ? map.TopMapPath : map.BottomMapPath);
  },

  loadMap(this: FightScene, sprite: Sprite, path: string): void {
    setTexture(sprite, path);
  },

  /** Between two different grounds. */
  setMiddleLineVisible(this: FightScene): void {
    if (this.spr_line) this.spr_line.node.active = this._bVisibleMiddleLine;
  },

  updateTowerGroundBuff(this: FightScene, _event: proto.FightEvtData): void {},
  resetGroundGridBuff(this: FightScene): void {},
  addGroundBuff(this: FightScene, _buff: proto.GridBuffData): void {},
};
