/*
 * Plays the server to SeasonCheck and watches which popups the lobby opens, in which order, and
 * which local messages go out. Each test starts with a fresh login at 50 cups and with the results
 * of earlier fights wiped. A test then sets up a fight if it needs one, delivers an answer and
 * closes the popups one by one. Time has to be run on after each step, because popups open
 * asynchronously and wait for their turn.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { runningScene } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import { LastResult, NewFightEndAfterGuide } from "@/Logic/FightEnd/NewFightEndAfterGuide";
import { FailNotDownScore } from "@/Logic/Season/FailNotDownScore";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { connect, prepareClient, receive, sent } from "@/testing/client";
import { noteEvents } from "@/testing/events";
import { closePopups } from "@/testing/lobby";
import { logIn } from "@/testing/player";
import { emptyScene, find, run, tap, textOf } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { SeasonCheck } from "./SeasonCheck";

/**
 * Counts up into the login's id, so that no two tests here share an account.
 */
let accounts = 0;

beforeAll(prepareClient);

beforeEach(() => {
  // Grade 0 covers 0 to 29 cups, grade 1 covers 30 to 99, and grade 2 starts at 100.
  useRows({
    RankScoreRewardTable: [
      { Score: 0, FightNum: 0 },
      { Score: 30, FightNum: 1 },
      { Score: 100, FightNum: 2 },
    ],
  });
  connect();
  // The last fight lives in shared objects that outlast a scene; without this reset a lost fight
  // would leak into the next test.
  FightMsgManager.Clear();
  NewFightEndAfterGuide.fightResultWin = LastResult.None;
  Object.assign(FailNotDownScore, { changeCup: 0, watchADTimes: 0 });
  // The lobby opens at 50 cups, in grade 1.
  logIn({ id: `climber${++accounts}`, rankData: { score: 50 } });
  // Added last, when the connection and the account that it works with are in place.
  emptyScene().add(SeasonCheck);
});

/**
 * Leaves the traces of a lost fight that cost 15 cups, as from 50 down to 35. The argument is how
 * many adverts were already watched to get cups back.
 */
function lose(watchADTimes = 0): void {
  NewFightEndAfterGuide.fightResultWin = LastResult.Lost;
  Object.assign(FailNotDownScore, { changeCup: 15, watchADTimes });
}

/**
 * Delivers the server's answer and lets half a second pass, in which a popup that is due can open.
 */
async function answer(
  rankData: Partial<proto.RankData>,
  fields: Partial<proto.Msg_OpenRankRewardRsp> = {},
): Promise<void> {
  receive(Ptl.OpenRankRewardRsp, { rankData: new proto.RankData(rankData), ...fields });
  await run(0.5);
}

/**
 * Popups are recognised by the prefix of their node's name, which is cut off; without a running
 * scene the list is empty.
 */
const popups = () =>
  (runningScene()?.children ?? [])
    .map(({ name }) => name)
    .filter((name) => name.startsWith("prefab_"))
    .map((name) => name.slice("prefab_".length));

/** Closes what is told, one after the other. */
async function allNews(): Promise<string[]> {
  const news: string[] = [];
  // More than one open popup at a time fails the test, since news must come in turn. The second
  // that runs after closing gives the next one time to open.
  for (let open = popups(); open.length > 0; open = popups()) {
    expect(open).toHaveLength(1);
    news.push(...open);
    closePopups();
    await run(1);
  }
  return news;
}

const seasonBoxRewards = [new proto.RewardSimpleInfo({ rewardId: 1, rewardCount: 500 })];
/**
 * These fields belong to the answer itself, while those of lastSeason are spread into its rank
 * data.
 */
const ended = { fightId: 1, seasonBoxRewards };
const lastSeason = { fightId: 2, oldMaxScore: 130, oldScore: 120 };

// Each row holds a title, a preparation, the rank data, further fields of the answer and the
// popups expected in order. From 50 cups, 110 crosses the start of grade 2 and 20 falls below
// grade 1, whereas 35 stays in the grade and only the loss is told.
test.each<[string, () => void, ...Parameters<typeof answer>, string[]]>([
  ["nothing is new", () => {}, { score: 50 }, {}, []],
  ["a grade is won", () => {}, { score: 110 }, {}, ["RankLevelPromote"]],
  ["a grade is lost", () => {}, { score: 20, oldScore: 20 }, {}, ["RankLevelPromote"]],
  ["cups are lost", () => lose(), { score: 35, oldScore: 50 }, {}, ["FailNotDownScore"]],
  ["the lost cups are back", () => lose(), { score: 50, oldScore: 50 }, {}, []],
  ["no advert is left for them", () => lose(10), { score: 35, oldScore: 50 }, {}, []],
  [
    "the lost fight was somebody else's",
    () => {
      lose();
      // Any fight type that isn't null counts as watching, so the loss isn't taken for the
      // player's own.
      FightMsgManager.Instance.battleLiveFightType = proto.BattleLiveFightType.FigthLivePVP;
    },
    { score: 35, oldScore: 50 },
    {},
    [],
  ],
  [
    "cups and a grade are lost",
    () => lose(),
    { score: 20, oldScore: 35 },
    {},
    ["FailNotDownScore", "RankLevelPromote"],
  ],
  ["a season ends", () => {}, { score: 20, maxScore: 20, ...lastSeason }, ended, ["SeasonOver"]],
  [
    "the new season begins with rewards",
    () => {},
    { score: 100, maxScore: 100, ...lastSeason },
    ended,
    ["SeasonOver", "PointsReward"],
  ],
])("when %s, the player is told so", async (_, prepare, rankData, fields, expected) => {
  prepare();
  const events = noteEvents(LOCAL_MESSAGE.LocalMsg_Checkout_SeasonDataChange);
  await answer(rankData, fields);
  expect(await allNews()).toEqual(expected);
  // Counted after all popups are closed, because at a season's end the message waits until the
  // summary is gone.
  expect(events).toHaveLength(1);
});

test("the end of a season is summed up once, before anything else goes on", async () => {
  lose();
  const events = noteEvents(LOCAL_MESSAGE.LocalMsg_Checkout_SeasonDataChange);
  // Kept as a function because the same end is delivered twice.
  const end = () => answer({ score: 20, ...lastSeason }, { ...ended, lastSeasonRank: 77 });
  // The first answer finds no lobby: the player is on the way into a fight.
  emptyScene("FightScene");
  await end();
  emptyScene().add(SeasonCheck);
  // This answer carries no season rewards; the summary still appears, because the end was
  // remembered from the first answer.
  await answer({ score: 20, fightId: 2, oldScore: 20 }, { lastSeasonRank: 77 });
  // Neither the new grade nor cups of the old season are worth a word.
  expect(popups()).toEqual(["SeasonOver"]);
  // The old season's 120 cups and the rank of 77 must appear, not the 20 cups that the new season
  // begins with.
  expect(textOf(find("prefab_SeasonOver"))).toMatch(/120\n.*\n77\n(.*\n)*第2赛季/);
  expect(events).toEqual([]);
  tap("btn_new_season");
  await run(0.5);
  expect(events).toEqual(["LocalMsg_Checkout_SeasonDataChange"]);

  // On another connection the server may tell it again.
  await end();
  // The summary has noted its season as shown by now, so the repeated end opens nothing.
  expect(popups()).toEqual([]);
});

test("a grade that changes within the tutorial is never announced", async () => {
  // At 200 the tutorial still runs, and at 402 it is over. The first answer quietly records grade
  // 2 as known, so the second finds no change to announce.
  Role.Instance.RoleData.guideTrunk = 200;
  await answer({ score: 110 });
  Role.Instance.RoleData.guideTrunk = 402;
  await answer({ score: 110 });
  expect(popups()).toEqual([]);
});

test("a server that can't tell changes nothing", async () => {
  // Without rank data the answer is passed over, and the 50 cups of the login remain.
  receive(Ptl.OpenRankRewardRsp);
  await run();
  expect(Role.Instance.RoleCup).toBe(50);
});

test("lost cups that were given back are asked for, and offered no more", async () => {
  lose();
  await answer({ score: 35, oldScore: 50 });
  const { Succeed, UseUpWatchAd } = proto.Msg_WatchAdResumeSeasonScoreRsp.ErrorCode;
  // A refusal must leave the offer open.
  receive(Ptl.WatchAdResumeSeasonScoreRsp, { result: UseUpWatchAd });
  await run(0.5);
  expect(popups()).toEqual(["FailNotDownScore"]);

  // Notes the amount at the moment of the message: it must still be 15 there and may become 0 only
  // when the offer closes.
  const returned: number[] = [];
  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_FlyAddCupChange, () =>
    returned.push(FailNotDownScore.changeCup),
  );
  receive(Ptl.WatchAdResumeSeasonScoreRsp, { result: Succeed });
  // The message about returned cups is one of those that make SeasonCheck ask for the season
  // again.
  sent(Ptl.OpenRankRewardReq);
  await run(0.5);
  expect(returned).toEqual([15]);
  expect([popups(), FailNotDownScore.changeCup]).toEqual([[], 0]);
});
