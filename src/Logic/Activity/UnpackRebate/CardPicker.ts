import type { Node, Prefab } from "@/engine";
import { dealIntoRows } from "@/Logic/SummonCard/cardRows";
import type { UnpackRebateCardGroup } from "@/Logic/SummonCard/UnpackRebateCardGroup";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** Lets the player choose one of many cards. */
export abstract class CardPicker extends PopLayer {
  layout_content!: Node;
  pfb_card_group!: Prefab<UnpackRebateCardGroup>;
  /** Not every choice can be put off. */
  btn_cancel!: Node;

  private chosen = -1;

  override onLoad(): void {
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_NotifyUnpackRebateSelectCard,
      (cardId) => {
        if (this.node.activeInTree) this.chosen = cardId;
      },
      this,
    );
  }

  /** May be called again: a choice that is still on offer stays. */
  protected showCards(
    cardIds: readonly number[],
    fill: (row: UnpackRebateCardGroup, hand: readonly number[]) => void,
  ): void {
    if (!cardIds.includes(this.chosen)) this.chosen = -1;
    dealIntoRows(this.layout_content, this.pfb_card_group, cardIds, (row, hand) => {
      fill(row, hand);
      row.cards[hand.indexOf(this.chosen)]?.mark();
    });
  }

  onClickConfirm(): void {
    if (this.chosen < 0) ShowTips("UnSelectCard");
    else this.confirm(this.chosen);
  }

  protected abstract confirm(cardId: number): void;
}
