/*
 * Plays the season's calendar against `ServerInside`, from the request through the pop-up to the
 * claimed reward. The tests watch three things that must agree: the red dot, the mark that the
 * calendar was shown today, and the event that lets the lobby's next pop-up go on. They also check
 * that `inview` ends with the view, whether it is hidden or its scene is dropped.
 */
import { beforeAll, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { GetPopLayer, openPopup } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { prepareClient } from "@/testing/client";
import { enterLobby } from "@/testing/enterLobby";
import { ServerInside } from "@/testing/ServerInside";
import { clock, emptyScene, run, tap, textOf } from "@/testing/stage";
import { seasonSignMag } from "./SeasonSignDataManager";
import { SeasonSignItem } from "./SeasonSignItem";

beforeAll(prepareClient);

/** Whether what waits for the sign-in went on since the last look. */
function queue(): () => boolean {
  // Reading the flag also clears it, so each look covers only the time since the last one.
  let went = false;
  Net.listenLoaclMessage(LOCAL_MESSAGE.localMsg_After_SeasonSign, () => {
    went = true;
  });
  return () => {
    const before = went;
    went = false;
    return before;
  };
}

test("today's reward is claimed from the calendar, once; then the red dot goes", async () => {
  const server = new ServerInside();
  const player = await server.logIn("signer");
  const wentOn = queue();
  // The calendar isn't open to this new player yet, so no request goes out and the queue goes on
  // at once.
  seasonSignMag.req_Msg_GetSeasonSignInInfoReq();
  expect(wentOn()).toBe(true);

  // The score is raised on both sides: the client checks whether the function is open, and the
  // server holds its own record.
  player.role.rankData.historyMaxScore = 400;
  Role.Instance.RoleCup = 400;
  seasonSignMag.req_Msg_GetSeasonSignInInfoReq();
  await run(0.1);
  const isRed = () => ReddotManager.getInstance().GetRedDotVisible(RedDotType.Season_Sign_Red);
  expect([isRed(), wentOn(), seasonSignMag.todayHasShow()]).toEqual([true, false, false]);

  const view = (await openPopup("prefab/SeasonSignView"))!;
  await run(0.5);
  expect([seasonSignMag.inview, seasonSignMag.todayHasShow()]).toEqual([true, true]);
  expect(textOf(view.progress.node)).toBe("0/10");
  // The calendar is on its first day, so the first cell is today's.
  const [today, tomorrow] = view.days.getAllBelow(SeasonSignItem);
  const before = Role.Instance.Gold;
  // Tomorrow's cell must not claim anything, and the second tap on today's must not pay again: the
  // gold rises by 900 once.
  tap(tomorrow!.node);
  tap(today!.node);
  tap(today!.node);
  await run(0.5);
  expect(Role.Instance.Gold).toBe(before + 900);
  expect(textOf(view.progress.node)).toBe("1/10");
  expect([isRed(), today!.item.AleadyGet.active]).toEqual([false, true]);

  view.hide();
  expect([seasonSignMag.inview, wentOn()]).toEqual([false, true]);
});

test("a calendar that ends with its scene isn't in view any more", async () => {
  await new ServerInside().logIn("leaver");
  await openPopup("prefab/SeasonSignView");
  await run(0.1);
  expect(seasonSignMag.inview).toBe(true);
  emptyScene();
  expect(seasonSignMag.inview).toBe(false);
});

test("a calendar that is open at midnight doesn't come again once it is closed", async () => {
  // One minute before midnight; the 70 seconds below end ten seconds into the next day.
  clock.startOfWallClock = Date.parse("2030-01-02T23:59:00+08:00");
  await enterLobby(new ServerInside(), "night owl", 600);
  const view = (await openPopup("prefab/SeasonSignView"))!;
  await run(70);
  // The new day's reward is there already, so the open view has taken in the new calendar. That
  // counts as shown, and closing it must not bring it up again.
  expect(seasonSignMag.canCommonSign()).toBe(true);
  view.hide();
  await run(2);
  expect(GetPopLayer("prefab/SeasonSignView")).toBeNull();
});
