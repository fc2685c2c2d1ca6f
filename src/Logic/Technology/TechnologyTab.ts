/*
 * Counts the technologies that the player owns and shows them all in a list, in rows of IN_A_ROW.
 * The list is set up on the first show and reloaded on later ones.
 */
import { Component, type Label, type Prefab } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { inRows } from "@/Logic/InfiniteList/inRows";
import { tab } from "@/Table/table_gen";
import { type BiochemTechItem, IN_A_ROW } from "./BiochemTechItem";

/** All technologies, on the deck page. */
export class TechnologyTab extends Component {
  lblTech!: Label;
  techList!: InfiniteList;
  techItemPrefab!: Prefab<BiochemTechItem>;

  private isTechLoad = false;

  /** Each time that the player comes to it. */
  show(): void {
    const technologies = tab.Data.BiochemicalTable;
    const owned = technologies.filter(({ ID }) => Role.Instance.RoleItemAtrr.getItemByStaticID(ID));
    this.lblTech.text = `开发科技：${owned.length}/${technologies.length}`;
    // isTechLoad keeps InitRows to a single call; the rows come from a function, not from a fixed
    // array.
    if (this.isTechLoad) this.techList.Reload(true);
    else
      this.techList.InitRows(
        () => inRows(tab.Data.BiochemicalTable, IN_A_ROW),
        this.techItemPrefab,
      );
    this.isTechLoad = true;
  }
}
