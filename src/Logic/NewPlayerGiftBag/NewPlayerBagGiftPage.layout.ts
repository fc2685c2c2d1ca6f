/*
 * Lays out the popup with the newcomers' offers: a tab for the first recharge, with its three days
 * and the pack of heroes, and a tab for the four boxes sold in stages. Small builders make a day,
 * a box and the stage pane, each with its own component. The popup's builder puts them together
 * and returns a record whose keys are the fields of NewPlayerBagGiftPage. Clicks go to the page or
 * the stage pane, which also decide what is visible.
 */
import { addNode, addPart, type Node, repeatForever, rotateBy, runAction } from "@/engine";
import {
  button,
  caption,
  heading,
  headline,
  inset,
  label,
  picture,
  popup,
  progressBar,
  redDot,
  remark,
  row,
  simpleItem,
  simpleItemPrefab,
  strong,
  tab,
  tabBar,
} from "@/kit";
import { HeroStand } from "@/Logic/SummonCard/HeroStand";
import { NewPlayerBagGiftPage } from "./NewPlayerBagGiftPage";
import { NewPlayerBagGiftRewardInfo } from "./NewPlayerBagGiftRewardInfo";
import { NewPlayerStageNode, StageBox } from "./NewPlayerStageNode";

const DAYS = 3;
/**
 * NewPlayerStageNode keeps a chance and a bar position for each of four stages, and the note under
 * the boxes says four as well. Change them together.
 */
const STAGES = 4;
const DAY = 174;
const BOX = 128;

/**
 * Puts the cells at x -183, 0 and 183, together 3 * 174 + 2 * 9 = 540 wide. The 1 in `i - 1` is
 * the middle index of three, so another number of days needs another offset.
 */
const day = (parent: Node, i: number) =>
  addPart(
    parent,
    NewPlayerBagGiftRewardInfo,
    { x: (i - 1) * (DAY + 9), width: DAY, height: 206 },
    (_, root) => {
      inset(root, { width: DAY, height: 206 });
      const shine = { width: DAY, height: 206, fit: "sliced", active: false } as const;
      // Made before the goods so that it lies behind them. It stays hidden until setView finds the
      // day ready to claim.
      const saoguangNode = picture(root, "rankBoxes/ready", shine).node;
      const goods = row(root, { y: -14, spacing: 6 });
      // There are two slots a day; setView hides those without a reward, and a third reward would
      // have no place.
      return {
        daytxt: label(root, { ...caption, y: 80 }),
        items: [0, 1].map(() => simpleItem(goods, { size: 78 })),
        saoguangNode,
      };
    },
  );

/**
 * Centres the row for whatever number STAGES holds: with four, x is -1.5, -0.5, 0.5 and 1.5 times
 * 136, so -204, -68, 68 and 204.
 */
const box = (parent: Node, i: number, look: () => void) =>
  addPart(
    parent,
    StageBox,
    { x: (i - (STAGES - 1) / 2) * (BOX + 8), y: 60, width: BOX, height: 220 },
    (_, root) => {
      inset(root, { width: BOX, height: 220 });
      const shine = { width: BOX, height: 220, fit: "sliced", active: false } as const;
      const current = picture(root, "rankBoxes/ready", shine).node;
      const icon = picture(root, "ItemIcon/box_gold", { y: -6, width: 104, height: 104 });
      // Only the icon opens the tip, and on release: the page closes open tips at every press, so
      // the tip comes after that.
      icon.node.on("touch-end", look);
      label(root, { ...caption, text: "传说", y: 90 });
      return {
        chance: label(root, { ...strong, y: 66 }),
        icon,
        price: label(root, { ...strong, y: -78 }),
        current,
        mask: picture(root, "UI/item_received", { z: 2, width: 90, height: 90, active: false })
          .node,
      };
    },
  );

/**
 * Starts hidden; the page's onToggleEvent shows it when its tab is checked.
 */
const stages = (parent: Node) =>
  addPart(parent, NewPlayerStageNode, { active: false }, (it, root) => {
    title(root, "新手好礼");
    const worth = picture(root, "seasonPass/worth", { x: -176, y: 222, scale: 0.9 }).node;
    const shelf = addNode(root, { y: -46 });
    // Each box gets its own index, which onBtnBox uses for both the reward and the box the tip
    // belongs to.
    const boxNodes = Array.from({ length: STAGES }, (_, i) => box(shelf, i, () => it.onBtnBox(i)));
    const note = "以上四个宝箱，白、蓝、紫品质卡牌必得，金卡按展示概率获得";
    label(root, { ...remark, text: note, y: -192, width: 520 });
    const buy = button(root, "", {
      y: -310,
      width: 280,
      height: 96,
      click: () => it.onBtnCharge(),
    });
    label(buy.node, { ...caption, text: "购买", y: -22 });
    return {
      boxNodes,
      progress: progressBar(root, { y: -138, width: 520, height: 26 }),
      btnCharge: buy,
      lbPrice: label(buy.node, { ...heading, y: 12 }),
      refreshtxt: label(worth, { ...headline, angle: 8, fontSize: 34 }),
    };
  });

/** On the stage, beside the heroes. */
const title = (page: Node, text: string) =>
  label(page, { ...headline, text, x: -262, y: 320, align: "left" });

/** Where the heroes stand who are sold, in the light. */
function stage(pages: Node): HeroStand[] {
  const view = addNode(pages, { y: 264 });
  picture(view, "offer/newcomers");
  const light = picture(view, "quality/white/rays", { x: 128, y: 4, width: 216, height: 216 });
  // A full turn ends where it began, so the repeat shows no jump.
  runAction(light.node, repeatForever(rotateBy(30, 360)));
  // The page gives these places the first and the second card in this order. The second is larger
  // and made later, so it stands in front.
  return [
    { x: 84, y: -76, scale: 0.56 },
    { x: 188, y: -86, scale: 0.64 },
  ].map((place) => {
    const hero = addNode(view, place).add(HeroStand);
    hero.size = "large";
    return hero;
  });
}

export default popup(NewPlayerBagGiftPage, { title: "新手礼包", size: [600, 1010] }, (it, body) => {
  const tabs = tabBar(body, { y: 420 });
  // Both tabs share one handler, which reads the checked state of the two toggles and so needs no
  // argument.
  const open = () => it.onToggleEvent();
  const toggleRecharge = tab(tabs, "首充大礼", { width: 200, checked: true, click: open });
  const toggleNewPlayerStage = tab(tabs, "新手好礼", { width: 200, click: open });
  const dot = (toggle: { readonly node: Node }) =>
    redDot(toggle.node, { x: 88, y: 24, z: 1, active: false }).node;

  const pages = addNode(body);
  // A child of `pages` and not of `charge`, so the heroes stay in view on both tabs. Made first,
  // they lie behind the texts of either pane.
  const heroes = stage(pages);
  const charge = addNode(pages);
  title(charge, "新手上分套装");
  const promise = "首充后登录三天，每天都有好礼，还有四字称号！";
  label(charge, { ...strong, text: promise, x: -262, y: 252, width: 270, align: "left" });
  const shelf = addNode(charge, { y: 36 });
  const days = Array.from({ length: DAYS }, (_, i) => day(shelf, i));
  // The two buttons and the two notes about the days share this place; setView shows what fits the
  // state of the purchase.
  const place = { y: -112, width: 280, height: 84 };
  const buy = button(charge, "", { ...place, click: () => it.onRechargeClick() });
  const claim = button(charge, "领取", {
    ...place,
    active: false,
    color: "green",
    click: () => it.onGetAwardClick(),
  });

  label(charge, { ...headline, text: "新手加强套装", y: -186, fontSize: 34 });
  const shelfOfHeroes = inset(charge, { y: -294, width: 540, height: 172 });
  // The rays are 560 high and the shelf only 172, so without clipping they would cover the days
  // above and the button below.
  shelfOfHeroes.clips = true;
  picture(shelfOfHeroes, "quality/golden/rays", { width: 560, height: 560, opacity: 170 });
  const placeOfHeroes = { y: -430, width: 280, height: 84 };
  const buyCards = button(charge, "", { ...placeOfHeroes, click: () => it.onclickBuyCard() });
  // The page's onLoad uses these parts without checking them, so each must be set by then.
  // CardAwardLayout_template is a prefab, copied once for each card, and not a visible part.
  return {
    toggleContainer: tabs,
    toggleRecharge,
    toggleNewPlayerStage,
    reddotToggle: dot(toggleRecharge),
    red_newPlayer: dot(toggleNewPlayerStage),
    pages,
    heroes,
    RechargeNode: charge,
    stage: stages(pages),
    days,
    priceTxt: label(buy.node, heading),
    rechargeBtnNode: buy,
    getAwardBtnNode: claim,
    tommorrCome: label(charge, { ...strong, text: "明日再来", ...place, active: false }).node,
    aleadyBuy: label(charge, { ...strong, text: "全部领取", ...place, active: false }).node,
    CardAwardLayout: row(charge, { y: -284, spacing: 44 }),
    CardAwardLayout_template: simpleItemPrefab({ size: 120 }),
    CardAwardBuyBtn: buyCards,
    CardAwardAleadyBuy: label(charge, { ...strong, text: "已购买", y: -430, active: false }).node,
    priceTxtDouble: label(buyCards.node, heading),
  };
});
