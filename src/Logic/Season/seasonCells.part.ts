/*
 * Lays out the three kinds of cells on the season road: grades with five rewards, grades with
 * three, and the top with its emotion. All share one plan: the ground fills the root, and a sheet
 * with its origin at the lower edge carries the rest. gradeParts places presents, rewards and road
 * from the same list of places, so that the stops of the road stay level with the rewards.
 */
import { addNode, type Node, prefab, repeatForever, rotateBy, runAction } from "@/engine";
import { iconButton } from "@/kit/button";
import { figure } from "@/kit/figure";
import { itemCall } from "@/kit/itemFace";
import { label } from "@/kit/label";
import { picture } from "@/kit/picture";
import { SeasonMaxQualifier } from "./SeasonMaxQualifier";
import { SeasonQulifierRewardInfo } from "./SeasonQulifierRewardInfo";
import { SeasonRankRewardInfo } from "./SeasonRankRewardInfo";
import { seasonRewardItem } from "./SeasonRewardItem.part";
import { seasonPresents } from "./seasonPresents.part";
import { seasonRoad } from "./seasonRoad.part";

/* The grades of the season road. Heights are counted from a cell's lower edge. */

const WIDTH = 640;
/** The first step, beside the presents, and the first of those that follow above them. */
const START = 80;
const FIRST = 420;
const STEP = 124;

/** The rewards stand to the left and to the right in turn. */
const placeOf = (reward: number) => ({ x: reward % 2 === 0 ? -30 : 170, y: FIRST + reward * STEP });

/**
 * The last reward stands at index rewards - 1, with 90 left above it. Five rewards give 420 + 4 *
 * 124 + 90 = 1006, three give 758.
 */
const heightWith = (rewards: number) => FIRST + (rewards - 1) * STEP + 90;

/** A sheet whose origin is the middle of the lower edge. */
const sheetOf = (root: Node): Node => addNode(root, { y: -root.height / 2 });

/**
 * The road gets one stop more than there are rewards, since START, beside the presents, comes
 * first. For three rewards the stops are 80, 420, 544 and 668.
 */
function gradeParts(root: Node, sheet: Node, rewards: number) {
  const places = Array.from({ length: rewards }, (_, i) => placeOf(i));
  return {
    node_unlock_card_area: seasonPresents(sheet, { x: 58, y: 180 }),
    node_reward: places.map((place) => seasonRewardItem(sheet, { ...place, size: 98 })),
    ...seasonRoad(sheet, [START, ...places.map(({ y }) => y)], root.height),
  };
}

const groundOf = (root: Node) =>
  picture(root, "season/ground/1", { fit: "sliced", width: WIDTH, height: root.height });

/** Where the points of the path lie between two rewards, as shares of the way. */
const POINTS = [0.3, 0.43, 0.57, 0.7];

/**
 * Draws the points from the reward before and the stand under this one. For reward 1 the way goes
 * from (-30, 420) to (170, 544), so the share 0.3 puts a point at x 30 and y 457.2, less 44 for
 * the foot.
 */
function wayTo(sheet: Node, reward: number): Node {
  const way = addNode(sheet);
  const from = placeOf(reward - 1);
  const to = placeOf(reward);
  const foot = -44;
  // Reward 0 has none before it, so it gets a stand but no points.
  for (const share of reward > 0 ? POINTS : []) {
    const [x, y] = [from.x + share * (to.x - from.x), from.y + share * (to.y - from.y)];
    picture(way, "season/point", { x, y: y + foot });
  }
  picture(way, "season/stand", { name: "spr_path", x: to.x, y: to.y + foot });
  return way;
}

const ARENA_REWARDS = 5;

/**
 * The ways are built before gradeParts runs, which puts them ahead of presents, rewards and road
 * among the children of the sheet.
 */
export const arenaCell = prefab(
  SeasonRankRewardInfo,
  { width: WIDTH, height: heightWith(ARENA_REWARDS) },
  (_, root) => {
    const spr_bg = groundOf(root);
    const sheet = sheetOf(root);
    return {
      spr_bg,
      spr_rank_bg: picture(sheet, "season/badge/1", { x: 70, y: 690, scale: 2.2, opacity: 50 }),
      lbl_rank: label(sheet, { x: 235, y: 415, fontSize: 130, bold: true, opacity: 60 }),
      node_path_List: Array.from({ length: ARENA_REWARDS }, (_, i) => wayTo(sheet, i)),
      ...gradeParts(root, sheet, ARENA_REWARDS),
    };
  },
);

const QUALIFIER_REWARDS = 3;

export const qualifierCell = prefab(
  SeasonQulifierRewardInfo,
  { width: WIDTH, height: heightWith(QUALIFIER_REWARDS) },
  (_, root) => ({
    spr_bg: groundOf(root),
    ...gradeParts(root, sheetOf(root), QUALIFIER_REWARDS),
  }),
);

/**
 * The top has no rewards in a row, hence the empty node_reward and a road with START as its only
 * stop. Its height is fixed, as heightWith counts from rewards.
 */
export const topCell = prefab(SeasonMaxQualifier, { width: WIDTH, height: 760 }, (it, root) => {
  const spr_bg = groundOf(root);
  const sheet = sheetOf(root);
  const emotion = addNode(sheet, { x: 58, y: 530 });
  const rays = picture(emotion, "quality/golden/rays", { scale: 1.8 }).node;
  // One full turn takes 20 seconds and then begins again.
  runAction(rays, repeatForever(rotateBy(20, 360)));
  picture(emotion, "season/stand_reached", { y: -84, scale: 1.3 });
  const call = addNode(emotion, { y: -112, scale: 1.5 });
  // Invisible at opacity 0, it is there for the tap: an area of 220 by 220 around the emotion.
  iconButton(emotion, "UI/popImg", {
    width: 220,
    height: 220,
    opacity: 0,
    click: () => it.onClickEmotion(),
  });
  return {
    spr_bg,
    node_emotion: emotion,
    spine_emotion: figure(emotion, "spine/emote/proud", { scale: 1.5 }),
    spr_can_receive: itemCall(call, "UI/tag_claim").node,
    spr_already_received: picture(emotion, "UI/item_tick", { x: 70, y: -60 }).node,
    node_unlock_card_area: seasonPresents(sheet, { x: 58, y: 180 }),
    node_reward: [],
    ...seasonRoad(sheet, [START], root.height - 70),
  };
});
