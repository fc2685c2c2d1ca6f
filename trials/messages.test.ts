import { beforeAll, test } from "vitest";
import { loadScene, onError, runningScene } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { GetPopLayer, openPopup } from "@/Logic/Utils/GameUtils";
import { classOf, FightPtl, Ptl, type proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { connect, isConnected, prepareClient, receiveFrame } from "@/testing/client";
import { openFight } from "@/testing/fight";
import { openLobby } from "@/testing/lobby";
import { allowError, run } from "@/testing/stage";
import { processValues } from "@/Update/processValues";
import { Random } from "../server/fight/Random";
import { RandomMessages } from "./RandomMessages";
import { PATIENCE, Trial, times } from "./Trial";

const MESSAGES = times(3000, 1_000_000);
/** After so many the client has to show that it still works. */
const ROUND = times(250, 5000);
/** Seconds after which a lobby stands. */
const SETTLED = 1;

const trial = new Trial(`Rounds of ${ROUND} messages to the client`);
const random = new Random(1);
const messages = new RandomMessages(random);

/** All but what the client itself sends. */
const ids = [Ptl, FightPtl].flatMap((list) =>
  Object.entries(list).flatMap(([name, id]) =>
    typeof id === "number" && classOf(id) && !name.endsWith("Req") ? [id] : [],
  ),
);

beforeAll(prepareClient);

const places = [() => loadScene("LoginScene"), () => openLobby(player()), () => openFight()];

/** Far enough for all that the lobby has. */
const player = () => ({
  rankData: { score: 3000, historyMaxScore: 3000 } as Partial<proto.RankData>,
});

let errors = 0;
onError(() => errors++);

/** A lobby opens without an error, and a tap opens a pop-up in it. */
async function works(): Promise<boolean> {
  errors = 0;
  connect();
  await openLobby(player());
  await run(SETTLED);
  await openPopup("prefab/SettingNode");
  await run(0.3);
  const isOpen = GetPopLayer("prefab/SettingNode") !== null;
  return errors === 0 && isOpen && runningScene()?.name === "MainScene";
}

test(
  "whatever messages come, the client goes on",
  async () => {
    // The server may have more modes than the client.
    allowError(/no resource "scene\//);
    for (let sent = 0; sent < MESSAGES; sent += ROUND) {
      connect();
      await places[(sent / ROUND) % places.length]?.();
      messages.learn(Role.Instance.roleData ?? {});
      for (const { ID } of tab.Data.ItemTable.slice(0, 20)) messages.note("staticId", ID);
      for (let i = 0; i < ROUND; i++) {
        // Some messages have it hang up.
        if (!isConnected()) connect();
        receiveFrame(messages.frame(random.oneOf(ids)));
        if (i % 25 === 0) await run();
      }
      await run(0.2);
      // Whoever was thrown out starts the client anew.
      processValues.kick_off = false;
      // At the first try the player may have been called into a fight.
      if (!(await works()) && !(await works()))
        trial.fault(`The lobby after message ${sent + ROUND}`);
      trial.count();
    }
    trial.end();
  },
  PATIENCE,
);
