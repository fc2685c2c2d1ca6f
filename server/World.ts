import { join } from "node:path";
import { type MessageId, type MessageOf, Ptl } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { writeWhole } from "../scripts/writeWhenChanged";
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
import { readOrPutAside } from "./readOrPutAside";
import { ladder } from "./robots";
import { settings } from "./settings";
import { clock, now } from "./time";
import { hurry } from "./tournament/calendar";
import { Tournament } from "./tournament/Tournament";
import { WorldBoss } from "./WorldBoss";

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
  readonly matches = new Matches();
  readonly invitations: Invitations;
  readonly arena: Arena;
  readonly worldBoss: WorldBoss;
  readonly robotAttacks = new RobotAttacks(this);
  readonly alliances: Alliances;
  tournament: Tournament;

  /** Has how far the clock was moved. */
  private readonly clockFile: string | undefined;

  constructor(dataFolder?: string) {
    this.clockFile = dataFolder && join(dataFolder, "clock.json");
    clock.ahead = (this.clockFile && readOrPutAside(this.clockFile, Number)) || 0;
    this.invitations = new Invitations(this);
    // Tests may have rows of their own.
    if (!tab.Data) tab.InitData(tableDocument());
    this.accounts = new Accounts(dataFolder && join(dataFolder, "accounts.json"));
    this.chat = new Chat(this, dataFolder && join(dataFolder, "chat.json"));
    const robots = ladder();
    this.people = new People(robots);
    this.boards = new Boards(this.people, robots);
    this.clearRecords = new ClearRecords(dataFolder && join(dataFolder, "clearRecords.json"));
    this.envelopeWins = new EnvelopeWins(dataFolder && join(dataFolder, "envelopeWins.json"));
    const folder = dataFolder && join(dataFolder, "players");
    this.payouts = new Payouts(() => this.players, dataFolder && join(dataFolder, "payouts.json"));
    const rankingOf = (contest: Contest, file: string) =>
      new RoundRanking(contest, this.payouts, dataFolder && join(dataFolder, file));
    this.raidRanking = rankingOf(raidContest, "raidRanking.json");
    this.legendRanking = rankingOf(legendContest, "legendRanking.json");
    this.knifeRanking = rankingOf(knifeContest, "knifeRanking.json");
    this.arena = new Arena(this, dataFolder && join(dataFolder, "arena.json"));
    this.worldBoss = new WorldBoss(this, dataFolder && join(dataFolder, "worldBoss.json"));
    this.alliances = new Alliances(this, dataFolder && join(dataFolder, "alliances.json"));
    if (settings.tournament) hurry();
    this.tournament = new Tournament(this, dataFolder && join(dataFolder, "tournament.json"));
    const update = (player: Player, time?: number) => {
      this.people.update(player);
      this.arena.update(player, time);
      this.tournament.update(player, time);
      this.boards.update(player, time);
      this.raidRanking.update(player, time);
      this.legendRanking.update(player, time);
      this.knifeRanking.update(player, time);
    };
    this.players = new Players(folder, (player) => update(player));
    this.players.forEach((player) => {
      update(player, 0);
      if (player.role.defendDeckData.length > 0) this.robotAttacks.watch(player.role.id);
    });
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
  }

  /** Whoever is logged in. */
  tellAll<Id extends MessageId>(id: Id, fields?: Partial<MessageOf<Id>>): void {
    for (const { player } of this.online.values()) player?.send(id, fields);
  }

  /** For everybody, and for good. */
  moveClock(seconds: number): void {
    clock.ahead += seconds;
    if (this.clockFile) writeWhole(this.clockFile, String(clock.ahead));
    for (const client of this.online.values())
      client.send(Ptl.CheckServerUTCTime, { serverUTC: now() });
    this.tick();
  }
}
