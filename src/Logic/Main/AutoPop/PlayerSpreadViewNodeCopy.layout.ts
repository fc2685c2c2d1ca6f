/*
 * Builds the pop-up around one picture, with the hero standing on it, and hands the script the
 * parts it changes or reads later. The close button is wired here to `onBtnClose` and not handed
 * over.
 */
import { addNode, prefab, Sprite } from "@/engine";
import { button, checkBox, everywhere, iconButton } from "@/kit";
import { HeroStand } from "@/Logic/SummonCard/HeroStand";
import { PlayerSpreadViewNodeScript } from "./PlayerSpreadViewNodeScript";

export default prefab(PlayerSpreadViewNodeScript, { edges: everywhere }, (it, root) => {
  const qv_icon = addNode(root).add(Sprite);
  const hero = addNode(qv_icon.node, { y: -170, scale: 1.15 }).add(HeroStand);
  hero.size = "large";
  iconButton(root, "UI/close", { name: "close", x: 262, y: 446, click: () => it.onBtnClose() });
  return {
    qv_icon,
    hero,
    qv_btn: button(root, "前往", { y: -200, width: 260, click: () => it.onClickBtn() }),
    qv_tog: checkBox(root, { y: -282, text: { text: "今日不再提示" } }),
  };
});
