/*
 * Keeps the list of running gift offers and derives the button, its dot and its countdown from it.
 * Answers and pushes from the server both pass through one method that sorts the list and restarts
 * the countdown. The popup opens by itself only while a shared flag marks an offer as new, and a
 * press opens it regardless of that flag.
 */
import { FunctionDataManager } from "@/Logic/Main/FunctionDataManager";
import { openInTurn } from "@/Logic/Main/openInTurn";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { TimedButton } from "./TimedButton";

/** The state of a gift that can be taken or bought. */
const AVAILABLE = 1;

/** Leads to chains of gifts, some free, that are offered for a while. */
export class LimitBagGiftButton extends TimedButton {
  private gifts: readonly proto.LimitedTimeGiftInfo[] = [];

  override onLoad(): void {
    super.onLoad();
    Net.listen(
      Ptl.GetLimitedTimeGiftDataRsp,
      ({ data }) => {
        this.setLimitBagGiftNode(data);
        this.checkLimitBagGift();
      },
      this,
    );
    Net.listen(
      Ptl.NewLimitedTimeGiftRewardPush,
      ({ newGift }) => {
        // A new gift replaces the one of its own type, so each push leaves a single entry for that
        // type.
        const others = this.gifts.filter(({ giftType }) => giftType !== newGift.giftType);
        this.setLimitBagGiftNode([...others, newGift]);
        FunctionDataManager.Instance.isShowLimitGift = true;
      },
      this,
    );
    const { LocalMsg_LimitBagGiftOpen, LocalMsg_LimitBagGiftGet } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_LimitBagGiftOpen, this.checkLimitBagGift, this);
    Net.listenLoaclMessage(
      LocalMsg_LimitBagGiftGet,
      () => this.setLimitBagGiftNode(this.gifts),
      this,
    );
  }

  private setLimitBagGiftNode(gifts: readonly proto.LimitedTimeGiftInfo[]): void {
    // Sorts a copy, as sorting works in place. The offer that ends first leads and sets the
    // countdown; the type settles ties.
    this.gifts = [...gifts].sort((a, b) => a.endTimeUtc - b.endTimeUtc || a.giftType - b.giftType);
    const [first] = this.gifts;
    // Set before the return below, so that an empty list also clears the dot.
    this.dot.setFlag("free", this.gifts.some(hasFreeGift));
    this.show(first !== undefined);
    if (!first) return;
    // When the first offer runs out, the button hides and the server is asked which ones remain. A
    // countdown that can't start means the end has already passed.
    const isOver = !this.countDown(first.endTimeUtc, () => {
      this.show(false);
      Net.request(Ptl.GetLimitedTimeGiftDataReq);
    });
    if (isOver) this.show(false);
  }

  /** Opens by itself after a new offer. */
  private async checkLimitBagGift(): Promise<void> {
    const offers = FunctionDataManager.Instance;
    const isDue = () => offers.isShowLimitGift && this.isAllowed();
    if (!isDue()) return;
    const popup = await openInTurn("prefab/LimitBagGift", { isDue });
    if (!popup) return;
    // Cleared only once the popup is there, so an offer that couldn't open stays marked as new.
    offers.isShowLimitGift = false;
    popup.setView(this.gifts);
  }

  override async press(): Promise<void> {
    const popup = await openPopup("prefab/LimitBagGift");
    popup?.setView(this.gifts);
  }
}

/** Of a chain, the first gift that can be had decides. */
function hasFreeGift({ giftStatus }: proto.LimitedTimeGiftInfo): boolean {
  // The status holds pairs of gift ID and state. If no pair is available, the empty list leaves
  // the ID undefined and the answer is no.
  const [id] = [...giftStatus].find(([, state]) => state === AVAILABLE) ?? [];
  return id !== undefined && tab.Data.LimitedTimeGiftTableByID.getValue(id)?.LTRechargeID === 0;
}
