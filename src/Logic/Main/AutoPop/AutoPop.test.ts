/*
 * Tests what opens by itself in the lobby: the order of the steps, the wish not to see something
 * again today, the days counted for a tournament, and the offer of advert tickets. Local messages
 * and server answers are fed in by hand. The tests then look at the requests sent, the pop-ups
 * announced or opened, and the values stored.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { storage } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { peakMatchManager } from "@/Logic/PeakMatch/peakMatchManager";
import { GetPopLayer, getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive, unread } from "@/testing/client";
import { pass } from "@/testing/clock";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { AutoPop_SpreadCardType, autoPop } from "./AutoPop";

const { PeakMatch, DaTaoSha, NewCardSummon } = AutoPop_SpreadCardType;
const { OpenFunctionName_DaTaoSha, OpenFunctionName_SpreadCard, OpenFunctionName_SeasonSign } =
  tab.OpenFunctionName;
const DAY = 24 * 3600;
/**
 * Counts up and is never reset, so each test has its own player. The stored marks start with the
 * player's id and so don't reach the next test.
 */
let accounts = 0;

beforeAll(async () => {
  await prepareClient();
  // The battle of many is advertised in the first week of a season only.
  const DaTaoShaShowTimes = [0, Number.MAX_SAFE_INTEGER];
  // A window from 0 to the largest safe integer holds the current time whatever the date, so the
  // battle of many is always due until the player declines it.
  useRows({
    ConfigTable: { ...tab.Data.GetKeyValue_ConfigTable(), DaTaoShaShowTimes },
    OpenFunctionLimitTable: [
      OpenFunctionName_DaTaoSha,
      OpenFunctionName_SpreadCard,
      OpenFunctionName_SeasonSign,
    ].map((FunctionName) => ({
      FunctionName,
      LimitType: tab.OpenFunctionType.OpenFunctionType_SeasonLevel,
    })),
  });
});
beforeEach(() => {
  emptyScene();
  connect();
  accounts++;
  logIn({ id: `arrival${accounts}`, rankData: { historyMaxScore: 400 } });
});

/** The spread pop-ups that the battle page is told to open. */
function spreads(): { type: number; time: number }[] {
  // Collects only what is pushed after the call, so a test has to call this before it sets off the
  // steps.
  const told: { type: number; time: number }[] = [];
  Net.listenLoaclMessage(LOCAL_MESSAGE.localMsg_AutoPop_Spread, (spread) => told.push(spread));
  return told;
}

function summonNewHero(): void {
  // The end lies a day ahead, as isSummonDue wants it in the future.
  receive(Ptl.NewCardSummonInfoRsp, { endTimestamp: getServerUtcTime() + DAY });
}

/**
 * The selection began a day ago and ends in a day, which puts the tournament in the step that
 * isTournamentDue asks for.
 */
function selectTournamentPlayers(): void {
  const OverTime = getServerUtcTime() + DAY;
  const startTime = [getServerUtcTime() - DAY];
  const selectTime = new proto.PeakMatchTime({ startTime, OverTime });
  peakMatchManager.setBaseInfo(new proto.Msg_GetPeakMatchInfoRsp({ term: 5, selectTime }));
}

type Plain =
  | LOCAL_MESSAGE.LocalMsg_Checkout_SeasonDataChange
  | LOCAL_MESSAGE.Localmsg_SevenSignIn_AutoPop
  | LOCAL_MESSAGE.localMsg_After_PeakMatch
  | LOCAL_MESSAGE.localMsg_After_SeasonSign
  | LOCAL_MESSAGE.LocalMsg_CheckNext_AutoPop
  | LOCAL_MESSAGE.LocalMsg_TodayAD_Count_Add
  | LOCAL_MESSAGE.LocalMsg_TodayAD_Check_ADTicket;
const push = (event: Plain) => Net.pushLoaclMessage(event);

test("the calendar comes after both checks of the battle page, adverts after the calendar", () => {
  selectTournamentPlayers();
  summonNewHero();
  const told = spreads();
  push(LOCAL_MESSAGE.LocalMsg_Checkout_SeasonDataChange);
  // One of the two checks isn't enough; the calendar is asked for when both flags are set.
  expect(unread()).not.toContain("GetSeasonSignInInfoReq");
  push(LOCAL_MESSAGE.Localmsg_SevenSignIn_AutoPop);
  expect(unread()).toContain("GetSeasonSignInInfoReq");
  push(LOCAL_MESSAGE.localMsg_After_PeakMatch);
  // The tournament is known, but the season's calendar isn't done with, so nothing is lined up
  // yet.
  expect(told).toEqual([]);

  push(LOCAL_MESSAGE.localMsg_After_SeasonSign);
  expect(told).toEqual([{ type: DaTaoSha, time: 0 }]);
  // Once a run of the client, however often the lobby opens.
  push(LOCAL_MESSAGE.localMsg_After_SeasonSign);
  expect(told).toHaveLength(1);
  // The first two pushes empty the queue and the third finds nothing. The last pop-up in the queue
  // gets 0.3 instead of 0.
  for (let i = 0; i < 3; i++) push(LOCAL_MESSAGE.LocalMsg_CheckNext_AutoPop);
  expect(told.slice(1)).toEqual([
    { type: NewCardSummon, time: 0 },
    { type: PeakMatch, time: 0.3 },
  ]);
});

test("what the player doesn't want to see again stays away for the day", async () => {
  selectTournamentPlayers();
  summonNewHero();
  // Opens each kind, ticks the box and closes it, so that all three are marked for today.
  for (const type of [DaTaoSha, NewCardSummon, PeakMatch]) {
    const popup = await openPopup("prefab/PlayerSpreadViewNodeCopy");
    popup?.setView(type);
    await run(0.3);
    tap(popup!.qv_tog.node);
    popup?.onBtnClose();
    await run(0.3);
  }
  const told = spreads();
  push(LOCAL_MESSAGE.localMsg_After_SeasonSign);
  expect(told).toEqual([]);

  pass(DAY);
  // The flag was set although nothing was due, so without this reset the next day wouldn't be
  // looked at.
  autoPop.hasCheck = false;
  // Both ends lay one day ahead and have passed by now, so they are set anew.
  selectTournamentPlayers();
  summonNewHero();
  push(LOCAL_MESSAGE.localMsg_After_SeasonSign);
  for (let i = 0; i < 2; i++) push(LOCAL_MESSAGE.LocalMsg_CheckNext_AutoPop);
  expect(told.map(({ type }) => type)).toEqual([DaTaoSha, NewCardSummon, PeakMatch]);
});

test("the days on which a tournament was advertised are counted for each of them", () => {
  const shown = () => JSON.parse(storage.get(`${Role.Instance.ID}_show_PeakMatch_tip`)!);
  selectTournamentPlayers();
  autoPop.setShowPeakMatchCache();
  // A second time on the same day adds 0, so the count stays at 1.
  autoPop.setShowPeakMatchCache();
  expect(shown()).toMatchObject({ term: 5, count: 1 });
  pass(DAY);
  autoPop.setShowPeakMatchCache();
  expect(shown()).toMatchObject({ term: 5, count: 2 });
  // Another term starts again at 1, even on the same day.
  peakMatchManager.getBaseInfo()!.term = 6;
  autoPop.setShowPeakMatchCache();
  expect(shown()).toMatchObject({ term: 6, count: 1 });
});

test("advert tickets are offered once for each number of adverts that the table names", async () => {
  const OFFER = "prefab/AdCouponInfoNode";
  const watch = async () => {
    // Counts the advert before the check, so the offer is judged by the new number.
    push(LOCAL_MESSAGE.LocalMsg_TodayAD_Count_Add);
    push(LOCAL_MESSAGE.LocalMsg_TodayAD_Check_ADTicket);
    await run(0.5);
    const offer = GetPopLayer(OFFER);
    // Removed each time, so that the next round can't find the old offer.
    offer?.destroy();
    return offer !== null;
  };
  // The entries are worked out from left to right, so the adverts are watched one after the other.
  const watchFour = async () => [await watch(), await watch(), await watch(), await watch()];
  receive(Ptl.AdCouponInfoRsp, { payCnt: 0 });
  // The third advert brings the offer; four is no number that the table names.
  expect(await watchFour()).toEqual([false, false, true, false]);
  // It is still the same number that was offered for.
  pass(DAY);
  // Yesterday's count and the mark of the last offer both read as 0 today, so the third advert
  // brings the offer again.
  expect(await watchFour()).toEqual([false, false, true, false]);

  pass(DAY);
  receive(Ptl.AdCouponInfoRsp, { result: proto.CommonErrorCode.Failed });
  // A new day has begun, so it is the failed answer that keeps the offer away, not the mark of the
  // day before.
  expect(await watchFour()).toEqual([false, false, false, false]);
});
