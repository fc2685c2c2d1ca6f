import { type MessageId, type MessageOf, Ptl } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { tableDocument } from "../tables";
import { Accounts } from "./Accounts";
import { Alliances } from "./alliances/Alliances";
import { Arena } from "./arena/Arena";
import { RobotAttacks } from "./arena/RobotAttacks";
import { Boards } from "./boards/Boards";
import { ClearRecords } from "./boards/ClearRecords";
import { EnvelopeWins } from "./boards/EnvelopeWins";
import { Rankings } from "./boards/Rankings";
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
import { clock, now, startClock, today } from "./time";
import { hurry } from "./tournament/calendar";
import { Tournament } from "./tournament/Tournament";
import { WorldBoss } from "./WorldBoss";

/** The records that have how far the clock was moved, and each minute how late it is. */
const CLOCK = "clock";
const TIME = "time";

/** A second. */
const NEW_DAYS = 50;

/** What all players share. Without a data folder nothing of it outlives the server. */
export class World {
  readonly accounts: Accounts;
  readonly players: Players;
  readonly payouts: Payouts;
  readonly people: People;
  readonly boards: Boards;
  readonly clearRecords: ClearRecords;
  readonly envelopeWins: EnvelopeWins;
  readonly rankings: Rankings;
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

  private savedTime = 0;
  private readonly store: Store;

  constructor(dataFolder?: string) {
    this.store = new Store(dataFolder);
    startClock(this.store.load(CLOCK, 0), this.store.load(TIME, 0));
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
    this.rankings = new Rankings(this.payouts, this.store);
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
      this.rankings.update(player, time);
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
  commit(asker: Player | null = null, request = 0): void {
    this.players.save(asker, request);
    this.store.commit();
  }

  close(): void {
    this.players.saveAll();
    this.store.commit();
  }

  /** Runs every second. An error in one part, or at one player's new day, costs the others no turn. */
  tick(): void {
    const errors: unknown[] = [];
    const attempt = (run: () => void) => {
      try {
        run();
      } catch (error) {
        errors.push(error);
      }
    };
    attempt(() => this.saveTime());
    attempt(() => this.arena.catchUp());
    attempt(() => this.robotAttacks.tick());
    attempt(() => this.worldBoss.tick());
    attempt(() => this.rankings.tick());
    let newDays = 0;
    for (const { player } of this.online.values()) {
      // At midnight it would be everybody's turn at once.
      if (!player || (player.data.today.day !== today() && ++newDays > NEW_DAYS)) continue;
      attempt(() => beginDay(player));
      attempt(() => !this.matches.isFighting(player) && atRest.happen(player));
    }
    attempt(() => this.tournament.tick());
    attempt(() => this.alliances.tick());
    attempt(() => this.payouts.tick());
    attempt(() => this.invitations.tick());
    attempt(() => this.players.tick((player) => this.matches.leave(player)));
    attempt(() => this.commit());
    // Tests and trials print nothing but the message.
    if (errors.length > 0) throw new AggregateError(errors, errors.join("; "));
  }

  /** With the first of what a minute brings: whatever is kept, the clock is as late. */
  private saveTime(): void {
    const time = now();
    if (time < this.savedTime + 60) return;
    this.savedTime = time - (time % 60);
    this.store.touch(TIME, () => String(time));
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
