/*
 * Checks that pages opened while the server doesn't answer get their content after a reconnect.
 * Each row gives a way to open a page, the name of its node and a text that must be missing at
 * first and present once the line is back.
 */
import { beforeAll, expect, test } from "vitest";
import { openProfile } from "@/Logic/PlayerInfo/openProfile";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { prepareClient } from "@/start";
import { ServerInside } from "@/testing/ServerInside";
import { find, run, tap, textOf } from "@/testing/stage";

beforeAll(prepareClient);

test.each<[string, () => Promise<unknown>, string, string]>([
  [
    "leaderboards",
    async () => (await openPopup("prefab/RankingListPopLayer", { showAction: false }))?.initData(),
    "prefab_RankingListPopLayer",
    "陪练",
  ],
  ["a profile", () => openProfile("r5"), "prefab_PlayerInfo", "陪练"],
  ["chapters", () => openPopup("prefab/ChapterMapList"), "prefab_ChapterMapList", "进行中"],
])("%s opened on a dead line fill once it is back", async (_, open, name, content) => {
  const server = new ServerInside();
  await server.logIn("cut");
  server.holdUp(2);
  await open();
  // Time for the page itself to show, since `find` needs its node while the answer is still out.
  await run(0.5);
  expect(textOf(find(name))).not.toContain(content);
  server.cut();
  await run(1);
  tap("btnReconnect");
  await run(5);
  expect(textOf(find(name))).toContain(content);
});
