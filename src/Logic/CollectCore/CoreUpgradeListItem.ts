/*
 * Draws one card of the core list with its portrait and core slots, under a title if the row
 * begins a group. UpdateContent remembers the row's card in qv_cardID and hands it to setInfo,
 * which the message listeners call again for the card shown at that time. The numbers in the
 * titles come from collectCoreManager, so the page must have counted its groups before the rows
 * are drawn.
 */
import type { Label, Node } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { CardNodeState } from "@/Logic/Common/CommonInterface";
import type { SmallPortrait } from "@/Logic/Common/portraits/SmallPortrait";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import type { CoreInfoItem } from "./CoreInfoItem";
import { collectCoreManager } from "./collectCoreManager";

/** The first row of a group carries its title. */
export enum CoreUpgradeItemType {
  comon = 0,
  First_Devil = 1,
  First_Own = 2,
  First_Unown = 3,
}

export interface CoreUpgradeRow {
  readonly cardID: number;
  readonly itemType: CoreUpgradeItemType;
}

const { CARD_NODE_STATE_OWN, CARD_NODE_STATE_UNOWN } = CardNodeState;
const { comon, First_Devil, First_Own } = CoreUpgradeItemType;

/** A card with its places for cores. */
export class CoreUpgradeListItem extends InfiniteCell<CoreUpgradeRow> {
  node_title!: Node;
  lbl_title!: Label;
  lbl_count!: Label;
  /** All but the title. */
  body!: Node;
  portrait!: SmallPortrait;
  slots!: readonly CoreInfoItem[];

  qv_cardID = 0;

  override onLoad(): void {
    this.portrait.hideUse();
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_Card_Level_Upgrade,
      (cardId) => {
        // Compared when the message comes, as the cell may have been given another card since it
        // was loaded.
        if (cardId === this.qv_cardID) this.setInfo(cardId);
      },
      this,
    );
    // The answer to an upgrade may have got lost.
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_Reconnect,
      () => this.setInfo(this.qv_cardID),
      this,
    );
  }

  UpdateContent({ cardID, itemType }: CoreUpgradeRow): void {
    this.node_title.active = itemType !== comon;
    // A plain row gets the last title too, which doesn't matter with the title node off.
    const [title, count] = titleOf(itemType);
    this.lbl_title.text = title;
    this.lbl_count.text = count;
    this.qv_cardID = cardID;
    this.setInfo(cardID);
  }

  setInfo(cardId: number): void {
    const item = Role.Instance.RoleItemAtrr.getItemByStaticID(cardId);
    this.portrait.hideProgressNode(!item);
    // A held card is found by its item id, a missing one has only its table id.
    if (item) this.portrait.initData(item.id, CARD_NODE_STATE_OWN);
    else this.portrait.initWithStaticId(cardId, CARD_NODE_STATE_UNOWN);
    // There may be fewer cores than slots; a slot without one is given undefined. Level 0 stands
    // for a card that isn't held.
    const cores = collectCoreManager.getCores(cardId);
    for (const [i, slot] of this.slots.entries())
      slot.setBaseInfo(cores[i], item?.level ?? 0, true);
  }
}

function titleOf(type: CoreUpgradeItemType): readonly [title: string, count: string] {
  const { _devil_own_count, _devil_total_count, _own_card_count, _unown_card_count } =
    collectCoreManager;
  // Both hero titles share this total: 12 held and 8 missing read 12/20 and 8/20. Lords are
  // counted apart.
  const heroes = _own_card_count + _unown_card_count;
  if (type === First_Devil) return ["候选领主", `${_devil_own_count}/${_devil_total_count}`];
  if (type === First_Own) return ["候选英雄", `${_own_card_count}/${heroes}`];
  return ["未获得英雄", `${_unown_card_count}/${heroes}`];
}
