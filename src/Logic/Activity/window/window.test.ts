/*
 * Checks the activity window through what a player sees: which tab is chosen, which page is shown,
 * and the arrows and dots. Each test feeds the client a list of activities as if the server had
 * sent it, opens the popup, and then taps tabs, lets time pass or sends a further record. The
 * helpers below read the state from the scene itself, so a test fails if the window shows
 * something other than what it holds.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { ActivityController } from "@/Logic/Activity/ActivityController";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils/time";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { breakLoad } from "@/testing/brokenLoads";
import { connect, prepareClient, receive } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap, textOf } from "@/testing/stage";
import type { ActivityLayer } from "./ActivityLayer";
import { ActivityToggle } from "./ActivityToggle";

const {
  LimitActivityID_GrowFund: GrowFund,
  LimitActivityID_UnpackRebate: UnpackRebate,
  LimitActivityID_StarVip: StarVip,
  LimitActivityID_InvitePve: InvitePve,
  LimitActivityID_WorldBoss: WorldBoss,
  LimitActivityID_LegendGame: LegendGame,
  LimitActivityID_CumulativeRecharge: Recharge,
  LimitActivityID_TreasureDraw: TreasureDraw,
} = tab.LimitActivityID;

beforeAll(prepareClient);

// A new scene and login for each test, so that no window or activity list is left over from the
// one before. The score of 5000 is the player's, not the activity's; the last test relies on that
// difference.
beforeEach(() => {
  emptyScene();
  connect();
  logIn({ rankData: { score: 5000, maxScore: 5000, historyMaxScore: 5000 } });
});

/**
 * An end of -1 stands for an activity that goes on. The data objects of several kinds are filled
 * in whatever the ID is, so that a page finds its own and needn't cope with a missing one.
 */
const activity = (ID: tab.LimitActivityID, endTimeUTC = -1) =>
  new proto.ActivityInfo({
    ID,
    endTimeUTC,
    GrowFund: new proto.GrowFundObj({ CommonData: new proto.GrowFundData() }),
    starVipData: new proto.StarVipData(),
    LegendGame: new proto.LegendGameData(),
    CumulativeRecharge: new proto.CumulativeRechargeData(),
  });

/**
 * The list has to arrive and `firstID` has to be set before the popup opens, because the window
 * picks its first page then. A `firstID` of 0 means that nobody was led to a certain activity.
 */
async function open(
  openingActivities: proto.ActivityInfo[],
  firstID: tab.LimitActivityID | 0 = 0,
): Promise<ActivityLayer> {
  receive(Ptl.LimitActivityRsp, { openingActivities });
  ActivityController.getInstance().firstID = firstID;
  const window = (await openPopup("prefab/ActivityLayer"))!;
  await run(1);
  return window;
}

const tabsOf = (window: ActivityLayer) => window.node.getAllBelow(ActivityToggle);
/**
 * Returns a list rather than one ID, so that two checked tabs at once, or none, would show up in a
 * test.
 */
const chosen = (window: ActivityLayer) =>
  tabsOf(window)
    .filter(({ toggle }) => toggle.checked)
    .map(({ ID }) => ID);
/**
 * Pages visited before may stay as hidden children, so the inactive ones are left out.
 */
const pages = (window: ActivityLayer) =>
  window.content.children.filter(({ active }) => active).map(({ name }) => name);

// WorldBoss is in the list each time, as the page to fall back on. An end of 1 lies long in the
// past, and an end of 0 counts as none told, unlike -1.
test.each([
  ["what brings money is never first", 0, [activity(LegendGame), activity(Recharge)], WorldBoss],
  ["somebody led the player to it", StarVip, [activity(StarVip)], StarVip],
  ["what was wanted has ended", StarVip, [activity(StarVip, 1)], WorldBoss],
  [
    "no page of its own, and no end told",
    0,
    [activity(UnpackRebate), activity(GrowFund, 0)],
    WorldBoss,
  ],
] as const)("the first page: %s", async (_, wanted, others, first) => {
  const window = await open([activity(WorldBoss), ...others], wanted);
  expect(chosen(window)).toEqual([first]);
  expect(pages(window)).toHaveLength(1);
});

test("what has no page here has no tab", async () => {
  const window = await open([activity(TreasureDraw), activity(WorldBoss)]);
  expect(tabsOf(window).map(({ ID }) => ID)).toEqual([WorldBoss]);
});

test("arrows tell where more tabs are", async () => {
  // Six tabs are more than fit. LegendGame ends up at the left end and InvitePve at the right, so
  // choosing either leaves an arrow at the other side alone.
  const many = [LegendGame, Recharge, GrowFund, StarVip, WorldBoss, InvitePve].map((id) =>
    activity(id),
  );
  const arrows = ({ left, right }: ActivityLayer) => [left.active, right.active];
  const window = await open(many, LegendGame);
  expect(arrows(window)).toEqual([false, true]);
  // The first window has to be gone before the same popup is opened again.
  window.hide();
  await run(1);
  expect(arrows(await open(many, InvitePve))).toEqual([true, false]);
});

test("an activity that ends meanwhile can't be chosen, and the page stays", async () => {
  // StarVip is still running when the window opens, so it gets a tab; the wait of 40 below goes
  // past its end.
  const window = await open([activity(GrowFund), activity(StarVip, getServerUtcTime() + 30)]);
  const shown = pages(window);
  await run(40);
  tap(tabsOf(window)[1]!.node);
  await run(1);
  expect([chosen(window), pages(window)]).toEqual([[GrowFund], shown]);
});

test("a page that couldn't be loaded comes with the next tap", async () => {
  // Has to come before the window opens, so that no attempt to load the page can succeed until
  // `mend` is called.
  const mend = breakLoad("prefab/ActStarVipNode");
  const window = await open([activity(GrowFund), activity(StarVip)]);
  const tapStar = async () => {
    tap(tabsOf(window)[1]!.node);
    await run(1);
  };
  await tapStar();
  // The failed page leaves the content empty: the page shown before is gone as well.
  expect(pages(window)).toEqual([]);
  mend();
  await tapStar();
  expect(pages(window)).toHaveLength(1);
});

test("a record that comes by itself moves the tab's dot and the open page", async () => {
  const window = await open([activity(GrowFund)]);
  const shown = () => [
    tabsOf(window)[0]!.reddotNode.active,
    textOf(window.content).includes("5000"),
  ];
  // The player's own score of 5000 is known by now, yet the page doesn't show it; so the number
  // can come from the record alone.
  expect(shown()).toEqual([false, false]);
  const changeInfo = activity(GrowFund);
  changeInfo.GrowFund!.CommonData!.HistoryRankScore = 5000;
  receive(Ptl.ChangeActivityRsp, { changeInfo });
  // No time passes after the record is received, so the dot and the page have to change at once.
  expect(shown()).toEqual([true, true]);
});
