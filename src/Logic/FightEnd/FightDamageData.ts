/*
 * Fills one row of the damage comparison: a card of each side, with a bar and a percentage. The
 * caller gives ids and damages, while skin, level and cores come from the decks that
 * `FightMsgManager` holds. Both sides go through the same two functions.
 */
import { Component, type Label, type ProgressBar } from "@/engine";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import type { proto } from "@/Protocol/client_protocol";

/** A card of each side, and what it did. A side that has no card left has the id 0. */
interface DamageGroup {
  readonly selfCardID: number;
  readonly otherCardID: number;
  readonly selfDamageVal: number;
  readonly otherDamageVal: number;
}

/** Compares two cards by their shares of what their own sides did. */
export class FightDamageData extends Component {
  lbl_self_damage_val!: Label;
  lbl_other_damage_val!: Label;
  node_self_card!: PlayerCard;
  node_other_card!: PlayerCard;
  self_prog_val!: ProgressBar;
  other_prog_val!: ProgressBar;

  override onLoad(): void {
    this.node_self_card.setCanTouch(true);
    this.node_other_card.setCanTouch(true);
  }

  initData(
    { selfCardID, otherCardID, selfDamageVal, otherDamageVal }: DamageGroup,
    ownTotal: number,
    otherTotal: number,
    ownBest = 0,
    otherBest = 0,
  ): void {
    const { myFightData, otherFightData, battleLiveFightType } = FightMsgManager.Instance;
    // Who has only watched the fight owns neither side.
    const isSelf = battleLiveFightType === null;
    // Only this card can count as the player's own; the other one never does.
    showCard(this.node_self_card, selfCardID, myFightData, isSelf, ownBest);
    showCard(this.node_other_card, otherCardID, otherFightData, false, otherBest);
    showShare(this.self_prog_val, this.lbl_self_damage_val, selfDamageVal, ownTotal);
    showShare(this.other_prog_val, this.lbl_other_damage_val, otherDamageVal, otherTotal);
  }
}

function showCard(
  card: PlayerCard,
  id: number,
  fighter: proto.FightData | null,
  isSelf: boolean,
  best: number,
): void {
  // A side with fewer cards leaves its place empty, and nothing is looked up for it.
  card.node.active = id > 0;
  if (id <= 0) return;
  const data = fighter?.deckData.find(({ staticId }) => staticId === id);
  // A card that is not found in the deck is shown at level 1, without skin or cores.
  const { level = 1, skinId = 0, coresLv = [] } = data ?? {};
  card.initSkinCardData(id, skinId, level, isSelf, false, best);
  card.setOtherCoresLevel(coresLv);
}

function showShare(bar: ProgressBar, label: Label, damage: number, total: number): void {
  // A side without damage gets 0 instead of a division by zero. 300 of 400 fills the bar to 0.75
  // and reads "75%".
  const share = total > 0 ? damage / total : 0;
  bar.progress = share;
  label.text = `${Math.round(share * 100)}%`;
}
