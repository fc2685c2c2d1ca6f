import { addNode, addPart, type Node } from "@/engine";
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
import { NewPlayerBagGiftPage } from "./NewPlayerBagGiftPage";
import { NewPlayerBagGiftRewardInfo } from "./NewPlayerBagGiftRewardInfo";
import { NewPlayerStageNode, StageBox } from "./NewPlayerStageNode";

const DAYS = 3;
const STAGES = 4;
const DAY = 174;
const BOX = 128;

const day = (parent: Node, i: number) =>
  addPart(
    parent,
    NewPlayerBagGiftRewardInfo,
    { x: (i - 1) * (DAY + 9), width: DAY, height: 206 },
    (_, root) => {
      inset(root, { width: DAY, height: 206 });
      const shine = { width: DAY, height: 206, fit: "sliced", active: false } as const;
      const saoguangNode = picture(root, "rankBoxes/ready", shine).node;
      const goods = row(root, { y: -14, spacing: 6 });
      return {
        daytxt: label(root, { ...caption, y: 80 }),
        items: [0, 1].map(() => simpleItem(goods, { size: 78 })),
        saoguangNode,
      };
    },
  );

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

const stages = (parent: Node) =>
  addPart(parent, NewPlayerStageNode, { y: -40, active: false }, (it, root) => {
    label(root, { ...headline, text: "新手好礼", y: 236, fontSize: 36 });
    const worth = picture(root, "seasonPass/worth", { x: 206, y: 240, scale: 0.8 }).node;
    const boxNodes = Array.from({ length: STAGES }, (_, i) => box(root, i, () => it.onBtnBox(i)));
    const note = "以上四个宝箱，白、蓝、紫品质卡牌必得，金卡按展示概率获得";
    label(root, { ...remark, text: note, y: -130, width: 520 });
    const buy = button(root, "", {
      y: -236,
      width: 260,
      height: 92,
      click: () => it.onBtnCharge(),
    });
    label(buy.node, { ...caption, text: "购买", y: -22 });
    return {
      boxNodes,
      progress: progressBar(root, { y: -80, width: 520, height: 26 }),
      btnCharge: buy,
      lbPrice: label(buy.node, { ...heading, y: 12 }),
      refreshtxt: label(worth, { ...headline, angle: 8, fontSize: 34 }),
    };
  });

export default popup(NewPlayerBagGiftPage, { title: "新手礼包", size: [600, 900] }, (it, body) => {
  const tabs = tabBar(body, { y: 352 });
  const open = () => it.onToggleEvent();
  const toggleRecharge = tab(tabs, "首充大礼", { width: 200, checked: true, click: open });
  const toggleNewPlayerStage = tab(tabs, "新手好礼", { width: 200, click: open });
  const dot = (toggle: { readonly node: Node }) =>
    redDot(toggle.node, { x: 88, y: 24, z: 1, active: false }).node;

  const pages = addNode(body);
  const charge = addNode(pages);
  label(charge, { ...headline, text: "新手上分套装", y: 286, fontSize: 34 });
  label(charge, { ...remark, text: "首充后登录三天，每天都有好礼，还有四字称号！", y: 250 });
  const shelf = addNode(charge, { y: 130 });
  const days = Array.from({ length: DAYS }, (_, i) => day(shelf, i));
  const place = { y: -24, width: 240, height: 78 };
  const buy = button(charge, "", { ...place, click: () => it.onRechargeClick() });
  const claim = button(charge, "领取", {
    ...place,
    active: false,
    color: "green",
    click: () => it.onGetAwardClick(),
  });

  label(charge, { ...headline, text: "新手加强套装", y: -104, fontSize: 34 });
  const shelfOfHeroes = inset(charge, { y: -216, width: 540, height: 176 });
  shelfOfHeroes.clips = true;
  picture(shelfOfHeroes, "quality/golden/rays", { width: 560, height: 560, opacity: 170 });
  const buyCards = button(charge, "", {
    y: -360,
    width: 240,
    height: 78,
    click: () => it.onclickBuyCard(),
  });
  return {
    toggleContainer: tabs,
    toggleRecharge,
    toggleNewPlayerStage,
    reddotToggle: dot(toggleRecharge),
    red_newPlayer: dot(toggleNewPlayerStage),
    pages,
    RechargeNode: charge,
    stage: stages(pages),
    days,
    priceTxt: label(buy.node, heading),
    rechargeBtnNode: buy,
    getAwardBtnNode: claim,
    tommorrCome: label(charge, { ...strong, text: "明日再来", ...place, active: false }).node,
    aleadyBuy: label(charge, { ...strong, text: "全部领取", ...place, active: false }).node,
    CardAwardLayout: row(charge, { y: -206, spacing: 44 }),
    CardAwardLayout_template: simpleItemPrefab({ size: 120 }),
    CardAwardBuyBtn: buyCards,
    CardAwardAleadyBuy: label(charge, { ...strong, text: "已购买", y: -360, active: false }).node,
    priceTxtDouble: label(buyCards.node, heading),
  };
});
