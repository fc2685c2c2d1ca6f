/*
 * Turns one of the player's items into a request to the alliance: `initData` keeps the item's card
 * id, and `onClickConfirm` sends it, has the picker beneath closed and hides the popup.
 */
import { Role } from "@/Logic/Common/account/Role";
import { CardNodeState } from "@/Logic/Common/CommonInterface";
import type { SmallPortrait } from "@/Logic/Common/portraits/SmallPortrait";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** Asks whether the alliance is to be asked for copies of a card. */
export class ConfirmAllianceSupportPfb extends PopLayer {
  card!: SmallPortrait;

  private cardID = 0;

  initData(uuid: string): void {
    const item = Role.Instance.RoleItemAtrr.getItemByUUID(uuid);
    if (!item) return;
    // The request needs the id of the kind of card, the portrait the uuid of the player's own
    // item.
    this.cardID = item.staticId;
    this.card.initData(uuid, CardNodeState.CARD_NODE_STATE_NONE);
  }

  onClickConfirm(): void {
    // A second tap while the popup is closing must not send another request.
    if (this.isClosing) return;
    Net.requestOnce(Ptl.AllianceCardRequestDonateReq, { cardID: this.cardID });
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyCloseSupportSelectCard);
    this.hide();
  }
}
