/*
 * Asks the server for the pack of the day, keeps the answer and shows the button until the pack
 * ends. A press opens the popup and hands it the pack; a popup that is already open gets a newer
 * one by local message. The listeners are set up before the first request, so its answer finds
 * them.
 */
import { Role } from "@/Logic/Common/account/Role";
import { checkFunctionIsOpen, checkRechargeInterfaceIsOpen } from "@/Logic/Common/CommonInterface";
import { TimedButton } from "@/Logic/Main/battle/buttons/TimedButton";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** Leads to the pack that players of mobile QQ can buy at a discount each day. */
export class DiscountsButton extends TimedButton {
  private pack: proto.Msg_GetDiscountsGiftBagInfoRsp | null = null;

  override onLoad(): void {
    super.onLoad();
    Net.listen(
      Ptl.GetDiscountsGiftBagInfoRsp,
      (pack) => {
        this.pack = pack;
        // A bought or expired pack isn't announced, and a bought one gives `showUntil` an end of 0
        // instead of its own.
        const isOffered = !pack.bBought && pack.overTimes > getServerUtcTime();
        this.showUntil(pack.bBought ? 0 : pack.overTimes);
        // It may be open while the day changes.
        const { LocalMsg_NotifyRefreshEveryDayDiscountsGiftBag } = LOCAL_MESSAGE;
        if (isOffered) Net.pushLoaclMessage(LocalMsg_NotifyRefreshEveryDayDiscountsGiftBag, pack);
      },
      this,
    );
    const { LocalMsg_NotifyClosedDiscountsGiftBag } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_NotifyClosedDiscountsGiftBag, () => this.show(false), this);
    Net.keepUpToDate(askForPack, this);
  }

  override async press(): Promise<void> {
    const popup = await openPopup("prefab/DiscountsGiftBag");
    // The pack is null until an answer has come, and the popup may fail to open.
    if (this.pack) popup?.initData(this.pack);
  }
}

/**
 * If one of these conditions fails, nothing is asked, so no answer comes to show the button.
 */
function askForPack(): void {
  if (
    SdkManager.Instance.isShouQ() &&
    Role.Instance.IsGuideFinished() &&
    checkFunctionIsOpen(tab.OpenFunctionName.OpenFunctionName_EveryDayDiscountsGiftBag) &&
    checkRechargeInterfaceIsOpen()
  )
    Net.request(Ptl.GetDiscountsGiftBagInfoReq);
}
