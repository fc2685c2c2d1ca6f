/*
 * Lays out the PvP board: a scrolling list of rows above the player's own row, which stays at the
 * bottom. `pvpBoard` hands `RankingPvpTemplate` two prefabs, the ordinary row and the cell for
 * last season's top three, and makes the own row from the same row prefab, so a change to that
 * prefab shows in both.
 */
import { fontSizes } from "@/art/style";
import { addNode, addPart, Button, type Node, type NodeOptions, prefab } from "@/engine";
import { caption, headline, label, list, picture, remark, strong } from "@/kit";
import { podiumStep } from "./podium.part";
import { RankingInfoOfPreSeason } from "./RankingInfoOfPreSeason";
import { RankingOfPvp } from "./RankingOfPvp";
import { RankingPvpTemplate } from "./RankingPvpTemplate";
import { ROW_WIDTH, rankingPlace, rankingPlayer, score } from "./rankingRow.part";

const ROW = 104;

const row = prefab(RankingOfPvp, { width: ROW_WIDTH, height: ROW }, (it, root) => {
  const place = rankingPlace(root);
  root.add(Button).onClick = () => it.onClickOpenRoleSys();
  const title = addNode(root, { x: 138, y: 17 });
  picture(root, "ItemIcon/season_score", { x: 242, y: 18, width: 40, height: 40 });
  return {
    place,
    player: rankingPlayer(root, { x: -158 }),
    lbl_title: label(title),
    lbl_score: label(root, { ...score, x: 242, y: -20 }),
  };
});

/** Where the best stand: the first in the middle, the second at the left. */
const steps = [
  { x: 0, height: 100 },
  { x: -176, height: 78 },
  { x: 176, height: 62 },
] as const;

const STAGE = 252;

/**
 * The stage is 252 high in a cell of 300 and sits 24 above its middle, so it touches the top and
 * leaves a strip of 48 below for the season's label.
 */
const preSeason = prefab(
  RankingInfoOfPreSeason,
  { width: ROW_WIDTH, height: STAGE + 48 },
  (_, root) => {
    const stage = picture(root, "ranking/stage", {
      y: 24,
      width: ROW_WIDTH,
      height: STAGE,
      fit: "sliced",
    }).node;
    label(stage, { ...caption, text: "上赛季三强", x: -268, y: 102, align: "left" });
    // The index ties the parts together: step 0 is place 1, and `nodes`, `heads` and `names` keep
    // that order. The steps start hidden.
    const players = steps.map(({ x, height }, i) => {
      const node = addNode(stage, { x, y: 4 - STAGE / 2, active: false });
      const head = podiumStep(node, i + 1, { width: 172, height, head: i === 0 ? 96 : 84 });
      const name = label(node, { ...strong, y: height - 40, width: 156, height: 30 });
      return { node, head, name };
    });
    return {
      nodes: players.map(({ node }) => node),
      heads: players.map(({ head }) => head),
      names: players.map(({ name }) => name),
      lbl_season: label(root, { ...headline, y: -STAGE / 2 - 2, fontSize: fontSizes.heading }),
      lbl_no_history: label(stage, { ...remark, text: "上赛季还没有人上榜", active: false }),
    };
  },
);

export const pvpBoard = (parent: Node, place: NodeOptions & { height: number }) =>
  addPart(parent, RankingPvpTemplate, place, (_, root) => {
    // With a height of 800 the list gets 684 and spans -284 to 400, while the own row spans -400
    // to -296, which leaves the gap of 12.
    const room = place.height - ROW - 12;
    const own = row.instantiate();
    own.node.setPosition(0, ROW / 2 - place.height / 2);
    root.addChild(own.node);
    return {
      list: list(root, { y: ROW / 2 + 6, width: ROW_WIDTH, height: room, spacing: 8 }),
      preSeasonCell: preSeason,
      cell: row,
      own,
      lbl_empty: label(root, { ...remark, text: "还没有人上榜" }),
    };
  });
