/*
 * Fills the row with last season's best players and the name of the season. `UpdateContent` walks
 * over the nodes and pairs each with the player, head and name of the same index, so these arrays
 * must keep the same order.
 */
import type { Label, Node } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { openProfile } from "@/Logic/PlayerInfo/openProfile";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

type Best = readonly proto.RankingOfRoleData[];

/** Last season's best, above the board of the one that runs. */
export class RankingInfoOfPreSeason extends InfiniteCell<Best> {
  /** From the first place on. */
  nodes!: readonly Node[];
  heads!: readonly PlayerCard[];
  names!: readonly Label[];
  lbl_season!: Label;
  lbl_no_history!: Label;

  UpdateContent(best: Best): void {
    const { fightId } = Role.Instance.RoleData.rankData;
    // An unknown `fightId` leaves the label with the text it had.
    const season = tab.Data.RankFightTableById.getValue(fightId);
    if (season) this.lbl_season.text = season.Name;
    this.lbl_no_history.node.active = best.length === 0;
    for (const [i, node] of this.nodes.entries()) {
      // Nodes without a player are hidden: two players on three nodes leave the last one off, and
      // an empty list hides them all and shows the note instead.
      const player = best[i]?.roleData;
      node.active = player !== undefined;
      if (player) this.showPlayer(player, this.heads[i], this.names[i]);
    }
  }

  private showPlayer(
    { roleUUID, roleName, headID, avatarFrame }: proto.RankingBaseRoleData,
    head?: PlayerCard,
    name?: Label,
  ): void {
    if (name) name.text = roleName;
    head?.setVisibleLevel(false);
    head?.initData(headID, 1, false, false, 0, avatarFrame);
    // Set anew with each fill, so that a tap opens the profile of the player now shown.
    head?.setCallback(() => openProfile(roleUUID));
  }
}
