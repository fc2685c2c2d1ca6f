/*
 * Lays out the popup in which sprites are swapped for cards: a room with the touchable sprites and
 * their count, quality tabs below it, and a list of card rows. The builders return the parts that
 * the node and cell classes declare as fields. Presses go straight to the methods of those
 * classes.
 */
import { addPart, Button, type Node, prefab } from "@/engine";
import {
  button,
  figure,
  heading,
  inset,
  label,
  list,
  picture,
  playerCard,
  popup,
  row,
  tab,
  tabBar,
} from "@/kit";
import { ItemQuality } from "@/Table/enums";
import { FarmSpriteHomeItem, FarmSpriteHomeItemGroup } from "./FarmSpriteHomeItem";
import { FarmSpriteHomeNode } from "./FarmSpriteHomeNode";

const CARD = { width: 182, height: 226 } as const;

const card = (parent: Node, x: number): FarmSpriteHomeItem =>
  addPart(parent, FarmSpriteHomeItem, { x, ...CARD }, (it, root) => {
    inset(root, CARD);
    // The button has no text of its own; the row with icon and price is laid over it.
    const buy = button(root, "", { y: -76, width: 152, height: 60, click: () => it.onClick() });
    const price = row(buy.node, { y: 5, spacing: 6 });
    picture(price, "ItemIcon/sprite", { width: 36, height: 36 });
    return { card: playerCard(root, { y: 46, size: 108 }), jinbi: label(price, heading) };
  });

const ROW = { width: 580, height: CARD.height } as const;

/**
 * Three cards of width 182 placed 194 apart leave gaps of 12 and span 570 of the row's 580. Their
 * number has to match the three per row that FarmSpriteHomeNode cuts, or cards would be left
 * without a cell.
 */
const rowPrefab = prefab(FarmSpriteHomeItemGroup, ROW, (_, root) => ({
  items: [-194, 0, 194].map((x) => card(root, x)),
}));

const { ItemQuality_White, ItemQuality_Blue, ItemQuality_Violet, ItemQuality_Golden } = ItemQuality;

/**
 * The order here is the order of the tabs.
 */
const qualities = [
  ["普通", ItemQuality_White],
  ["稀有", ItemQuality_Blue],
  ["史诗", ItemQuality_Violet],
  ["传说", ItemQuality_Golden],
] as const;

export default popup(FarmSpriteHomeNode, { title: "精灵屋", size: [620, 1064] }, (it, body) => {
  const room = picture(body, "farm/bg/cj_jlbj1", { y: 272 }).node;
  picture(room, "farm/bg/nc_jlbaner", { y: 84, scale: 0.36 });
  const group = { y: -150, scale: 1.4, width: 170, height: 100, anchor: [0.5, 0] } as const;
  const sprites = figure(room, "spine/farm/sprite/default_many", group);
  sprites.node.add(Button).onClick = () => it.onTouchSprites();
  const held = row(inset(room, { y: -184, width: 170, height: 44 }), { spacing: 8 });
  picture(held, "ItemIcon/sprite", { width: 40, height: 40 });

  const bar = tabBar(body, { y: 22 });
  // Golden starts checked because the node starts with that quality. Changing one without the
  // other would show cards that don't belong to the marked tab.
  for (const [name, quality] of qualities)
    tab(bar, name, {
      width: 136,
      checked: quality === ItemQuality_Golden,
      click: () => it.onSelectTog(quality),
    });
  return {
    sprites,
    lbhave: label(held, heading),
    list: list(body, { y: -264, width: ROW.width, height: 492 }),
    rowPrefab,
    lb1: label(body, { text: "还没有可以兑换的英雄", y: -240 }).node,
  };
});
