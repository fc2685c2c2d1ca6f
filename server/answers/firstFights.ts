/*
 * Passes the requests of a scripted fight on to the FirstFight in which the player is. Each
 * handler looks the fight up anew and calls one method on it; nothing is answered from here. In
 * any other fight, or in none, the lookup gives null and the request has no effect.
 */
import { FightPtl } from "@/Protocol/client_protocol";
import { answer } from "../answer";
import { FirstFight } from "../matches/FirstFight";
import type { Player } from "../players/Player";
import type { World } from "../World";

/** Other fights don't listen to scripts. */
function firstFightOf(player: Player, { matches }: World): FirstFight | null {
  // The entry found for the player wraps the actual match, and it is the inner one whose class
  // tells the kind of fight.
  const match = matches.of(player)?.match;
  return match instanceof FirstFight ? match : null;
}

answer(FightPtl.FightGuideBuildReq, (request, player, world) => {
  firstFightOf(player, world)?.build(request);
});

answer(FightPtl.FightGuideCompoundReq, (request, player, world) => {
  firstFightOf(player, world)?.merge(request);
});

answer(FightPtl.FightGuideAddEnemyReq, (request, player, world) => {
  firstFightOf(player, world)?.addEnemy(request);
});

answer(FightPtl.FightGuideAddMana, (request, player, world) => {
  firstFightOf(player, world)?.addMana(request);
});

answer(FightPtl.FightGuidePauseReq, (_request, player, world) => {
  // Pausing and resuming share one method; the flag says which is meant.
  firstFightOf(player, world)?.pause(true);
});

answer(FightPtl.FightGuideResumeReq, (_request, player, world) => {
  firstFightOf(player, world)?.pause(false);
});

answer(FightPtl.FightGuideStartWave, (request, player, world) => {
  firstFightOf(player, world)?.startWaves(request);
});
