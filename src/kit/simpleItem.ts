import { type Node, type Prefab, prefab, Sprite } from "@/engine";
import { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { corePanel } from "./corePanel";
import { type ItemPlace, itemCall, itemFace, itemLock, itemMark, placeOfItem } from "./itemFace";
import { label } from "./label";
import { picture } from "./picture";

interface SimpleItemOptions extends ItemPlace {
  /** Whether its name stands below. */
  named?: boolean;
  iconScale?: number;
  isEmotionPop?: boolean;
  /** Sets cards that the player may choose apart from others. */
  goldFrame?: boolean;
}

const tick = prefab(Sprite, { x: 42, y: 42, z: 2 }, (mark) => {
  mark.setTexture("UI/item_tick");
  return {};
});

/**
 * Any reward or item, with its count and name. `setView` says which. On a button it is not
 * `touchable`, so that a tap presses the button.
 */
export function simpleItem(parent: Node, options: SimpleItemOptions = {}): SimpleItem {
  const item = simpleItemPrefab(options).instantiate();
  parent.addChild(item.node);
  return item;
}

/** The same as a template, for screens that need any number of them. */
export function simpleItemPrefab({
  named = true,
  iconScale = 0,
  isEmotionPop = false,
  goldFrame = false,
  ...place
}: SimpleItemOptions = {}): Prefab<SimpleItem> {
  return prefab(SimpleItem, placeOfItem(place), (item, root) => {
    item.IconScale = iconScale;
    item.isEmotionPop = isEmotionPop;
    const { sheet, ground, icon, frame, count, name } = itemFace(root);
    name.node.active = named;
    return {
      ItemsBG: ground,
      ItemsIcon: icon,
      ItemsFrame: frame,
      ItemsFrameGold: goldFrame ? picture(sheet, "quality/golden/frame") : undefined,
      ItemsCn: count,
      ItemName: name,
      lbtitle: label(sheet, { active: false, width: 96, height: 60 }),
      CoreItem: corePanel(sheet, { active: false }),
      skinFlag: itemMark(sheet, "UI/tag_skin", { x: 36, y: 50 }).node,
      tip_zixuan: itemMark(sheet, "ItemIcon/tip_zixuan_0", { x: 36, y: 50 }),
      CanReceiveNode: itemCall(sheet, "UI/item_claimable").node,
      AleadyGet: itemMark(sheet, "UI/item_received").node,
      LockNode: itemLock(sheet).node,
      canGet: itemMark(sheet, "UI/item_chosen").node,
      spr_new: itemMark(sheet, "UI/tag_new", { x: -38, y: 50 }),
      rightMarkIcon: tick,
    };
  });
}
