/*
 * Runs the shop's screen: it asks the server for the goods, passes the answer to the sections,
 * switches pages, scrolls to a section on request and shows what a purchase brought. `onLoad`
 * registers the listeners, `ask` sends the requests, and `showGoods` stores the answer and renders
 * the sections from it. Purchases return through `onBought`, which reads the static `sBuyType` and
 * `oripos` that were set before buying. Tabs and jumps both end in `onToggleFunc`, which makes the
 * visible page agree with the checked tab.
 */
import type { Prefab } from "@/engine";
import { Component, LayoutBox, type Node, type ScrollView, type Toggle, type Vec2 } from "@/engine";
import { musicMessage } from "@/Logic/BattleMusic/MusicMessage";
import { atStart } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import { ShopItemType } from "@/Logic/Common/CommonInterface";
import type { StarAndValueTip } from "@/Logic/Common/items/StarAndValueTip";
import type { RedDot } from "@/Logic/Common/redDots/RedDot";
import { RedDotType } from "@/Logic/Common/redDots/RedDotType";
import { heroIllustrateManager } from "@/Logic/HeroIllustrate/HeroIllustrateManager";
import type { HeroillShopNode } from "@/Logic/HeroIllustrate/HeroillShopNode";
import {
  flyDemond,
  flyGold,
  placeBubble,
  popRewardLayer_Ex,
  ShowTips,
} from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import type { PayloadOf } from "@/Protocol/LocalPayload";
import { Net } from "@/Protocol/Net";
import { Analytics, CAEvtID, CAEvtName } from "@/Update/Analytics";
import type { NewSummonGiftNodeItem } from "./offers/NewSummonGiftNodeItem";
import type { ShopPeakMatchNode } from "./peakMatch/ShopPeakMatchNode";
import { shopMainManager } from "./ShopMainManager";
import { ShopToggle } from "./ShopToggle";
import type { CustomizedBoxes } from "./sections/CustomizedBoxes";
import type { DailySpecials } from "./sections/DailySpecials";
import type { Diamonds } from "./sections/Diamonds";
import type { Emotes } from "./sections/Emotes";
import type { FixedPriceGoods } from "./sections/FixedPriceGoods";
import type { GiftBags } from "./sections/GiftBags";
import type { GoldPacks } from "./sections/GoldPacks";
import type { LifelongCard } from "./sections/LifelongCard";
import type { LotteryBoxes } from "./sections/LotteryBoxes";
import type { PaidCards } from "./sections/PaidCards";
import type { PickedGiftBags } from "./sections/PickedGiftBags";
import type { SeasonMap } from "./sections/SeasonMap";
import type { ShenhaoGiftNode } from "./sections/ShenhaoGiftNode";
import type { ShopSection } from "./sections/ShopSection";
import { shoppage1manager } from "./weekly/shoppage1manager";

/**
 * These two ids decide in `flyMoney` which kind of money flies; a reward with another id doesn't
 * fly.
 */
const { CTI_Gold, CTI_Diamond } = proto.ConstItemID;
const { ShopGoodsType } = proto;

/** Bursts of stars. */
const GOLD_STARS = 20032;
const DIAMOND_STARS = 20033;

/** The lobby's shop: its pages, and the way to each part of them. */
export class ShopMain extends Component {
  /** Where bought money starts its flight, in the scene's space. */
  static oripos: Vec2;
  /** How the next purchase shows: 0 flies, 1 opens the rewards, 2 leaves it to fixed-price goods. */
  static sBuyType: 0 | 1 | 2;

  /**
   * The fields from here to `node_reward_ret` are filled from the object that the layout returns,
   * under the same names. Renaming one here means renaming it there.
   */
  scroll_view!: ScrollView;
  tog0!: Toggle;
  tog1!: Toggle;
  tog2!: Toggle;
  tog3!: Toggle;
  togPeakMatch!: Toggle;
  tog0Node!: Node;
  tog1Node!: Node;
  tog2Node!: Node;
  tog3Node!: Node;
  togPeakMtchNode!: Node;
  peakMatchStore!: ShopPeakMatchNode;
  musicNode!: Node;
  reddot_tog1!: RedDot;

  dailySpecials!: DailySpecials;
  giftBags!: GiftBags;
  lotteryBoxes!: LotteryBoxes;
  diamonds!: Diamonds;
  pickedGiftBags!: PickedGiftBags;
  fixedPriceGoods!: FixedPriceGoods;
  customizedBoxes!: CustomizedBoxes;
  goldPacks!: GoldPacks;
  lifelongCard!: LifelongCard;
  paidCards!: PaidCards;
  emotes!: Emotes;
  seasonMap!: SeasonMap;
  shenhaoGift!: ShenhaoGiftNode;
  summonGifts!: readonly NewSummonGiftNodeItem[];
  heroGiftNode!: Node;
  heroGiftPrefab!: Prefab<HeroillShopNode>;

  everyday_tipsnode!: Node;
  node_gift_bag_help_tip!: Node;
  node_emotion_help_tip!: Node;
  /** How much money a purchase has brought. */
  node_reward_ret!: StarAndValueTip;

  /**
   * Wires the screen up once. The listeners stand before `keepUpToDate`, so an answer to `ask`
   * finds `showGoods` and the sections ready.
   */
  override onLoad(): void {
    // In the capture phase the shop hears of a touch before its children do, so an old bubble is
    // gone by the time a button opens a new one.
    this.node.on("capture:touch-start", this.onTouchBegan, this);
    // The lobby tells of touches beside the page, too.
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyClosedBoxTips, this.hideHelp, this);
    this.listenToJumps();
    // Sections register their own listeners here, ahead of their first `render`.
    for (const section of this.sections) section.listen();
    Net.listen(Ptl.GetShopInfoRsp, this.showGoods, this);
    Net.listen(Ptl.BuyShopGoodsRsp, this.onBought, this);
    // A higher grade opens sections; a new season's first one has other boxes.
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_RoleGradeChanged, this.ask, this);
    this.reddot_tog1.watch(RedDotType.ShopPage2_Week_Free);

    // Also hides the places, which stay empty until the manager's `setView` fills them.
    shopMainManager.setNode(this.summonGifts);
    heroIllustrateManager.addShopNode(this.heroGiftNode, this.heroGiftPrefab);
    musicMessage.setShopNode(this.musicNode);
    // Has `ask` repeated when a new day begins and when the connection is back, since what is on
    // screen may be out of date by then.
    Net.keepUpToDate(this.ask, this);
    // The list of activities was here before this screen.
    if (shopMainManager.checkData) Net.pushLoaclMessage(LOCAL_MESSAGE.Activity_DataReached);
  }

  /**
   * Both managers outlive this screen. Without this they would keep nodes that have been destroyed
   * and write to them on the next update.
   */
  override onDestroy(): void {
    shopMainManager.deleteNode();
    musicMessage.deleteNode();
  }

  /** In the order in which they are drawn. */
  private get sections(): readonly ShopSection[] {
    // `onLoad` and `showGoods` both walk this list, so a new section has to be entered here or it
    // will neither listen nor be rendered. It is built anew at each reading, after the layout has
    // filled the fields.
    return [
      this.dailySpecials,
      this.diamonds,
      this.goldPacks,
      this.fixedPriceGoods,
      this.giftBags,
      this.pickedGiftBags,
      this.lotteryBoxes,
      this.customizedBoxes,
      this.lifelongCard,
      this.paidCards,
      this.emotes,
      this.seasonMap,
      this.shenhaoGift,
    ];
  }

  // --- What is asked for ---

  getShopInfo(): void {
    Net.request(Ptl.GetShopInfoReq);
  }

  getGiftBagInfo(): void {
    Net.request(Ptl.GetGiftBagReq);
  }

  getPickedGiftBagInfo(): void {
    Net.request(Ptl.GetPickedGiftBagInfoReq);
  }

  getLotteryInfo(): void {
    Net.request(Ptl.PullCardInfoReq);
  }

  getCustomData(): void {
    Net.request(Ptl.CustomizedInfoReq);
  }

  /**
   * Sends the requests and waits for nothing. The answers come in any order through listeners: the
   * goods in `showGoods`, the rest in the sections and managers. It may run repeatedly, as it does
   * after a change of grade.
   */
  private ask(): void {
    this.getShopInfo();
    this.getLotteryInfo();
    this.getGiftBagInfo();
    this.getPickedGiftBagInfo();
    this.getCustomData();
    shopMainManager.req_Msg_SummonGiftInfoReq();
    shoppage1manager.req_Msg_GetWeeklyGiftBagInfoReq();
    musicMessage.req_Msg_OwnMusicListReq();
    musicMessage.req_Msg_ShopMusicListReq();
  }

  /**
   * The answer is stored first, so that whatever is read from `Role` during rendering is already
   * the new state. Sections are rendered afresh from the whole answer, whether it is the first or
   * a later one.
   */
  showGoods(shop: proto.Msg_GetShopInfoRsp): void {
    Role.Instance.shopData = shop;
    // Decided again with each answer, because the function may open while the shop is on screen.
    this.tog1.node.active = shoppage1manager.checkFunctionIsOpen();
    for (const section of this.sections) section.render(shop);
  }

  // --- Pages ---

  /** The lobby has put the screen on its page. */
  getInners(): void {
    this.onToggleFunc();
  }

  /** By `ShopToggle`. */
  private get pages(): readonly (readonly [Toggle, Node])[] {
    // The position in this list is the value of the enum: `ShopToggle.tog3` is 3 and finds the
    // fourth pair. Reordering either one alone sends jumps to the wrong page.
    return [
      [this.tog0, this.tog0Node],
      [this.tog1, this.tog1Node],
      [this.tog2, this.tog2Node],
      [this.tog3, this.tog3Node],
      [this.togPeakMatch, this.togPeakMtchNode],
    ];
  }

  /** Also a page whose tab is hidden. */
  selectToggle(page: ShopToggle): void {
    // A number outside the enum gives an empty pair. No tab is then checked, and the current page
    // is merely shown from its top again.
    const [toggle] = this.pages[page] ?? [];
    if (toggle) toggle.checked = true;
    this.onToggleFunc();
  }

  /**
   * Reads the tabs and brings the rest into line, so it serves clicks, jumps and the lobby alike.
   * It relies on at most one tab being checked at a time; two would show two pages on top of each
   * other.
   */
  onToggleFunc(): void {
    // A scroll from an earlier jump may still be running and would otherwise carry on over the new
    // page.
    this.scroll_view.stop();
    this.scroll_view.scrollTo("top");
    for (const [toggle, page] of this.pages) page.active = toggle.checked;
    // Three of the pages have contents that must be told they are being looked at. The other two,
    // `tog0` and `tog2`, need no signal.
    if (this.tog1.checked) Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Refresh_ShopPage2);
    else if (this.tog3.checked) Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Shop_Select_Tog3);
    else if (this.togPeakMatch.checked) this.peakMatchStore.setView();
  }

  // --- Jumps ---

  private listenToJumps(): void {
    // The message carries the number of the page, which goes straight to `selectToggle`.
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Select_ShopToggle, this.selectToggle, this);
    // Unpacked here because the payload is one object while the method takes two arguments.
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_Shop_ScrollToContentNode,
      ({ nodename, offsetY }) => this.scrollToContentNode(nodename, offsetY),
      this,
    );
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_AutoScrollAssignPos, this.scrollToItem, this);
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_AutoScrollGiftOrEvilNode,
      this.scrollToGiftBags,
      this,
    );
  }

  scrollToContentNode(name: string, offsetY: number): void {
    // A page that was just chosen fills itself first.
    this.scheduleOnce(() => {
      // Positions are read right below, so the layout is brought up to date now. Otherwise
      // `section.y` could be the place from before the page was filled.
      this.scroll_view.content?.get(LayoutBox)?.refresh();
      // The page of `togPeakMatch` isn't searched, so a name found there alone has no effect.
      const pages = [this.tog0Node, this.tog1Node, this.tog2Node, this.tog3Node];
      // `flatMap` drops the pages without such a child, and the first hit wins. An unknown name
      // leaves `section` undefined and the scroll where it was.
      const section = pages.flatMap((page) => page.child(name) ?? [])[0];
      // Pages hang from their upper edge, so a section's `y` is negative and its negation is the
      // way down. With `y` at -300 and an `offsetY` of 20 the view moves to 320 within one second.
      if (section) this.scroll_view.scrollTo({ y: offsetY - section.y }, 1);
    });
  }

  /** Whatever page the player has left the shop on. */
  private scrollToItem(target: PayloadOf<LOCAL_MESSAGE.LocalMsg_AutoScrollAssignPos>): void {
    const { ShopItemType_GoldCoin, ShopItemType_Diamond, ShopItemType_PullCard } = ShopItemType;
    const sections = new Map<number, ShopSection>([
      [ShopItemType_GoldCoin, this.goldPacks],
      [ShopItemType_Diamond, this.diamonds],
      [ShopItemType_PullCard, this.lotteryBoxes],
    ]);
    const section = target && sections.get(target.shopItem);
    if (!section) return;
    // The page is chosen before the scroll is asked for: it has to be active when its layout is
    // measured, and choosing it resets the scroll to the top.
    this.selectToggle(ShopToggle.tog0);
    this.scrollToContentNode(section.node.name, 0);
  }

  /** For buttons elsewhere that lead to the packs. */
  private scrollToGiftBags(): void {
    // Stays on the page that is open. A hidden section has no useful position, so the view then
    // rests at the top.
    const { node } = this.giftBags;
    this.scroll_view.scrollTo("top");
    if (node.active) this.scroll_view.scrollTo({ y: -node.y }, 1);
  }

  // --- Purchases ---

  private onBought(purchase: proto.Msg_BuyShopGoodsRsp): void {
    // Handles the answer to a purchase in two steps: first how the goods are shown, then which
    // section has to count down and who else is told.
    const { result, buyType, index, goods, boughtNum } = purchase;
    // A refusal ends here, so neither the stock nor the display changes.
    if (result !== proto.CommonErrorCode.Succeed) return;
    ShowTips("BuySuccess");
    if (buyType === ShopGoodsType.Gold)
      Analytics.Instance.EventSuccess(CAEvtID.EventTracking, CAEvtName.RechargeGold);
    // What was paid for with money may arrive after other purchases.
    let showsAs = ShopMain.sBuyType;
    // Two kinds of goods override the static, which by now may belong to another purchase. If it
    // says 1 and diamonds arrive, `showsAs` becomes 0 and they fly instead of opening the popup.
    if (buyType === ShopGoodsType.Diamond) showsAs = 0;
    if (buyType === ShopGoodsType.FixedCashGoods) showsAs = 2;
    // Money flies from the first reward alone. With 2 neither branch runs.
    if (showsAs === 0) this.flyMoney(goods[0]);
    else if (showsAs === 1) popRewardLayer_Ex(goods);

    const tellRecharge = () => Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Recharge_Success);
    if (buyType === ShopGoodsType.Special) {
      this.dailySpecials.sold(index);
      return;
    }
    // Diamonds end here: they have already flown, so other parts just need to hear of the
    // recharge.
    if (buyType === ShopGoodsType.Diamond) {
      this.diamonds.sold(index);
      tellRecharge();
      return;
    }
    if (buyType === ShopGoodsType.FixedCashGoods) this.fixedPriceGoods.sold(index, boughtNum);
    popRewardLayer_Ex(goods, tellRecharge);
  }

  /**
   * An empty list of goods arrives as undefined. That, like any reward other than gold or
   * diamonds, matches neither branch.
   */
  private flyMoney(goods?: proto.RewardSimpleInfo): void {
    if (goods?.rewardId === CTI_Gold) {
      flyGold(ShopMain.oripos);
      this.playRewardRetValue(goods.rewardCount, GOLD_STARS);
    } else if (goods?.rewardId === CTI_Diamond) {
      flyDemond(ShopMain.oripos);
      this.playRewardRetValue(goods.rewardCount, DIAMOND_STARS);
    }
  }

  playRewardRetValue(count: number, spineId: number): void {
    const { node } = this.node_reward_ret;
    // `oripos` is in the scene's space while the tip is a child of the shop's node, so the point
    // has to be converted or the tip would be off by the shop's own position.
    node.position = this.node.toLocal(ShopMain.oripos);
    node.active = true;
    this.node_reward_ret.playWaveLabelTip(count, spineId);
  }

  // --- Help ---

  everyDayHelpBtn(button: Node): void {
    this.showHelp(this.everyday_tipsnode, button);
  }

  onClickGiftBagHelpTip(button: Node): void {
    this.showHelp(this.node_gift_bag_help_tip, button);
  }

  onClickEmotionHelpTip(button: Node): void {
    this.showHelp(this.node_emotion_help_tip, button);
  }

  /**
   * The bubble needs no timer. It opens on a click, and the next touch anywhere hides it through
   * `hideHelp`.
   */
  private showHelp(tip: Node, button: Node): void {
    tip.active = true;
    placeBubble(tip, button);
  }

  /** Wherever a finger goes down, before what lies there hears of it. */
  onTouchBegan(): void {
    // Sent as messages and not as a call to `hideHelp`, so that bubbles outside this component can
    // close at the same touch. The shop hears the first one itself.
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyClosedBoxTips);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyClosedItemTips);
  }

  private hideHelp(): void {
    const { everyday_tipsnode, node_gift_bag_help_tip, node_emotion_help_tip } = this;
    // Hides the three without asking which is open; for a hidden one it changes nothing.
    for (const tip of [everyday_tipsnode, node_gift_bag_help_tip, node_emotion_help_tip])
      tip.active = false;
  }
}

// The statics belong to the class and not to a screen, so they get their first values here.
// `onLoad` leaves them alone, which keeps them intact when the shop is opened again.
atStart(() => {
  ShopMain.oripos = { x: 0, y: 0 };
  ShopMain.sBuyType = 0;
});
