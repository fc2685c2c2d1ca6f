import { addNode, type Node } from "@/engine";
import { button, heading, iconButton, label, picture } from "@/kit";
import type { FightScene } from "./FightScene";

/** What spectators have in place of mana and the build button. */
export function addWatching(it: FightScene, uiNode: Node) {
  const bar = addNode(uiNode, { name: "lookFight", y: 186, active: false });
  const sign = picture(bar, "UI/inset", { x: 140, width: 144, height: 60, fit: "sliced" }).node;
  label(sign, { ...heading, text: "观战中" });
  const buttons = addNode(bar, { x: 320 });
  button(buttons, "离开", {
    color: "blue",
    x: -24,
    width: 132,
    height: 72,
    click: () => it.backLookLive(),
  });
  iconButton(buttons, "Lobby/speech", {
    x: 76,
    width: 56,
    height: 48,
    click: () => it.onClickOpenChatPage(),
  });
  return { lookFight_Node: bar, lookFight_ChatAndBackNode: buttons };
}
