/*
 * Checks the client's side of the season pass without a server that reckons. Most tests store a
 * made-up record through reach, open a widget or popup, and compare what it shows. Around them
 * beforeEach gives a fresh client, a fixed time and an empty scene, so no test leans on another.
 * The cases cover the home page, buying levels, the automatic offer, midnight, and the list's
 * reused cells.
 */
import { beforeEach, expect, test } from "vitest";
import { runningScene, storage } from "@/engine";
import { ButtonGroups_Right } from "@/Logic/Main/battle/ButtonGroups";
import { GetPopLayer, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { connect, prepareClient, sent, unread } from "@/testing/client";
import { clock } from "@/testing/clock";
import { noteEvents } from "@/testing/events";
import { openLobby } from "@/testing/lobby";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap } from "@/testing/stage";
import { bossboxmanager } from "./BossBoxManager";
import { BossboxLvInfoCell } from "./BossboxLvInfoCell";
import { MainsceneBossBox } from "./MainsceneBossBox";
import { mainsceneBossBox } from "./MainsceneBossBox.part";
import { ManagerDoubleEnergy } from "./ManagerDoubleEnergy";
import { storePass } from "./seasonPass";

/**
 * For -1 the list is empty, so the default of `claimed` means that nothing has been claimed.
 */
const upTo = (level: number) => Array.from({ length: level + 1 }, (_, i) => i);

/**
 * What a case leaves out is filled in by reach: level 0, no energy, no lock, nothing claimed, no
 * pass.
 */
interface Standing {
  lv?: number;
  exp?: number;
  lock?: number;
  claimed?: number;
  hasPass?: boolean;
}

/**
 * Rewards of the pass count as claimed only along with the pass itself; otherwise that list stays
 * empty.
 */
function reach({ lv = 0, exp = 0, lock = -1, claimed = -1, hasPass = false }: Standing): void {
  logIn({ diamond: 1000, isDemonPass: hasPass, rankData: { score: 300 } });
  storePass(
    new proto.Msg_BossBoxInfoRsp({
      lv,
      exp,
      nextDayUnLockLv: lock,
      getNormalRewardLv: upTo(claimed),
      getPassCheckRewardLv: hasPass ? upTo(claimed) : [],
    }),
  );
}

beforeEach(async () => {
  await prepareClient();
  clock.startOfWallClock = Date.UTC(2027, 0, 6, 4);
  emptyScene("MainScene");
});

// Expected is "claim", or else the level or "gold" followed by the energy. For the locked level: 3
// + 10 × (5 - 4 + 1) = 23. With the pass at the top, 47 leaves 7 of 10, while 405 makes 40 rounds,
// which fill the bag, so the bar stays at 10 of 10.
test.each<[string, Standing, string]>([
  ["a newcomer has the first reward to claim", {}, "claim"],
  ["unless it opens tomorrow", { lock: 0 }, "0 10/10"],
  ["without the pass only free rewards count", { lv: 4, exp: 3, claimed: 4 }, "5 3/10"],
  ["a locked level collects the energy", { lv: 5, exp: 3, lock: 4, claimed: 3 }, "4 23/10"],
  ["a level beyond the top is the top", { lv: 99, exp: 7, claimed: 30 }, "30 10/10"],
  ["the pass goes on at the top", { lv: 30, exp: 47, claimed: 30, hasPass: true }, "gold 7/10"],
  ["until the bag is full", { lv: 30, exp: 405, claimed: 30, hasPass: true }, "gold 10/10"],
])("on the home page: %s", (_, standing, expected) => {
  reach(standing);
  const widget = mainsceneBossBox(runningScene()!);
  // The gold icon takes the place of the level's badge, so the label is read only while that icon
  // is hidden.
  const level = widget.goldicon.node.active ? "gold" : widget.bossBoxLv.text;
  const shown = `${level} ${widget.bossPointL.text}`;
  expect(widget.reward_node.active ? "claim" : shown).toBe(expected);
});

test("double energy counts down and goes", async () => {
  reach({});
  const now = Date.UTC(2027, 0, 6, 4) / 1000;
  // Began ten seconds ago and ends in three, so the widget must be counting as soon as it is
  // built.
  ManagerDoubleEnergy.getInstance().setData(now - 10, now + 3);
  const widget = mainsceneBossBox(runningScene()!);
  // The last digit is left open, as the exact second depends on how the clock stands when the
  // label is written.
  expect(widget.lbl_double_energy_cutdown_time.text).toMatch(/^00:00:0\d$/);
  await run(5);
  expect(widget.node_double_energy.active).toBe(false);
});

test("what explains the double energy lies beside the buttons, and a touch puts it away", async () => {
  connect();
  const { nodeBattle } = await openLobby({ rankData: { historyMaxScore: 99999 } });
  // The lobby exists before the record does, so the local message is needed to make the widget
  // read it.
  storePass(new proto.Msg_BossBoxInfoRsp());
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateMainsceneBossBox);
  const widget = nodeBattle.getBelow(MainsceneBossBox)!;
  const { node: tip } = widget.node_double_energy_tips;
  widget.onDoubleEnergy();
  const { x, width } = tip.worldBox();
  const column = nodeBattle.getBelow(ButtonGroups_Right)!.view.worldBox();
  // The tip's right edge may touch the left edge of the button column but not go beyond it.
  expect(x + width).toBeLessThanOrEqual(column.x);
  tap(tip);
  expect(tip.active).toBe(false);
});

// The numbers are how many levels can be bought and where that leads. From 3 with a lock at 6 they
// are 4 and 5, so 2 levels up to 5; up to the top it is 30 - 3 = 27.
test.each<[string, Standing, number, number]>([
  ["up to the day's lock", { lv: 3, lock: 6 }, 2, 5],
  ["up to the top", { lv: 3 }, 27, 30],
  ["with the pass whatever the day", { lv: 3, lock: 6, hasPass: true }, 27, 30],
])("levels can be bought %s", async (_, standing, most, level) => {
  reach(standing);
  const shop = (await openPopup("prefab/BossboxOpenNow"))!;
  await run();
  shop.onSlide(1);
  // Each level costs 50, so 27 come to 1350. That is more than the 1000 diamonds that reach hands
  // out: the slider's range doesn't depend on what the player can pay.
  expect([shop.curUsedCnt.text, shop.totalPrice.text]).toEqual([`${level}级`, `${50 * most}`]);
  // At the slider's low end no level is picked, so no rewards may be listed.
  shop.onSlide(0);
  await run();
  expect(shop.awardNode.children).toHaveLength(0);
});

test("the pass is offered once a season after a victory, to those who are far enough", async () => {
  // Noted to see that the next step is triggered whenever the pass is not offered.
  const events = noteEvents(LOCAL_MESSAGE.LocalMsg_TodayAD_Check_ADTicket);
  const isOffered = async (rankData: { score: number; historyMaxScore: number }) => {
    logIn({ rankData });
    bossboxmanager.checkAutoPopEvilPass();
    await run(1);
    const popup = GetPopLayer("prefab/BossBox_EvilPassBuyPop");
    // Removed after each attempt, or the next one would find the old popup and count it as an
    // offer.
    popup?.destroy();
    return popup !== null;
  };
  expect(await isOffered({ score: 999, historyMaxScore: 999 })).toBe(false);
  // The present score alone doesn't decide: 1000 is enough with a best of 1000, but not with a
  // best of 4000.
  expect(await isOffered({ score: 1000, historyMaxScore: 4000 })).toBe(false);
  expect(events).toHaveLength(2);
  expect(await isOffered({ score: 1000, historyMaxScore: 1000 })).toBe(true);
  expect(await isOffered({ score: 1000, historyMaxScore: 1000 })).toBe(false);
  // Two refusals made two events. The offer added none, and the repeat that was held back made the
  // third.
  expect(events).toHaveLength(3);
  // Resetting the stored mark stands for a season in which nothing has been offered yet, so the
  // offer returns.
  storage.set(bossboxmanager.getAutoPopEvilPassKey(), "0");
  expect(await isOffered({ score: 1000, historyMaxScore: 1000 })).toBe(true);
});

/**
 * Cells are returned as a function, because the list reuses them and a lookup from before a scroll
 * could be out of date.
 */
async function openPass(standing: Standing) {
  reach(standing);
  bossboxmanager.setCache();
  const pass = (await openPopup("prefab/BossBoxLayer"))!;
  pass.initView();
  await run(1.5);
  return { pass, cells: () => pass.node.getAllBelow(BossboxLvInfoCell) };
}

// In the first case the waiting level's row is in view at midnight; in the second its cell has
// been scrolled on to other levels.
test.each([
  ["hides until the server has told how it stands", 5, false],
  ["leaves other levels alone that its cell shows by then", 20, true],
])("at midnight the level that waits for it %s", async (_, row, areAllShown) => {
  connect();
  // Puts local midnight ten seconds ahead. Opening the page takes 1.5 of them, and the run of 12
  // further down goes past it.
  clock.startOfWallClock = new Date(2027, 0, 7).getTime() - (clock.now() - 1000 + 10) * 1000;
  const { pass, cells } = await openPass({ lv: 5, lock: 5, claimed: 4 });
  sent(Ptl.BossBoxInfoReq);
  pass.list.ScrollToCell(row, 0);
  await run(12);
  // No answer is given here, so the row in view stays hidden. A cell that has moved on must not
  // hide the level it shows now.
  expect(cells().every(({ node }) => node.active)).toBe(areAllShown);
  // The two expectations are opposites: the server is asked again just when the waiting row was
  // there to notice midnight.
  expect(unread().includes("BossBoxInfoReq")).toBe(!areAllShown);
});

test("the chosen hero stays with its level until it is claimed", async () => {
  const { pass, cells } = await openPass({ lv: 3 });
  const heroes = () => cells().map(({ leftItem }) => leftItem.getItemStaticId());
  const first = cells().find(({ curLevel }) => curLevel.text === "0")!;
  // Sets the hero on the cell of level 0, the only level with a hero to choose.
  first.setLeftItemByCardId(14040);
  expect(heroes()).toContain(14040);
  pass.list.ScrollToCell(20, 0);
  await run(0.1);
  // The cells now show levels around 20. If the hero were kept by the cell and not by the level,
  // it would turn up here.
  expect(heroes()).not.toContain(14040);
  pass.list.ScrollToCell(0, 0);
  await run(0.1);
  // Back at the top it must appear once: neither lost nor left behind on a second cell.
  expect(heroes().filter((id) => id === 14040)).toHaveLength(1);
});
