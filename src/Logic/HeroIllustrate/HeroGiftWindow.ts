/*
 * Handles purchase, countdown and totals for a gift window, while the subclasses supply the gift's
 * type, its rules, its card count and its list. start draws what the manager already knows and
 * then asks the server; the answer comes back as a message that runs showGift again. Subclasses
 * that override onLoad or start must call the base method, or the listener or the first drawing is
 * lost.
 */
import type { Label, Node, RichText } from "@/engine";
import { getFormatPrice, getServerUtcTime, setTimeTXT } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { textRule } from "@/Logic/Utils/TextRule";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { heroIllustrateManager } from "./HeroIllustrateManager";

const { ItemQuality_Golden, ItemQuality_Violet } = tab.ItemQuality;

/** What the windows of all hero gifts have in common: the purchase, the time left, the totals. */
export abstract class HeroGiftWindow extends PopLayer {
  btnCharge!: Node;
  price!: Label;
  /** Stands in the button's place once the gift is bought. */
  czjj_yijiesuo!: Node;
  /** Never shown: it only puts the time into words. */
  lb0!: Label;
  lbcd!: RichText;
  goldnumber!: Label;
  violetnumber!: Label;

  protected abstract readonly type: tab.HeroGiftType;
  protected abstract readonly rules: tab.HelpTitleName;

  /** How many cards of a quality the gift brings. */
  protected abstract countCards(quality: tab.ItemQuality): number;
  /** Shows what was taken, and what can be. */
  protected abstract setList(): void;

  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_HeroGiftInfoRsp, this.showGift, this);
  }

  override start(): void {
    // Drawn before the answer is in, so that the window isn't blank while the request is under
    // way.
    this.showGift();
    heroIllustrateManager.req_Msg_HeroGiftInfoReq();
    // A gift without a recharge row shows a price of 0.
    const price = tab.Data.RechargeTableByID.getValue(this.rechargeID)?.Price ?? 0;
    this.price.text = `￥ ${getFormatPrice(price)}`;
    this.goldnumber.text = this.countCards(ItemQuality_Golden);
    this.violetnumber.text = this.countCards(ItemQuality_Violet);
  }

  private get rechargeID(): number {
    return tab.Data.HeroGiftTableByID.getValue(this.type)?.RechargeID ?? 0;
  }

  protected get isBought(): boolean {
    return heroIllustrateManager.isBuy(this.type);
  }

  toCharge(): void {
    heroIllustrateManager.buyPack(this.rechargeID);
  }

  onBtnHelp(): void {
    textRule.showRule(this.rules);
  }

  private showGift(): void {
    this.setList();
    this.setButton();
    this.setCDText();
  }

  protected setButton(): void {
    this.czjj_yijiesuo.active = this.isBought;
    this.btnCharge.active = !this.isBought;
  }

  private setCDText(): void {
    // showGift may run many times while the window is open. Stopping the old countdown first keeps
    // a single one going, and leaves none once the gift is no longer bought.
    this.unschedule(this.countDown);
    if (this.isBought) {
      this.schedule(this.countDown, 1);
      // Fills in the text at once instead of leaving it to the timer.
      this.countDown();
      return;
    }
    const { HeroGiftValidPeriod } = tab.Data.GetKeyValue_ConfigTable();
    this.lbcd.text = `<color=#f1bd7e>从购买日期算起至第${HeroGiftValidPeriod}日24：00</c>（剩余奖励在活动结束后无法领取）`;
  }

  private countDown(): void {
    const left = heroIllustrateManager.getEndTime(this.type) - getServerUtcTime();
    // Asks for the gifts only when a full second has passed since the end: at 0 the text shows
    // zero, at -1 the timer stops and the request goes out. The answer then brings the window back
    // to its state before the purchase if the gift is over.
    if (left <= -1) {
      this.unschedule(this.countDown);
      heroIllustrateManager.req_Msg_HeroGiftInfoReq();
      return;
    }
    setTimeTXT(this.lb0, Math.max(0, left));
    this.lbcd.text = `剩余时间：${this.lb0.text}`;
  }
}

/** Of a quality, among rewards of all kinds. */
export function countCards(
  quality: tab.ItemQuality,
  rewards: readonly (readonly [id: number, count: number])[],
): number {
  // An id has to be in the card table and have the right quality in the item table. Two golden
  // cards with counts 2 and 3 give 5, while a golden item that is no card adds nothing.
  const { CardTableByID, ItemTableByID } = tab.Data;
  return rewards
    .filter(([id]) => CardTableByID.containsKey(id))
    .filter(([id]) => ItemTableByID.getValue(id)?.Quality === quality)
    .reduce((sum, [, count]) => sum + count, 0);
}
