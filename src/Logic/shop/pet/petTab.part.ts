import { fontSizes, palette } from "@/art/style";
import { Align, addNode, addPart, LayoutBox, type Node, prefab } from "@/engine";
import {
  caption,
  column,
  everywhere,
  heading,
  inset,
  label,
  panel,
  picture,
  scrollArea,
  simpleItem,
  strong,
} from "@/kit";
import { ValueType } from "@/Logic/DeckLayer/CriticalAtkNode";
import { criticalAtkNode } from "@/Logic/DeckLayer/criticalAtkNode.part";
import { Decklayer_PetItem } from "./Decklayer_PetItem";
import { Decklayer_Petlist } from "./Decklayer_Petlist";

const WIDTH = 603;
const HEAD = 66;
/** The lobby's bar below the page. */
const BOTTOM = 98;

const CELL = { width: 143, height: 206 };

const petItem = prefab(Decklayer_PetItem, CELL, (_, root) => {
  inset(root, CELL);
  const icon = simpleItem(root, { y: 28, size: 112 });
  const state = (text: string, color: string) => {
    const mark = addNode(root, { y: -84, active: false });
    label(mark, { ...caption, text, color });
    return mark;
  };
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

function grid(parent: Node): Node {
  const node = column(parent, { width: WIDTH });
  node.get(LayoutBox)?.setStyle({ kind: "grid", columns: 4, spacing: 10, align: "left" });
  return node;
}

/** The pets, on the deck page. */
export function petTab(parent: Node): Decklayer_Petlist {
  return addPart(parent, Decklayer_Petlist, { edges: everywhere }, (_, root) => {
    const sheet = panel(root, { edges: { left: 4, right: 4, top: 4, bottom: BOTTOM } });
    const head = addNode(sheet, { height: HEAD, edges: { left: 0, right: 0, top: 6 } });
    label(head, { ...heading, text: "战宠", x: -284, align: "left" });
    const food = inset(head, { x: 222, width: 150, height: 50 });
    picture(food, "ItemIcon/pet_food", { x: -48, width: 48, height: 48 });

    const view = scrollArea(sheet, { width: WIDTH, height: 100, spacing: 0 });
    view.node.add(Align).edges = { left: 14, right: 14, top: HEAD + 6, bottom: 14 };
    // The banner stands over the player's own pets, and finds its place from their lower edge.
    addNode(view.content, { height: 84 });
    const OwnNode = column(view.content, { width: WIDTH });
    const Owncontent = grid(OwnNode);
    const edge = addNode(view.content, { width: WIDTH });
    criticalAtkNode(edge, ValueType.Damage);
    const UnownNode = column(view.content, { width: WIDTH, padding: { top: 18 }, spacing: 10 });
    const title = inset(UnownNode, { width: WIDTH, height: 48 });
    label(title, { ...strong, text: "未获得的战宠", x: 20 - WIDTH / 2, align: "left" });
    return {
      OwnNode,
      UnownNode,
      Owncontent,
      Unowncontent: grid(UnownNode),
      itemPrefab: petItem,
      lbCnt: label(food, { ...strong, x: 20, width: 90, height: 36 }),
    };
  });
}
