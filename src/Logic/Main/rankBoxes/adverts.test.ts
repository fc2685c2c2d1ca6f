/*
 * Logs a player into the server that the test runs itself and checks that a locked box can be
 * opened for an advert exactly as long as the day's adverts last. The offer must show in two
 * places, on the slot in the lobby and in the box's pop-up, and must vanish from both.
 */
import { beforeAll, expect, test } from "vitest";
import { runningScene } from "@/engine";
import { addRankBoxRow } from "@/Logic/Main/battle/RankBoxRow.part";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { ServerInside } from "@/testing/ServerInside";
import { find, run, tap, textOf } from "@/testing/stage";
import { useAdvert } from "../../../../server/players/adverts";
import { wonBoxesOf } from "../../../../server/players/wonBoxes";
import { askForBoxes } from "./rankBoxes";

const { Lock } = proto.RankBoxData.BoxState;
const { AdvertPosType_AccelerateOpenBox } = tab.AdvertPosType;

beforeAll(prepareClient);

test("a box is offered for an advert as long as one is left today", async () => {
  const player = await new ServerInside().logIn("watcher");
  // Written straight into the server's record, so the client knows nothing of the box before the
  // first `update`.
  wonBoxesOf(player).boxes[0] = { boxId: 1, rankLevel: 1, state: Lock, unlockTime: 0 };
  addRankBoxRow(runningScene()!);
  const update = async () => {
    askForBoxes();
    await run(0.5);
  };
  const isOffered = () => [
    find("timeboxsnode0").find("adflag", true) !== null,
    textOf("prefab_timeboxdetail").includes("免费打开"),
  ];
  await update();
  tap("timeboxsnode0");
  await run(0.5);
  expect(isOffered()).toEqual([true, true]);
  // Each call spends one advert, and the loop ends when the server refuses. The client still shows
  // the old offer then; it learns of the change from the next list. The box itself stays locked,
  // so that list redraws the open pop-up instead of closing it.
  while (useAdvert(player, AdvertPosType_AccelerateOpenBox));
  await update();
  expect(isOffered()).toEqual([false, false]);
});
