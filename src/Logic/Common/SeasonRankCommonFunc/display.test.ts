/*
 * Checks the countdown texts, the bars of a season grade and the faster opening of boxes. Small
 * tables replace the real ones, and logIn sets up a player with the rank data a test needs.
 * drawGrade draws grade 1 on bare nodes and returns plain values to compare.
 */
import { expect, test } from "vitest";
import { Label, Node, ProgressBar } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";
import { RankFightType } from "@/Table/enums";
import { logIn } from "@/testing/player";
import { useRows } from "@/testing/tables";
import { checkCanUnlockAccelerate, getCutDownTimesString, setProgressBarAndScore } from ".";

const { RankFightType_Low, RankFightType_Hight } = RankFightType;

// Grade 1 has its steps at 30 and 50, and grade 2 begins at 100, so the tail of grade 1 stands for
// 50 to 100.
useRows({
  RankGradeTable: [0, 1, 2].map((Grade) => ({ Grade, Type: RankFightType_Low })),
  RankScoreRewardTable: [
    { Score: 0, FightNum: 0 },
    { Score: 30, FightNum: 1 },
    { Score: 50, FightNum: 1 },
    { Score: 100, FightNum: 2 },
  ],
});

// These sit on the borders between units. 90000 is a day and 3600 seconds, but exactly 86400 isn't
// above a day and still counts as 24 hours. Fractions are cut off, not rounded.
test.each([
  [90000, "1天1小时"],
  [86400, "24小时0分"],
  [3600, "1小时0分"],
  [60, "1分0秒"],
  [59.9, "59秒"],
  [0, "赛季已结束"],
])("a countdown of %d seconds", (seconds, text) => {
  expect(getCutDownTimesString(seconds)).toBe(text);
});

test("a countdown that is over can say so in other words", () => {
  expect(getCutDownTimesString(-1, "完")).toBe("完");
});

const bar = (y: number): ProgressBar => {
  const node = new Node();
  node.setSize(10, 100);
  node.y = y;
  return node.add(ProgressBar);
};

/** Bars for two steps of grade 1 and the tail, each 100 high, one above the other. */
function drawGrade(score: number, maxScore: number, kind = RankFightType_Low) {
  // The score isn't an argument of the function under test, so the player has to be logged in
  // first.
  logIn({ rankData: { score, maxScore } });
  const bars = [bar(0), bar(100), bar(200)] as const;
  const best = bars.map(() => new Node());
  const labels = [new Node().add(Label), new Node().add(Label)];
  const marker = new Node();
  // The tail's bar and its best mark are passed apart from those of the steps.
  setProgressBarAndScore(1, kind, marker, bars[2], bars.slice(0, 2), labels, best, best[2]!);
  return {
    progress: bars.map(({ progress }) => progress),
    best: best.map(({ height }) => height),
    labels: labels.map(({ text }) => text),
    marker: marker.active ? marker.y : null,
  };
}

test("bars are full up to the score, and the marker stands on it", () => {
  // 40 is halfway from 30 to 50, so the second bar is half full and the marker stands at 100 + 50.
  // The best score, 75, is halfway from 50 to 100, which makes the tail's mark 50 high.
  expect(drawGrade(40, 75)).toEqual({
    progress: [1, 0.5, 0],
    best: [100, 100, 50],
    labels: ["30", "50"],
    marker: 150,
  });
});

// Below 30 even the first bar is empty, not partly filled. The marker shows on both steps of the
// grade and is gone at 100, where the next one begins.
test.each([
  ["below the grade", 29, [0, 0, 0], null],
  ["on its first step", 30, [1, 0, 0], 100],
  ["on its last step", 50, [1, 1, 0], 200],
  ["in the grade above", 100, [1, 1, 1], null],
])("a player %s", (_, score, progress, marker) => {
  expect(drawGrade(score, score)).toMatchObject({ progress, marker });
});

test("right after a fight the score may be ahead of the best one", () => {
  // The marks follow the higher of the two scores: 40 gives half of the second bar, where 30 would
  // give none.
  expect(drawGrade(40, 30).best).toEqual([100, 50, 0]);
});

test("cells of the other kind have no marker", () => {
  expect(drawGrade(40, 40, RankFightType_Hight).marker).toBeNull();
});

test("boxes open faster for a while, which is news until the player was told", () => {
  const buffEndUTC = getServerUtcTime() + 60;
  const { rankData } = logIn({ rankData: { buffEndUTC } });
  // With true the question is whether the boost runs now, without it whether its end is later than
  // the one the player knows.
  expect([checkCanUnlockAccelerate(true), checkCanUnlockAccelerate()]).toEqual([true, false]);
  // Moves the end past the known one, which makes it news. Once the known end is set to the same
  // value it no longer is, because the comparison is strict.
  rankData.buffEndUTC += 60;
  expect(checkCanUnlockAccelerate()).toBe(true);
  Role.Instance.setOldBufferEndUTC(rankData.buffEndUTC);
  expect(checkCanUnlockAccelerate()).toBe(false);
  // A boost that ends this very second is already over.
  rankData.buffEndUTC = getServerUtcTime();
  expect(checkCanUnlockAccelerate(true)).toBe(false);
});
