/*
 * Builds the node tree of the shop as a prefab around `ShopMain` and hands the component its
 * references. Five pages share one scroll area. The generator makes the pages, fills them section
 * by section with a `yield` between batches, then adds the tabs, the help bubbles and the tip for
 * money gained. Control comes back to `ShopMain` through the click handlers passed down here, and
 * the keys of the returned object have to match that component's fields.
 */
import { Align, addNode, type Node, prefab } from "@/engine";
import { bubble, column, everywhere, label, redDot, row, scrollArea, tab, tabBar } from "@/kit";
import { shopBattleMusicNode } from "@/Logic/BattleMusic/shopBattleMusicNode.part";
import { shopEvilPassNode } from "@/Logic/BossBox/ShopEvilPassNode.part";
import { valueTip } from "@/Logic/Common/items/valueTip.part";
import { heroillShopNode } from "@/Logic/HeroIllustrate/HeroillShopNode.part";
import { newSummonGiftNodeItem } from "./offers/offers.part";
import { shopPeakMatchNode } from "./peakMatch/ShopPeakMatchNode.part";
import { shopPetNode } from "./pet/shopPetNode.part";
import { ShopMain } from "./ShopMain";
import { customizedBoxes } from "./sections/CustomizedBoxes.part";
import { lifelongCard, paidCards } from "./sections/cards.part";
import { dailySpecials } from "./sections/DailySpecials.part";
import { diamonds } from "./sections/Diamonds.part";
import { emotes } from "./sections/Emotes.part";
import { fixedPriceGoods } from "./sections/FixedPriceGoods.part";
import { giftBags } from "./sections/GiftBags.part";
import { goldPacks } from "./sections/GoldPacks.part";
import { lotteryBoxes } from "./sections/LotteryBoxes.part";
import { pickedGiftBags } from "./sections/PickedGiftBags.part";
import { seasonMap } from "./sections/SeasonMap.part";
import { shenhaoGiftNode } from "./sections/ShenhaoGiftNode.part";
import { shopPage1 } from "./weekly/ShopPage1.part";

const WIDTH = 640;
/** The lobby's own bars lie over both ends. */
const TOP = 90;
const BOTTOM = 108;
/**
 * Counted twice: as the height of the tab bar, and in the upper inset of the scroll area, so that
 * the pages begin below the bar.
 */
const TABS = 64;
/** Between what changes daily and the diamonds. */
const GAP = 40;

export default prefab(ShopMain, { edges: everywhere }, function* (shop, root) {
  const view = scrollArea(root, { width: WIDTH, height: 100, spacing: 0, padding: { bottom: 40 } });
  view.node.name = "scroll_view";
  // The upper inset is 90 + 64 + 6 = 160, which leaves 6 units between the tabs and the page.
  view.node.add(Align).edges = { left: 0, right: 0, top: TOP + TABS + 6, bottom: BOTTOM };
  // Pages lie in the same content node and start hidden unless told otherwise. `main` starts
  // active to agree with `tog0`, the tab that starts checked.
  const page = (active = false) => column(view.content, { width: WIDTH, anchor: [0.5, 1], active });
  const main = page(true);
  const weekly = page();
  const privileges = page();
  const personal = page();
  yield;
  shopPage1(weekly);
  yield;
  addNode(privileges, { height: 20 });
  shopEvilPassNode(privileges);
  shopPetNode(personal);
  yield;
  const tournament = page();
  const music = shopBattleMusicNode(personal);
  yield;
  // `yield*` passes the pauses inside `addSections` on to whoever runs this generator, and gives
  // back the object of sections at the end.
  const sections = yield* addSections(main, shop);
  return {
    scroll_view: view,
    ...addTabs(root, shop),
    tog0Node: main,
    tog1Node: weekly,
    tog2Node: privileges,
    tog3Node: personal,
    togPeakMtchNode: tournament,
    peakMatchStore: shopPeakMatchNode(tournament),
    musicNode: music.node,
    ...sections,
    ...addHelp(root),
    node_reward_ret: valueTip(root, { active: false }),
  };
});

function addTabs(root: Node, shop: ShopMain) {
  const bar = tabBar(root, { edges: { top: TOP, centerX: 0 }, height: TABS });
  // One handler serves the tabs without saying which was clicked, since `onToggleFunc` reads the
  // checked state of the toggles itself.
  const place = { width: 150, height: TABS, click: () => shop.onToggleFunc() };
  const tog0 = tab(bar, "每日商店", { ...place, checked: true });
  // Hidden until `showGoods` finds its function open.
  const tog1 = tab(bar, "超值专属", { ...place, active: false });
  const tabs = {
    tog0,
    tog1,
    tog2: tab(bar, "特权商店", place),
    tog3: tab(bar, "个性商店", place),
    // Only a jump leads there.
    togPeakMatch: tab(bar, "巅峰商店", { ...place, active: false }),
  };
  return { ...tabs, reddot_tog1: redDot(tog1.node, { x: 62, y: 22, z: 1, active: false }) };
}

/** From the top. */
function* addSections(page: Node, shop: ShopMain) {
  // Sections are added to the page's column as they are called, so the order of the calls is the
  // order from top to bottom. The handler gets the button because the help bubble is placed by it.
  const specials = dailySpecials(page, (button) => shop.everyDayHelpBtn(button));
  yield;
  const first = {
    dailySpecials: specials,
    giftBags: giftBags(page, (button) => shop.onClickGiftBagHelpTip(button)),
    lotteryBoxes: lotteryBoxes(page),
    emotes: emotes(page, (button) => shop.onClickEmotionHelpTip(button)),
  };
  yield;
  addNode(page, { height: GAP });
  const middle = {
    diamonds: diamonds(page),
    pickedGiftBags: pickedGiftBags(page),
    customizedBoxes: customizedBoxes(page),
    summonGifts: addSummonGifts(page),
  };
  yield;
  // Properties are evaluated as written, so moving a line here moves its section on the page.
  // `heroGiftNode` is an empty column; `ShopMain.onLoad` hands it to the hero manager together
  // with the prefab.
  return {
    ...first,
    ...middle,
    fixedPriceGoods: fixedPriceGoods(page),
    heroGiftNode: column(page, { anchor: [0.5, 1] }),
    heroGiftPrefab: heroillShopNode,
    lifelongCard: lifelongCard(page),
    paidCards: paidCards(page),
    seasonMap: seasonMap(page),
    shenhaoGift: shenhaoGiftNode(page),
    goldPacks: goldPacks(page),
  };
}

/**
 * Makes a fixed row of three places. `ShopMainManager.setView` fills them from the left with open
 * gifts, so a fourth open gift would have no place.
 */
function addSummonGifts(page: Node) {
  const gifts = row(page, { name: "summonGiftNode", anchor: [0.5, 1], spacing: 10 });
  return [0, 1, 2].map(() => newSummonGiftNodeItem(gifts));
}

function addHelp(root: Node) {
  const tip = (text: string) => {
    // Bubbles hang on the root and not on a page, so they don't scroll along, and `z` puts them
    // over the content. They stay hidden until `showHelp`.
    const node = bubble(root, { z: 999, width: 400, height: 96, active: false });
    label(node, { text, y: -48, width: 360 });
    return node;
  };
  return {
    node_emotion_help_tip: tip("每天零点更换表情，只出售您还没有的。"),
    everyday_tipsnode: tip("每天零点更换商品，观看广告可以提前更换。"),
    node_gift_bag_help_tip: tip("每天零点更换礼包，观看广告或花费钻石可以提前更换。"),
  };
}
