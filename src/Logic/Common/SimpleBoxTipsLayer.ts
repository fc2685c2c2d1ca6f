import type { Label, Node } from "@/engine";
import { getBoxIDAndCfg } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { tab } from "@/Table/table_gen";
import { getBoxCards } from "./boxContents";

/** How many cards of each quality a box holds. */
export class SimpleBoxTipsLayer extends PopLayer {
  /** By quality. */
  quecardnode!: readonly Node[];
  quecardnode_number!: readonly Label[];

  /** The box that the group stands for at the player's grade. */
  setViewbyGroupID(groupId: number): void {
    this.setViewByBoxInfo(getBoxIDAndCfg(groupId));
  }

  setViewbyBoxID(boxId: number): void {
    this.setViewByBoxInfo({ boxId, boxCfg: tab.Data.BoxTableByBoxID.getValue(boxId) });
  }

  setViewByBoxInfo({ boxCfg }: { boxId: number; boxCfg?: tab.BoxTable }): void {
    for (const node of this.quecardnode) node.active = false;
    if (!boxCfg) return;
    // A quality that is in the box both for sure and perhaps shows the latter.
    const cards = getBoxCards(boxCfg).sort((a, b) => Number(b.isSure) - Number(a.isSure));
    for (const { quality, count, isSure } of cards) {
      const [node, number] = [this.quecardnode[quality], this.quecardnode_number[quality]];
      if (!node || !number) continue;
      node.active = true;
      number.text = isSure ? count : `0~${count}`;
    }
  }
}
