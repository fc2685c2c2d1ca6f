import { randomInt } from "node:crypto";
import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { ArenaFight } from "../arena/ArenaFight";
import { idOf } from "../arena/attack";
import { TICK } from "../fight/balance";
import { settleChoices } from "../players/choices";
import type { Player } from "../players/Player";
import type { World } from "../World";
import { CooperativeFight } from "./CooperativeFight";
import { FirstFight } from "./FirstFight";
import { LiveRooms } from "./LiveRooms";
import { Battle } from "./lastStanding/Battle";
import { WaitingRoom } from "./lastStanding/WaitingRoom";
import type { Match } from "./Match";
import { RankedFight } from "./RankedFight";
import { RobotsFight } from "./RobotsFight";
import type { Seat } from "./Seat";

const { Succeed, Failed } = proto.Msg_StartMatchFightRsp.ErrorCode;

const second = 1000 / TICK;

/** Until somebody who looks for a partner gets a robot. */
const LONELY = 5 * second;

/** Who looks for somebody. */
interface Search {
  readonly player: Player;
  readonly isForPartner: boolean;
  ticksLeft: number;
}

/** All fights. A player has one seat at most, and keeps it after the end until the next fight. */
export class Matches {
  /** Tests choose their own. */
  newId = (): number => randomInt(1, 2 ** 31);
  /**
   * Up to here all in a fight follows from its id. Clients know it, and could reckon who wins
   * before the fight begins. Tests leave this out, to repeat one.
   */
  shuffle = ({ fight, seats }: Match): void => {
    for (const { random } of [fight, ...seats]) random.reseed(randomInt(2 ** 32));
  };

  private readonly searches = new Map<Player, Search>();
  /** By their ids, until they are over and all who watched know it. */
  private readonly matches = new Map<number, Match>();
  private readonly seats = new Map<Player, Seat>();
  readonly waitingRoom = new WaitingRoom();
  private readonly battles = new Set<Battle>();
  readonly rooms = new LiveRooms(this.matches, (type) =>
    this.add(new RobotsFight(this.newId(), type)),
  );

  constructor(private readonly world: World) {}

  of(player: Player): Seat | undefined {
    return this.seats.get(player);
  }

  /** Who fights somebody's defence deck now, by their ids. */
  attackersOf(id: string): string[] {
    return [...this.matches.values()].flatMap((match) => {
      const isMeant = match instanceof ArenaFight && !match.isOver && idOf(match.defender) === id;
      return isMeant ? match.seats.map(({ player }) => player.role.id) : [];
    });
  }

  isFighting(player: Player): boolean {
    return this.of(player)?.end === null;
  }

  isSearching(player: Player): boolean {
    return this.searches.has(player) || this.waitingRoom.has(player);
  }

  /** How the last fight ended; of one that isn't known, as little as a client needs to leave it. */
  endOf(player: Player): proto.Msg_FightEnd {
    const roleCup = player.role.rankData.score;
    return this.of(player)?.end ?? new proto.Msg_FightEnd({ isSurrender: true, roleCup });
  }

  /** Takes one to three seconds. */
  search(player: Player): void {
    this.leave(player);
    const ticksLeft = randomInt(second, 3 * second + 1);
    this.searches.set(player, { player, isForPartner: false, ticksLeft });
  }

  /** For a fight together: whoever else looks for one, or in the end a robot. */
  searchPartner(player: Player): void {
    this.leave(player);
    this.searches.set(player, { player, isForPartner: true, ticksLeft: LONELY });
    const [first, second] = [...this.searches.values()].filter(({ isForPartner }) => isForPartner);
    if (first && second) this.bringTogether([first.player, second.player]);
  }

  private bringTogether(players: readonly Player[]): void {
    const terms = { type: proto.FightType.PvE, bSenior: false, raidID: 0 };
    const agreement = { ...terms, robot: null, isRobots: false };
    this.start(players, (id) => new CooperativeFight(id, players, agreement));
  }

  /** Without a search. */
  begin(player: Player, Kind: new (id: number, player: Player) => Match): void {
    this.start([player], (id) => new Kind(id, player));
  }

  /** For all of them, in place of whatever they did. */
  start(players: readonly Player[], make: (id: number) => Match): void {
    this.startAll(players, () => [make(this.newId())]);
  }

  /** For who wants to be the last one standing. */
  joinBattle(player: Player): void {
    this.leave(player);
    this.waitingRoom.join(player);
  }

  private startBattle(players: readonly Player[]): void {
    this.startAll(players, () => {
      const battle = new Battle(players, () => this.newId());
      this.battles.add(battle);
      return battle.boards;
    });
  }

  private startAll(players: readonly Player[], make: () => readonly Match[]): void {
    try {
      for (const player of players) {
        this.leave(player);
        // The client closes what it asked.
        settleChoices(player);
      }
      for (const match of make()) {
        this.add(match);
        for (const seat of match.seats) {
          this.seats.set(seat.player, seat);
          seat.player.send(Ptl.StartMatchFightRsp, { result: Succeed, ...seat.opening });
        }
      }
    } catch (error) {
      const ids = players.map(({ role }) => role.id);
      console.error(`The player ${ids.join(" and ")} can't fight:`, error);
      for (const player of players) {
        this.drop(player);
        player.send(Ptl.StartMatchFightRsp, { result: Failed });
      }
    }
  }

  private add(match: Match): Match {
    this.shuffle(match);
    this.matches.set(match.id, match);
    return match;
  }

  /** Newcomers begin such a fight anew. Into others players come back. */
  disconnect(player: Player): void {
    this.turnAway(player);
    const seat = this.of(player);
    if (seat?.match instanceof FirstFight) this.drop(player);
    else if (seat && !seat.end) seat.match.disconnect(seat);
  }

  /** Whoever still fights gives up. */
  leave(player: Player): void {
    this.turnAway(player);
    this.of(player)?.giveUp();
    this.drop(player);
  }

  /** From whatever isn't the player's own fight: nobody there counts on them any more. */
  private turnAway(player: Player): void {
    this.stopWaiting(player);
    this.world.invitations.refuseAll(player);
    this.rooms.leave(player);
  }

  /** For an opponent, a partner or a battle, wherever they come from. */
  stopWaiting(player: Player): void {
    this.searches.delete(player);
    this.waitingRoom.leave(player);
    this.world.invitations.withdraw(player);
    this.world.tournament.stopWaiting(player);
  }

  /** What isn't over yet doesn't go on without the player: it hasn't begun for the others. */
  private drop(player: Player): void {
    const seat = this.of(player);
    if (seat) seat.isLeft = true;
    this.seats.delete(player);
    if (seat && !seat.end && !seat.match.isOver) this.callOff(seat.match);
  }

  /** Runs ten times a second. */
  tick(): void {
    for (const search of this.searches.values()) {
      if (--search.ticksLeft <= 0) this.answer(search);
    }
    const waited = this.waitingRoom.takeDue();
    if (waited.length > 0) this.startBattle(waited);
    for (const battle of this.battles) {
      try {
        battle.tick();
      } catch (error) {
        console.error(`The battle ${battle.id} broke off:`, error);
        for (const board of battle.standing) this.callOff(board);
      }
      if (battle.standing.length === 0) this.battles.delete(battle);
    }
    for (const match of this.matches.values()) {
      try {
        match.tick();
        if (match.hasFailed) this.callOff(match);
        if (match.isOver && match.audience.size === 0) this.matches.delete(match.id);
      } catch (error) {
        console.error(`The fight ${match.id} broke off:`, error);
        match.audience.dismiss();
        this.end(match, (player) => player.send(FightPtl.FightEnd, this.endOf(player)));
      }
    }
  }

  /** There is no fight after all. */
  private callOff(match: Match): void {
    const result = proto.CommonErrorCode.Failed;
    this.end(match, (player) => player.send(FightPtl.FightReadyRsp, { result }));
  }

  /** `tell`: whoever hasn't gone on to something else. */
  private end(match: Match, tell: (player: Player) => void): void {
    this.matches.delete(match.id);
    for (const seat of match.seats) {
      if (this.of(seat.player) !== seat) continue;
      this.seats.delete(seat.player);
      tell(seat.player);
    }
    match.callOff();
  }

  private answer({ player, isForPartner }: Search): void {
    this.searches.delete(player);
    if (isForPartner) this.bringTogether([player]);
    else this.begin(player, RankedFight);
  }
}
