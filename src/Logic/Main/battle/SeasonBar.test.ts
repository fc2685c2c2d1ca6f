/*
 * Checks SeasonBar against a small reward ladder that is set up anew before each test. A player is
 * logged in with given rank data, the bar is built in an empty scene, and its nodes are read back
 * as plain numbers, texts and visibility. Grade 1 runs from 100 to 200 cups here and holds both
 * rewards, so the expected shares can be worked out by hand.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { prepareClient } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import type { SeasonBar } from "./SeasonBar";
import { addSeasonBar } from "./SeasonBar.part";

/**
 * Spread into a row of the ladder, this makes the row one that pays; rows without it only mark
 * where a grade begins.
 */
const gold = { RewardID1: 1, RewardCount1: 10 };
const diamonds = { RewardID1: 2, RewardCount1: 10 };

beforeAll(prepareClient);
beforeEach(() =>
  useRows({
    RankScoreRewardTable: [
      { Score: 10, FightNum: 0 },
      { Score: 100, FightNum: 1, ...gold },
      { Score: 150, FightNum: 1, ...diamonds },
      { Score: 200, FightNum: 2 },
      { Score: 300, FightNum: 3 },
    ],
    MaxSeasonRewardCycleTable: [],
  }),
);

/**
 * The login has to come first, because the bar reads the role as soon as it loads.
 */
function show(rankData: Partial<proto.RankData>): SeasonBar {
  logIn({ rankData });
  return addSeasonBar(emptyScene());
}

/** Where along the bar something ends or stands, from 0 to 1. */
function shares(bar: SeasonBar) {
  // Undoes the bar's own placing: x is measured from the left end, half a length before the
  // middle, and divided by the length, so the marker gives back its share.
  const { progress_season_reward: progress, spr_max_score_bar: best, node_rank_reward } = bar;
  const left = progress.node.x - progress.length / 2;
  return [
    progress.progress,
    best.width / progress.length,
    (node_rank_reward.x - left) / progress.length,
  ];
}

/**
 * With both paying scores marked as collected nothing is due, so the bar looks ahead instead.
 */
const taken = { gotSocreRewardId: [100, 150] };

// The numbers are the shares of the current cups, of the season's best and of the reward marker.
// With 120 cups and a best of 150 they are (120 - 100) / 100 = 0.2 and 0.5; a best of 260 would
// give 1.6 and is cut to 1.
test.each<[string, Partial<proto.RankData>, number[], string]>([
  ["at a grade's start", { score: 100, maxScore: 100 }, [0, 0, 1], "距白银还差100奖杯"],
  ["within a grade", { score: 120, maxScore: 150 }, [0.2, 0.5, 1], "距白银还差80奖杯"],
  [
    "fallen below the best",
    { score: 150, maxScore: 260, ...taken },
    [0.5, 1, 1],
    "距白银还差50奖杯",
  ],
  [
    "with nothing left to win",
    { score: 200, maxScore: 200, ...taken },
    [0, 0, 1],
    "距黄金还差100奖杯",
  ],
  ["below the first step", { score: 5, maxScore: 5, ...taken }, [0, 0, 1], "距青铜还差95奖杯"],
  ["at the top", { score: 320, maxScore: 320, ...taken }, [1, 1, 1], "已达最高段位"],
])("%s", (_, rankData, expected, words) => {
  const bar = show(rankData);
  expect(shares(bar)).toEqual(expected);
  expect(bar.lbl_next_grade.text).toBe(words);
});

test("rewards that are due come before the next one", () => {
  // 160 cups have passed the rewards at 100 and at 150, hence the count of 2 and the icon of the
  // first one.
  const bar = show({ score: 160, maxScore: 160 });
  const shown = () => [bar.node_receive_reward.active, bar.node_rank_reward.active];
  expect([shown(), bar.lbl_reward_cnt.text]).toEqual([[true, false], "2"]);
  expect(bar.spr_receive_reward_icon.picture?.path).toBe("ItemIcon/gold");

  // Once both are collected, the message makes the bar refresh; no reward is left to show, so the
  // other node stays hidden as well.
  Role.Instance.RoleData.rankData.gotSocreRewardId.push(100, 150);
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_RereshMainPageSeasonRewardState);
  expect(shown()).toEqual([false, false]);
});

test("after a fall the next grade to win back is the aim, unless a reward is nearer", () => {
  // 110 cups are grade 1, while the best of 260 reached grade 2, so the marker shows the number 2
  // in place of an item.
  const bar = show({ score: 110, maxScore: 260, ...taken });
  expect([bar.node_rank_reward.active, bar.spr_special_reward_icon.active]).toEqual([true, true]);
  expect(bar.lbl_special_rank_lv.text).toBe("2");
});
