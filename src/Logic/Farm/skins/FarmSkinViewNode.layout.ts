/*
 * Builds the skin page as prefabs: the page itself and a cell for each of its two lists. The page
 * prefab hands out its parts under the field names of FarmSkinViewNode, which fills and switches
 * them, and passes both cell prefabs along for it to instantiate. The two cells share one builder
 * for item and toggle, and their clicks go back to the component they are built for.
 */
import { palette } from "@/art/style";
import { addNode, Button, type Node, prefab, type Rect, Skeleton, Sprite, Toggle } from "@/engine";
import {
  align,
  amount,
  button,
  caption,
  column,
  everywhere,
  heading,
  iconButton,
  inset,
  label,
  panel,
  picture,
  scrollArea,
  simpleItem,
  tab,
  tabBar,
} from "@/kit";
import { keepBelowMenu } from "@/Logic/Utils/WechatGameUIAdapter";
import { farmBackground } from "../view/farmBackground.part";
import { FarmSkinItem, FarmSkinItem_Sprite, type SkinItem } from "./FarmSkinItem";
import { FarmSkinViewNode } from "./FarmSkinViewNode";

const SHEET = { width: 620, height: 530 } as const;
const CELL = { width: 286, height: 128 } as const;
const SPRITE_CELL = { width: 186, height: 320 } as const;
const GET = { width: 132, height: 56 } as const;

/** The whole cell can be touched; `place` is that of the item. */
function choice(it: SkinItem, root: Node, place: Omit<Rect, "height">) {
  const { width, height } = root;
  inset(root, { width, height });
  const toggle = root.add(Toggle);
  toggle.onClick = () => it.onToggle();
  // The mark takes its height from `place.width`, so it is as square as the item, and z 1 puts it
  // over the picture added after it.
  toggle.mark = picture(root, "UI/item_selected", { ...place, height: place.width, z: 1 }).node;
  // Not touchable, so that a tap on the item goes to the toggle of the whole cell.
  return { toggle, item: simpleItem(root, { ...place, size: place.width, touchable: false }) };
}

const skinPrefab = prefab(FarmSkinItem, CELL, (it, root) => {
  const parts = choice(it, root, { x: -86, y: 14, width: 86 });
  const facts = column(root, { x: 46, spacing: 2 });
  label(facts, { ...caption, text: "永久" });
  const lbBonus = label(facts, amount);
  return { ...parts, lbBonus, btnGet: button(facts, "获取", { ...GET, click: () => it.onGet() }) };
});

const productSkinPrefab = prefab(FarmSkinItem_Sprite, SPRITE_CELL, (it, root) => ({
  ...choice(it, root, { x: 0, y: 56, width: 150 }),
  btnGet: button(root, "获取", { ...GET, y: -106, click: () => it.onGet() }),
}));

export default prefab(FarmSkinViewNode, { edges: everywhere }, (it, root) => {
  const bg = farmBackground(root, { edges: everywhere, rule: { edges: { left: 50, top: 46 } } });
  const productionNode = addNode(root, { edges: { centerX: 0, centerY: 150 } });
  const nc_caodi = addNode(productionNode).add(Sprite);
  const group = { y: -4, width: 200, height: 110, anchor: [0.5, 0.15], scale: 1.3 } as const;
  const sprites = addNode(productionNode, group).add(Skeleton);
  sprites.node.add(Button).onClick = () => it.onTouchSprites();
  const close = iconButton(root, "UI/close", { name: "close", click: () => it.onClickClosed() });
  align(close, { top: 8, right: 8 });
  keepBelowMenu(close.node);
  const lbyulan = inset(root, { width: 130, height: 50, edges: { top: 20, centerX: 0 } });
  label(lbyulan, { ...heading, text: "预览", color: palette.highlight });

  const sheet = panel(root, { ...SHEET, edges: { bottom: 8, centerX: 0 } });
  // 265 + 18 = 283 from the middle of the sheet: the tabs stand at its upper edge, and z 1 keeps
  // them in front.
  const bar = tabBar(sheet, { y: SHEET.height / 2 + 18, z: 1 });
  // Both tabs call the same method, which reads `togSkin.checked` to tell which list is wanted.
  const select = { width: 200, click: () => it.onSelectTog() };
  // 410 high around -44 reaches up to 161, which leaves room for the bonus line at 186.
  const area = { y: -44, width: 584, height: 410 } as const;
  return {
    bg,
    productionNode,
    nc_caodi,
    sprites,
    lbyulan,
    togSkin: tab(bar, "基地皮肤", { ...select, checked: true }),
    togProductSkin: tab(bar, "精灵皮肤", select),
    lbTitle: label(sheet, { ...heading, y: 222 }),
    lbBonus: label(sheet, { ...amount, y: 186 }),
    content: scrollArea(sheet, { ...area, kind: "grid" }).content,
    skinPrefab,
    productSkinPrefab,
  };
});
