/*
 * Lists the gifts of the week as cells in a grid and sells them. When enabled, and at the
 * manager's refresh message, it reads the current list, fits the number of cells to it, fills them
 * and starts the countdown. A tap goes to `shoppage1manager`; a purchase that is counted there
 * comes back as another refresh message.
 */
import { Component, type Label, type Node, type Prefab } from "@/engine";
import { Countdown } from "@/Logic/Utils/Countdown";
import { placeBubble, ShowTips, setTimeTXT, showItemTips } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { SP_cardNode } from "../goods/SP_cardNode";
import { shoppage1manager } from "./shoppage1manager";

/** The gifts of the week. */
export class WeekGiftNode extends Component {
  timeleft!: Label;
  /** Explains them. */
  detailNode!: Node;
  itemsNode!: Node;
  itemPrefab!: Prefab<SP_cardNode>;

  private readonly countdown = new Countdown(
    this,
    (left) => setTimeTXT(this.timeleft, left),
    () => {},
  );

  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Refresh_WeekGift_View, this.setItems, this);
  }

  override onEnable(): void {
    this.setItems();
  }

  setGiftTip(button: Node): void {
    this.detailNode.active = !this.detailNode.active;
    placeBubble(this.detailNode, button);
  }

  /**
   * Until the server's list has come, nothing is touched.
   */
  setItems(): void {
    const weekGift = shoppage1manager.getWeekGift();
    if (!weekGift) return;
    const gifts = weekGift.giftBagList;
    const cells = this.itemsNode.getAllBelow(SP_cardNode);
    // Takes the surplus out of `cells` as well: with 10 cells and 8 gifts the last two go. With
    // too few cells it removes nothing, and the loop below adds what is missing.
    for (const { node } of cells.splice(gifts.length)) node.destroy();
    while (cells.length < gifts.length) {
      const cell = this.itemPrefab.instantiate();
      this.itemsNode.addChild(cell.node);
      cells.push(cell);
    }
    for (const [i, gift] of gifts.entries()) if (cells[i]) this.showGift(cells[i], gift, i);
    this.countdown.start(weekGift.nextRefreshTime);
  }

  private showGift(cell: SP_cardNode, gift: proto.WeeklyGiftBagInfo, index: number): void {
    const { reward, free, buyTimes, maxBuyTimes, rechargeID } = gift;
    const price = tab.Data.RechargeTableByID.getValue(rechargeID)?.Price ?? 0;
    // A free gift passes -1 in place of a price; one without a row in the recharge table passes 0.
    const cash = free ? -1 : price;
    const left = maxBuyTimes - buyTimes;
    const click = () => this.buy(gift);
    const isCard = tab.Data.CardTableByID.containsKey(reward.rewardId);
    if (isCard) cell.initCard(index, reward, left, { cash, click });
    else cell.initItem(index, reward, { cash, click });
    // Cells are used again, so a card has to clear the callback that an item may have left.
    cell.newCallBack = isCard ? null : (icon) => showItemTips(reward, icon);
    cell.setCostInfo(null, left <= 0, free, cash);
    cell.setLeftTimes(left);
    cell.refreshProgress();
    cell.showBuyTimes(left, maxBuyTimes, free);
    cell.setPos();
  }

  private buy({ id, free, buyTimes, maxBuyTimes }: proto.WeeklyGiftBagInfo): void {
    // The counts are read from the gift at the tap, and `countPurchase` raises them in that same
    // object.
    if (buyTimes >= maxBuyTimes) ShowTips("AleadyBuy");
    else if (free) shoppage1manager.req_Msg_BuyWeeklyGiftBagReq();
    else shoppage1manager.toCharge(id);
  }
}
