import { join } from "node:path";
import { Ptl } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { tableDocument } from "../tables";
import { Accounts } from "./Accounts";
import type { Client } from "./Client";
import { Matches } from "./matches/Matches";
import { Players } from "./players/Players";
import { Tournament } from "./Tournament";
import { now, today } from "./time";

/** What all players share. Without a data folder nothing of it outlives the server. */
export class World {
  readonly accounts: Accounts;
  readonly players: Players;
  /** Whoever is logged in, by account. */
  readonly online = new Map<string, Client>();
  readonly matches = new Matches();
  tournament = new Tournament();

  private day = today();

  constructor(dataFolder?: string) {
    // Tests may have rows of their own.
    if (!tab.Data) tab.InitData(tableDocument());
    this.accounts = new Accounts(dataFolder && join(dataFolder, "accounts.json"));
    this.players = new Players(dataFolder && join(dataFolder, "players"));
  }

  /** Runs every second. */
  tick(): void {
    if (this.day !== today()) {
      this.day = today();
      for (const { player } of this.online.values())
        player?.send(Ptl.PushDailyRefresh, { timestamp: now() });
    }
    this.tournament.tick();
    this.players.save();
  }
}
