/*
 * Builds the banner for running notices: a strip with a horn at the left, a close button at the
 * right and a window between them for the text.
 */
import { fontSizes } from "@/art/style";
import { addNode, prefab } from "@/engine";
import { iconButton, picture, richText } from "@/kit";
import badge from "@/Logic/PlayerInfo/TitleItemPrefab.layout";
import { keepBelowMenu } from "@/Logic/Utils/WechatGameUIAdapter";
import { ScrollNotice } from "./ScrollNotice";

/** In the lobby there is but sky there, between the buttons at both sides. */
const place = { edges: { centerX: 0, top: 322 } };

export default prefab(ScrollNotice, place, (it, root) => {
  keepBelowMenu(root, place.edges.top);
  const banner = picture(root, "UI/toast", { width: 424, height: 52, fit: "sliced" }).node;
  picture(banner, "UI/horn", { x: -180 });
  // Anchored at its left edge, the window reaches from x = -154 to 152, between horn and button.
  const window = addNode(banner, { x: -154, width: 306, height: 44, anchor: [0, 0.5] });
  // The text starts beyond the right edge and ends beyond the left, so without clipping it would
  // run across both.
  window.clips = true;
  iconButton(banner, "UI/close", { name: "close", x: 186, scale: 0.6, click: () => it.onClose() });
  return {
    bgnode: banner,
    parnode: window,
    txt: richText(window, { align: "left", fontSize: fontSizes.text }),
    titleItemPrefab: badge,
  };
});
