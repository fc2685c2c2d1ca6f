/*
 * Plays fights of the client against a server inside the test and checks what the scene makes of
 * them. All tests share one server and one player, logged in once, so each ends with leave, which
 * takes the player out of the match and empties the scene. What a test gives the player stays for
 * those after it.
 */
import { beforeAll, expect, test } from "vitest";
import { Reconnect } from "@/Logic/Common/account/Reconnect";
import { proto } from "@/Protocol/client_protocol";
import { prepareClient } from "@/start";
import { tab } from "@/Table/table_gen";
import { Duel } from "@/testing/Duel";
import { ServerInside } from "@/testing/ServerInside";
import { emptyScene, run, tap } from "@/testing/stage";
import { ChapterFight } from "../../../server/matches/ChapterFight";
import type { Player } from "../../../server/players/Player";
import { FightLoader } from "./FightLoader";
import { FightMsgManager } from "./FightMsgManager";
import type { FightScene } from "./FightScene";

let server: ServerInside;
let player: Player;

beforeAll(async () => {
  server = new ServerInside();
  await prepareClient();
  player = await server.logIn("u1");
});

/** A card, a lord or a pet. */
function own(id: number): string {
  // Added only when missing, so asking twice gives the same item. The result is the item's own id,
  // not the one in the table.
  if (!player.item(id)) player.add({ [id]: 1 });
  return player.item(id)!.id;
}

async function leave(): Promise<void> {
  server.world.matches.leave(player);
  emptyScene("MainScene");
  await run();
}

test("at a chapter's last pass the hearts of a pet count on neither side", async () => {
  player.role.petUUId = own(1001);
  const pass = tab.Data.ChapterPassTableByChapterPassID.getValue(105)!;
  // The callback sets up the chapter's fight on both ends: the client waits for a match before the
  // server starts it.
  const duel = await Duel.begin(server, player, 7, () => {
    FightMsgManager.Clear();
    const match = FightMsgManager.Instance.waitingMatchFight();
    FightLoader.Instance.LoadFightScene("FightScene", match, proto.FightType.ChapterPassBoss);
    const { matches, clearRecords } = server.world;
    matches.start([player], (id) => new ChapterFight(id, player, pass, clearRecords));
  });
  await duel.run(1);
  // Without this, a run that compared nothing would pass as well.
  expect(duel.comparisons).toBeGreaterThan(0);
  expect(duel.scene.playerHp).toEqual([3, 3]);
  await leave();
});

/** A duel whose lord can act at once. */
async function beginWithLord(lord: number): Promise<FightScene> {
  player.role.decks[player.role.deckIndex]!.lord = own(lord);
  const { scene, match } = await Duel.begin(server, player, 7);
  const { side } = match;
  // Written straight into the server's match, so the client learns of it only through the snapshot
  // requested below.
  Object.assign(side, { mana: 2000 });
  Object.assign(side.lord, { readyAt: 0 });
  scene.RequestSnapshot();
  await run(1);
  return scene;
}

test("builds show at once again after a lord has summoned", async () => {
  const scene = await beginWithLord(20003);
  tap(scene.bottomMaster.node);
  await run(1);
  const towers = () => scene.bottomTowerGrid.filter(Boolean).length;
  expect(towers()).toBe(1);
  tap(scene.btnBuild.node);
  // Nothing runs between the tap and this count, so the second tower must stand there before any
  // answer from the server.
  expect(towers()).toBe(2);
  await leave();
});

test("when the line breaks while the lord aims, the first tap connects again", async () => {
  const scene = await beginWithLord(20007);
  tap(scene.bottomMaster.node);
  server.cut();
  await run(0.5);
  tap("btnReconnect");
  await run(1);
  // An instance that was never made gives undefined and fails too: the dialog must exist and be
  // closed.
  expect(Reconnect._ins?.node.active).toBe(false);
  await leave();
});
