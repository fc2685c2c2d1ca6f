/*
 * Builds the cell of the shop as a tree of nodes and hands the parts to the component by the names
 * of its fields. Each helper adds one group to the same root and returns its nodes, and the
 * builder spreads them into one object. The groups for a card and for other goods lie over each
 * other and start hidden, as does the veil of a locked slot. What shows is decided later, when the
 * component is filled or locked.
 */
import { fontSizes } from "@/art/style";
import {
  addNode,
  addPart,
  Button,
  moveBy,
  type Node,
  type NodeOptions,
  repeatForever,
  runAction,
  Sprite,
  sequence,
} from "@/engine";
import { caption, cardCopies, inset, label, picture, row, strong, template } from "@/kit";
import { SP_cardNode } from "./SP_cardNode";

/**
 * The caller's place can override the size of the root, but the inset and the veil keep these two
 * numbers.
 */
const WIDTH = 186;
const HEIGHT = 284;
/** Of the strip at the foot that tells the price. */
const price = { y: -110, width: 158, height: 52 };

/** One good for sale; three stand side by side. */
export const spCardNode = (parent: Node, place: NodeOptions = {}): SP_cardNode =>
  addPart(parent, SP_cardNode, { width: WIDTH, height: HEIGHT, ...place }, (it, root) => {
    // The touch goes along because the cell compares the point where it began with the box of the
    // picture.
    root.add(Button).onClick = (touch) => it.onTouch(touch);
    inset(root, { width: WIDTH, height: HEIGHT });
    return {
      ...card(root),
      ...item(root),
      ...costs(root),
      ...lock(root),
      avdrefrelefttimes: label(root, { ...caption, y: -73, width: 170, height: 24, active: false }),
      spr_first_double: picture(root, "UI/tag_double", { x: -64, y: 86, z: 2, active: false }).node,
      spr_reddot: picture(root, "UI/red_dot", { x: 84, y: 131, z: 3, active: false }).node,
    };
  });

/** The same as a template, for any number of them. */
export const spCardNodePrefab = template((parent) => spCardNode(parent));

/**
 * Shared by the card's name and the item's name, which can lie on one spot because only one of
 * their groups shows at a time.
 */
const name = { ...strong, y: 119, width: 170, height: 30 } as const;

function card(root: Node) {
  const cardnode = addNode(root, { active: false });
  const face = addNode(cardnode, { y: 28, scale: 0.92 });
  const progress = cardCopies(cardnode, { y: -47, width: 150 });
  const { spr_up_arrow } = progress;
  // Up 5 and down 5 end where they began, so the arrow doesn't drift however long it repeats.
  runAction(spr_up_arrow, repeatForever(sequence(moveBy(0.4, { y: 5 }), moveBy(0.4, { y: -5 }))));
  return {
    cardnode,
    spr_card_bg: picture(face, "quality/white/ground"),
    spr_portrait: addNode(face).add(Sprite),
    spr_bg: picture(face, "quality/white/frame"),
    canget_cardnumber: label(face, { ...strong, x: 52, y: -40, z: 1, align: "right" }),
    newcardFlag: picture(face, "UI/tag_new", { x: 46, y: 50, z: 1, active: false }).node,
    cardNameLable: label(cardnode, name),
    cardQualityLable: label(cardnode, { ...caption, y: 95, width: 170, height: 22 }),
    progressnode: progress,
  };
}

function item(root: Node) {
  const itemNode = addNode(root, { active: false });
  const place = { y: 28, width: 124, height: 124 };
  return {
    itemNode,
    itemitembg: picture(itemNode, "shop/glow", place).node,
    itemforbuy: addNode(itemNode, { y: 28 }).add(Sprite),
    nameLable: label(itemNode, name),
    itemcount: label(itemNode, { ...strong, x: 80, y: -28, align: "right" }),
    // Above the picture, for taps.
    itembg: addNode(root, { ...place, active: false }),
  };
}

function costs(root: Node) {
  const buyNode = addNode(root);
  // The three plates share one place, and the yellow one isn't hidden when the green or the blue
  // one shows, so they are added in the order in which they should cover each other.
  const plate = (parent: Node, color: string) =>
    picture(parent, `UI/button_${color}`, { ...price, fit: "sliced" }).node;
  const tag = plate(buyNode, "yellow");
  const text = { ...strong, fontSize: fontSizes.text } as const;
  const coins = row(tag, { y: 3, spacing: 4, active: false });
  const icon = picture(coins, "ItemIcon/diamond", { width: 36, height: 36 });
  const money = row(tag, { y: 3, spacing: 2, active: false });
  // Made before the unit, so that the row puts the number in front of it.
  const yuan = label(money, text);
  label(money, { ...text, text: "元" });
  const freeNode = addNode(root);
  const freetxt = plate(freeNode, "green");
  label(freetxt, { ...text, y: 3, text: "免费" });
  const sold = plate(root, "blue");
  sold.grey = true;
  label(sold, { ...text, y: 3, text: "已购买" });
  freetxt.active = false;
  sold.active = false;
  return {
    buyNode,
    price_jinbi_or_zuanshi: coins,
    price_icon_qb: icon,
    price_num: label(coins, text),
    yuannode: money,
    yuannumber: yuan,
    freeNode,
    freetxt,
    yilingqu: sold,
  };
}

function lock(root: Node) {
  const size = { width: WIDTH, height: HEIGHT };
  // At z 2 the veil covers the goods, but the red dot at z 3 would still show above it, which is
  // why locking the cell also turns the dot off.
  const lockbg = picture(root, "UI/veil", { ...size, fit: "sliced", z: 2, active: false }).node;
  picture(lockbg, "UI/lock", { y: 30 });
  label(lockbg, { ...strong, y: -70, text: "解锁" });
  return {
    lockbg,
    beishu_lock: label(lockbg, { ...caption, y: -40, width: 170, height: 26 }),
  };
}
