/*
 * Lays out the popup for gifts with a condition: a row of tabs on top, a discount stamp, a
 * description and one gift view below. There is a single gift view for all tabs; OverBagGiftLayer
 * fills it anew when the tab changes. The tabs are made once and in a fixed number, and the layer
 * hides those it does not need.
 */
import { addNode, addPart, type Node } from "@/engine";
import {
  button,
  caption,
  headline,
  inset,
  label,
  picture,
  popup,
  redDot,
  simpleItemPrefab,
  strong,
  tab,
  tabBar,
} from "@/kit";
import { rebateCardPrefab } from "@/Logic/SummonCard/UnpackRebateCard.part";
import { OverBagGiftLayer } from "./OverBagGiftLayer";
import { OverBagGiftPre } from "./OverBagGiftPre";
import { timeLeft } from "./offer.part";

/** How many show at once. */
const GIFTS = 6;

/**
 * Builds the view of a gift. Its awardsNode starts empty, as OverBagGiftPre creates the item or
 * the card from the two prefabs.
 */
const gift = (parent: Node) =>
  addPart(parent, OverBagGiftPre, { y: -30 }, (it, root) => {
    inset(root, { y: -10, width: 500, height: 230 });
    picture(root, "quality/golden/rays", { y: -10, width: 220, height: 220 });
    const buy = button(root, "", {
      y: -196,
      width: 260,
      height: 92,
      click: () => it.onClickItem(),
    });
    label(buy.node, { ...caption, text: "购买", y: -22 });
    return {
      awardsNode: addNode(root, { y: -10 }),
      simpleItemTemplte: simpleItemPrefab({ size: 150, goldFrame: true }),
      unpackRebateCardPrefab: rebateCardPrefab(),
      price: label(buy.node, { ...headline, y: 12 }),
    };
  });

export default popup(OverBagGiftLayer, { title: "限时特惠", size: [590, 700] }, (it, body) => {
  const tabs = tabBar(body, { y: 250 });
  // Each tab passes its own position, which toggleClick uses as the index into the sorted gifts.
  // The red dots are mapped from the same array, so they share that index.
  const vectoggle = Array.from({ length: GIFTS }, (_, i) =>
    tab(tabs, "", { width: 84, height: 56, click: () => it.toggleClick(i) }),
  );
  const worth = picture(body, "seasonPass/worth", { x: 190, y: 160, z: 2 }).node;
  return {
    vectoggle,
    vectoggleRed: vectoggle.map(({ node }) => redDot(node, { x: 34, y: 24, z: 1 }).node),
    timeLeft: timeLeft(body, 0, 196),
    zhekou: label(worth, { ...headline, angle: 8, fontSize: 34 }),
    desc: label(body, { ...strong, x: -60, y: 150, width: 340 }),
    prefabTemplete: gift(body),
  };
});
