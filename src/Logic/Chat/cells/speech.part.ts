import { fontSizes } from "@/art/style";
import { LayoutBox, type Node, type NodeOptions } from "@/engine";
import { label, picture, playerCard, remark, row } from "@/kit";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";

/* What most views of messages are put together from. The player's own are mirrored. */

export const WIDTH = 560;

/** Where a bubble begins, beside the head and below the name. */
const LEFT = 96 - WIDTH / 2;
const TOP = -32;

const mirrored = (isOwn: boolean, x: number) => ({
  x: isOwn ? -x : x,
  anchorX: isOwn ? 1 : 0,
});

export function speaker(root: Node, isOwn: boolean) {
  const { x, anchorX } = mirrored(isOwn, LEFT + 8);
  const line = row(root, { x, y: -16, anchor: [anchorX, 0.5], spacing: 8 });
  // The name is next to the head.
  const z = (place: number) => (isOwn ? -place : place);
  return {
    node_player_head: playerCard(root, { x: mirrored(isOwn, LEFT - 50).x, y: -46, size: 70 }),
    lbl_player_name: label(line, { z: z(0), bold: true, fontSize: fontSizes.small }),
    lbl_player_title: label(line, { z: z(1), width: 124, height: 26 }),
    lbl_alliance_name: label(line, { z: z(2), ...remark }),
  };
}

/** Takes the bubble, and what stands beside it. */
export function speechLine(root: Node, isOwn: boolean, y = TOP): Node {
  const { x, anchorX } = mirrored(isOwn, LEFT);
  return row(root, { x, y, anchor: [anchorX, 1], spacing: 8, valign: "bottom" });
}

/** Grows with what is put on it. Those that go on from the one before have no tip. */
export function bubble(line: Node, isOwn: boolean, goesOn = false): Node {
  const path = `Chat/${isOwn ? "own" : "other"}${goesOn ? "_more" : ""}`;
  const { node } = picture(line, path, { fit: "sliced", z: isOwn ? 1 : -1 });
  const padding = { left: isOwn ? 20 : 30, right: isOwn ? 30 : 20, top: 13, bottom: 21 };
  node.add(LayoutBox).setStyle({ kind: "column", padding, align: "left", spacing: 4 });
  return node;
}

/** Five cards and, apart from them, the lord. */
export function deckRow(
  parent: Node,
  size: number,
  place: NodeOptions = {},
): { cards: readonly PlayerCard[]; lord: PlayerCard } {
  const line = row(parent, { ...place, spacing: 14 });
  const deck = row(line, { spacing: 5 });
  const cards = [1, 2, 3, 4, 5].map((n) => smallCard(deck, size, `node_player_card_${n}`));
  return { cards, lord: smallCard(line, size) };
}

/** Of its level only the number can be read. */
function smallCard(parent: Node, size: number, name = ""): PlayerCard {
  const card = playerCard(parent, { name, size });
  card.lbl_lv_fixed_tip.node.active = false;
  card.node_card_level.setScale(1.5);
  card.node_card_level.y += 4;
  return card;
}
