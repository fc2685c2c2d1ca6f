import { palette } from "@/art/style";
import { addNode, addPart, type Node, type NodeOptions, Sprite } from "@/engine";
import { headline, label, picture, playerCard, row, strong } from "@/kit";
import { RankingPlace } from "./RankingPlace";
import { RankingPlayer } from "./RankingPlayer";

export const ROW_WIDTH = 572;

/** The ground of a row, as large as the row, with its place at the left. */
export function rankingPlace(root: Node, y = 0): RankingPlace {
  const { width, height } = root;
  return addPart(root, RankingPlace, { width, height }, (_, box) => {
    const spr_ground = picture(box, "UI/inset", { width, height, fit: "sliced" });
    const x = 46 - width / 2;
    return {
      spr_ground,
      spr_badge: addNode(box, { x, y, width: 72, height: 72 }).add(Sprite),
      lbl_place: label(box, { ...headline, x, y: y + 4, width: 64, height: 40, fontSize: 34 }),
    };
  });
}

/** What a row's rank comes from. */
export const score = { ...strong, color: palette.highlight } as const;

interface PlayerOptions extends NodeOptions {
  head?: number;
  /** Shows a mark for those without an alliance. */
  marksLoners?: boolean;
  /** Places the cards of a deck. */
  cards?: {
    readonly count: number;
    readonly size: number;
    at(i: number): readonly [number, number];
  };
}

/** The head, and beside it the name above the alliance. Its origin is the middle of the head. */
export function rankingPlayer(
  root: Node,
  { head = 72, marksLoners = false, cards, ...place }: PlayerOptions,
): RankingPlayer {
  return addPart(root, RankingPlayer, place, (_, box) => {
    const x = head / 2 + 14;
    const alliance = row(box, { x, y: -18, anchor: [0, 0.5], spacing: 4 });
    const badge = { width: 32, height: 32 };
    const spr_badge = addNode(alliance, badge).add(Sprite);
    return {
      card_head: playerCard(box, { size: head }),
      lbl_name: label(box, { ...strong, x, y: 17, width: 150, height: 30, align: "left" }),
      spr_badge,
      node_no_badge: marksLoners
        ? picture(alliance, "alliance/badge/0", { ...badge, opacity: 90, active: false }).node
        : undefined,
      lbl_alliance: label(alliance, {
        ...strong,
        width: 114,
        height: 26,
        fontSize: 19,
        align: "left",
      }),
      cards: Array.from({ length: cards?.count ?? 0 }, (_, i) => {
        const [x, y] = cards!.at(i);
        return playerCard(box, { x, y, size: cards!.size });
      }),
    };
  });
}
