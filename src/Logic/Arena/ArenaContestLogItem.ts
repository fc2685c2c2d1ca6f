/*
 * Fills one row of the arena's fight log with the age of the fight, its result, both players and
 * the score gained. The two result nodes exclude each other, and one of them is shown for each
 * fight.
 */
import type { Label, Node } from "@/engine";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import type { RankingPlayer } from "@/Logic/Ranking/RankingPlayer";
import { getServerUtcTime, setTimeTXT } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";

/** An attack by the player or on them. */
export class ArenaContestLogItem extends InfiniteCell<proto.ArenaContestFightLogItem> {
  shtj_sheng!: Node;
  shtj_bai!: Node;
  attacker!: RankingPlayer;
  defender!: RankingPlayer;
  lbtime!: Label;
  lbScoretxt!: Label;
  lbScore!: Label;

  UpdateContent(fight: proto.ArenaContestFightLogItem): void {
    const { time, IsWin, lastScore, curScore } = fight;
    // A fight stamped later than the present server time counts as 0 old instead of getting a
    // negative age.
    setTimeTXT(this.lbtime, Math.max(0, getServerUtcTime() - time));
    this.shtj_sheng.active = IsWin;
    this.shtj_bai.active = !IsWin;
    this.attacker.initData({
      roleName: fight.atkName,
      headID: fight.atkHeadIcon,
      avatarFrame: fight.atkAvatarFrameId,
      allianceName: fight.atkAllianceName,
      allianceIconIdx: fight.atkAllianceIcon,
    });
    this.defender.initData({
      roleName: fight.defendName,
      headID: fight.defendHeadIcon,
      avatarFrame: fight.defendAvatarFrameId,
      allianceName: fight.defendAllianceName,
      allianceIconIdx: fight.defendAllianceIcon,
    });
    // Only a win that raises the score counts: from 1200 to 1215 it shows 15. A loss, or a win
    // without a rise, shows the text for an unchanged score and no number.
    const gain = IsWin ? curScore - lastScore : 0;
    this.lbScoretxt.text = gain > 0 ? "积分增加" : "积分不变";
    this.lbScore.text = gain > 0 ? gain : "";
  }
}
