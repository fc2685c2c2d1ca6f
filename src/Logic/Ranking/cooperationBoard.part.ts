/*
 * Lays out the co-operation board: rows with two players side by side, and the player's own result
 * in a strip at the bottom. The list gets the height that the strip leaves. Positions count from
 * the middle of the parent, with y growing upwards. The row and the strip share the helper for the
 * rounds, but arrange their cards differently.
 */
import { addPart, type Node, type NodeOptions, prefab } from "@/engine";
import { caption, label, list, remark } from "@/kit";
import { CooperationCardGroup } from "./CooperationCardGroup";
import { RankingCooperationTemplate } from "./RankingCooperationTemplate";
import { RankingOfCooperation } from "./RankingOfCooperation";
import { RankingOfCooperationSelf } from "./RankingOfCooperationSelf";
import { ROW_WIDTH, rankingPlace, rankingPlayer, score } from "./rankingRow.part";

const ROW = 250;
const OWN = 158;

/** How long they held out, below their place. */
function rounds(root: Node, y: number) {
  // 46 in from the left edge of the row.
  const x = 46 - ROW_WIDTH / 2;
  label(root, { ...caption, text: "回合", x, y: y - 28 });
  return label(root, { ...score, x, y });
}

const row = prefab(RankingOfCooperation, { width: ROW_WIDTH, height: ROW }, (_, root) => {
  const group = (box: Node) => {
    // Six cards in two lines of three: card 4 is at x 6 + 74 = 80 in the lower line, y -148.
    const player = (x: number) =>
      rankingPlayer(box, {
        x,
        y: 78,
        head: 64,
        marksLoners: true,
        cards: { count: 6, size: 66, at: (i) => [6 + (i % 3) * 74, i < 3 ? -74 : -148] },
      });
    return { left: player(-158), right: player(82) };
  };
  return {
    place: rankingPlace(root, 58),
    lbl_rounds: rounds(root, -30),
    group: addPart(root, CooperationCardGroup, {}, (_, box) => group(box)),
  };
});

export const cooperationBoard = (parent: Node, place: NodeOptions & { height: number }) =>
  addPart(parent, RankingCooperationTemplate, place, (_, root) => {
    // With a height of 800 the strip reaches from -400 to -242, and the list, 630 high around y
    // 85, from -230 to 400. That leaves the gap of 12.
    const box = { y: OWN / 2 - place.height / 2, width: ROW_WIDTH, height: OWN };
    const room = place.height - OWN - 12;
    return {
      list: list(root, { y: OWN / 2 + 6, width: ROW_WIDTH, height: room, spacing: 8 }),
      cell: row,
      own: addPart(root, RankingOfCooperationSelf, box, (_, own) => ({
        place: rankingPlace(own, 28),
        lbl_rounds: rounds(own, -26),
        player: rankingPlayer(own, {
          x: -158,
          y: 38,
          head: 64,
          cards: { count: 6, size: 66, at: (i) => [6 + i * 74, -76] },
        }),
      })),
      lbl_empty: label(root, { ...remark, text: "还没有人上榜" }),
    };
  });
