/*
 * Builds the row for one partner in the list of private talks. The ground is itself the button
 * that opens the talk, while the head, the button to remove the partner and the red dot lie on top
 * of it. The returned names are the fields through which the cell fills the row.
 */
import { palette } from "@/art/style";
import { addNode, Button, prefab } from "@/engine";
import { heading, iconButton, label, picture, playerCard, redDot, remark, row } from "@/kit";
import { ChatPrivateObjPfb } from "./ChatPrivateObjPfb";
import { WIDTH } from "./speech.part";

const HEIGHT = 105;

/** Named as on the chat page. */
export const pfb_private_obj = prefab(
  ChatPrivateObjPfb,
  { width: WIDTH, height: HEIGHT },
  (cell, root) => {
    // Beneath the head, which is tapped for itself.
    const ground = { name: "btn_chat", fit: "sliced", width: WIDTH, height: HEIGHT } as const;
    // Made first, so what is added later lies above it and gets its taps before the ground does.
    picture(root, "UI/bubble", ground).node.add(Button).onClick = () => cell.onClickChat();
    const alliance = row(root, { x: -166, y: -20, anchor: [0, 0.5], spacing: 8 });
    const remove = { x: 232, width: 52, height: 52, click: () => cell.onClickRemoveObj() };
    // Inactive nodes that hold the two text colours, normal and grey, for the cell to read.
    const color = (color: string) => addNode(root, { color, active: false });
    iconButton(root, "UI/close", { name: "btn_remove", ...remove });
    return {
      player_head: playerCard(root, { x: -222, size: 68 }),
      lbl_player_name: label(root, { ...heading, x: -166, y: 20, align: "left" }),
      spr_alliance_badge: picture(alliance, "alliance/badge/0", { width: 34, height: 34 }),
      lbl_alliance_name: label(alliance, remark),
      spr_red_dot: redDot(root, { x: -186, y: 36, z: 1 }).node,
      node_original_color: color(palette.softText),
      node_gray_color: color(palette.grey),
    };
  },
);
