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

const cardOf = (fighter: proto.FightData | null, id: number): proto.FightCardData | undefined =>
  fighter?.deckData.find(({ staticId }) => staticId === id);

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
    const { node_self_card: ownCard, node_other_card: otherCard } = this;
    const own = cardOf(myFightData, selfCardID);
    const other = cardOf(otherFightData, otherCardID);
    ownCard.node.active = selfCardID > 0;
    otherCard.node.active = otherCardID > 0;
    if (selfCardID > 0) {
      // Not always the player's: the fight may have been watched.
      const isSelf = battleLiveFightType === null;
      const { level = 1, skinId = 0 } = own ?? {};
      ownCard.initSkinCardData(selfCardID, skinId, level, isSelf, false, ownBest);
      if (!isSelf) ownCard.setOtherCoresLevel(own?.coresLv ?? []);
    }
    if (otherCardID > 0) {
      const { level = 1, skinId = 0 } = other ?? {};
      otherCard.initSkinCardData(otherCardID, skinId, level, false, false, otherBest);
      otherCard.setOtherCoresLevel(other?.coresLv ?? []);
    }
    showShare(this.self_prog_val, this.lbl_self_damage_val, selfDamageVal, ownTotal);
    showShare(this.other_prog_val, this.lbl_other_damage_val, otherDamageVal, otherTotal);
  }
}

function showShare(bar: ProgressBar, label: Label, damage: number, total: number): void {
  const share = total > 0 ? damage / total : 0;
  bar.progress = share;
  label.text = `${Math.round(share * 100)}%`;
}
