/*
 * Puts the data of one fighter on a panel: name, level, cups, win rate, outcome and deck. The
 * owner calls show with everything at once, and nothing is kept from it afterwards. Touches on the
 * two numbers only open their hints; closing them is left to whoever calls hideTips.
 */
import { Component, type Label, type Node } from "@/engine";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import type { proto } from "@/Protocol/client_protocol";
import { bestCardOf } from "./results";

interface Fighter {
  readonly data: proto.FightData;
  readonly damage: proto.PlayerFightDamageRecord;
  readonly isSelf: boolean;
  readonly isWinner: boolean;
  readonly cups: number;
  /** Shown for somebody who hasn't fought before. */
  readonly firstWinRate: string;
}

/** The share of won fights, this one included. */
function winRate({ data, isWinner, firstWinRate }: Fighter): string {
  const { pvpCount, pvpWinCount } = data;
  // Without earlier fights the caller's text is used as it is, so a first win doesn't read as
  // 100.00%.
  if (pvpCount <= 0) return firstWinRate;
  const wins = pvpWinCount + (isWinner ? 1 : 0);
  // The counts are from before this fight, hence the + 1. With 9 wins in 19 fights, a win gives 10
  // / 20 = 50.00% and a loss 9 / 20 = 45.00%.
  return `${((100 * wins) / (pvpCount + 1)).toFixed(2)}%`;
}

/** Who fought on one side of a fight, with which deck, and how well they do in general. */
export class FighterPanel extends Component {
  playerName!: Label;
  rankLv!: Label;
  /** The heroes, then the lord. */
  cards!: readonly PlayerCard[];
  lbl_cups!: Label;
  lbl_winrate!: Label;
  /** A touch explains the number. */
  nodeCup!: Node;
  cupTips!: Node;
  winRate!: Node;
  winRateTips!: Node;
  spr_win!: Node;
  spr_lose!: Node;

  override onLoad(): void {
    for (const [number, tip] of [
      [this.nodeCup, this.cupTips],
      [this.winRate, this.winRateTips],
    ] as const) {
      number.on(
        "touch-end",
        () => {
          tip.active = true;
        },
        this,
      );
    }
  }

  hideTips(): void {
    this.cupTips.active = false;
    this.winRateTips.active = false;
  }

  show(fighter: Fighter): void {
    const { data, isSelf, isWinner, cups } = fighter;
    this.playerName.text = data.name;
    this.rankLv.text = data.roleLv;
    this.lbl_cups.text = cups;
    this.lbl_winrate.text = winRate(fighter);
    this.spr_win.active = isWinner;
    this.spr_lose.active = !isWinner;

    const best = bestCardOf(fighter.damage);
    // Leaves out the lord's card at the end. Deck entries beyond the remaining cards are dropped
    // by the optional calls below, and cards beyond the deck stay untouched.
    const heroes = this.cards.slice(0, -1);
    for (const [i, { staticId, skinId, level, coresLv }] of data.deckData.entries()) {
      heroes[i]?.initSkinCardData(staticId, skinId, level, isSelf, false, best);
      // The levels of the cores come with the fight data and are handed on only for somebody
      // else's cards. It follows the card's own data, as it does for the lord.
      if (!isSelf) heroes[i]?.setOtherCoresLevel(coresLv);
    }
    const lord = this.cards.at(-1);
    const { lordData } = data;
    lord?.initData(lordData.staticId, lordData.level, isSelf, false, best);
    if (!isSelf) lord?.setOtherCoresLevel(lordData.coresLv);
  }
}
