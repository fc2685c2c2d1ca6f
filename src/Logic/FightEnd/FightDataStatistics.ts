/*
 * Sorts the damage of both sides, works out the totals and hands each row one card per side. The
 * switches for the kind of fight and its result only show or hide nodes. A row measures a card
 * against its own side, while the two totals are measured against both sides together.
 */
import type { Label, Node } from "@/engine";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import type { FightDamageData } from "./FightDamageData";

/** What a card did in a fight. */
export interface CardDamage {
  readonly cardID: number;
  readonly damageVal: number;
}

const sumOf = (damages: readonly CardDamage[]): number =>
  damages.reduce((sum, { damageVal }) => sum + damageVal, 0);

/** Of a sorted list; 0 while no card did any damage. */
const bestOf = ([first]: readonly CardDamage[]): number =>
  first && first.damageVal > 0 ? first.cardID : 0;

/**
 * Gives 0% when nobody did any damage, where the division would yield no number.
 */
const percent = (part: number, whole: number): string =>
  `${whole > 0 ? Math.round((part / whole) * 100) : 0}%`;

/** Compares what the cards of both sides did, the best ones first. */
export class FightDataStatistics extends PopLayer {
  rows!: readonly FightDamageData[];
  lbl_round_count!: Label;
  lbl_self_total_damage!: Label;
  lbl_other_total_damage!: Label;
  /** Of two players who fought side by side. */
  node_cooperation!: Node;
  node_total_damage!: Node;
  node_pvp!: Node;
  spr_self_win_flag!: Node;
  spr_self_failed_flag!: Node;
  spr_other_win_flag!: Node;
  spr_other_failed_flag!: Node;

  /** Sorts both lists. */
  initData(
    own: CardDamage[],
    other: CardDamage[],
    rounds: number,
    isWin: boolean,
    isPvp: boolean,
  ): void {
    // Headings for the two kinds of fight lie on top of each other, so exactly one kind is shown.
    this.node_pvp.active = isPvp;
    this.node_cooperation.active = !isPvp;
    this.node_total_damage.active = !isPvp;
    this.lbl_round_count.text = rounds;
    this.spr_self_win_flag.active = isWin;
    this.spr_self_failed_flag.active = !isWin;
    this.spr_other_win_flag.active = !isWin;
    this.spr_other_failed_flag.active = isWin;

    // Changes the caller's lists. It must come before `bestOf`, which takes the first entry, and
    // before the rows are filled.
    for (const list of [own, other]) list.sort((a, b) => b.damageVal - a.damageVal);
    const [ownTotal, otherTotal] = [sumOf(own), sumOf(other)];
    // With 600 against 200 the labels read 75% and 25%.
    this.lbl_self_total_damage.text = percent(ownTotal, ownTotal + otherTotal);
    this.lbl_other_total_damage.text = percent(otherTotal, ownTotal + otherTotal);
    for (const [i, row] of this.rows.entries()) {
      // Past the end of a list the id is 0, which hides the card in that row.
      const group = {
        selfCardID: own[i]?.cardID ?? 0,
        selfDamageVal: own[i]?.damageVal ?? 0,
        otherCardID: other[i]?.cardID ?? 0,
        otherDamageVal: other[i]?.damageVal ?? 0,
      };
      row.initData(group, ownTotal, otherTotal, bestOf(own), bestOf(other));
    }
  }
}
