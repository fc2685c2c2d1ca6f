/*
 * Fills the slots of the daily specials from the shop data, sells them and swaps them for others
 * after an advert. Role.Instance.shopData is the shared state: purchases look the slot up there,
 * and a successful refresh is written there before render draws everything again. Cards and items
 * take separate ways to buy, but both end in a BuyShopGoodsReq or in a popup that asks first. One
 * countdown leads to the next set of goods, the other to the next advert.
 */
import type { Label, Node } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { earnByAdvert } from "@/Logic/Common/CommonInterface";
import { Countdown } from "@/Logic/Utils/Countdown";
import {
  getFormatString,
  getServerUtcTime,
  getTip,
  openPopup,
  ShowTips,
  ShowTipsOfCustomString,
  setTextTime_3,
  setTimeTXT,
} from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { canPay } from "../canPay";
import { GoodsView } from "../confirm/ShopGetItem";
import type { SP_cardNode } from "../goods/SP_cardNode";
import { ShopMain } from "../ShopMain";
import { ShopSection } from "./ShopSection";

const { Special } = proto.ShopGoodsType;
const { RewardType_BoxType, RewardType_BoxGroupType } = tab.RewardType;
const { AdvertPosType_RefreshEveryDaySpecialOfferShop } = tab.AdvertPosType;

/** Always open, and free: nobody is asked before it is taken. */
const FREE_SLOT = 0;

/** Something new each day, and the first of it for free. */
export class DailySpecials extends ShopSection {
  /** By slot. */
  cells!: readonly SP_cardNode[];

  refreshTimeRow!: Node;
  timeleft!: Label;
  tipstxt!: Label;
  m_videobtn!: Node;
  refreshadv_times!: Label;
  /** Until an advert may bring others again. */
  avdtimeleft!: Label;

  private readonly untilNew = new Countdown(
    this,
    (left) => setTimeTXT(this.timeleft, left),
    () => {
      // The row stays hidden while the new data is on its way; render shows it again and restarts
      // the countdown.
      this.refreshTimeRow.active = false;
      Net.request(Ptl.GetShopInfoReq);
    },
  );
  /**
   * At zero the labels just swap back. No request is needed, because a tap compares the server
   * time itself.
   */
  private readonly untilAdvert = new Countdown(
    this,
    (left) => setTextTime_3(this.avdtimeleft, left),
    () => this.showPause(false),
  );

  override listen(): void {
    Net.listen(Ptl.FreeRefreshSpecialGoodsRsp, this.onRefreshed, this);
  }

  override render(shop: proto.Msg_GetShopInfoRsp): void {
    this.node.active = true;
    const { ShopSpecialUnlockRankScore } = tab.Data.GetKeyValue_ConfigTable();
    for (const [slot, cell] of this.cells.entries()) {
      const special = shop.specialList[slot];
      // A slot without an entry in the config asks for grade 0. The grade is also handed to a cell
      // that has no goods, so its locked view can be drawn.
      const unlockGrade = ShopSpecialUnlockRankScore[slot] ?? 0;
      if (special) this.fill(cell, slot, special, unlockGrade);
      else cell.unlockView(unlockGrade);
    }
    this.refreshTimeRow.active = true;
    this.untilNew.start(shop.specialNextRefreshTime);
    this.showRefreshes(shop);
  }

  private fill(
    cell: SP_cardNode,
    slot: number,
    { goods, cost, leftBuyTimes }: proto.EveryDaySpecialShop,
    unlockGrade: number,
  ): void {
    const isFreeSlot = slot === FREE_SLOT;
    // The best grade ever reached counts, and reaching the limit is enough: with an unlockGrade of
    // 5, a player at 4 is locked out and one at 5 is not.
    const offer = {
      cost,
      isFreeSlot,
      unlockGrade,
      locked: Role.Instance.RoleHistoryMaxRankLv < unlockGrade,
    };
    cell.setCheckRed(isFreeSlot);
    // The reward id alone decides the kind of cell: an id found in the card table gives a card
    // with buyCard behind it, any other an item with buyItem.
    if (tab.Data.CardTableByID.containsKey(goods.rewardId)) {
      const click = (index: number, left: number) => this.buyCard(index, left);
      cell.initCard(slot, goods, leftBuyTimes, { ...offer, click });
      return;
    }
    const click = (index: number, left: number, node: Node) => this.buyItem(index, left, node);
    cell.setLeftTimesSimple(leftBuyTimes);
    cell.initItem(slot, goods, { ...offer, cash: -1, click });
    cell.setLeftTimes(leftBuyTimes);
  }

  // --- Purchases ---

  private async buyItem(slot: number, left: number, cell: Node): Promise<void> {
    // Looked up at the tap and not captured in fill, so the price and goods are those of the
    // current list. Without shop data the tap does nothing.
    const special = Role.Instance.shopData?.specialList[slot];
    if (!special) return;
    if (left <= 0) {
      ShowTips("AleadyGet");
      return;
    }
    const { rewardType, rewardId } = special.goods;
    const isGroup = rewardType === RewardType_BoxGroupType;
    // Goods that are not boxes are bought straight away if canPay agrees. Boxes outside the free
    // slot show their contents first, and the purchase waits for that popup's callback.
    if (!isGroup && rewardType !== RewardType_BoxType) {
      if (!canPay(special.cost)) return;
      // Must be stored before the purchase starts, since the position is shared through ShopMain
      // and not sent along with the request.
      ShopMain.oripos = cell.toWorld();
      this.buy(slot, 0);
    } else if (slot === FREE_SLOT) this.buy(slot, 1);
    else {
      const tips = await openPopup("prefab/shopboxTipslayer");
      if (isGroup) tips?.setViewbyGroupID(rewardId, special.cost, 1);
      else tips?.justPreviewBoxInfoById(rewardId, rewardType, special.cost);
      // If no popup came back, no callback is set and nothing is bought.
      tips?.setcallback(() => this.buy(slot, 1));
    }
  }

  private async buyCard(slot: number, left: number): Promise<void> {
    const special = Role.Instance.shopData?.specialList[slot];
    if (!special) return;
    if (left <= 0) ShowTips("AleadyGet");
    else if (slot === FREE_SLOT) this.buy(slot, 1);
    else {
      const question = await openPopup("prefab/ShopGetLayer");
      // Here the popup receives slot and Special, which are the same two values that buy sends, so
      // it can name the goods on its own. A missing cost becomes null.
      question?.setShopView(special.goods, special.cost ?? null, slot, GoodsView.Card, Special);
    }
  }

  private buy(index: number, showsAs: typeof ShopMain.sBuyType): void {
    // Set ahead of the request so that the shared value already belongs to this purchase when the
    // answer arrives.
    ShopMain.sBuyType = showsAs;
    Net.requestOnce(Ptl.BuyShopGoodsReq, { index, buyType: Special });
  }

  /** One of a slot was bought. */
  sold(index: number): void {
    const special = Role.Instance.shopData?.specialList[index];
    // Lowers the count in the shared data first and passes the result on: 1 left becomes 0 in both
    // places, and the next tap is answered with AleadyGet if the cell hands that 0 back.
    if (special) this.cells[index]?.setLeftTimes(--special.leftBuyTimes);
  }

  // --- Others for an advert ---

  private showRefreshes(shop: proto.Msg_GetShopInfoRsp): void {
    const { specialNextFreeRefreshTime: next, specialFreeRefreshLeftTimes: left } = shop;
    const { ShopSpecialRefreshCount, ShopSpecial6PosRefreshCount } =
      tab.Data.GetKeyValue_ConfigTable();
    // A wait is shown just while there are refreshes to wait for. With 2 left and the next one 60
    // seconds ahead the countdown runs; with 0 left the count is shown instead, and the button
    // turns grey.
    const isPause = left > 0 && next > getServerUtcTime();
    this.showPause(isPause);
    if (isPause) this.untilAdvert.start(next);
    else this.untilAdvert.stop();
    this.refreshadv_times.text = `${left}/${ShopSpecialRefreshCount}`;
    this.m_videobtn.grey = left <= 0;
    this.tipstxt.text = getFormatString(
      getTip("ShopRefreshTimesTips"),
      shop.specialSixRefreshTimes,
      ShopSpecial6PosRefreshCount,
    );
  }

  private showPause(isPause: boolean): void {
    this.avdtimeleft.node.active = isPause;
    this.refreshadv_times.node.active = !isPause;
  }

  /**
   * Having none left is checked before the wait, so a player with 0 left sees LeftTimesNotEnough
   * even during a pause. The request is sent from the callback given to earnByAdvert, not at the
   * tap.
   */
  videoBtnRefreshClick(): void {
    const { shopData } = Role.Instance;
    if (!shopData) return;
    const { specialNextFreeRefreshTime: next, specialFreeRefreshLeftTimes: left } = shopData;
    if (left <= 0) ShowTips("LeftTimesNotEnough");
    else if (getServerUtcTime() < next) ShowTips("InCD");
    else
      earnByAdvert(AdvertPosType_RefreshEveryDaySpecialOfferShop, () =>
        Net.requestOnce(Ptl.FreeRefreshSpecialGoodsReq),
      );
  }

  private onRefreshed(refresh: proto.Msg_FreeRefreshSpecialGoodsRsp): void {
    const { shopData } = Role.Instance;
    if (refresh.result !== proto.CommonErrorCode.Succeed) ShowTipsOfCustomString("刷新错误");
    else if (shopData) {
      // The reply holds just these four values. They are merged into the shop data so that render,
      // which needs the whole of it, can also restart the daily countdown from the unchanged
      // specialNextRefreshTime.
      shopData.specialFreeRefreshLeftTimes = refresh.leftTimes;
      shopData.specialNextFreeRefreshTime = refresh.nextRefreshTime;
      shopData.specialList = refresh.specialList;
      shopData.specialSixRefreshTimes = refresh.specialSixRefreshTimes;
      this.render(shopData);
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_TodayAD_Check_ADTicket);
    }
  }
}
