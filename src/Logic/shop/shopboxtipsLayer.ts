import { PopLayer } from "@/Logic/Utils/PopLayer";
import { tab } from "@/Table/table_gen";

/** What may be in a box. */
export class shopboxtipsLayer extends PopLayer {
  /** The box that the group stands for at the player's grade. */
  setViewbyGroupID(_groupId: number): void {}

  justPreviewBoxInfoById(_boxId: number, _type = tab.RewardType.RewardType_BoxType): void {}
}
