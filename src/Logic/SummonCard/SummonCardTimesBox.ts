/*
 * Lets the player pick one card from the pool of a box and asks the server to open that box once
 * or ten times. initData has to come first, because it keeps the box that confirm works with. The
 * toggle takes two paths: a local message makes the cards on show change their counts at once, and
 * confirm reads the toggle again for the number to send.
 */
import type { Node, Toggle } from "@/engine";
import { CardPicker } from "@/Logic/Activity/UnpackRebate/CardPicker";
import { unpackType } from "@/Logic/Activity/UnpackRebate/unpackType";
import { Role } from "@/Logic/Common/account/Role";
import { cardpool } from "@/Logic/cardpool/CardPoolTables";
import { ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import type { tab } from "@/Table/table_gen";
import { summonCardManager } from "./SummonCardManager";
import { SMALL_BOX } from "./timesBoxes.rules";

/** A box that enough summons have led to: the player chooses the card in it. */
export class SummonCardTimesBox extends CardPicker {
  tentoggle!: Toggle;
  /** The toggle together with its text. */
  ten!: Node;

  private box: tab.SummonTimesBoxTable | null = null;

  /** Cards that the player has come first: only those can be chosen. */
  initData(box: tab.SummonTimesBoxTable): void {
    this.box = box;
    this.ten.active = box.ID !== SMALL_BOX;
    const cards = cardpool.getCardPoolByID(box.ID);
    const isOwned = (id: number) => Role.Instance.RoleItemAtrr.getItemCount(id) > 0;
    // Two filters instead of a sort, so that both halves keep the order of the pool.
    const sorted = [...cards.filter(isOwned), ...cards.filter((id) => !isOwned(id))];
    this.showCards(sorted, (row, hand) =>
      row.initData(hand, true, false, unpackType.Rebate, true, box.CardCount),
    );
  }

  onTenToggle(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyItemCnt, this.tentoggle.checked);
  }

  protected override confirm(cardId: number): void {
    const { box } = this;
    if (!box) return;
    // The toggle is only hidden for the small box, so its state must not count there.
    const openCount = box.ID !== SMALL_BOX && this.tentoggle.checked ? 10 : 1;
    if (summonCardManager.isEarned(box, openCount))
      Net.requestOnce(Ptl.OpenSummonCardTimesBoxReq, { cardId, boxId: box.ID, openCount });
    else ShowTipsOfCustomString(`你的兑换次数不足${openCount}次`);
  }
}
