/*
 * Lays out the summary of a season: stars, a line each for cups and rank, a grid of rewards and
 * the button that leads on. SeasonOver fills it in and chooses between the rank and the text for
 * no rank, which share one place.
 */
import { palette } from "@/art/style";
import { addNode, type Node } from "@/engine";
import {
  button,
  heading,
  inset,
  label,
  picture,
  reveal,
  scrollArea,
  simpleItemPrefab,
  strong,
  window,
} from "@/kit";
import { starsNode } from "@/kit/starsNode";
import { SeasonOver } from "./SeasonOver";

/** A caption with what it is about, side by side. */
function line(body: Node, text: string, y: number): Node {
  const field = inset(body, { y, width: 440, height: 60 });
  label(field, { text, x: -196, align: "left", color: palette.softText });
  return field;
}

/**
 * Mirrors the caption at -196: in a field 440 wide, both keep 24 from its edge.
 */
const value = { ...heading, x: 196, align: "right" } as const;

export default reveal(SeasonOver, (it, root) => {
  const body = window(root, { title: "赛季结算", size: [560, 850] });
  const cups = line(body, "最终奖杯", 44);
  picture(cups, "ItemIcon/season_score", { x: -70, width: 44, height: 44 });
  const place = line(body, "最终排名", -26);
  const in_rank = addNode(place);
  // Five items of 84 with four gaps of 10 take 460 of the 480. Two rows with one gap are 178, just
  // the height, so a third has to be scrolled to.
  const rewards = scrollArea(body, {
    y: -178,
    width: 480,
    height: 178,
    kind: "grid",
    columns: 5,
    spacing: 10,
  });
  button(body, "进入新赛季", {
    name: "btn_new_season",
    y: -346,
    width: 280,
    click: () => it.onNewSeason(),
  });
  return {
    node_stars: starsNode(body, { y: 202, size: 220 }),
    lbl_score: label(cups, value),
    in_rank,
    lbl_rank: label(in_rank, { ...value, color: palette.highlight }),
    not_in_rank: label(place, { ...value, text: "未上榜", active: false }).node,
    lbl_desc: label(body, { text: "赛季奖励", active: false, y: -78, bold: true }),
    rewards: rewards.content,
    pre_reward: simpleItemPrefab({ size: 84, named: false }),
    lbl_season: label(body, { ...strong, y: -282, color: palette.highlight }),
  };
});
