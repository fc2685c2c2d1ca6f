import type { Label, Node } from "@/engine";
import { getBoxIDAndCfg } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { tab } from "@/Table/table_gen";
import { fillQualityRows } from "./boxContents";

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
    if (boxCfg) fillQualityRows(this.quecardnode, this.quecardnode_number, boxCfg);
  }
}
