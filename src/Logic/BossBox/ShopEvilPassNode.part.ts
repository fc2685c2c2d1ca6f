/*
 * Lays out the shop's entry to the season pass and ties its two buttons to the ShopEvilPassNode
 * that addPart hands in as `it`. The returned object supplies that component's fields, so its keys
 * have to match their names. The texts that depend on the season are left empty here and filled by
 * starTime.
 */
import { palette } from "@/art/style";
import { addPart, type Node, type NodeOptions } from "@/engine";
import { bubble, button, headline, iconButton, label, picture, strong } from "@/kit";
import { ShopEvilPassNode } from "./ShopEvilPassNode";
import { seasonCountdown } from "./seasonCountdown.part";

/** 580 wide, for a page of the shop. */
export const shopEvilPassNode = (parent: Node, place: NodeOptions = {}): ShopEvilPassNode =>
  addPart(parent, ShopEvilPassNode, { width: 580, height: 250, ...place }, (it, root) => {
    picture(root, "seasonPass/lane", { width: 580, height: 250, fit: "sliced" });
    picture(root, "seasonPass/ticket", { x: -170, y: 6, width: 210, height: 133 });
    const text = { x: -46, align: "left", width: 316 } as const;
    label(root, { ...headline, text: "赛季通行证", x: -262, y: 90, align: "left" });
    label(root, { text: "购买通行证获得更多奖励吧！", ...text, y: 4, color: palette.softText });
    iconButton(root, "UI/help", {
      x: 252,
      y: 88,
      width: 48,
      height: 48,
      click: () => it.handDetailNode(),
    });
    button(root, "立即前往", { x: 134, y: -70, width: 240, click: () => it.toBossBoxLayer() });
    // It starts hidden until handDetailNode toggles it. With z 1 it lies over the promise and the
    // countdown, which are added after it.
    const detail = bubble(root, { x: 90, y: 60, z: 1, width: 390, height: 80, active: false });
    label(detail, { text: "每个赛季开启新的赛季通行证。", y: -40 });
    return {
      promise: label(root, { ...strong, ...text, y: 40 }),
      seasontimeleft: seasonCountdown(root, { x: -146, y: -98 }),
      detailNode: detail,
    };
  });
