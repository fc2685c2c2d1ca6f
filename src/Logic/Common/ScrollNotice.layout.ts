/*
 * Builds the notice banner: a horn on the left, a close button on the right, and between them a
 * window for the text.
 */
import { fontSizes } from "@/art/style";
import { addNode, prefab } from "@/engine";
import { iconButton, picture, richText } from "@/kit";
import badge from "@/Logic/PlayerInfo/TitleItemPrefab.layout";
import { ScrollNotice } from "./ScrollNotice";

/** In the lobby there is but sky there, and in a fight the way between the boards. */
const place = { edges: { centerX: 0, top: 322 } };

export default prefab(ScrollNotice, place, (it, root) => {
  const banner = picture(root, "UI/toast", { width: 580, height: 52, fit: "sliced" }).node;
  picture(banner, "UI/horn", { x: -258 });
  // Anchored at its left edge, the window reaches from -232 to 224 and so ends before the button
  // at 264.
  const window = addNode(banner, { x: -232, width: 456, height: 44, anchor: [0, 0.5] });
  // Cuts off the text at the window's edges, so that it doesn't run over the horn or the button.
  window.clips = true;
  iconButton(banner, "UI/close", { name: "close", x: 264, scale: 0.6, click: () => it.onClose() });
  return {
    bgnode: banner,
    parnode: window,
    txt: richText(window, { align: "left", fontSize: fontSizes.text }),
    titleItemPrefab: badge,
  };
});
