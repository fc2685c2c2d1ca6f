/*
 * Fills one row of the records from what the server sent, and opens the player's profile or
 * talents on a click. `UpdateContent` keeps the record, since both clicks read it later.
 */
import type { Label } from "@/engine";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { openProfile } from "@/Logic/PlayerInfo/openProfile";
import type { RankingPlace } from "@/Logic/Ranking/RankingPlace";
import type { RankingPlayer } from "@/Logic/Ranking/RankingPlayer";
import { openPopup, setTimeTXT } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";

/** A player who has won a pass, with the deck and the time that it took. */
export class ChapterPvePassRankTime extends InfiniteCell<proto.ChapterPassRecord> {
  place!: RankingPlace;
  player!: RankingPlayer;
  lbl_ranking_time!: Label;

  /**
   * Null until the row is first filled; a click on the player does nothing before that.
   */
  private record: proto.ChapterPassRecord | null = null;

  UpdateContent(record: proto.ChapterPassRecord): void {
    this.record = record;
    // The index counts from 0, the places from 1.
    this.place.show(this.dataIndex + 1);
    const { name, headId, avatarFrame, allianceName, allianceIcon } = record;
    const face = { roleName: name, headID: headId, allianceIconIdx: allianceIcon };
    // The lord comes last.
    const cards = [...record.deckData, record.lordData ?? []].flat();
    // Without a lord the empty array vanishes in `flat`, so the cards are just the deck.
    this.player.initData({ ...face, avatarFrame, allianceName }, cards);
    setTimeTXT(this.lbl_ranking_time, record.passTimeTotal);
  }

  onClickPlayer(): void {
    if (this.record) openProfile(this.record.roleId);
  }

  async onClickDec(): Promise<void> {
    const totals = await openPopup("prefab/talentTotalInfo");
    // Whoever has no talents gets an empty list.
    totals?.setData(true, this.record?.talent?.talentItems ?? []);
  }
}
