/*
 * Builds the popup that lists the end rewards and the prefab of its rows. The prefab's factory
 * returns the fields that `RankListLikeAwardCell` switches and fills, and the popup hands the
 * prefab on as `cell` for the list to make its rows from.
 */
import { prefab } from "@/engine";
import { caption, headline, label, list, picture, popup, row, simpleItem, strong } from "@/kit";
import { RankListLikeAwardCell } from "./RankListLikeAwardCell";
import { RankListLikeAwardPopLayer } from "./RankListLikeAwardPopLayer";

const WIDTH = 552;
const HEIGHT = 900;
const ROW = 124;

const places = prefab(RankListLikeAwardCell, { width: WIDTH, height: ROW }, (_, root) => {
  // Each ground starts hidden; `showPlaces` turns on the one that fits the row's first place.
  const ground = (path: string) =>
    picture(root, path, { width: WIDTH, height: ROW, fit: "sliced", active: false }).node;
  const grounds = {
    firstIcon: ground("ranking/ground/1"),
    secondIcon: ground("ranking/ground/2"),
    thirdIcon: ground("ranking/ground/3"),
    normalIcon: ground("UI/inset"),
  };
  // Shared by the badges, the range label and the cups row, so that they stay in one column.
  const x = -200;
  const badge = (place: number) =>
    picture(root, `ranking/${place}`, { x, scale: 1.2, active: false }).node;
  const badges = { rankIcon_1: badge(1), rankIcon_2: badge(2), rankIcon_3: badge(3) };
  const node_own = picture(root, "ranking/tag_own", { x: -72, active: false }).node;
  const node_score = row(root, { x, y: -32, spacing: 2 });
  picture(node_score, "ItemIcon/season_score", { width: 32, height: 32 });
  // Anchored at its right end, 276 - 20 = 256, so fewer rewards still end at the same edge.
  const items = row(root, { x: WIDTH / 2 - 20, anchor: [1, 0.5], spacing: 10 });
  return {
    ...grounds,
    ...badges,
    lbl_range: label(root, { ...headline, x, y: 4, width: 140, height: 44 }),
    node_own,
    node_score,
    lbl_condition: label(node_score, caption),
    rewards: [0, 1, 2].map(() => simpleItem(items, { size: 84, named: false })),
  };
});

export default popup(
  RankListLikeAwardPopLayer,
  { title: "结算奖励", size: [584, HEIGHT] },
  (_, body) => {
    // At 450 - 76 = 374 this stands above the list, which is 776 high around -46 and so reaches up
    // to 342.
    label(body, { ...strong, text: "排名结束时按名次发放", y: HEIGHT / 2 - 76 });
    return {
      list: list(body, { y: -46, width: WIDTH, height: HEIGHT - 124, spacing: 8 }),
      cell: places,
    };
  },
);
