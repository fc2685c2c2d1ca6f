/*
 * Writes a row of the enemy table into the cell of a list. The boss cell extends the plain one and
 * adds a line of its own.
 */
import type { Label, Sprite } from "@/engine";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { setTexture } from "@/Logic/Utils/GameUtils";
import type { tab } from "@/Table/table_gen";

/** An enemy in the handbook. */
export class EnemyInfoCell extends InfiniteCell<tab.EnemyOnlyShowTable> {
  name1!: Label;
  detail!: Label;
  icon!: Sprite;
  spinenode!: Sprite;

  /**
   * Sets all four fields on each call, so a cell used for another row keeps nothing of the former
   * one.
   */
  UpdateContent({ Name1, EnemyDesc, Icon, pating }: tab.EnemyOnlyShowTable): void {
    this.name1.text = Name1;
    this.detail.text = EnemyDesc;
    setTexture(this.icon, Icon);
    setTexture(this.spinenode, pating);
  }
}

/** A boss, with what to know it by. */
export class EnemyBossInfoCell extends EnemyInfoCell {
  name2!: Label;

  override UpdateContent(boss: tab.EnemyOnlyShowTable): void {
    super.UpdateContent(boss);
    this.name2.text = boss.Name2;
  }
}
