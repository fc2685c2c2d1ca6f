/*
 * Shows a set of gift bags that lasts until a given time or until the player swaps it for an
 * advert. `showGifts` is the centre: it keeps the server's record, fills the cells and starts the
 * countdown, whose end asks for the next record. A refresh comes back through the same method,
 * while a purchase just changes the record that is held.
 */
import type { Label, Node } from "@/engine";
import {
  checkFunctionIsOpen,
  checkRechargeInterfaceIsOpen,
  earnByAdvert,
} from "@/Logic/Common/CommonInterface";
import { Countdown } from "@/Logic/Utils/Countdown";
import { ShowTips, ShowTipsOfCustomString, setTimeTXT } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { specialSelectBagGift } from "../offers/specialSelectBagGift";
import { shopMainManager } from "../ShopMainManager";
import { ShopSection } from "./ShopSection";

const { OpenFunctionName_PickedGiftBag } = tab.OpenFunctionName;
const { AdvertPosType_PickedGiftBagAdFresh } = tab.AdvertPosType;

/** Gift bags around a card, others after an advert. */
export class PickedGiftBags extends ShopSection {
  PickedGifgBagCards!: readonly specialSelectBagGift[];
  PickedGifgBagTimeLeft!: Label;
  /** The button; below it, how many refreshes are left. */
  PickedGifgBagRefresh!: Node;
  PickedGifgBagRefreshTimes!: Label;

  /**
   * The last set received; null until the first answer, which reads as no gifts and no refreshes
   * used.
   */
  private record: proto.Msg_GetPickedGiftBagInfoRsp | null = null;

  /**
   * At zero it asks for the gifts again, and the answer starts it anew through `showGifts`.
   */
  private readonly countdown = new Countdown(
    this,
    (left) => setTimeTXT(this.PickedGifgBagTimeLeft, left),
    () => Net.request(Ptl.GetPickedGiftBagInfoReq),
  );

  override listen(): void {
    Net.listen(Ptl.GetPickedGiftBagInfoRsp, this.showGifts, this);
    Net.listen(Ptl.RefreshPickedGiftBagRsp, this.onRefreshed, this);
    Net.listen(Ptl.BuyPickedGiftBagRsp, this.count, this);
  }

  showGifts(record: proto.Msg_GetPickedGiftBagInfoRsp): void {
    this.record = record;
    const { GiftBags, AdvRefreshTimes, ResetUTC } = record;
    this.node.active =
      checkRechargeInterfaceIsOpen() && checkFunctionIsOpen(OpenFunctionName_PickedGiftBag);
    // Stopped before the early return, or a section that has just been hidden would go on counting
    // and asking.
    this.countdown.stop();
    if (!this.node.active) return;
    for (const [i, cell] of this.PickedGifgBagCards.entries()) {
      const gift = GiftBags[i];
      // With fewer gifts than cells, the cells left over are hidden.
      cell.node.active = gift !== undefined;
      if (gift) cell.initCard(gift);
    }
    const { PickedGiftBagMaxRefreshTimes: most } = tab.Data.GetKeyValue_ConfigTable();
    // The server counts refreshes used, the label those left: 2 used of 5 reads "3/5".
    this.PickedGifgBagRefreshTimes.text = `${most - AdvRefreshTimes}/${most}`;
    this.PickedGifgBagRefresh.grey = AdvRefreshTimes >= most;
    this.countdown.start(ResetUTC);
  }

  /**
   * Raises the bought count in the record held here, so a purchase needs no new request for the
   * gifts. A failed one changes nothing.
   */
  private count({ result, giftBagID }: proto.Msg_BuyPickedGiftBagRsp): void {
    if (result !== proto.Msg_BuyPickedGiftBagRsp.ErrorCode.Succeed) return;
    for (const gift of this.record?.GiftBags ?? [])
      if (gift.GiftID === giftBagID) gift.BuyedTimes++;
    for (const cell of this.PickedGifgBagCards) cell.setCostInfo();
  }

  /**
   * Checks the limit before the advert, so that none is watched in vain.
   */
  videoPickedRefreshClick(): void {
    const used = this.record?.AdvRefreshTimes ?? 0;
    if (used >= tab.Data.GetKeyValue_ConfigTable().PickedGiftBagMaxRefreshTimes)
      ShowTips("LeftTimesNotEnough");
    else
      earnByAdvert(AdvertPosType_PickedGiftBagAdFresh, () =>
        Net.requestOnce(Ptl.RefreshPickedGiftBagReq),
      );
  }

  videoPickedExploreClick(): void {
    ShowTipsOfCustomString("每隔24小时会刷新商品");
  }

  private onRefreshed(refresh: proto.Msg_RefreshPickedGiftBagRsp): void {
    const { result, GiftBags, AdvRefreshTimes, ResetUTC, Customized, OutSummonGift } = refresh;
    if (result !== proto.Msg_RefreshPickedGiftBagRsp.ErrorCode.Succeed) {
      ShowTipsOfCustomString("次数不足");
      return;
    }
    // The answer carries the same three fields as the ordinary one, so it is put into that form
    // and shown the same way, with a new countdown.
    this.showGifts(new proto.Msg_GetPickedGiftBagInfoRsp({ GiftBags, AdvRefreshTimes, ResetUTC }));
    // A refresh can also bring a customized box or a summon gift; their own data is then asked
    // for.
    if (Customized) Net.request(Ptl.CustomizedInfoReq);
    if (OutSummonGift) shopMainManager.req_Msg_SummonGiftInfoReq();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_TodayAD_Check_ADTicket);
  }
}
