/*
 * Plays the season gifts against a server inside the test, through taps on the real rows. The
 * first test follows one gift from the free claim to the paid one and checks what the player
 * gains. The second makes sure that a hasty second tap doesn't start a purchase.
 */
import { beforeAll, expect, test, vi } from "vitest";
import { ActivityController } from "@/Logic/Activity/ActivityController";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { showActivity } from "@/testing/activityWindow";
import { prepareClient } from "@/testing/client";
import { enterLobby } from "@/testing/enterLobby";
import { closePopups } from "@/testing/lobby";
import { ServerInside } from "@/testing/ServerInside";
import { find, run, tap, textOf } from "@/testing/stage";
import { ActSeasonGiftItem } from "./ActSeasonGiftItem";

beforeAll(prepareClient);

test("a gift is claimed, bought and claimed again; others wait for cups", async () => {
  const player = await enterLobby(new ServerInside(), "climber", 400);
  // Opening the window anew sorts the rows again, so rows must be looked up after it and not kept
  // from before.
  const open = async () => {
    closePopups();
    await run(1);
    await showActivity(tab.LimitActivityID.LimitActivityID_SeasonGift);
    await run(1);
  };
  const rows = () => find("prefab_ActivityLayer").getAllBelow(ActSeasonGiftItem);
  await open();
  const { gold } = player.role;
  tap(rows()[0]!.receiveNode);
  // The second tap comes before any time has passed; the gold must still grow by 500 just once.
  tap(rows()[0]!.receiveNode);
  await run(1);
  expect(player.role.gold - gold).toBe(500);

  await open();
  const { diamond } = player.role;
  tap(rows()[0]!.buyNode);
  await run(2);
  await open();
  tap(rows()[0]!.receiveNode);
  await run(1);
  expect(player.role.diamond - diamond).toBe(120);
  await open();
  // It has gone behind the others.
  expect(rows()[0]!.lbTitle.text).toBe("积分:320");

  // With the first gift at the end, index 1 is the goal of 600, which this player hasn't reached.
  tap(rows()[1]!.buyNode);
  await run(0.5);
  expect(textOf("BlackTips")).toContain("积分未达到600");
});

test("a late second tap on the free gift doesn't buy what comes in its place", async () => {
  await enterLobby(new ServerInside(), "hasty", 400);
  await showActivity(tab.LimitActivityID.LimitActivityID_SeasonGift);
  await run(1);
  const row = find("prefab_ActivityLayer").getBelow(ActSeasonGiftItem)!;
  // Taps as soon as the refresh is announced, inside the half second in which the row ignores
  // purchases.
  const tapAgain = vi.fn(() => tap(row.buyNode));
  // The rewards don't cover it yet.
  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Activity_RefreshSeasonGift, tapAgain, row);
  tap(row.receiveNode);
  await run(3);
  // Proves that the late tap took place; otherwise the next check would pass without testing
  // anything.
  expect(tapAgain).toHaveBeenCalledOnce();
  expect(ActivityController.getInstance().getSeasonGiftCellByID(1).isyPaid).toBe(false);
});
