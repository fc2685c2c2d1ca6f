import { beforeAll, expect, test } from "vitest";
import { tab } from "@/Table/table_gen";
import { enterLobby, showActivity } from "@/testing/activityWindow";
import { prepareClient } from "@/testing/client";
import { closePopups } from "@/testing/lobby";
import { ServerInside } from "@/testing/ServerInside";
import { find, run, tap, textOf } from "@/testing/stage";
import { ActSeasonGiftItem } from "./ActSeasonGiftItem";

beforeAll(prepareClient);

test("a gift is claimed, bought and claimed again; others wait for cups", async () => {
  const player = await enterLobby(new ServerInside(), "climber", 400);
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

  tap(rows()[1]!.buyNode);
  await run(0.5);
  expect(textOf("BlackTips")).toContain("积分未达到600");
});
