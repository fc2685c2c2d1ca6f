/*
 * Builds the bar that a spectator sees in a fight: a plate with the name, rank and alliance of the
 * player below, and buttons to leave and to chat. The clicks go straight to the scene, and the
 * parts are returned by name for the caller to fill and to show.
 */
import { palette } from "@/art/style";
import { addNode, type Node } from "@/engine";
import { button, caption, iconButton, inset, label, strong } from "@/kit";
import type { FightScene } from "./FightScene";

/** What spectators have in place of mana and the build button: who plays below, and the way out. */
export function addWatching(it: FightScene, uiNode: Node) {
  // Starts hidden, so whoever opens a watched fight must switch it on.
  const bar = addNode(uiNode, { name: "lookFight", y: 186, active: false });
  const plate = inset(bar, { x: 180, width: 192, height: 64 });
  const text = { align: "left", x: -84 } as const;
  // A node of their own lets the buttons hide while the plate stays.
  const buttons = addNode(bar, { x: 352 });
  button(buttons, "离开", {
    color: "blue",
    width: 132,
    height: 72,
    click: () => it.backLookLive(),
  });
  iconButton(buttons, "Lobby/speech", {
    x: 246,
    width: 56,
    height: 48,
    click: () => it.onClickOpenChatPage(),
  });
  return {
    lookFight_Node: bar,
    lookFight_ChatAndBackNode: buttons,
    lookFight_bottomPlayer_Name: label(plate, {
      ...strong,
      ...text,
      y: 12,
      width: 138,
      height: 30,
    }),
    lookFight_bottomPlayer_Ranklv: label(plate, {
      ...caption,
      x: 84,
      y: 12,
      align: "right",
      color: palette.highlight,
    }),
    lookFight_bottomPlayer_AlliName: label(plate, {
      ...caption,
      ...text,
      y: -15,
      width: 168,
      height: 26,
      color: palette.softText,
    }),
    // A badge, which is placed by its middle.
    lblMineTitle: label(bar, { x: 180, y: -46 }),
  };
}
