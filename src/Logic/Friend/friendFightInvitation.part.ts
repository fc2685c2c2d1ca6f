/*
 * Lays out the card for a friend's invitation: who asks, the message, the time, the deck and the
 * buttons to accept or refuse. It is attached to the parent at the place given, and the component
 * returned has the nodes built here as its fields and handles both taps.
 */
import { palette } from "@/art/style";
import { addPart, type Node, type NodeOptions, Sprite } from "@/engine";
import { amount, button, heading, label, panel, picture, playerCard, row } from "@/kit";
import { deckRow } from "@/Logic/Chat/cells/speech.part";
import { FriendFightInvitation } from "./FriendFightInvitation";

const WIDTH = 592;
const HEIGHT = 360;
/**
 * A margin of 28 from the left edge: 28 - 592 / 2 = -268. Its negative, 268, is the matching line
 * on the right.
 */
const LEFT = 28 - WIDTH / 2;

export function friendFightInvitation(parent: Node, place: NodeOptions): FriendFightInvitation {
  // The size comes after the spread, so a width or height in place can't change it.
  const box = { ...place, width: WIDTH, height: HEIGHT };
  return addPart(parent, FriendFightInvitation, box, (it, root) => {
    panel(root, { width: WIDTH, height: HEIGHT });
    const words = { x: LEFT + 96, align: "left" } as const;
    const time = row(root, { x: -LEFT, y: 90, anchor: [1, 0.5], spacing: 6 });
    picture(time, "fight/clock", { width: 36, height: 36 });
    // The component gets both in one array, node_team, with the cards first and the lord last.
    const { cards, lord } = deckRow(root, 80, { y: 0 });
    const size = { y: -112, width: 210, height: 76 };
    const btn_receive = button(root, "接受", {
      name: "btn_receive",
      ...size,
      x: 124,
      click: () => it.onClickReceive(),
    });
    return {
      node_player_head: playerCard(root, { x: LEFT + 40, y: 110, size: 76 }),
      lbl_player_name: label(root, { ...heading, ...words, y: 130, width: 220, height: 36 }),
      lbl_title: label(root, { ...amount, x: -LEFT, y: 130, align: "right" }),
      lbl_message: label(root, {
        ...words,
        y: 84,
        width: 300,
        height: 56,
        color: palette.softText,
      }),
      lbl_time: label(time, amount),
      node_team: [...cards, lord],
      btn_receive,
      spr_btn_bg: btn_receive.node.get(Sprite)!,
      btn_cancel: button(root, "拒绝", {
        ...size,
        x: -124,
        color: "red",
        click: () => it.onClickCancel(),
      }),
    };
  });
}
