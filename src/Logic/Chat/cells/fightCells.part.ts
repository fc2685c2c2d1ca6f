/*
 * Builds the cells for an invitation to a fight and for a fight's record. Both start from
 * invited(), which draws the ground, the head, the names and the deck, and returns the ground's
 * node along with the fields the cell needs. Each prefab spreads these fields and adds its own at
 * the right: a button to accept, or the state of the fight.
 */
import { fontSizes } from "@/art/style";
import { addPart, type Node, prefab } from "@/engine";
import { amount, button, caption, label, picture, playerCard, remark, row, strong } from "@/kit";
import { ChatFightDetail } from "./ChatFightDetail";
import { ChatFightInvitation } from "./ChatFightInvitation";
import { ChatFightInvitationSelfInfo } from "./ChatFightInvitationSelfInfo";
import { deckRow, WIDTH } from "./speech.part";

/* Fights stand across the whole chat: they are for everybody. */

const HEIGHT = 220;
const sheet = { anchor: [0.5, 1], width: WIDTH, height: HEIGHT } as const;
/**
 * Measured from the middle: 560 / 2 - 24 = 256, so content runs from -256 to 256.
 */
const EDGE = WIDTH / 2 - 24;

/** Who has invited, and to what. */
function invited(root: Node) {
  // The sheet hangs from its top edge. With y at 3 - 110 = -107 and a height of 214, the ground
  // reaches down to -214 and leaves 6 as a gap to the next row.
  const ground = { fit: "sliced", y: 3 - HEIGHT / 2, width: WIDTH, height: HEIGHT - 6 } as const;
  const node = picture(root, "UI/bubble", ground).node;
  const left = { x: 96 - EDGE, align: "left" } as const;
  return {
    node,
    parts: {
      node_player_head: playerCard(node, { x: 36 - EDGE, y: 54, size: 66 }),
      lbl_player_name: label(node, { ...left, y: 72, bold: true }),
      lbl_alliance_name: label(node, { ...remark, ...left, y: 42 }),
      node_self_info: addPart(node, ChatFightInvitationSelfInfo, {}, (_, info) => {
        // Anchored at its right end, so it grows to the left as its labels are filled.
        const details = row(info, { x: EDGE, y: 42, anchor: [1, 0.5], spacing: 4 });
        const { cards, lord } = deckRow(info, 62, { x: -EDGE, y: -44, anchor: [0, 0.5] });
        return {
          lbl_title: label(info, { ...amount, x: EDGE, y: 72, align: "right" }),
          lbl_title_pveboss: label(details, caption),
          lbl_title_senior: label(details, remark),
          node_player_cards: cards,
          node_devil: lord,
        };
      }),
    },
  };
}

export const fightInvitation = prefab(ChatFightInvitation, sheet, (cell, root) => {
  const { node, parts } = invited(root);
  const place = { x: EDGE - 46, y: -44, width: 104, height: 68, fontSize: fontSizes.text };
  return {
    ...parts,
    btn_receive: button(node, "接受", { ...place, click: () => cell.onClickReceive() }),
  };
});

export const fightRecord = prefab(ChatFightDetail, sheet, (_, root) => {
  const { node, parts } = invited(root);
  const x = EDGE - 46;
  const medal = { x, y: -26, width: 76, height: 76 };
  // Both captions share this place, so the cell has to show one and hide the other.
  const text = { ...strong, x, y: -74, fontSize: fontSizes.small };
  const lbl_over_tip = label(node, { ...text, text: "已结束" });
  // A child of the caption, so hiding the caption hides the medal too. Its y is relative: -26 + 74
  // = 48 above the caption.
  picture(lbl_over_tip.node, "Chat/fight_over", { ...medal, x: 0, y: medal.y - text.y });
  return {
    ...parts,
    spr_running_state_bg: picture(node, "Chat/fight_running", medal).node,
    lbl_running_tip: label(node, { ...text, text: "对战中" }),
    lbl_over_tip,
  };
});
