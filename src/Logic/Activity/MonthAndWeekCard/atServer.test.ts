/*
 * Plays a purchase against a server inside the test. The window opens with the grow fund alone,
 * then the server announces the cards, and the test goes to their new tab and buys one. It checks
 * the tab, the paid diamonds and the days left on both cards.
 */
import { beforeAll, expect, test } from "vitest";
import { ActivityController } from "@/Logic/Activity/ActivityController";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { showActivity } from "@/testing/activityWindow";
import { prepareClient } from "@/testing/client";
import { enterLobby } from "@/testing/enterLobby";
import { ServerInside } from "@/testing/ServerInside";
import { find, run } from "@/testing/stage";
import { cardsOf } from "../../../../server/players/paidCards";
import { ActivityLayer } from "../window/ActivityLayer";
import { MonthAndWeekLayer } from "./MonthAndWeekLayer";

beforeAll(prepareClient);

test("the cards get a tab if they come while the window is open, and are sold there", async () => {
  const player = await enterLobby(new ServerInside(), "subscriber", 320);
  const { LimitActivityID_GrowFund, LimitActivityID_MonthAndWeekCard: ID } = tab.LimitActivityID;
  await showActivity(LimitActivityID_GrowFund);
  const activities = ActivityController.getInstance();
  // Leaves one activity in the client's data, so that the tab can only come from the message
  // below.
  activities.activityData = [activities.getActivityDataByID(LimitActivityID_GrowFund)];
  const window = find("prefab_ActivityLayer").getBelow(ActivityLayer)!;
  const hasTab = () => window.node.find(`toggle_${ID}`, true) !== null;
  expect(hasTab()).toBe(false);
  const changeInfo = new proto.ActivityInfo({ ID, cardData: cardsOf(player) });
  player.send(Ptl.ChangeActivityRsp, { changeInfo });
  await run(0.5);
  window.select(ID);
  await run(1);
  const page = window.node.getBelow(MonthAndWeekLayer)!;
  const days = () => [page.monthCard, page.advertCard].map(({ leftDays }) => leftDays.text);
  expect([hasTab(), ...days()]).toEqual([true, "0天", "0天"]);
  const { diamond } = player.role;
  page.monthCard.onClickBuy();
  await run(2);
  expect(player.role.diamond - diamond).toBe(300);
  // Only whole days are shown, so an end 30 days ahead reads 29 once a second has passed. The
  // other card must stay at 0.
  expect(days()).toEqual([expect.stringMatching(/^(29|30)天$/), "0天"]);
});
