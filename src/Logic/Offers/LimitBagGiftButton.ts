/*
 * Shows a button while GiftChains lists a chain, flags it when a gift is free and counts down to
 * the end of the first chain. Server replies and local messages set it anew, and some of them also
 * try to open the popup unasked. That happens only while isShowLimitGift is set, and the flag is
 * cleared once the popup is there.
 */
import { TimedButton } from "@/Logic/Main/battle/buttons/TimedButton";
import { FunctionDataManager } from "@/Logic/Main/FunctionDataManager";
import { offerInTurn } from "@/Logic/Main/offerInTurn";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { GiftChains, hasFreeGift } from "./GiftChains";

/** Leads to chains of gifts, some free, that are offered for a while. */
export class LimitBagGiftButton extends TimedButton {
  override onLoad(): void {
    super.onLoad();
    Net.listen(
      Ptl.GetLimitedTimeGiftDataRsp,
      () => {
        this.setLimitBagGiftNode();
        this.checkLimitBagGift();
      },
      this,
    );
    Net.listen(Ptl.NewLimitedTimeGiftRewardPush, this.setLimitBagGiftNode, this);
    const { LocalMsg_LimitBagGiftOpen, LocalMsg_LimitBagGiftGet } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_LimitBagGiftOpen, this.checkLimitBagGift, this);
    Net.listenLoaclMessage(LocalMsg_LimitBagGiftGet, this.setLimitBagGiftNode, this);
    Net.keepUpToDate(askForGifts, this);
  }

  private setLimitBagGiftNode(): void {
    const { list } = GiftChains.getInstance();
    const [first] = list;
    this.dot.setFlag("free", list.some(hasFreeGift));
    this.show(first !== undefined);
    if (!first) return;
    // A false result means that no time is left, so the button hides at once. If the time runs out
    // later, the callback hides it and asks for the gifts again; the reply comes back to this
    // method.
    const isOver = !this.countDown(first.endTimeUtc, () => {
      this.show(false);
      askForGifts();
    });
    if (isOver) this.show(false);
  }

  /** Opens by itself after a new offer. */
  private async checkLimitBagGift(): Promise<void> {
    const offers = FunctionDataManager.Instance;
    const isLeft = () => GiftChains.getInstance().list.length > 0;
    const isDue = () => offers.isShowLimitGift && isLeft() && this.isAllowed();
    if (!isDue()) return;
    // The condition goes along as a function, so it can be tested again with the values of that
    // moment.
    const popup = await offerInTurn("prefab/LimitBagGift", { isDue });
    if (!popup) return;
    // Cleared only after the popup has come, so a turn that yields none leaves the offer due for
    // the next message.
    offers.isShowLimitGift = false;
    popup.setView();
  }

  override async press(): Promise<void> {
    const popup = await openPopup("prefab/LimitBagGift");
    popup?.setView();
  }
}

const askForGifts = (): void => Net.request(Ptl.GetLimitedTimeGiftDataReq);
