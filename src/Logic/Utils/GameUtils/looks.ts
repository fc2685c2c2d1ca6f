import {
  addNode,
  type Button,
  type Color,
  Label,
  type Node,
  type Skeleton,
  Sprite,
} from "@/engine";
import { scrollNotice } from "@/Logic/Main/lobby";
import type { TitleItemPrefab } from "@/Logic/PlayerInfo/TitleItemPrefab";
import { tab } from "@/Table/table_gen";
import { setTexture } from "./resources";

export function setGray(sprite: Sprite | null | undefined, gray: boolean): void {
  if (sprite) sprite.node.grey = gray;
}

/** There is one grey for everything; the name remains for those who ask for the other. */
export const setGrayCustom = setGray;

export function setSpineGray(skeleton: Skeleton | null | undefined, gray: boolean): void {
  if (skeleton) skeleton.node.grey = gray;
}

/** Every picture and text of the tree; figures keep their color. */
export function setNodeAllGray(node: Node | null | undefined, gray: boolean): void {
  node?.eachBelow((below) => {
    if (below.get(Sprite) || below.get(Label)) below.grey = gray;
  });
}

export function grayButtonButTouchEnable(button: Button, gray: boolean): void {
  setNodeAllGray(button.node, gray);
}

export function setColorRecursively(node: Node, color: Color): void {
  node.eachBelow((below) => {
    below.color = color;
  });
}

/** Moves the anchor; what the node shows, and its children, stay where they are on the screen. */
export function setAnchorPoint(node: Node, anchorX: number, anchorY: number): void {
  const dx = (anchorX - node.anchorX) * node.width;
  const dy = (anchorY - node.anchorY) * node.height;
  node.setPosition(node.x + dx, node.y + dy);
  for (const child of node.children) child.setPosition(child.x - dx, child.y - dy);
  node.setAnchor(anchorX, anchorY);
}

/** Shows a player's title as a badge in place of the label's text; a player without one, nothing. */
export async function setTitle(
  label: Label | null | undefined,
  titleId = 0,
  x = 0,
  gray = false,
): Promise<void> {
  if (!label) return;
  const { node } = label;
  const title = tab.Data.TitleTableByID.getValue(titleId);
  node.active = title !== undefined;
  if (!title) return;
  label.text = "";

  const name = String(titleId);
  for (const child of node.children) child.active = child.name === name;
  if (node.child(name)) return;
  // Its place is taken at once: another title may be set before the badge is there.
  const place = addNode(node, { name, x });
  const badge = await makeTitleBadge();
  if (!badge) place.destroy();
  else if (place.valid) {
    place.addChild(badge.node);
    badge.setInfo(title);
    badge.setGrayState(gray);
  }
}

async function makeTitleBadge(): Promise<TitleItemPrefab | null> {
  const { ScrollNotice } = await import("@/Logic/Common/news/ScrollNotice");
  return scrollNotice()?.get(ScrollNotice)?.titleItemPrefab.instantiate() ?? null;
}

/**
 * Shows a core on a panel of the kit. Answers the quality of its card; without one the panel
 * hides.
 */
export function setCore(panel: Node, coreId: number): tab.ItemQuality | undefined {
  const core = tab.Data.CoreTableByID.getValue(coreId);
  const quality = core && tab.Data.ItemTableByID.getValue(core.CardID)?.Quality;
  panel.active = quality !== undefined;
  if (!core || quality === undefined) return undefined;
  const show = (part: string, path: string) => setTexture(panel.child(part)?.get(Sprite), path);
  show("icon", `CollectCore/core_lingxing_${quality}`);
  show("spr_portrait", core.CoreCardIcon);
  show("iconCoreIdx", `CollectCore/core_level_${quality}_${core.CoreIdx}`);
  return quality;
}
