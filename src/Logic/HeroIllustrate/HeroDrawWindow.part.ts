/*
 * Builds on the common gift frame and adds the title, the draw button and the label for the
 * remaining draws.
 */
import type { Node } from "@/engine";
import { button, label, strong } from "@/kit";
import type { HeroDrawWindow } from "./HeroDrawWindow";
import { GIFT_WIDTH, giftFrame, giftTitle } from "./HeroGiftWindow.part";

/** The frame of a gift that draws, with the button for it. */
export function drawFrame(it: HeroDrawWindow, body: Node, title: string) {
  const { ground, shared } = giftFrame(it, body);
  giftTitle(body, title, "每天获得一次激活次数 （购买后限时获得全部奖励）");
  const place = { x: 150, y: -306, width: 200, height: 78 };
  button(body, "激 活", { ...place, color: "green", click: () => it.onClick() });
  const lbcount = label(body, { ...strong, x: 20 - GIFT_WIDTH / 2, y: -306, align: "left" });
  // lbcount goes in with the shared parts because setDraws of the window writes the count into it.
  return { ground, shared: { ...shared, lbcount } };
}
