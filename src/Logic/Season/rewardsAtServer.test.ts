/*
 * Walks the real path from the lobby to the season page against a started server, takes the
 * presents of one grade and buys its gift. The steps build on each other: the gold after the
 * presents is the floor for the check after the purchase.
 */
import { expect, test } from "vitest";
import { runningScene } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { SeasonBar } from "@/Logic/Main/battle/SeasonBar";
import { GetPopLayer } from "@/Logic/Utils/GameUtils";
import { prepareClient } from "@/start";
import { closeNews } from "@/testing/news";
import { startServer, waitFor } from "@/testing/server";
import { run, tap } from "@/testing/stage";
import { walkIn } from "@/testing/wayIn";
import { SeasonPage } from "./SeasonPage";
import { SeasonUnlockCardModel } from "./SeasonUnlockCardModel";

test("from the lobby, a grade's presents are taken and its gift is bought", async () => {
  await startServer();
  await prepareClient();
  await walkIn("climber");
  await closeNews();
  runningScene()?.getBelow(SeasonBar)?.onClickOpenSeasonPage();
  await waitFor(() => GetPopLayer("prefab/PointsReward"));
  const page = GetPopLayer("prefab/PointsReward")!.getBelow(SeasonPage)!;
  await run(2.5);

  // A function and not a stored component, so each poll looks among the cells that exist at that
  // moment, even if an answer has led to new ones.
  const presents = () =>
    page.node.getAllBelow(SeasonUnlockCardModel).find(({ lbl_title }) => lbl_title.text === "青铜");
  const before = Role.Instance.Gold;
  tap(presents()!.btn_receive.node);
  await waitFor(() => presents()?.spr_already_received.active);
  expect(Role.Instance.Gold).toBe(before + 200);

  presents()!.onClickGift();
  await waitFor(() => presents()?.spr_bought_out.active);
  // Only a rise is expected here, so the test doesn't depend on how much gold the gift holds.
  expect(Role.Instance.Gold).toBeGreaterThan(before + 200);
});
