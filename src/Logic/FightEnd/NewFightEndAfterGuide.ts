/*
 * Shows the result of a fight between two sides in two steps. setFightEndData fills both at once
 * from the end message: the comparison of the fighters with the change in score, and either the
 * prizes of a win or the advice after a defeat. onOK then hides most of the comparison, plays the
 * clip that makes room and reveals the second step, while a spectator goes straight to the leave
 * callback. The fighters come from FightMsgManager, the amounts from the message. The static
 * fightResultWin outlives the screen and has to hold Training beforehand if the fight doesn't
 * count.
 */
import {
  type Button,
  type ClipPlayer,
  type Label,
  LayoutBox,
  type Node,
  type Prefab,
} from "@/engine";
import { isPractice } from "@/Logic/BattleLive/fightKinds.rules";
import { forEachAccount } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import { FightInstance } from "@/Logic/Fight/FightScene";
import type { CardFigure } from "@/Logic/Main/CardFigure";
import { FailNotDownScore } from "@/Logic/Season/FailNotDownScore";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Sound } from "@/Logic/Utils/Sound";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { Analytics, CAEvtID, CAEvtName } from "@/Update/Analytics";
import type { AdviceList } from "./AdviceList";
import type { FightBonusRow } from "./FightBonusRow";
import type { FighterPanel } from "./FighterPanel";
import { ignoreHaste } from "./ignoreHaste";
import type { OnlyCupItem } from "./OnlyCupItem";
import {
  befriend,
  bestCardOf,
  canShareVideo,
  checkFriends,
  leaveToLobby,
  openStatistics,
  playOutcome,
  rememberFirstFight,
  shareVideo,
  TOURNAMENT_SCORE,
} from "./results";

const { Challenge, PeakMatch } = proto.FightType;
const { CTI_Gold, CTI_Lightning, CTI_AllianceMedal } = proto.ConstItemID;

const ARENA_SCORE = "ItemIcon/tb_leitaijifen_da";

/** How much larger the box is than what comes along with it. */
const MAIN_PRIZE = 1.25;

/** For all rewards together, on their sheet. */
const ROOM = 580;

/** Seconds from one leap to the next. */
const LEAP = 1.6;

/** What `fightResultWin` can be. */
export enum LastResult {
  Lost = -1,
  None = 0,
  Won = 1,
  /** A fight that doesn't count is being fought. */
  Training = 99,
}

/**
 * A rewardId names a currency only together with the item type, so both places that compare it
 * with a CTI constant ask this first.
 */
const isItem = ({ rewardType }: proto.RewardSimpleInfo): boolean =>
  rewardType === tab.RewardType.RewardType_ItemType;

/**
 * A bonus that wasn't earned may be missing from the message. The empty array makes flatMap drop
 * it, so that callers can add up without checking for null.
 */
const bonusesOf = (end: proto.Msg_FightEnd): proto.FightExtraReward[] =>
  [end.continuousWinReward, end.dailyFirstWinReward, end.lifelongPrivilegeWinReward].flatMap(
    (bonus) => bonus ?? [],
  );

/** What the bonuses add to a reward. */
function extraOf(reward: proto.RewardSimpleInfo, bonuses: proto.FightExtraReward[]): number {
  if (!isItem(reward)) return 0;
  // The bonus field that feeds each currency. For a gold reward and two bonuses with 20 and 30
  // gold the result is 50, so a reward of 100 appears as 150. Items without an entry here get
  // nothing added.
  const kinds: Partial<Record<number, "gold" | "soul" | "medal">> = {
    [CTI_Gold]: "gold",
    [CTI_Lightning]: "soul",
    [CTI_AllianceMedal]: "medal",
  };
  const kind = kinds[reward.rewardId];
  return kind ? bonuses.reduce((sum, bonus) => sum + bonus[kind], 0) : 0;
}

/**
 * How a fight ended: first both sides with their decks, then, after the first button, what the
 * player has won.
 */
export class NewFightEndAfterGuide extends PopLayer {
  /** How the last fight went, for the lobby. */
  static fightResultWin: LastResult = LastResult.None;

  override notCloseWhenClickEmpty = 1;

  // The comparison
  other_node!: FighterPanel;
  mine_info_node!: FighterPanel;
  Vs_node!: Node;
  /** Moves the player's own side up, where there is room for what follows. */
  rise!: ClipPlayer;
  add_cups!: Label;
  decr_cups!: Label;
  winScore!: Node;
  failScore!: Node;
  winAranaScore!: Node;
  failAranaScore!: Node;
  fight_data!: Node;
  btn_fight_data!: Button;
  btn_add_friend!: Button;
  /** For the one whose fight was watched. */
  btn_add_friendLiveMine!: Button;
  btn_ensure_btn!: Button;
  /** Who did most for a victory, leaping for joy. */
  hero!: CardFigure;

  // What it has brought
  mine_info_node_win!: Node;
  mine_info_node_fail!: Node;
  advice!: AdviceList;
  Win_award_1!: FightBonusRow;
  Win_award_2!: FightBonusRow;
  Win_award_2_times!: Label;
  Win_award_3!: FightBonusRow;
  Win_award_4!: FightBonusRow;
  rewardLayout!: Node;
  /** Says so where nothing was at stake. */
  lbl_nothing!: Label;
  simpleaward!: Prefab<SimpleItem>;
  scorePrefab!: Prefab<OnlyCupItem>;
  node_share_btn!: Button;
  btn_yes!: Button;

  /**
   * Null until setFightEndData has run. Until then the statistics button does nothing, and
   * showOutcome would take the fight for a defeat.
   */
  private msg_data: proto.Msg_FightEnd | null = null;
  /**
   * Run by onClickConfirm. Whoever fills the screen decides where it leads.
   */
  private leave: (() => void) | null = null;
  private canBShow = false;

  /**
   * Without a fight scene this is false, so the result counts as the player's own.
   */
  private get isWatching(): boolean {
    return FightInstance?.isLookModel() ?? false;
  }

  override onLoad(): void {
    ignoreHaste(this);
    // Listens in the capture phase, before the touch reaches what lies under the finger, so that
    // open tips also close when the tap lands on a button.
    this.node.on(
      "capture:touch-start",
      () => {
        Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyClosedBoxTips);
        this.other_node.hideTips();
        this.mine_info_node.hideTips();
      },
      this,
    );
    const isExperienced = Role.Instance.IsGuideFinished();
    this.btn_add_friendLiveMine.node.active = this.isWatching;
    this.btn_fight_data.node.active = isExperienced;
    // Stays hidden through the comparison; showOutcome decides about it.
    this.node_share_btn.node.active = false;
    const { myFightData, otherFightData } = FightMsgManager.Instance;
    // A lesson's opponent is nobody.
    this.btn_add_friend.node.active = isExperienced && otherFightData?.roleId !== "";
    checkFriends(
      this,
      [otherFightData, this.btn_add_friend.node],
      [myFightData, this.btn_add_friendLiveMine.node],
    );
  }

  override onDestroy(): void {
    rememberFirstFight();
  }

  /** Whether the fight was long enough for its video to be shared. */
  setShowState(canShare: boolean): void {
    this.canBShow = canShare;
  }

  setFightEndData(end: proto.Msg_FightEnd, leave: () => void): void {
    this.msg_data = end;
    this.leave = leave;
    FailNotDownScore.watchADTimes = end.watchAdCount;
    // Has to come before playOutcome, or it would also silence whatever that starts to play.
    Sound.Instance.StopAll();
    // The Training mark is good for one result. It is reset to None here and playOutcome is
    // skipped, so that the next fight counts again unless it is marked anew.
    if (NewFightEndAfterGuide.fightResultWin === LastResult.Training) {
      NewFightEndAfterGuide.fightResultWin = LastResult.None;
    } else {
      NewFightEndAfterGuide.fightResultWin = end.isWin ? LastResult.Won : LastResult.Lost;
      playOutcome(end.isWin);
    }
    this.showFighters(end);
    this.showScore(end);
    if (end.isWin) this.showWin(end);
    else this.showLoss(end);
    Analytics.Instance.EventSuccess(CAEvtID.EventTracking, CAEvtName.PvpParticipation);
  }

  // --- The comparison ---

  private showFighters({ isWin, otherChangeCup, myDamage, otherDamage }: proto.Msg_FightEnd): void {
    const { myFightData: mine, otherFightData: other } = FightMsgManager.Instance;
    if (mine) {
      this.mine_info_node.show({
        data: mine,
        damage: myDamage,
        isSelf: !this.isWatching,
        isWinner: isWin,
        cups: mine.rankScore,
        firstWinRate: isWin ? "100%" : "0%",
      });
    }
    if (other) {
      // The opponent's new score is worked out here, while the player's own side shows rankScore
      // as it is. A beaten opponent with 1010 cups and a change of 15 shows 995; one with 10 cups
      // shows 0, not -5.
      this.other_node.show({
        data: other,
        damage: otherDamage,
        isSelf: false,
        isWinner: !isWin,
        cups: Math.max(0, other.rankScore + (isWin ? -otherChangeCup : otherChangeCup)),
        firstWinRate: "60%",
      });
    }
  }

  private showScore(end: proto.Msg_FightEnd): void {
    const isArena = end.fightType === proto.FightType.ArenaContest;
    // Spectators, practice fights, challenges and peak matches see neither a gain nor a loss.
    const isScored =
      !this.isWatching &&
      !isPractice(end.fightType) &&
      ![Challenge, PeakMatch].includes(end.fightType);
    this.winAranaScore.active = isArena;
    this.failAranaScore.active = isArena;
    this.winScore.active = !isArena;
    this.failScore.active = !isArena;
    // The arena counts in a score of its own. Both labels get their text either way, and the flags
    // decide which of them is seen.
    const change = isArena ? end.addArenaContestScore : end.changeCup;
    this.add_cups.text = `+${change}`;
    this.add_cups.node.active = isScored && end.isWin;
    this.decr_cups.text = `-${change}`;
    // A win is shown even as +0, but a defeat that cost nothing shows no -0.
    this.decr_cups.node.active = isScored && !end.isWin && change > 0;
  }

  // --- What it has brought ---

  private showWin(end: proto.Msg_FightEnd): void {
    this.cheer(bestCardOf(end.myDamage));
    const bonuses = bonusesOf(end);
    // The first row shows the bare gold of the fight, as each bonus has a row of its own. The
    // items on the sheet further down show both together.
    const gold = end.rewards.find((reward) => isItem(reward) && reward.rewardId === CTI_Gold);
    this.Win_award_1.setGold(gold?.rewardCount ?? 0);
    this.Win_award_2.setBonus(end.continuousWinReward);
    this.Win_award_2_times.text = end.continuousWinCount;
    this.Win_award_3.setBonus(end.dailyFirstWinReward);
    this.Win_award_4.setBonus(end.lifelongPrivilegeWinReward);

    for (const item of this.rewardLayout.children) item.destroy();
    // At most one of these two scores is added, and the peak match goes first.
    if (end.addPeakMatchScore > 0) this.addScore(end.addPeakMatchScore, TOURNAMENT_SCORE);
    else if (end.addArenaContestScore > 0) this.addScore(end.addArenaContestScore, ARENA_SCORE);
    for (const reward of end.rewards) {
      this.addReward(reward, reward.rewardCount + extraOf(reward, bonuses));
    }
    // The cups of the fight and of its bonuses become one item. A change of 15 with bonuses of 5
    // and 3 makes 23. With doubleScoreBuff the item shows 46 and its mark, while leaveToLobby gets
    // the undoubled 23.
    const cups = bonuses.reduce((sum, { rankScore }) => sum + rankScore, end.changeCup);
    if (cups > 0) {
      const item = this.addScore(end.doubleScoreBuff ? 2 * cups : cups);
      item.showDouble(end.doubleScoreBuff);
    }
    const isChallenge = end.fightType === Challenge;
    const isForNothing = isPractice(end.fightType) && end.rewards.length === 0;
    // A challenge shows this label even if there are rewards, with a text that sends the player
    // back to collect them. A practice fight shows it only when it brought none, and keeps the
    // text the label already has.
    this.lbl_nothing.node.active = isForNothing || isChallenge;
    if (isChallenge) this.lbl_nothing.text = "回到挑战领取奖励";
    this.rewardLayout.active = this.rewardLayout.children.length > 0;
    // Laid out at once, because the next line needs the final width. A width of 725 gives a scale
    // of 580 / 725 = 0.8. Anything narrower than ROOM keeps its size, and so does a width of 0,
    // where the division gives Infinity and the minimum is 1.
    this.rewardLayout.get(LayoutBox)?.layOut();
    this.rewardLayout.setScale(Math.min(1, ROOM / this.rewardLayout.width));
    // Clears what showLoss stores here, so that the cups of an earlier defeat don't outlast a win.
    FailNotDownScore.changeCup = 0;
    leaveToLobby(end.fightType, cups, end.addLighting);
  }

  /**
   * Shows the card in the skin it wore in the player's deck, or looks up skin 0 if the deck
   * doesn't have it. A card without a row in the table leaves the hero as it was.
   */
  private cheer(cardId: number): void {
    const card = tab.Data.CardTableByID.getValue(cardId);
    if (!card) return;
    const deck = FightMsgManager.Instance.myFightData?.deckData ?? [];
    const skin = deck.find(({ staticId }) => staticId === cardId)?.skinId ?? 0;
    this.hero.node.active = true;
    this.hero.setCardSpine(card, tab.Data.SkinTableByID.getValue(skin));
    this.hero.schedule(() => this.hero.leap(), LEAP, undefined, 0.5);
  }

  private addReward({ rewardType, rewardId }: proto.RewardSimpleInfo, rewardCount: number): void {
    if (rewardCount === 0) return;
    const item = this.simpleaward.instantiate();
    this.rewardLayout.addChild(item.node);
    // Builds a new reward with the raised count instead of changing the one in the message, which
    // is kept in msg_data and still serves the statistics.
    item.setView(new proto.RewardSimpleInfo({ rewardType, rewardId, rewardCount }));
    item.setNameVisible(false);
    if (rewardType === tab.RewardType.RewardType_BoxType) item.node.setScale(MAIN_PRIZE);
  }

  /** Without an icon it is the season's score. */
  private addScore(count: number, icon?: string): OnlyCupItem {
    const item = this.scorePrefab.instantiate();
    this.rewardLayout.addChild(item.node);
    // The mark is off for every score at first; showWin may turn it on afterwards for the cups.
    item.showDouble(false);
    item.setCount(count);
    if (icon) item.setIcon(icon);
    return item;
  }

  /**
   * changeCup is the size of the loss without a sign, as showScore puts the minus in front itself.
   * It is kept in FailNotDownScore, and leaveToLobby gets zeros because a defeat brings nothing.
   */
  private showLoss({ changeCup, fightType, isSurrender }: proto.Msg_FightEnd): void {
    this.advice.show(isSurrender);
    FailNotDownScore.changeCup = changeCup;
    leaveToLobby(fightType, 0, 0);
  }

  // --- Buttons ---

  /** On from the comparison. */
  onOK(): void {
    for (const part of [this.other_node, this.btn_ensure_btn]) part.node.active = false;
    this.fight_data.active = false;
    this.Vs_node.active = false;
    // For a spectator there is no second step, so the screen is left at once.
    if (this.isWatching) {
      this.onClickConfirm();
      return;
    }
    // The handler is set before the clip starts, so that its end can't be missed.
    this.rise.whenFinished = () => this.showOutcome();
    this.rise.play();
  }

  /**
   * Both halves were filled by setFightEndData; here the right one is only switched on.
   * setShowState has to have been called by now, or canBShow is still false.
   */
  private showOutcome(): void {
    const isWin = this.msg_data?.isWin ?? false;
    this.btn_yes.node.active = true;
    this.mine_info_node_win.active = isWin;
    this.mine_info_node_fail.active = !isWin;
    this.node_share_btn.node.active = canShareVideo(this.canBShow);
  }

  onAddFriend(): void {
    befriend(FightMsgManager.Instance.otherFightData);
  }

  /**
   * While watching, myFightData belongs to the player being watched and not to the spectator.
   */
  onAddWatched(): void {
    befriend(FightMsgManager.Instance.myFightData);
  }

  onClickOpenDamage(): void {
    if (this.msg_data) openStatistics(this.msg_data, true);
  }

  onShareVideoBtn(): void {
    shareVideo(this.canBShow);
  }

  onClickConfirm(): void {
    this.leave?.();
  }
}

// The field is static and would otherwise carry one player's result over to the next account.
forEachAccount(() => Object.assign(NewFightEndAfterGuide, { fightResultWin: LastResult.None }));
