/*
 * Shows one opponent of the arena with rank, face, deck, title and score, and handles the taps to
 * fight them or to see their profile. UpdateContent keeps the row it was given, and both handlers
 * read that row, so they act on whoever the cell shows at the moment.
 */
import type { Label } from "@/engine";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { openProfile } from "@/Logic/PlayerInfo/openProfile";
import type { RankingPlayer } from "@/Logic/Ranking/RankingPlayer";
import { setTitle } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import type { ArenaContestRewardFormat } from "./ArenaContestRewardFormat";
import { arenaContestManager } from "./arenaContestManager";

/** Somebody whose defence can be attacked. */
export class ArenaContestPlayerItem extends InfiniteCell<proto.ArenaContestHomeItem> {
  lbrank!: Label;
  player!: RankingPlayer;
  lbtitle!: Label;
  lbscore!: Label;
  reward!: ArenaContestRewardFormat;

  private row: proto.ArenaContestHomeItem | null = null;

  override onLoad(): void {
    // The reward comes from the config and not from the row, so setting it once is enough for
    // every opponent that the cell shows.
    const [item = 0, count = 0] = tab.Data.GetKeyValue_ConfigTable().ArenaContestFightReward;
    this.reward.setInfo(item, count);
  }

  UpdateContent(row: proto.ArenaContestHomeItem): void {
    this.row = row;
    const { name, headIcon, allianceIcon, allianceName, avatarFrame, deckData, lordData } = row;
    // A rank of 0 means unranked and shows the text instead.
    this.lbrank.text = row.curRank || "未上榜";
    const face = { roleName: name, headID: headIcon, allianceIconIdx: allianceIcon };
    // The lord follows the heroes as the last card; without lordData the deck has heroes alone.
    const deck = lordData ? [...deckData, lordData] : deckData;
    this.player.initData({ ...face, allianceName, avatarFrame }, deck);
    for (const card of this.player.cards) {
      card.setCanTouch(false);
      card.setJOb();
    }
    setTitle(this.lbtitle, row.title);
    this.lbscore.text = row.curScore;
  }

  onBtnFight(): void {
    if (!this.row) return;
    const { roleId, robotID, curRank } = this.row;
    // Asks only for the list of those attacking this opponent; no fight starts here.
    arenaContestManager.req_Msg_ArenaContestGetFightListReq(roleId, robotID, curRank);
  }

  onClickOpenRoleSys(): void {
    // A robot has no profile to open, so a tap on one does nothing.
    if (this.row && !arenaContestManager.isRobat(this.row.roleId)) openProfile(this.row.roleId);
  }
}
