/*
 * Builds the nodes of the offers and connects them to their components: each builder returns the
 * fields its component declares, and the buttons call back into it. Gift bags, box icons and plus
 * signs are templates that are instantiated as often as needed, while the summon gift and the
 * lifelong card are added straight to a parent. Texts that never change are written here; the rest
 * stays empty until setView.
 */
import { palette } from "@/art/style";
import { addNode, addPart, type Node, type NodeOptions, prefab, Sprite } from "@/engine";
import {
  amount,
  button,
  caption,
  column,
  heading,
  headline,
  inset,
  label,
  picture,
  remark,
  row,
  simpleItem,
  simpleItemPrefab,
  strong,
  template,
} from "@/kit";
import { BoxIcon } from "./BoxIcon";
import { GiftBagCell } from "./GiftBagCell";
import { LongLifeCardPfb } from "./LongLifeCardPfb";
import { NewSummonGiftNodeItem } from "./NewSummonGiftNodeItem";

const WIDTH = 572;
const ITEM = 84;

const boxIcon = prefab(BoxIcon, { width: ITEM + 10, height: ITEM }, (_, root) => {
  // The scale sits on a node of its own because BoxIcon.setView sets the scale of the picture's
  // node. The two multiply: a box at 0.5 ends up at 0.33, a bag speed-up at 1.7 at about 1.12.
  const sheet = addNode(root, { y: 10, scale: 0.66 });
  return {
    boxIcon: addNode(sheet).add(Sprite),
    boxname: label(root, { ...caption, y: -38, width: ITEM + 10, height: 24 }),
  };
});

/**
 * GiftBagCell puts a copy of it between rewards that come together.
 */
const plus = template((parent) => label(parent, { ...strong, text: "+" }));

/** For the lists of gift bags. */
export const giftBagCell = prefab(GiftBagCell, { width: WIDTH, height: 206 }, (it, root) => {
  const size = { width: WIDTH, height: 206, fit: "sliced" } as const;
  const background = picture(root, "shop/bag_blue", size);
  // The left anchor makes x the row's left edge: 20 - 286 = -266, which is 20 inside the
  // background.
  const left = row(root, { x: 20 - WIDTH / 2, anchor: [0, 0.5], spacing: 12 });
  const hero = addNode(left, { width: 106, height: 106 }).add(Sprite);
  const words = column(left, { align: "left", spacing: 4 });
  const title = label(words, { ...heading, align: "left" });
  const desc = label(words, { ...caption, align: "left" });
  // Has no text of its own, since the price label on it also has to say when the bag is sold out.
  const buy = button(root, "", {
    x: 198,
    y: -22,
    width: 150,
    height: 72,
    click: () => it.CallBack(),
  });
  // Raised with z so that the badge lies over its neighbours.
  const worth = picture(root, "HeroIllustrate/discount", { x: 242, y: 72, z: 1 });
  return {
    background,
    title,
    desc,
    worthNumber: label(worth.node, { ...strong, y: 2 }),
    oriPrice: label(root, { ...caption, x: 198, y: 30 }),
    btnBuy: buy,
    price: label(buy.node, { ...strong, y: 4 }),
    useTimes: label(root, { ...caption, x: 198, y: -76 }),
    specialHeroHead: hero,
    awardNode: row(words, { height: ITEM + 14, spacing: 6 }),
    addSpr: plus,
    commonItem: simpleItemPrefab({ size: ITEM, named: false }),
    boxIcon,
  };
});

/** Three stand side by side. */
export const newSummonGiftNodeItem = (
  parent: Node,
  place: NodeOptions = {},
): NewSummonGiftNodeItem =>
  addPart(parent, NewSummonGiftNodeItem, { width: 186, height: 240, ...place }, (it, root) => {
    inset(root, { width: 186, height: 240 });
    label(root, { ...caption, text: "消失时间:", y: 100 });
    const buy = button(root, "", { y: -84, width: 158, height: 60, click: () => it.onBuy() });
    // The unit is a label of its own here, because setView writes only the number. In a gift bag
    // the price text brings its unit along.
    const price = row(buy.node, { y: 4, spacing: 2 });
    const lbPrice = label(price, strong);
    label(price, { ...strong, text: "元" });
    return {
      timeLimiLabel: label(root, { ...amount, y: 74, width: 170, height: 28 }),
      lbPrice,
      item: simpleItem(root, { y: 2, size: 104, named: false }),
    };
  });

export const longLifeCardPfb = (parent: Node, place: NodeOptions = {}): LongLifeCardPfb =>
  addPart(parent, LongLifeCardPfb, { width: WIDTH, height: 270, ...place }, (it, root) => {
    picture(root, "shop/bag_violet", { width: WIDTH, height: 270, fit: "sliced" });
    label(root, { ...headline, text: "永久激活", x: -262, y: 100, align: "left" });
    label(root, { ...strong, text: "购买立即获得", x: -262, y: 56, align: "left" });
    const money = { ...strong, color: palette.highlight, align: "left" } as const;
    picture(root, "ItemIcon/gold", { x: -242, y: 14, width: 44, height: 44 });
    picture(root, "ItemIcon/diamond", { x: -242, y: -34, width: 44, height: 44 });
    label(root, { ...strong, text: "每日邮件领取", x: -262, y: -76, align: "left" });
    const daily = row(root, { x: -262, y: -106, anchor: [0, 0.5], spacing: 6 });
    // Adds an icon and then its count to the row, so the order of the calls is the order on
    // screen. The two calls in the returned object have to stay gold first, as setView fills the
    // counts by position.
    const mail = (icon: string) => {
      picture(daily, icon, { width: 34, height: 34 });
      return label(daily, { ...strong, color: palette.highlight });
    };
    const mapFrame = inset(root, { x: 30, y: 10, width: 150, height: 150 });
    label(root, { ...caption, text: "专属地图", x: 30, y: -84 });
    const buy = button(root, "购买", { x: 196, y: -70, width: 150, click: () => it.buy() });
    // Hangs on the button although it stands above it, so that the price disappears with the
    // button once the card is bought. The label for the bought state takes the button's place, and
    // setBought shows one of the two.
    const price = row(buy.node, { y: 66, spacing: 2 });
    const yuan = label(price, headline);
    label(price, { ...strong, text: "元" });
    return {
      goldcnt: label(root, { ...money, x: -212, y: 14 }),
      demondcnt: label(root, { ...money, x: -212, y: -34 }),
      map: addNode(mapFrame).add(Sprite),
      emailAward_1_count: mail("ItemIcon/gold"),
      emailAward_2_count: mail("ItemIcon/diamond"),
      price: yuan,
      BuyNode: buy.node,
      aleadyBuyed: label(root, { ...remark, ...headline, text: "已激活", x: 196, y: -70 }).node,
    };
  });
