/*
 * Pits one player against an opponent of the server's own and settles the result as a ranked one.
 * If the client is gone or silent at the end, the result is also kept per player, and dropped once
 * the client is heard again. The settings can have the server play both sides, fix the opponent's
 * deck or send only one boss.
 */
import { proto } from "@/Protocol/client_protocol";
import { usualCourse } from "../fight/balance";
import { Fight } from "../fight/Fight";
import { Random } from "../fight/Random";
import { Waves } from "../fight/Waves";
import { atRest } from "../occasions";
import type { Player } from "../players/Player";
import { keep } from "../players/PlayerData";
import { settings } from "../settings";
import { fighterOf, opponentOf } from "./fighters";
import { Match, OPPONENT, PLAYER } from "./Match";
import { type Result, settleRanked } from "./result";
import type { Seat } from "./Seat";

/** How the last one ended, until the player hears of it. */
export const missedFightOf = keep<{
  missedFight: Pick<proto.MissedFight, "isWin" | "changeCup"> | null;
}>({ missedFight: null });

// With the line that is heard again the result has come, too.
atRest.on((player) => {
  // Compared with false on purpose: without a client the value is undefined, and the result stays.
  if (player.client?.isSilent === false) missedFightOf(player).missedFight = null;
});

/** A player against somebody of the server's own. */
export class RankedFight extends Match {
  readonly type: proto.FightType = proto.FightType.PvP;

  constructor(id: number, player: Player) {
    super(id, [player], rankedFight(id, player));
  }

  protected override settle({ player }: Seat, { isWin }: Result): Partial<proto.Msg_FightEnd> {
    const gains = settleRanked(player, isWin);
    const { changeCup } = gains;
    if (!player.client || player.client.isSilent)
      missedFightOf(player).missedFight = { isWin, changeCup };
    return gains;
  }
}

function rankedFight(id: number, player: Player): Fight {
  const fighter = fighterOf(player);
  const automatic = settings.autoPlay ? [PLAYER, OPPONENT] : [OPPONENT];
  // Drawn from the id, so the same fighter and id give the same choice.
  const opponent = opponentOf(fighter, new Random(id));
  // The last entry is the lord. From a, b, c, d, e, f come the lord f and the heroes e, d, c, b,
  // a.
  const [lord, ...heroes] = settings.opponent.toReversed();
  // Any other number of heroes leaves the opponent as drawn.
  if (lord && heroes.length === 5) {
    const cardOf = (staticId: number) => new proto.FightCardData({ staticId, level: 1 });
    Object.assign(opponent, { deckData: heroes.map(cardOf), lordData: cardOf(lord) });
  }
  const fight = new Fight([fighter, opponent], id, automatic);
  if (settings.boss) fight.waves = new Waves(fight, { ...usualCourse, onlyBoss: settings.boss });
  return fight;
}
