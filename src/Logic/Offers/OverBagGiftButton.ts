/*
 * Shows a button while the server lists at least one known gift, and flags it until the player has
 * pressed it that day. Each reply sets the button, starts a countdown to the next end and looks
 * for a newly granted gift, which opens the popup unasked. The time of the last press is kept in
 * local data.
 */
import { TimedButton } from "@/Logic/Main/battle/buttons/TimedButton";
import { lobbyNews } from "@/Logic/Main/lobbyNews";
import { offerInTurn } from "@/Logic/Main/offerInTurn";
import { getLocalData, getServerUtcTime, serverDate, setLocalData } from "@/Logic/Utils/GameUtils";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { isKnownOverBagGift, OverBagGiftLayer_key } from "./overBagGifts";

/** Leads to gifts that are offered for a while once the player meets their condition. */
export class OverBagGiftButton extends TimedButton {
  override onLoad(): void {
    super.onLoad();
    Net.listen(Ptl.OverBagGiftRsp, this.setOverBagGifts, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.PushOverBagGift, this.showNews, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.OverBagGiftLayer_Hide, () => this.show(false), this);
    Net.keepUpToDate(askForOverBagGifts, this);
  }

  private setOverBagGifts({ bagGifts }: proto.Msg_OverBagGiftRsp): void {
    this.show(bagGifts.some(isKnownOverBagGift));
    this.dot.setFlag("unseen", !hasLookedToday());
    const ends = bagGifts.map(({ endUTC }) => endUTC);
    // Ends of 500 and 300 count down to 300, after which the list is asked for again. Math.min of
    // nothing is Infinity, hence the test for an empty list.
    if (ends.length > 0) this.countDown(Math.min(...ends), askForOverBagGifts);
    this.showNews();
  }

  /** What has just been offered opens by itself. */
  private showNews(): void {
    const isDue = () => lobbyNews.pushOverBagGift !== null && this.isAllowed();
    if (isDue()) offerInTurn("prefab/OverBagGiftLayer", { isDue });
  }

  override press(): void {
    super.press();
    // Kept in seconds of server time; hasLookedToday reads it back.
    setLocalData(OverBagGiftLayer_key, String(getServerUtcTime()), true);
  }
}

const askForOverBagGifts = (): void => Net.request(Ptl.OverBagGiftReq);

function hasLookedToday(): boolean {
  // Without a stored time parseInt gives NaN, and NaN > 0 is false, so the player counts as not
  // having looked.
  const lookedAt = Number.parseInt(getLocalData(OverBagGiftLayer_key, "", true), 10);
  return lookedAt > 0 && new Date(lookedAt * 1000).toDateString() === serverDate().toDateString();
}
