/*
 * Builds the pet tab of the deck page: a sheet with a food counter in its head, a grid for the
 * player's own pets and below it one for the others. The two grids and a single cell prefab go to
 * Decklayer_Petlist, which is handed the nodes it needs under the returned names. The cell does
 * the same for Decklayer_PetItem.
 */
import { fontSizes, palette } from "@/art/style";
import { addNode, addPart, type Node, prefab } from "@/engine";
import { caption, column, everywhere, inset, label, picture, simpleItem, strong } from "@/kit";
import { ValueType } from "@/Logic/DeckLayer/CriticalAtkNode";
import { criticalAtkNode } from "@/Logic/DeckLayer/criticalAtkNode.part";
import { collectionGrid, collectionSheet, TAB_WIDTH } from "@/Logic/DeckLayer/tabSheet.part";
import { Decklayer_PetItem } from "./Decklayer_PetItem";
import { Decklayer_Petlist } from "./Decklayer_Petlist";

const CELL = { width: 143, height: 206 };

const petItem = prefab(Decklayer_PetItem, CELL, (_, root) => {
  inset(root, CELL);
  const icon = simpleItem(root, { y: 28, size: 112 });
  // The marks made here share one place under the icon and start hidden, so no more than one
  // should be switched on at a time.
  const state = (text: string, color: string) => {
    const mark = addNode(root, { y: -84, active: false });
    label(mark, { ...caption, text, color });
    return mark;
  };
  // Holds the level, so hiding this node hides the label with it. The red dot has a higher z and
  // lies above.
  const lbNode = addNode(root, { y: 88, z: 1 });
  return {
    icon,
    lbNode,
    lblevel: label(lbNode, { ...strong, fontSize: fontSizes.small, color: palette.highlight }),
    zcpf_zasy: state("出战中", palette.good),
    zcpf_yyy: state("已拥有", palette.text),
    zcyy_weiyongyou: state("未拥有", palette.softText),
    itemRed: picture(root, "UI/red_dot", { x: 58, y: 92, z: 2, active: false }).node,
  };
});

/** The pets, on the deck page. */
export function petTab(parent: Node): Decklayer_Petlist {
  return addPart(parent, Decklayer_Petlist, { edges: everywhere }, (_, root) => {
    const { head, content } = collectionSheet(root, "战宠", { spacing: 0 });
    const food = inset(head, { x: 222, width: 150, height: 50 });
    picture(food, "ItemIcon/pet_food", { x: -48, width: 48, height: 48 });

    // The banner stands over the player's own pets, and finds its place from their lower edge.
    addNode(content, { height: 84 });
    const OwnNode = column(content, { width: TAB_WIDTH });
    const Owncontent = collectionGrid(OwnNode);
    // Has to stay between the two columns, as the banner is built on it.
    const edge = addNode(content, { width: TAB_WIDTH });
    criticalAtkNode(edge, ValueType.Damage);
    const UnownNode = column(content, { width: TAB_WIDTH, padding: { top: 18 }, spacing: 10 });
    const title = inset(UnownNode, { width: TAB_WIDTH, height: 48 });
    // Positions count from the middle, so this is 20 in from the left edge: a width of 600 would
    // give -280.
    label(title, { ...strong, text: "未获得的战宠", x: 20 - TAB_WIDTH / 2, align: "left" });
    return {
      OwnNode,
      UnownNode,
      Owncontent,
      Unowncontent: collectionGrid(UnownNode),
      itemPrefab: petItem,
      lbCnt: label(food, { ...strong, x: 20, width: 90, height: 36 }),
    };
  });
}
