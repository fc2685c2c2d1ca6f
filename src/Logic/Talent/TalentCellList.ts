import { Component, type Node } from "@/engine";
import type { proto } from "@/Protocol/client_protocol";
import type { tab } from "@/Table/table_gen";
import { TalentCell } from "./TalentCell";

/** A tier of up to three talents. */
export class TalentCellList extends Component {
  /** Behind a tier that takes points. */
  open!: Node;
  cells!: readonly TalentCell[];

  setView(
    talents: proto.TalenItem | undefined,
    tier: tab.TalentTierTable,
    inChallenge: boolean,
  ): void {
    for (const [place, cell] of this.cells.entries()) {
      const isTaken = (tier.Item[place] ?? 0) > 0;
      // Its place goes with it, so that the others stand in the middle.
      if (cell.node.parent) cell.node.parent.active = isTaken;
      if (isTaken) cell.setView(talents?.points[place] ?? 0, tier, place, inChallenge);
    }
    this.open.active = TalentCell.isOpen(tier, inChallenge);
  }
}
