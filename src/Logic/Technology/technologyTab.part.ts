/*
 * Builds the technology tab: a heading with the count above a list whose rows hold IN_A_ROW tiles.
 * The functions nest: technologyTab gives the list a row prefab, and that prefab calls tile for
 * its places. They create the nodes and return them under the names of the components' fields; the
 * contents come later, from show, UpdateContent and initView.
 */
import { Align, addNode, addPart, Button, type Node, prefab, Sprite } from "@/engine";
import { caption, everywhere, heading, inset, label, list, picture, redDot, row } from "@/kit";
import { copiesBar, copiesText } from "@/kit/cardCopies";
import { TAB_WIDTH, tabSheet } from "@/Logic/DeckLayer/tabSheet.part";
import { BiochemTechItem, IN_A_ROW } from "./BiochemTechItem";
import { BiochemTechSmallItem } from "./BiochemTechSmallItem";
import { starRow } from "./starRow.part";
import { TechnologyTab } from "./TechnologyTab";

const TILE = { width: 112, height: 140 } as const;
/** Names hang below the rows. */
const NAME = 44;
const HEAD = 60;

const tile = (parent: Node): BiochemTechSmallItem =>
  addPart(parent, BiochemTechSmallItem, TILE, (it, root) => {
    const button = root.add(Button);
    // The tile greys its own sprites for a missing technology, and it can be tapped in that state
    // too.
    button.greysOut = false;
    button.onClick = () => it.onClick();
    // Ground, icon and frame share this parent, so one scale shrinks them together.
    const face = addNode(root, { y: 20, scale: 0.84 });
    const ground = addNode(face).add(Sprite);
    const icon = addNode(face).add(Sprite);
    const frame = addNode(face).add(Sprite);
    // Holds the level and the stars, so that the tile hides both with one switch.
    const node_level = addNode(root);
    const level = row(node_level, { x: -44, y: 54, anchor: [0, 0.5] });
    const { prog_bar_exp, spr_bar_full, spr_up_arrow, spr_not_up_arrow } = copiesBar(
      addNode(root, { y: -50, width: 104, height: 26 }),
    );
    spr_not_up_arrow.destroy();
    const { node } = prog_bar_exp;
    // Under the bar the arrow vanishes with it. For a missing technology the tile hides the bar
    // and returns before it sets the arrow.
    node.addChild(spr_up_arrow);
    const parts = {
      icon,
      frame,
      ground,
      lock: picture(root, "UI/lock", { y: 20, scale: 0.8 }).node,
      lbl_name: label(root, { ...caption, y: -82, width: TILE.width, height: 28 }),
      red: redDot(root, { x: 42, y: 62, z: 2, active: false }).node,
      node_level,
      lbl_level: label(level, caption),
      stars: starRow(node_level, { y: -18, scale: 0.45 }),
      bar: prog_bar_exp,
      lbl_bar: label(node, { ...copiesText(node), width: 74, height: 24 }),
      bar_full: spr_bar_full,
      arrow: spr_up_arrow,
    };
    // Added after the number's label, so that the row reads "25级".
    label(level, { ...caption, text: "级" });
    return parts;
  });

const techItemPrefab = prefab(
  BiochemTechItem,
  { width: TAB_WIDTH, height: TILE.height },
  (_, root) => {
    const tiles = row(root, { spacing: 8 });
    // Five tiles of 112 with four gaps of 8 take 592.
    return { tiles: Array.from({ length: IN_A_ROW }, () => tile(tiles)) };
  },
);

export const technologyTab = (parent: Node): TechnologyTab =>
  addPart(parent, TechnologyTab, { edges: everywhere }, (_, root) => {
    const sheet = tabSheet(root);
    const bar = inset(sheet, { height: HEAD - 8, edges: { left: 14, right: 14, top: 14 } });
    // A name reaches down to -96 while its tile ends at -70. The spacing of 44 takes in those 26,
    // and the bottom padding does so for the last row.
    const techList = list(sheet, {
      width: TAB_WIDTH,
      height: 100,
      spacing: NAME,
      headPadding: 16,
      bottomPadding: NAME,
    });
    // The heading ends at 14 + 52 = 66 and the list begins at 76.
    techList.node.add(Align).edges = { left: 14, right: 14, top: HEAD + 16, bottom: 14 };
    return { lblTech: label(bar, heading), techList, techItemPrefab };
  });
