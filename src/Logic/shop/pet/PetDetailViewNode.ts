import type { CheckPetInfoFromView } from "@/Logic/shop/ShopMainManager";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import type { tab } from "@/Table/table_gen";

/** All about a pet. */
export class PetDetailViewNode extends PopLayer {
  setView(_pet: tab.PetTable, _from: CheckPetInfoFromView): void {}
}
