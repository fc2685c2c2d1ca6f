/*
 * Shows the gift that `giftOf` finds for a hero's card: worth, goods, portrait and how many
 * purchases are left. After an update of the gifts or a reconnect, `resetView` looks the card up
 * again by its id and fills the view anew, or empties it if no gift is open.
 */
import type { Label, Node } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { CreateSpine } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { giftOf, isGiftOpen } from "./levelGifts.rules";
import { OfferPopup } from "./OfferPopup";

/** What a golden hero is offered for its next levels. */
export class HeroDiscountGift extends OfferPopup {
  lbl_discounts_num!: Label;
  gift_buy_num!: Label;
  node_portrait_spine!: Node;

  private card: proto.ItemData | null = null;

  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateCardGiftInfo, this.resetView, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect, this.resetView, this);
  }

  initData(card: proto.ItemData): void {
    this.card = card;
    const gift = giftOf(card);
    if (!gift) {
      this.emptyState();
      return;
    }
    this.lbl_discounts_num.text = gift.WorthNumber;
    this.gift_buy_num.text = `限购:${card.buyNum}/${gift.LimitBuyTimes}`;
    // With a limit of 2, the gift counts as bought from `buyNum` 2 on.
    this.setBought(card.buyNum >= gift.LimitBuyTimes);
    this.showGoods(
      gift.RechargeID,
      rewardsOf(gift.AwardIDSet, gift.AwardCountSet, gift.AwardTypeSet),
    );
    // Not awaited: the goods and numbers are there at once, and the figure follows.
    this.showPortrait(card.staticId);
  }

  /**
   * The old figure goes before the new one loads, and a card without a spine leaves the place
   * empty. The popup may be closed during the wait, hence the look at `valid` before anything is
   * added.
   */
  private async showPortrait(cardId: number): Promise<void> {
    const spine = tab.Data.CardTableByID.getValue(cardId)?.PortraitSpineID ?? 0;
    this.node_portrait_spine.destroyAllChildren();
    if (spine === 0) return;
    const figure = await CreateSpine(spine);
    if (!figure || !this.valid) return;
    this.node_portrait_spine.addChild(figure.node);
    figure.play("idle", true);
  }

  /** After a purchase: the next gift, if the hero has its level. */
  resetView(): void {
    // With a new connection comes a new record.
    const card = Role.Instance.RoleItemAtrr.getItemByUUID(this.card?.id ?? "");
    // If the item isn't found, the view stays as it was.
    if (!card) return;
    if (isGiftOpen(card)) this.initData(card);
    else this.emptyState();
  }

  /**
   * Only the limit is cleared and the offer marked as bought; goods and portrait of the last gift
   * may still be seen.
   */
  emptyState(): void {
    this.gift_buy_num.text = "";
    this.setBought(true);
  }
}
