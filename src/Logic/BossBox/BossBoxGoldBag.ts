/*
 * Shows the gold gathered in the pass against its limit, with one of two nodes active depending on
 * whether the pass is owned.
 */
import type { Label, Node } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { tab } from "@/Table/table_gen";
import { goldOfPass } from "./seasonPass";

/** After the last level: what energy still brings. */
export class BossBoxGoldBag extends InfiniteCell {
  curnumber!: Label;
  maxnumber!: Label;
  notHaveMaxnumber!: Label;
  havePassEvil!: Node;
  notHavePassEvil!: Node;

  UpdateContent(): void {
    const { BossBoxMaxGoldLimit } = tab.Data.GetKeyValue_ConfigTable();
    const { evilData: hasPass } = Role.Instance;
    this.curnumber.text = goldOfPass();
    this.maxnumber.text = BossBoxMaxGoldLimit;
    // The limit goes to both labels, so the right number stands there whichever node is shown.
    this.notHaveMaxnumber.text = BossBoxMaxGoldLimit;
    this.havePassEvil.active = hasPass;
    this.notHavePassEvil.active = !hasPass;
  }
}
