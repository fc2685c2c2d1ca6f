import { afterAll, beforeAll, test, vi } from "vitest";
import { runningScene, storage } from "@/engine";
import { Reconnect } from "@/Logic/Common/account/Reconnect";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { FightInstance } from "@/Logic/Fight/FightScene";
import { LoadingPrefab } from "@/Logic/Loading/LoadingPrefab";
import { LoginData } from "@/Logic/Login/LoginData";
import { LoadScene, openPopup } from "@/Logic/Utils/GameUtils";
import { Waiting } from "@/Logic/Utils/Waiting";
import { Net } from "@/Protocol/Net";
import { prepareClient } from "@/start";
import { ServerInside } from "@/testing/ServerInside";
import { slowLoads } from "@/testing/slowLoads";
import { run, tap, typeText } from "@/testing/stage";
import { Random } from "../server/fight/Random";
import { PATIENCE, Trial, times } from "./Trial";

const CUTS = times(25, 1000);
/** Seconds in which everybody gets back to where they can act, once the line holds. */
const LONGEST_WAY = 40;

const trial = new Trial("Lines that break");
const random = new Random(1);
/** Seconds, in tenths. */
const some = (most: number): number => random.below(10 * most) / 10;

let server: ServerInside;

beforeAll(async () => {
  server = new ServerInside();
  await prepareClient();
  storage.set("loginAgree", "true");
  slowLoads(() => some(2));
});
afterAll(() => vi.restoreAllMocks());

const shows = (name: string): boolean => Boolean(runningScene()?.find(name, true));

const isCovered = (): boolean => Boolean(runningScene()?.getBelow(LoadingPrefab));

/** In the lobby or in a running fight, with nothing that covers it. */
function canAct(): boolean {
  const scene = runningScene();
  const isHere = scene?.name === "MainScene" || FightInstance?.isReady === true;
  const isWaiting = isCovered() || Waiting.getWaitingNode();
  return isHere && Net.isConnected && !isWaiting && !Reconnect._ins?.node.activeInTree;
}

/** Presses what leads on: the form, the gateway, the dialog for lost connections. */
function goOn(): void {
  if (shows("btnReconnect")) tap("btnReconnect");
  else if (isCovered()) return;
  else if (shows("btnEnter")) tap("btnEnter");
  else if (shows("ebAccount")) {
    typeText("ebAccount", "somebody");
    typeText("ebPassword", "secret");
    tap("btnOk");
  }
}

/** What the player was about when the line broke. */
const doings: readonly (() => unknown)[] = [
  () => FightLoader.Instance.MatchPvP(),
  () => FightLoader.Instance.MatchPvE(),
  () => FightLoader.Instance.MatchChapterPass(101),
  () => FightLoader.Instance.MatchPVPDST(),
  () => LoadScene("LoginScene"),
  () => openPopup("prefab/PointsReward"),
];

/** Most lines end with a word. */
const breakLine = (): void => (random.below(4) > 0 ? server.cut() : server.silence());

test(
  "wherever the line breaks, the player gets on",
  async () => {
    LoadScene("LoginScene");
    for (let cut = 0; cut <= CUTS; cut++) {
      for (let time = 0; time < LONGEST_WAY && !canAct(); time += 0.5) {
        if (!Waiting.getWaitingNode()) goOn();
        await run(0.5);
        // It breaks on the way back, too.
        if (random.below(20) > 0) continue;
        breakLine();
        time = 0;
      }
      if (!canAct()) {
        trial.fault(`Stuck in ${runningScene()?.name} as ${LoginData.Instance.uid}`);
        LoadScene("LoginScene");
      }
      trial.count();
      server.delay = some(0.5);
      random.oneOf(doings)();
      await run(some(5));
      breakLine();
      await run(some(2));
    }
    trial.end();
  },
  PATIENCE,
);
