/*
 * Lets two fighters, the second of them a robot if only one player came, hold out together against
 * waves without end. Once it is over, settle runs for a player's seat: it pays by the wave
 * reached, updates that player's best pair and reports the result to heldOut.
 */
import { proto } from "@/Protocol/client_protocol";
import { pairOf } from "../boards/Pairs";
import { endlessCourse } from "../fight/balance";
import { Fight } from "../fight/Fight";
import { cooperative } from "../fight/rules";
import { Waves } from "../fight/Waves";
import { heldOut } from "../occasions";
import { bestPairOf, settleCooperation } from "../players/cooperation";
import type { Player } from "../players/Player";
import { now } from "../time";
import type { Agreement } from "./Agreement";
import { fightersOf } from "./fighters";
import { OPPONENT } from "./Match";
import type { Seat } from "./Seat";
import { SharedFight } from "./SharedFight";

const { CTI_Lightning } = proto.ConstItemID;

/** Two against endless waves. */
export class CooperativeFight extends SharedFight {
  readonly type: proto.FightType;

  constructor(id: number, players: readonly Player[], agreement: Agreement) {
    const { type, bSenior, robot } = agreement;
    // With a single player the second side has nobody to steer it, so the fight plays it.
    const automatic = players.length === 1 ? [OPPONENT] : [];
    const fight = new Fight(fightersOf(players, robot, id), id, automatic, cooperative);
    fight.waves = new Waves(fight, endlessCourse(bSenior));
    super(id, players, fight);
    this.type = type;
  }

  protected override settle({ player, fight, tag }: Seat) {
    const rewards = settleCooperation(player, fight.waves.number);
    this.rank(player);
    const partner = this.fight.sides.find((side) => side.tag !== tag);
    const isInvited = this.type !== proto.FightType.PvE;
    // The wave that ended the fight doesn't count as held: reaching wave 12 means 11 held. The
    // partner is named only in fights of another type than PvE.
    heldOut.happen(player, fight.waves.number - 1, (isInvited && partner?.fighter) || null);
    return {
      rewards,
      addLighting: rewards.find(({ rewardId }) => rewardId === CTI_Lightning)?.rewardCount ?? 0,
    };
  }

  private rank(player: Player): void {
    const best = bestPairOf(player);
    const { sides, waves } = this.fight;
    const held = waves.number - 1;
    // An equal result keeps the earlier pair.
    if (held <= best.bestPair.waves) return;
    const fighters = sides.map(({ fighter }) => fighter);
    best.bestPair = pairOf(fighters, held, now());
  }
}
