/*
 * Tests the advert calendar against a server inside the test. They cover earning and claiming a
 * reward, looking into a later day's box, a claim whose answer is lost, leaving for a place with
 * adverts, and a new day that is late. Progress is made by sending advert messages, with no advert
 * shown.
 */
import { beforeAll, expect, test } from "vitest";
import { runningScene } from "@/engine";
import { sendAdvertPos } from "@/Logic/Common/CommonInterface";
import { GetPopLayer, getServerUtcTime, openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { enterLobby } from "@/testing/enterLobby";
import { ServerInside } from "@/testing/ServerInside";
import { find, run, tap } from "@/testing/stage";
import { SevenADData } from "./SevenADData";
import { SevenADetailCell } from "./SevenADetailCell";
import { SevenADvertMainPage } from "./SevenADvertMainPage";

beforeAll(prepareClient);

const PAGE = "prefab/SevenADvertMainPage";
const { AdvertPosType_AccelerateOpenBox } = tab.AdvertPosType;

/**
 * The second of running gives the page time to receive its first data before a test reads it.
 */
async function open(): Promise<SevenADvertMainPage> {
  await openPopup(PAGE, { showAction: false });
  await run(1);
  return runningScene()!.getBelow(SevenADvertMainPage)!;
}

test("adverts watched anywhere fill the bar, and the day's reward is claimed", async () => {
  const player = await enterLobby(new ServerInside(), "watcher", 400);
  const page = await open();
  const today = page.days[0]!;
  expect([page.lbProgress.text, today.light.active]).toEqual(["0/5", false]);
  // Five reports of one advert each reach the goal of 5, and only then does the day light up.
  for (let i = 0; i < 5; i++) sendAdvertPos(AdvertPosType_AccelerateOpenBox, 1);
  await run(1);
  expect([page.lbProgress.text, today.light.active]).toEqual(["5/5", true]);
  const { diamond } = player.role;
  tap(today.item.ItemsIcon.node);
  // Two taps in a row must bring the 20 diamonds just once.
  tap(today.item.ItemsIcon.node);
  await run(1);
  expect(player.role.diamond - diamond).toBe(20);
  expect([today.light.active, today.item.AleadyGet.active]).toEqual([false, true]);
});

test("a box that waits on a later day tells what it holds", async () => {
  await enterLobby(new ServerInside(), "curious", 400);
  const later = (await open()).days[3]!;
  // The box must hold at least one card, or the tip would have no card row to show.
  const { BoxID } = tab.Data.BoxTable.find(({ CardCount }) => (CardCount[0] ?? 0) > 0)!;
  const rewardType = tab.RewardType.RewardType_BoxType;
  const rewardInfo = new proto.RewardSimpleInfo({ rewardType, rewardId: BoxID, rewardCount: 1 });
  // Puts the box into the cell on the client alone. Day 3 is still ahead on a new calendar, so the
  // tap tells the reward and claims nothing.
  later.initData(3, new proto.SevenDayAdvertData({ rewardInfo }));
  tap(later.item.ItemsIcon.node);
  await run(1);
  expect(openedPopup("prefab/SimpleBoxTipsLayer")?.quecardnode.some((row) => row.active)).toBe(
    true,
  );
});

test("a claim shows though its answer was lost with the line", async () => {
  const server = new ServerInside();
  await enterLobby(server, "cut off", 400);
  const today = (await open()).days[0]!;
  for (let i = 0; i < 5; i++) sendAdvertPos(AdvertPosType_AccelerateOpenBox, 1);
  await run(1);
  // The answers are held back for longer than the line lasts: the claim goes out, half a second
  // passes, and the cut comes before the answer does.
  server.holdUp(5);
  today.onClickDay();
  await run(0.5);
  server.cut();
  await run(1);
  tap("btnReconnect");
  await run(5);
  // The page can't have learned this from the lost answer; it comes from the data fetched again
  // after reconnecting.
  expect([today.light.active, today.item.AleadyGet.active]).toEqual([false, true]);
});

test("a place leads to where its adverts are, and closes both windows", async () => {
  await enterLobby(new ServerInside(), "goer", 400);
  const page = await open();
  page.onClick();
  await run(1);
  // All rows in the scene are gathered, and their descriptions tell which places were let through.
  const rows = runningScene()!.getAllBelow(SevenADetailCell);
  const texts = rows.map(({ desc }) => desc.text);
  // The player has no alliance, and there are no daily tasks yet.
  expect(texts).toContain("刷新每日特惠");
  expect(texts).not.toContain("公会捐献");
  tap(rows[0]!.gotoBtn);
  await run(2);
  // One local message closes both the calendar and the list, before the jump leads to the shop.
  expect([GetPopLayer(PAGE), GetPopLayer("prefab/SevenADvertDetail")]).toEqual([null, null]);
  expect(find("ShopLayer").activeInTree).toBe(true);
});

test("a server whose day begins late is asked once a second", async () => {
  await enterLobby(new ServerInside(), "early", 400);
  await open();
  let answers = 0;
  // Moves the end of the day into the past in every answer and stores it, so the page's countdown
  // finds the time up again and asks once more.
  Net.listen(Ptl.SevenDayAdvertDataRsp, (info) => {
    answers++;
    info.resetUTC = getServerUtcTime() - 1;
    SevenADData.getInstance().info = info;
  });
  Net.request(Ptl.SevenDayAdvertDataReq);
  await run(5);
  // Five seconds give about one answer a second, plus the one requested here. The range of 4 to 7
  // allows for timing but would catch a request on every frame.
  expect(answers).toBeGreaterThan(3);
  expect(answers).toBeLessThan(8);
});
