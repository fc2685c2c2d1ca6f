/*
 * Checks what opens unasked in the lobby over three days, with the server's logic run inside the
 * test. `newsOfLobby` enters the main scene, notes and closes what pops up, and returns the names
 * that matter here. The player logs in anew for each day, and the clock moves on between them.
 */
import { beforeAll, expect, test } from "vitest";
import { loadScene, runningScene } from "@/engine";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { prepareClient } from "@/testing/client";
import { closePopups } from "@/testing/lobby";
import { ServerInside } from "@/testing/ServerInside";
import { emptyScene, run } from "@/testing/stage";

const DAY = 24 * 3600;
const CALENDARS = ["SevenSignInMainPage", "SeasonSignView"];
const OFFERS = ["NewPlayerBagGiftPage", "OneYuanToBuy", "LimitBagGift", "OverBagGiftLayer"];

beforeAll(prepareClient);

/** What opens by itself in a new lobby, each once the one before is closed. */
async function newsOfLobby(): Promise<string[]> {
  await loadScene("MainScene");
  const news: string[] = [];
  // Ends after four rounds in a row, of 2 seconds each, without a pop-up. One that is open sets
  // the count to -1, which the loop raises to 0, so the full wait starts over.
  for (let quiet = 0; quiet < 4; quiet++) {
    await run(2);
    const open = runningScene()?.children.filter((child) => child.get(PopLayer)) ?? [];
    if (open.length > 0) quiet = -1;
    expect(open.length).toBeLessThan(2);
    news.push(...open.map(({ name }) => name.replace("prefab_", "")));
    closePopups();
  }
  // Other pop-ups are closed like the rest but don't count.
  return news.filter((name) => [...CALENDARS, ...OFFERS].includes(name));
}

test("each day the free calendars open first, and then a single offer; later lobbies bring none", async () => {
  const server = new ServerInside();
  const player = await server.logIn("regular");
  Object.assign(player.role.rankData, { score: 400, historyMaxScore: 400, maxScore: 400 });
  player.role.level = 10;
  for (let day = 1; day <= 3; day++) {
    await server.logIn("regular");
    const [first, second, ...offers] = await newsOfLobby();
    expect([first, second]).toEqual(CALENDARS);
    expect(offers).toHaveLength(1);
    expect(OFFERS).toContain(offers[0]);
    // A second lobby on the same day has nothing left to bring.
    expect(await newsOfLobby()).toEqual([]);
    emptyScene();
    // The lobby is gone before the day changes, so the next day starts with a new one.
    server.world.moveClock(DAY);
    await run(2);
  }
}, 60_000);
