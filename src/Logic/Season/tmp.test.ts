/*
 * Logs in a player with a score of 4, opens the points reward pop-up, lets it run for a while and
 * describes the `StarsNode` parts below it by an ancestor's name, their two picture paths and
 * whether they are active.
 */
import { beforeAll, expect, test } from "vitest";
import { prepareClient, connect } from "@/testing/client";
import { emptyScene, run } from "@/testing/stage";
import { logIn } from "@/testing/player";
import { showPopLayer } from "@/Logic/Utils/GameUtils";
import { StarsNode } from "./StarsNode";
beforeAll(prepareClient);
test("x", async () => {
  connect(); emptyScene(); logIn({ rankData: { score: 4, maxScore: 4 } });
  const node = await showPopLayer("prefab/PointsReward", true, true, false);
  await run(4);
  expect(node!.getAllBelow(StarsNode).map((s) => [s.node.parent!.parent!.parent!.name, s.rankGrad_icon.picture?.path, s.rankGrad_lv.picture?.path, s.node.activeInTree].join(" "))).toEqual([]);
});
