/*
 * Fills a list cell with one attacker by passing rank, role and score on to a CommonRankItem.
 * Without roleInfo it returns early, and the cell keeps what it showed before.
 */
import type { CommonRankItem } from "@/Logic/Common/portraits/CommonRankItem";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import type { proto } from "@/Protocol/client_protocol";

/** Somebody who attacks the same opponent just now. */
export class ArenaContestFightItem extends InfiniteCell<proto.ArenaContestFightItem> {
  player!: CommonRankItem;

  UpdateContent({ rank, roleInfo, score }: proto.ArenaContestFightItem): void {
    if (!roleInfo) return;
    this.player.setRank(rank);
    this.player.initData(roleInfo, score, this.player.itemType);
  }
}
