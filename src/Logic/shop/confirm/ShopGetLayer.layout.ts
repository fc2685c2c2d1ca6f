/*
 * Builds one popup with two views, for plain goods and for cards. Both views start inactive until
 * setShopView switches one on; the question, the price button and the bought mark serve either.
 * The keys of the returned object have to match the fields of ShopGetItem.
 */
import {
  addNode,
  type Node,
  prefab,
  repeatForever,
  runAction,
  Sprite,
  scaleTo,
  sequence,
} from "@/engine";
import { cardCopies, figure, heading, inset, label, picture, popup } from "@/kit";
import { CardFace } from "./CardFace";
import { PILE } from "./pile";
import { boughtMark, buyButton, question } from "./question.part";
import { ShopGetItem } from "./ShopGetItem";

export default popup(ShopGetItem, { title: "购买", size: [540, 640] }, (it, body) => {
  const buy = buyButton(body, "ItemIcon/diamond", () => it.onOk());
  return {
    nameLable: question(body, ["确定购买", "吗？"]),
    ...item(body),
    ...card(body),
    costIcon: buy.icon,
    costNum: buy.cost,
    buybtn: buy.node,
    aleadybuynode: boughtMark(body),
  };
});

function item(body: Node) {
  const itemNode = addNode(body, { active: false });
  const frame = inset(itemNode, { y: -10, width: 240, height: 240 });
  picture(frame, "shop/glow", { width: 220, height: 220 });
  return {
    itemNode,
    itemforbuy: addNode(frame, { scale: 1.3 }).add(Sprite),
    itemcount: label(frame, { ...heading, x: 104, y: -94, align: "right" }),
  };
}

const SIZE = { width: 120, height: 120 };

/**
 * Built from back to front, so the order of these properties matters: ground, portrait, then
 * frame.
 */
const cardFace = (_: CardFace, root: Node) => ({
  spr_card_bg: picture(root, "quality/white/ground"),
  spr_portrait: addNode(root).add(Sprite),
  spr_bg: picture(root, "quality/white/frame"),
});

function card(body: Node) {
  const cardnode = addNode(body, { active: false });
  const place = { y: 22, scale: 1.25 };
  // This one prefab makes the card itself and later the copies that setSpineAttach hangs on the
  // bones.
  const face = prefab(CardFace, SIZE, cardFace);
  const card = face.instantiate();
  const stage = addNode(cardnode, place);
  // The card joins the stage before the figure does, and so lies under its copies. Both take their
  // offset and scale from the stage.
  stage.addChild(card.node);
  const glow = picture(cardnode, "shop/glow", { y: -150, width: 330, height: 80, active: false });
  // The pulse is set going once; showBought and the end of the flight need only switch the node on
  // and off.
  runAction(glow.node, repeatForever(sequence(scaleTo(0.15, 1.15), scaleTo(0.15, 0.95))));
  return {
    cardnode,
    card,
    copynode: face,
    spinenode: figure(stage, PILE),
    prog_guang_icon: glow.node,
    canget_cardnumber: label(cardnode, { ...heading, y: -92, z: 1 }),
    progressnode: cardCopies(cardnode, { y: -150, width: 240, height: 36 }),
  };
}
