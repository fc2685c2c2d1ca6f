/*
 * Fills fixed slots with the icons and names of boxes, and opens the rates of the one that is
 * tapped. `initData` keeps the ids and the grade because `onClickOpenBox` needs them later for the
 * popup.
 */
import { Component, type Label, type Sprite } from "@/engine";
import { openPopup, setTexture } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";

/** Up to three boxes side by side. */
export class BoxRateBoxGroup extends Component {
  icons!: readonly Sprite[];
  titles!: readonly Label[];

  private boxIds: readonly number[] = [];
  private grade = 0;

  initData(boxIds: readonly number[], grade: number): void {
    Object.assign(this, { boxIds, grade });
    for (const [i, icon] of this.icons.entries()) {
      // With two ids for three slots, the last slot looks up 0. A slot whose id has no row is
      // hidden as a whole.
      const box = tab.Data.BoxTableByBoxID.getValue(boxIds[i] ?? 0);
      icon.node.parent!.active = box !== undefined;
      setTexture(icon, box?.ItemIcon);
      this.titles[i]!.text = box?.BoxName ?? "";
    }
  }

  async onClickOpenBox(index: number): Promise<void> {
    const boxId = this.boxIds[index];
    if (boxId === undefined) return;
    const popup = await openPopup("prefab/BoxRateDetailPopLayer");
    popup?.initData(boxId, this.grade);
  }
}
