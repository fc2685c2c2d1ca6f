import { isCooperative, isRaid } from "@/Logic/BattleLive/fightKinds.rules";
import { proto } from "@/Protocol/client_protocol";
import type { Player } from "../players/Player";
import type { Match } from "./Match";

const { PvP, PvE, WorldChannelRaidPveBoss } = proto.FightType;

/** Fights between robots that go on while anybody looks for some to watch. */
const OWN_FIGHTS = [PvP, PvP, PvE, WorldChannelRaidPveBoss];
/** However many go on, the list stays short. */
const MOST_LISTED = 20;
/** Cups that make a fighter worth watching. */
const FAMOUS = 2000;

/** Fights that others may watch. A room has the number of its match. */
export class LiveRooms {
  /** Everybody watches one at most. */
  private readonly watched = new Map<Player, Match>();
  private own: Match[] = [];

  constructor(
    private readonly matches: ReadonlyMap<number, Match>,
    private readonly beginOwn: (type: proto.FightType) => Match,
  ) {}

  listFor(player: Player): proto.LiveRoomInfo[] {
    this.keepOwnFights();
    const rooms: proto.LiveRoomInfo[] = [];
    for (const match of this.matches.values()) {
      if (rooms.length === MOST_LISTED) break;
      if (isOpenTo(player, match)) rooms.push(roomOf(match));
    }
    return rooms;
  }

  private keepOwnFights(): void {
    this.own = this.own.filter((match) => this.matches.has(match.id) && !match.isOver);
    const missing = [...OWN_FIGHTS];
    for (const { type } of this.own) missing.splice(missing.indexOf(type), 1);
    for (const type of missing) this.own.push(this.beginOwn(type));
  }

  has(id: number, player: Player): boolean {
    const match = this.matches.get(id);
    return match !== undefined && isOpenTo(player, match);
  }

  /** In place of what the player watched before; false when the fight is over. */
  watch(player: Player, id: number): boolean {
    this.leave(player);
    const match = this.matches.get(id);
    if (!match || !isOpenTo(player, match)) return false;
    this.watched.set(player, match);
    match.audience.add(player);
    return true;
  }

  /** Whoever comes back after a lost line watches again. False when there is nothing to see. */
  requestBoard(player: Player, id: number): boolean {
    const isWatching = this.matches.get(id)?.audience.has(player);
    if (!isWatching && !this.watch(player, id)) return false;
    this.matches.get(id)?.audience.requestBoard(player);
    return true;
  }

  leave(player: Player): void {
    this.watched.get(player)?.audience.remove(player);
    this.watched.delete(player);
  }

  watchersOf(id: number): number {
    return this.matches.get(id)?.audience.size ?? 0;
  }
}

/** Fights of others who agree to it. */
const isOpenTo = (player: Player, { type, isRunning, seats }: Match): boolean =>
  (type === PvP || isCooperative(type) || isRaid(type)) &&
  isRunning &&
  seats.every((seat) => seat.player !== player && seat.player.role.LiveFight);

function roomOf({ id, type, fight, audience, madeAt }: Match): proto.LiveRoomInfo {
  const players = fight.sides.map(({ fighter }) => fighter);
  return new proto.LiveRoomInfo({
    roomId: id,
    fightInstanceId: id,
    fightType: type,
    players,
    numberOfWatch: audience.size,
    rolesPri: players.map(({ rankScore }) => (rankScore >= FAMOUS ? 1 : 0)),
    timestamp: madeAt,
  });
}
