/*
 * Lets the player bet on one side of a pairing and move that bet to the other. `setView` has to
 * come first: it keeps the pairing, from which ids, cost and bet count are derived, and asks for
 * the figures of both players. Answers and later changes arrive as local messages and are drawn by
 * `setPlayerInfos` and `setBetInfo`. A click only sends a request; the mark moves once
 * `setBetInfo` reads the new state from `peakMatchManager`.
 */
import type { Label, Node } from "@/engine";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import { openProfile } from "@/Logic/PlayerInfo/openProfile";
import { getCountById, getServerUtcTime, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { peakMatchManager } from "../peakMatchManager";
import type { BetComparison } from "./BetComparison";
import { betTerms } from "./betTerms";

/** Seconds after a bet in which it can't change sides. */
const PAUSE = 2;

/** Bets on one pairing: what is known of both players, and whom others back. */
export class PeakMatchBetViewNode extends PopLayer {
  /** Of both sides. */
  heads!: readonly PlayerCard[];
  lbnames!: readonly Label[];
  betIcon0!: Node;
  betIcon1!: Node;
  lbsupport0!: Label;
  lbsupport1!: Label;
  df_jiantou0!: Node;
  df_jiantou1!: Node;
  betButtonGroup!: Node;
  betcost0!: Label;
  betcost1!: Label;
  changeButtonGroup!: Node;
  winRateGroup!: BetComparison;
  winGroup!: BetComparison;
  scoreGroup!: BetComparison;
  talentLvGroup!: BetComparison;
  inPeakMatchCountGroup!: BetComparison;
  bestTopGroup!: BetComparison;
  lbBetCount!: Label;
  jinbi!: Label;

  /**
   * Null until `setView`. Messages may arrive before that, so their handlers check it or fall back
   * to empty values.
   */
  private pairing: proto.PeakMatchPkInfo | null = null;
  /**
   * Server time of the last request sent from this popup, whether answered or not. It starts at 0,
   * so a bet made before the popup opened doesn't hold up a change.
   */
  private lastBet = 0;

  override onLoad(): void {
    // Shows 0 on both sides and no arrow until the real figures come.
    this.showSupport(0, 0);
    const { LocalMsg_PeakMatch_BetInfoBack, LocalMsg_PeakMatch_UpdateBetInfo } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_PeakMatch_BetInfoBack, this.setPlayerInfos, this);
    Net.listenLoaclMessage(LocalMsg_PeakMatch_UpdateBetInfo, this.setBetInfo, this);
    const { Msg_GetPeakMatchOutInfoRsp_Success, Msg_GetPeakMatchChampionInfoRsp_Success } =
      LOCAL_MESSAGE;
    Net.listenLoaclMessage(Msg_GetPeakMatchOutInfoRsp_Success, this.showAnew, this);
    Net.listenLoaclMessage(Msg_GetPeakMatchChampionInfoRsp_Success, this.showAnew, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_PeakMatch_CloseBetView, this.onClosed, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Refresh_ItemAttr, this.showCoins, this);
  }

  setView(pairing: proto.PeakMatchPkInfo): void {
    this.pairing = pairing;
    // The order of `players` decides the sides. An entry without a head or label of its own is
    // passed over.
    for (const [i, { name, playerHeadID, playeravatarFrame }] of pairing.players.entries()) {
      this.heads[i]?.initData(playerHeadID, 1, false, true, 0, playeravatarFrame);
      const label = this.lbnames[i];
      if (label) label.text = name;
    }
    this.showCoins();
    // `terms` reads the pairing, so this must come after it has been stored above.
    for (const label of [this.betcost0, this.betcost1]) label.text = this.terms.BetCost;
    this.setBetInfo();
    peakMatchManager.req_Msg_PeakMatchPkInfoReq(pairing.id);
  }

  /** After a lost connection the bracket, with the player's bets, comes once more. */
  private showAnew(): void {
    // The stored pairing is used again; the bets are read afresh by its id, and the players'
    // figures are requested once more.
    if (this.pairing) this.setView(this.pairing);
  }

  private get terms() {
    // Without a pairing the round is -1, and where the table has no such row, cost and count are
    // 0.
    return betTerms(this.pairing?.topType ?? -1);
  }

  private get coins(): number {
    return getCountById(proto.ConstItemID.CTI_PeakMatchCoin);
  }

  private showCoins(): void {
    this.jinbi.text = this.coins;
  }

  private idOf(side: number): string {
    // A missing side gives an empty id, at which `bet` and `onClickHead` stop.
    return this.pairing?.players[side]?.roleId ?? "";
  }

  /** On whom the player has bet; empty for nobody. */
  private get backed(): string {
    return this.pairing ? peakMatchManager.getBetRoleIDByPkId(this.pairing.id) : "";
  }

  setBetInfo(): void {
    if (!this.pairing) return;
    const { backed } = this;
    // The first test is needed because a missing side also has an empty id, which would otherwise
    // match a player who has bet on nobody.
    this.betIcon0.active = backed !== "" && backed === this.idOf(0);
    this.betIcon1.active = backed !== "" && backed === this.idOf(1);
    this.betButtonGroup.active = backed === "";
    this.changeButtonGroup.active = backed !== "";
    const { BetCount } = this.terms;
    // Bets are counted by round, not by pairing: with 10 allowed and 1 made the label reads
    // `9/10`.
    const left = BetCount - peakMatchManager.getBetTime(this.pairing.topType);
    this.lbBetCount.text = `${left}/${BetCount}`;
  }

  // --- What is known of both ---

  setPlayerInfos({ pkId, player0, player1 }: proto.Msg_PeakMatchPkInfoRsp): void {
    // An answer for another pairing, or one that lacks a player, changes nothing.
    if (pkId !== this.pairing?.id || !player0 || !player1) return;
    // The answer may name the two in the other order. They are swapped here if need be, so that
    // each figure stands under the right head.
    const isInOrder = player0.roleId === this.idOf(0);
    const [one, other] = isInOrder ? [player0, player1] : [player1, player0];
    this.showSupport(one.supportCount, other.supportCount);
    this.winRateGroup.show(one.winRate, other.winRate, (rate) => `${rate}%`);
    this.winGroup.show(one.winCount, other.winCount);
    this.scoreGroup.show(one.score, other.score);
    this.talentLvGroup.show(one.talentLv, other.talentLv);
    this.inPeakMatchCountGroup.show(one.inPeakMatchCount, other.inPeakMatchCount);
    this.bestTopGroup.show(one.bestTop, other.bestTop, (top) =>
      peakMatchManager.getPosString1(top),
    );
  }

  private showSupport(one: number, other: number): void {
    // Two backers against one give 66 and 33, as fractions are cut off and the shares needn't add
    // up to 100. With no backers the divisor is 1 instead of 0, so both sides show 0.
    const share = (count: number) => Math.trunc((100 * count) / Math.max(1, one + other));
    this.lbsupport0.text = share(one);
    this.lbsupport1.text = share(other);
    this.df_jiantou0.active = one > other;
    this.df_jiantou1.active = other > one;
  }

  // --- Bets ---

  onClickBet0(): void {
    this.bet(this.idOf(0));
  }

  onClickBet1(): void {
    this.bet(this.idOf(1));
  }

  private bet(roleId: string): void {
    if (roleId === "") return;
    // Coins equal to the cost are enough: with 10 coins a bet of 10 goes through.
    if (this.terms.BetCost > this.coins) ShowTipsOfCustomString("巅峰币不足");
    else this.request(roleId, false);
  }

  onClickChangeBet(): void {
    const { backed } = this;
    if (backed === "") return;
    // After a request at second 100 a change is refused at 101 and goes through at 102, since 2 is
    // no longer below `PAUSE`.
    if (getServerUtcTime() - this.lastBet < PAUSE) ShowTipsOfCustomString("操作太频繁了");
    else this.request(this.idOf(backed === this.idOf(0) ? 1 : 0), true);
  }

  private request(roleId: string, isSwitch: boolean): void {
    if (!this.pairing) return;
    // The pause counts from the sending, so a slow answer doesn't make it longer.
    this.lastBet = getServerUtcTime();
    const { id, topType } = this.pairing;
    peakMatchManager.req_Msg_PeakMatchBetReq(id, roleId, topType, isSwitch);
  }

  private onClosed(pkId: string): void {
    // The message names the pairing whose bets have ended; a popup for another one stays open.
    if (pkId !== this.pairing?.id) return;
    ShowTipsOfCustomString("本场竞猜时间结束");
    this.hide();
  }

  onClickHead(side: number): void {
    const id = this.idOf(side);
    if (id) openProfile(id);
  }
}
