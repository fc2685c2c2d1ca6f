/*
 * Turns title IDs into table rows and has the groups show them, with the worn one checked and the
 * toggles hidden when readOnly is set.
 */
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { tab } from "@/Table/table_gen";
import type { TitleGroups } from "./TitleGroups";

/** Another player's titles. */
export class TitleSelectLayer extends PopLayer {
  titleGroups!: TitleGroups;

  setView(titleIds: readonly number[], wornId: number, readOnly = false): void {
    // An ID without a row becomes an empty list, which flatMap drops.
    const titles = titleIds.flatMap((id) => tab.Data.TitleTableByID.getValue(id) ?? []);
    this.titleGroups.fill(titles, (cell, title) => {
      cell.setViewHas(title, wornId, true);
      cell.setToggleNodeVisible(!readOnly);
    });
  }
}
