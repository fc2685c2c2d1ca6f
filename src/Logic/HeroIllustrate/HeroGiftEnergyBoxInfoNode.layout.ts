/*
 * Lays out the pop-up with the contents of an energy box: a scrolling list whose cells hold four
 * cards each, and a button that closes it.
 */
import { addPart, type Node, prefab } from "@/engine";
import { button, list, picture, popup, row, simpleItem } from "@/kit";
import { HeroGiftEnergyBoxCard } from "./HeroGiftEnergyBoxCard";
import { HeroGiftEnergyBoxCardGroup } from "./HeroGiftEnergyBoxCardGroup";
import { HeroGiftEnergyBoxInfoNode } from "./HeroGiftEnergyBoxInfoNode";

const WIDTH = 500;
const CARD = { width: 110, height: 110 } as const;

/**
 * The mark lies above the item and starts hidden; setInfo decides whether it shows.
 */
const card = (parent: Node) =>
  addPart(parent, HeroGiftEnergyBoxCard, CARD, (_, root) => ({
    item: simpleItem(root, { size: CARD.width, named: false }),
    received: picture(root, "UI/item_received", { ...CARD, z: 1, active: false }).node,
  }));

const line = prefab(HeroGiftEnergyBoxCardGroup, { width: WIDTH, height: 126 }, (_, root) => {
  const cards = row(root, { x: -WIDTH / 2, anchor: [0, 0.5], spacing: 20 });
  // Four cards of 110 with three gaps of 20 make 500, exactly WIDTH: change one and the others
  // must follow.
  return { cards: Array.from({ length: 4 }, () => card(cards)) };
});

const options = { title: "能量盒奖励", size: [570, 450] } as const;

export default popup(HeroGiftEnergyBoxInfoNode, options, (it, body) => {
  button(body, "确 定", { y: -154, width: 220, click: () => it.onClickClosed() });
  return { scrollView: list(body, { y: 46, width: WIDTH, height: 260 }), cardGroup: line };
});
