import { type MessageId, type MessageOf, Ptl } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { tableDocument } from "../tables";
import { Accounts } from "./Accounts";
import { Alliances } from "./alliances/Alliances";
import { Arena } from "./arena/Arena";
import { RobotAttacks } from "./arena/RobotAttacks";
import { Boards } from "./boards/Boards";
import { ClearRecords } from "./boards/ClearRecords";
import { knifeContest, legendContest, raidContest } from "./boards/contests";
import { EnvelopeWins } from "./boards/EnvelopeWins";
import { type Contest, RoundRanking } from "./boards/RoundRanking";
import { Chat } from "./Chat";
import type { Client } from "./Client";
import { Invitations } from "./Invitations";
import { Matches } from "./matches/Matches";
import { atRest } from "./occasions";
import { Payouts } from "./Payouts";
import { People } from "./People";
import type { Player } from "./players/Player";
import { beginDay } from "./players/PlayerData";
import { Players } from "./players/Players";
import { ladder } from "./robots";
import { Store } from "./Store";
import { settings } from "./settings";
import { tellEach } from "./tellEach";
import { clock, now } from "./time";
import { hurry } from "./tournament/calendar";
import { Tournament } from "./tournament/Tournament";
import { WorldBoss } from "./WorldBoss";

/** The record that has how far the clock was moved. */
const CLOCK = "clock";

/** What all players share. Without a data folder nothing of it outlives the server. */
export class World {
  readonly accounts: Accounts;
  readonly players: Players;
  readonly payouts: Payouts;
  readonly people: People;
  readonly boards: Boards;
  readonly clearRecords: ClearRecords;
  readonly envelopeWins: EnvelopeWins;
  readonly raidRanking: RoundRanking;
  readonly legendRanking: RoundRanking;
  readonly knifeRanking: RoundRanking;
  /** Whoever is logged in, by account. */
  readonly online = new Map<string, Client>();
  readonly chat: Chat;
  readonly matches = new Matches(this);
  readonly invitations: Invitations;
  readonly arena: Arena;
  readonly worldBoss: WorldBoss;
  readonly robotAttacks = new RobotAttacks(this);
  readonly alliances: Alliances;
  tournament: Tournament;

  private readonly store: Store;

  constructor(dataFolder?: string) {
    this.store = new Store(dataFolder);
    clock.ahead = this.store.load(CLOCK, 0);
    this.invitations = new Invitations(this);
    // Tests may have rows of their own.
    if (!tab.Data) tab.InitData(tableDocument());
    this.accounts = new Accounts(this.store);
    this.chat = new Chat(this, this.store);
    const robots = ladder();
    this.people = new People(robots);
    this.boards = new Boards(this.people, robots);
    this.clearRecords = new ClearRecords(this.store);
    this.envelopeWins = new EnvelopeWins(this.store);
    this.payouts = new Payouts(() => this.players, this.store);
    const rankingOf = (contest: Contest, record: string) =>
      new RoundRanking(contest, this.payouts, this.store, record);
    this.raidRanking = rankingOf(raidContest, "raidRanking");
    this.legendRanking = rankingOf(legendContest, "legendRanking");
    this.knifeRanking = rankingOf(knifeContest, "knifeRanking");
    this.arena = new Arena(this, this.store);
    this.worldBoss = new WorldBoss(this, this.store);
    this.alliances = new Alliances(this, this.store);
    if (settings.tournament) hurry();
    this.tournament = new Tournament(this, this.store);
    const update = (player: Player, time?: number) => {
      this.people.update(player);
      this.arena.update(player, time);
      this.tournament.update(player, time);
      this.boards.update(player, time);
      this.raidRanking.update(player, time);
      this.legendRanking.update(player, time);
      this.knifeRanking.update(player, time);
    };
    this.players = new Players(this.store, (player) => update(player));
    this.players.forEach((player) => {
      update(player, 0);
      if (player.role.defendDeckData.length > 0) this.robotAttacks.watch(player.role.id);
    });
    this.commit();
  }

  /**
   * Writes all that has changed: at the end of each request, before the answers leave, and of each
   * tick.
   */
  commit(): void {
    this.players.save();
    this.store.commit();
  }

  close(): void {
    this.players.saveAll();
    this.store.commit();
  }

  /** Runs every second. */
  tick(): void {
    this.arena.catchUp();
    this.robotAttacks.tick();
    this.worldBoss.tick();
    this.raidRanking.tick();
    this.legendRanking.tick();
    this.knifeRanking.tick();
    for (const { player } of this.online.values()) {
      if (!player) continue;
      beginDay(player);
      if (!this.matches.isFighting(player)) atRest.happen(player);
    }
    this.tournament.tick();
    this.alliances.tick();
    this.payouts.tick();
    this.invitations.tick();
    this.players.tick((player) => this.matches.leave(player));
    this.commit();
  }

  /** Whoever is logged in. */
  tellAll<Id extends MessageId>(id: Id, fields?: Partial<MessageOf<Id>>): void {
    tellEach(
      [...this.online.values()].flatMap(({ player }) => player ?? []),
      id,
      fields,
    );
  }

  /** For everybody, and for good. */
  moveClock(seconds: number): void {
    clock.ahead += seconds;
    this.store.touch(CLOCK, () => String(clock.ahead));
    for (const client of this.online.values())
      client.send(Ptl.CheckServerUTCTime, { serverUTC: now() });
    this.tick();
  }
}
