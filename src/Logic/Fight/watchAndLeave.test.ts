/*
 * Runs the client against a server inside the test, to check what needs both: the count of
 * spectators and the answers to emotes. Both tests share one player and go on in the same client,
 * so the first must end in the main scene before the second looks for a match.
 */
import { beforeAll, expect, test, vi } from "vitest";
import { runningScene } from "@/engine";
import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { prepareClient } from "@/start";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap } from "@/testing/stage";
import type { Player } from "../../../server/players/Player";
import { FightLoader } from "./FightLoader";
import { FightInstance } from "./FightScene";

let server: ServerInside;
let player: Player;

beforeAll(async () => {
  server = new ServerInside();
  await prepareClient();
  player = await server.logIn("u1");
});

test("who watches a fight leaves it by its button, and is counted no longer", async () => {
  // Has to stay uncalled through joining, watching and leaving.
  const refusals = vi.spyOn(console, "error");
  await run(3);
  const { rooms } = server.world.matches;
  const info = rooms.listFor(player)[0]!;
  Net.request(Ptl.JoinLiveRoomReq, { roomId: info.roomId });
  await run(0.5);
  FightLoader.Instance.StartWatchLive(proto.BattleLiveFightType.FigthLivePVP, info);
  await run(8);
  expect([runningScene()?.name, rooms.watchersOf(info.roomId)]).toEqual(["FightScene", 1]);

  // Unused for a while, the button hides until the next touch.
  tap({ x: 320, y: 568 });
  // The tap before has brought the buttons back; the first of them is the one for leaving.
  tap(FightInstance!.lookFight_ChatAndBackNode!.children[0]!);
  await run(1);
  FightInstance!.scr_surrender_watch!.onClickConfirm();
  await run(3);
  expect([runningScene()?.name, rooms.watchersOf(info.roomId)]).toEqual(["MainScene", 0]);
  expect(refusals).not.toHaveBeenCalled();
});

test("the opponent answers an emote, and is heard no more once silenced", async () => {
  FightLoader.Instance.MatchPvP();
  await run(12);
  const scene = FightInstance!;
  let arrived = 0;
  // Counts what reaches the client, shown or not.
  Net.listen(FightPtl.FightEmojiSync, () => arrived++, server);
  const answers = async () => {
    tap(scene.emojiSelector!.emojiContainer.children[0]!);
    let isHeard = false;
    // Looks every 0.2 seconds for 5 seconds, as an emote may come and go in between.
    for (let i = 0; i < 25; i++) {
      await run(0.2);
      isHeard ||= scene.touchRoot.child("OtherEmojiPlayer") !== null;
    }
    return isHeard;
  };
  tap("btnEmoji");
  await run(0.5);
  expect(await answers()).toBe(true);
  // The answer may have come late, and still play.
  await run(3);
  tap("btnEmoji");
  await run(0.5);
  tap(scene.emojiSelector!.btn_chan.node);
  expect(await answers()).toBe(false);
  // The second answer did arrive, so the silence comes from the client not showing it.
  expect(arrived).toBe(2);
  server.world.matches.leave(player);
  await run(5);
});
