import { pathLength } from "@/Logic/Fight/paths";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

export class Enemy {
  hp: number;
  /** How far it has come. */
  way = 0;

  constructor(
    readonly id: number,
    readonly playerTag: number,
    readonly row: tab.EnemyTable,
    readonly maxHp: number,
    readonly mana: number,
  ) {
    this.hp = maxHp;
  }

  get isBoss(): boolean {
    return this.row.Type === tab.EnemyType.EnemyType_Boss;
  }

  get hasEscaped(): boolean {
    return this.way >= pathLength;
  }

  walk(milliseconds: number): void {
    this.way += (this.row.Speed * milliseconds) / 1000;
  }

  get record(): proto.EnemyData {
    const { id, playerTag, row, maxHp, hp, mana, way } = this;
    return new proto.EnemyData({
      playerTag,
      enemyID: id,
      enemyTableID: row.ID,
      maxHp,
      hp,
      mana,
      initialPos: way,
      speed: row.Speed,
    });
  }
}
