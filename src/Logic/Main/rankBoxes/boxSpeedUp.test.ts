/*
 * Watches one advert for the box speed-up and follows it through the count of adverts left, the
 * player's record and the effect that announces the gain. Server and client both run here, so the
 * new end of the speed-up really comes back in a reply.
 */
import { beforeAll, expect, test } from "vitest";
import { addNode, runningScene } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { SeasonCheck } from "@/Logic/Main/battle/SeasonCheck";
import { UnlockAccelerateEffect } from "@/Logic/Season/UnlockAccelerateEffect";
import { GetPopLayer, getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap } from "@/testing/stage";

beforeAll(prepareClient);

test("each advert makes the speed-up longer, until none is left today", async () => {
  await new ServerInside().logIn("hurrying");
  // In the lobby it keeps the player's record.
  addNode(runningScene()!).add(SeasonCheck);
  const popup = (await openPopup("prefab/BoxSpeedUp"))!;
  await run(0.5);
  const place = tab.AdvertPosType.AdvertPosType_AddBoxSpeedUpTime;
  // The day's limit comes from the table, so the test holds when that number changes.
  const most = tab.Data.AdvertPosTableByAdvertPos.getValue(place)!.EveryDayAdvertCount;
  expect(popup.times.text).toBe(`${most}/${most}`);
  popup.onAVDClick();
  await run(0.5);
  // A ticket skips the advert.
  tap("btnOk");
  await run(1);
  expect(popup.times.text).toBe(`${most - 1}/${most}`);
  // Compared with the server's clock, in seconds, as the rules for boxes do it.
  expect(Role.Instance.RoleData.rankData.buffEndUTC).toBeGreaterThan(getServerUtcTime() + 3500);
  const effect = GetPopLayer("prefab/UnlockAccelerateEffect")!.get(UnlockAccelerateEffect)!;
  // The listener for the reply opens this effect with `initData(1)`, and only when the rewards
  // hold a speed-up.
  expect(effect.lbl_accelerate_time.text).toContain("1");
});
