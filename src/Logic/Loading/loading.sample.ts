/*
 * Shows the loading screen on three ways into a fight and on the way back to the lobby. Each
 * sample logs in, loads LoadingScene and drives the overlay found there.
 */
import type { Samples } from "@/dev/samples";
import { loadScene } from "@/engine";
import { proto } from "@/Protocol/client_protocol";
import { logIn } from "@/testing/player";
import { LoadingPrefab } from "./LoadingPrefab";

/** The way into a fight of a kind, which never arrives. */
const intoFight = (type: proto.FightType) => async () => {
  logIn();
  const overlay = (await loadScene("LoadingScene")).getBelow(LoadingPrefab);
  overlay?.showCancleBtn(true);
  overlay?.setCurFightType(type);
  overlay?.loadRes("FightScene");
};

export default {
  ranked: intoFight(proto.FightType.PvP),
  "with a friend": intoFight(proto.FightType.FriendPvp),
  "last standing": intoFight(proto.FightType.MultiplePvp),
  "back to the lobby": async () => {
    logIn();
    const overlay = (await loadScene("LoadingScene")).getBelow(LoadingPrefab);
    // Without a callback, unlike in `enterLobby`, nothing here goes on to `enterScene`.
    overlay?.loadRes("MainScene", undefined, undefined, false);
  },
} satisfies Samples;
