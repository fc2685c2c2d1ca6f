/*
 * Fills a popup with a pet's item name and the first look in its growth that differs from level 1,
 * or the level 1 look if none differs.
 */
import type { Label, Skeleton } from "@/engine";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { tab } from "@/Table/table_gen";
import { nextPetLook, showPetLook } from "./petLook";

/** A look at what a pet will look like. */
export class PetInfoViewNode extends PopLayer {
  lbName!: Label;
  spineNode!: Skeleton;

  setView(pet: tab.PetTable): void {
    this.lbName.text = tab.Data.ItemTableByID.getValue(pet.ID)?.Name ?? "";
    showPetLook(this.spineNode, nextPetLook(pet));
  }
}
