/*
 * Holds the week's gifts and boxes as the server last sent them, and starts the purchase of gifts.
 * Answers from the server change the state first and then push a local message, at which the views
 * read the state back through the getters. The free gift is requested directly, while the others
 * are paid for with vouchers or money. The manager is replaced with the account, so no state
 * passes from one player to another.
 */
import { forEachAccount } from "@/Logic/Common/account/account";
import { checkFunctionIsOpen, checkRechargeInterfaceIsOpen } from "@/Logic/Common/CommonInterface";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { getDJQMaxBuy, openPopup } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

const { OpenFunctionName_NewShopPage1, OpenFunctionName_NewCuston } = tab.OpenFunctionName;

const FREE_GIFT = 1;

/** What the shop sells by the week. */
class ShopPage1Manager {
  /**
   * Null until the first list comes; the methods that use it do nothing until then.
   */
  private weekGift: proto.Msg_GetWeeklyGiftBagInfoRsp | null = null;
  private nextWeekRefreshTime = 0;
  private weeklyOptionalBoxed: readonly proto.OptionalBoxData[] = [];

  checkFunctionIsOpen(): boolean {
    return checkFunctionIsOpen(OpenFunctionName_NewShopPage1) && checkRechargeInterfaceIsOpen();
  }

  checkCustonOpen(): boolean {
    return checkFunctionIsOpen(OpenFunctionName_NewCuston) && checkRechargeInterfaceIsOpen();
  }

  // --- Gifts: the first is free ---

  req_Msg_GetWeeklyGiftBagInfoReq(): void {
    if (this.checkFunctionIsOpen()) Net.request(Ptl.GetWeeklyGiftBagInfoReq);
  }

  setWeekGift(gifts: proto.Msg_GetWeeklyGiftBagInfoRsp): void {
    this.weekGift = gifts;
    this.showChange();
  }

  getWeekGift(): proto.Msg_GetWeeklyGiftBagInfoRsp | null {
    return this.weekGift;
  }

  req_Msg_BuyWeeklyGiftBagReq(): void {
    // `requestOnce` drops a repeated request while the first waits for its answer, so a double tap
    // asks once.
    Net.requestOnce(Ptl.BuyWeeklyGiftBagReq, { id: FREE_GIFT });
  }

  /** With vouchers for at least one, the player chooses how many. */
  async toCharge(id: number): Promise<void> {
    // An id that isn't in the list, or a list that hasn't come, ends the purchase without a word.
    const gift = this.weekGift?.giftBagList.findLast((gift) => gift.id === id);
    if (!gift) return;
    const { rechargeID, buyTimes, maxBuyTimes, reward } = gift;
    const goods = tab.Data.RechargeTableByID.getValue(rechargeID);
    // Goods without a row in the table count as beyond the vouchers and go the way of money.
    const affordable = goods ? getDJQMaxBuy(goods.Price) : 0;
    if (affordable < 1) {
      SdkManager.Instance.sendPayStartMsg(rechargeID);
      return;
    }
    // With vouchers for 5, and 1 of 3 bought already, the player may choose up to min(5, 3 - 1) =
    // 2. That at least one is left is for the caller to check, as `WeekGiftNode` does.
    const most = Math.min(affordable, maxBuyTimes - buyTimes);
    const { rewardId, rewardCount, rewardType } = reward;
    const purchase = await openPopup("prefab/GiftBatBay");
    purchase?.setView(rechargeID, most, 0, rewardId, rewardCount, rewardType);
  }

  /** `times` more of a gift. */
  countPurchase(id: number, times: number): void {
    for (const gift of this.weekGift?.giftBagList ?? []) {
      if (gift.id !== id) continue;
      // Changes the held list in place, so the cells' click handlers, which keep these gifts, see
      // the new count.
      gift.buyTimes += times;
      if (!gift.free) Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Recharge_Success);
    }
    this.showChange();
  }

  /**
   * Call it after the state is changed: listeners run during the push and read the list at once.
   */
  private showChange(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Refresh_WeekGift_View);
    this.checkWeekRed();
  }

  checkWeekRed(): void {
    // The red dot depends on the first gift alone. An empty or missing list leaves the dot as it
    // was.
    const first = this.weekGift?.giftBagList[0];
    if (!first) return;
    const isLeft = first.buyTimes < first.maxBuyTimes;
    ReddotManager.getInstance().UpdateRedDot(RedDotType.ShopPage2_Week_Free, isLeft);
  }

  // --- The box for a card of the player's choice ---

  /** It comes with those of the main page. */
  setCustomData(info: proto.Msg_CustomizedInfoRsp): void {
    this.nextWeekRefreshTime = info.nextWeekRefreshTime;
    this.weeklyOptionalBoxed = info.weeklyOptionalBoxed;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_setNewCustomData);
  }

  getNextWeekRefreshTime(): number {
    return this.nextWeekRefreshTime;
  }

  getWeeklyOptionalBoxed(): readonly proto.OptionalBoxData[] {
    return this.weeklyOptionalBoxed;
  }
}

export let shoppage1manager: ShopPage1Manager;
// Importers see the new manager through the live binding of the export. A copy kept in a variable
// would stay with the old account.
forEachAccount(() => (shoppage1manager = new ShopPage1Manager()));
