/*
 * Fills the offer popup with the goods of a reward row named in the config, and closes it when a
 * local message says that they are bought. The first award of that row is also the card that
 * onCheckCard shows in detail. Buying itself is left to OfferPopup.
 */
import { Role } from "@/Logic/Common/account/Role";
import { CardNodeState } from "@/Logic/Common/CommonInterface";
import { shopMainManager } from "@/Logic/shop/ShopMainManager";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { OfferPopup } from "./OfferPopup";

const { CARD_NODE_STATE_UNOWN } = CardNodeState;

/** A legend at a special price, once. */
export class SpecialRateActivity extends OfferPopup {
  override onLoad(): void {
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.Localmsg_SpecialRateActivity_IsBuy,
      (isBought) => {
        if (isBought) this.hide();
      },
      this,
    );
    shopMainManager.setShow25();
    // Starts with the buy button on view; a purchase closes the popup instead of stamping it.
    this.setBought(false);
    this.setInfo();
  }

  private get goods(): tab.RewardTable | undefined {
    const { SpecialRateActAwardId } = tab.Data.GetKeyValue_ConfigTable();
    return tab.Data.RewardTableByID.getValue(SpecialRateActAwardId);
  }

  setInfo(): void {
    // Without a reward row both lists are empty, and showGoods then hides all items.
    const { AwardID = [], AwardCnt = [] } = this.goods ?? {};
    // The two lists run in parallel: AwardCnt[1] is the count for AwardID[1].
    const rewards = AwardID.map(
      (rewardId, i) => new proto.RewardSimpleInfo({ rewardId, rewardCount: AwardCnt[i] }),
    );
    this.showGoods(tab.Data.GetKeyValue_ConfigTable().SpecialRateActRechargeId, rewards);
  }

  /** The hero that the pack is built around, at the player's own level. */
  async onCheckCard(): Promise<void> {
    const cardId = this.goods?.AwardID[0];
    if (!cardId) return;
    const own = Role.Instance.RoleItemAtrr.getItemByStaticID(cardId);
    const detail = await openPopup("prefab/CardDetail", { showAction: false });
    // A player who has the card sees it by its own ID and level; anyone else sees the table's card
    // at level 1.
    detail?.setCardData(own?.id ?? cardId, CARD_NODE_STATE_UNOWN, own?.level ?? 1, false);
    if (own) detail?.showSelfCores(false);
  }
}
