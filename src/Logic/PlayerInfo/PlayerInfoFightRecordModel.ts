import { Component, type Label } from "@/engine";
import type { proto } from "@/Protocol/client_protocol";

/** What a player has done in fights, and how many cards they have. */
export class PlayerInfoFightRecordModel extends Component {
  lbl_fight_win_cnt!: Label;
  lbl_fight_win_rate!: Label;
  lbl_defend_max_cnt!: Label;
  lbl_support_cnt!: Label;
  lbl_own_card_cnt!: Label;
  lbl_killboss_Num!: Label;

  initData(fights: proto.PlayerInfoFightRecord, bosses: proto.PlayerWorldBossInfo): void {
    this.lbl_fight_win_cnt.text = fights.fightWinCount;
    this.lbl_fight_win_rate.text = `${winRate(fights)}%`;
    this.lbl_defend_max_cnt.text = fights.infiniteDefendMaxCnt;
    this.lbl_support_cnt.text = fights.continuousWinCount;
    this.lbl_own_card_cnt.text = `${fights.ownCardCount}/${fights.totalCardCount}`;
    this.lbl_killboss_Num.text = bosses.totalKillBossNum;
  }
}

/** In percent, with at most two decimals. */
const winRate = ({ fightCount, fightWinCount }: proto.PlayerInfoFightRecord): number =>
  fightCount < 1 ? 0 : Math.round((fightWinCount * 10000) / fightCount) / 100;
