/*
 * Splits one table of enemies into two lists and shows one at a time. Bosses are filled in at the
 * start, the others on the first click on their tab; later clicks just switch which list is
 * active.
 */
import type { Prefab } from "@/engine";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { tab } from "@/Table/table_gen";
import type { EnemyBossInfoCell, EnemyInfoCell } from "./EnemyInfoCell";

const { EnemyType_Boss } = tab.EnemyType;

/** The handbook of all enemies, for looking up what to do about them. */
export class EnemyInfo extends PopLayer {
  enemyList!: InfiniteList;
  bossList!: InfiniteList;
  enemyCell!: Prefab<EnemyInfoCell>;
  bossCell!: Prefab<EnemyBossInfoCell>;

  /**
   * Keeps enemyClick from filling its list a second time, so the list stays where the player left
   * it.
   */
  private isFilled = false;

  override start(): void {
    const bosses = tab.Data.EnemyOnlyShowTable.filter(
      ({ EnemyTypes }) => EnemyTypes === EnemyType_Boss,
    );
    this.bossList.InitRows(() => bosses, this.bossCell);
  }

  bossClick(): void {
    this.bossList.node.active = true;
    this.enemyList.node.active = false;
  }

  enemyClick(): void {
    this.bossList.node.active = false;
    this.enemyList.node.active = true;
    if (this.isFilled) return;
    this.isFilled = true;
    // The exact complement of the boss filter: raid bosses and elites land here, and no row is
    // lost or shown twice.
    const enemies = tab.Data.EnemyOnlyShowTable.filter(
      ({ EnemyTypes }) => EnemyTypes !== EnemyType_Boss,
    );
    this.enemyList.InitRows(() => enemies, this.enemyCell);
  }
}
