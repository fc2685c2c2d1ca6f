/*
 * Shows a button while the one-yuan offer is open and not yet bought. The server's reply is kept
 * in offer, which decides whether the button shows, whether the popup may open unasked, and what
 * fill passes to it. The popup opens unasked once, remembered by a mark in local data, and by a
 * press as often as the player likes.
 */
import { Role } from "@/Logic/Common/account/Role";
import { checkFunctionIsOpen, checkRechargeInterfaceIsOpen } from "@/Logic/Common/CommonInterface";
import { TimedButton } from "@/Logic/Main/battle/buttons/TimedButton";
import { offerInTurn } from "@/Logic/Main/offerInTurn";
import { getLocalData, getServerUtcTime, openPopup, setLocalData } from "@/Logic/Utils/GameUtils";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

const SHOWN = "one_yuan_2_buy_";

/** Leads to what costs one yuan, once. */
export class OneYuanButton extends TimedButton {
  private offer: proto.Msg_GetOneYuanToBuyInfoRsp | null = null;

  override onLoad(): void {
    super.onLoad();
    Net.listen(
      Ptl.GetOneYuanToBuyInfoRsp,
      (offer) => {
        this.offer = offer;
        // A bought offer gets the end time 0, which is long past, so no time is left for it.
        this.showUntil(offer.buy ? 0 : offer.overTimes);
        this.showOnce();
      },
      this,
    );
    const { LocalMsg_NotifyClosedOneYuan2Buy } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_NotifyClosedOneYuan2Buy, () => this.show(false), this);
    // What was paid for may have come unheard.
    Net.keepUpToDate(askForOffer, this);
  }

  private isOffered(): boolean {
    return this.offer !== null && !this.offer.buy && this.offer.overTimes > getServerUtcTime();
  }

  /** It opens by itself a single time. */
  private async showOnce(): Promise<void> {
    // The offer must be open, the config must allow the popup and the stored mark must still be
    // empty. It is a function so that offerInTurn can test it again.
    const isDue = () =>
      this.isOffered() &&
      tab.Data.GetKeyValue_ConfigTable().AutoPopOneYuanToBuy > 0 &&
      getLocalData(SHOWN, "", true) === "";
    if (!isDue()) return;
    const popup = await offerInTurn("prefab/OneYuanToBuy", { isDue });
    if (!popup) return;
    // Written only once the popup has come, so a failed turn does not use up the single showing.
    setLocalData(SHOWN, "opened", true);
    this.fill(popup);
  }

  override async press(): Promise<void> {
    this.fill(await openPopup("prefab/OneYuanToBuy"));
  }

  private fill(popup: Awaited<ReturnType<typeof openPopup<"prefab/OneYuanToBuy">>>): void {
    // Does nothing before the first reply or when no popup was opened.
    if (this.offer) popup?.initData(this.offer.buy, this.offer.overTimes, this.offer.rewardList);
  }
}

/**
 * While one of these conditions fails nothing is asked, so without an earlier reply offer stays
 * null and isOffered stays false.
 */
function askForOffer(): void {
  if (
    Role.Instance.IsGuideFinished() &&
    checkFunctionIsOpen(tab.OpenFunctionName.OpenFunctionName_OneYuanToBuy) &&
    checkRechargeInterfaceIsOpen()
  )
    Net.request(Ptl.GetOneYuanToBuyInfoReq);
}
