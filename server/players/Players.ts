import { existsSync, readdirSync } from "node:fs";
import { basename, join } from "node:path";
import { writeWhole } from "../../scripts/writeWhenChanged";
import { readOrPutAside } from "../readOrPutAside";
import { now } from "../time";
import type { Player } from "./Player";
import { playerFrom, textOf } from "./savedPlayer";

interface Entry {
  readonly player: Player;
  /** What the file holds. */
  saved: string;
  /** When the player was last connected, or somebody looked for them. */
  seen: number;
}

/** Seconds in which everybody's turn comes, for changes that nobody was told of. */
const ROUND = 10;
/** Seconds after which whoever left is gone: no fight takes as long without its player. */
const ABSENCE = 15 * 60;
/** Characters: many times what anybody gets together by playing. */
const LONGEST_RECORD = 200_000;

/** The server's own: players name each other in what they send. */
const OWN_ID = /^u\d+$/;

/** Everyone who has a role, each in a file of their own. Without a folder nothing is saved. */
export class Players {
  private readonly loaded = new Map<string, Entry>();

  /** `changed` hears of everybody whenever they are saved. */
  constructor(
    private readonly folder?: string,
    private readonly changed: (player: Player) => void = () => {},
  ) {}

  /** Also those who are away. None of them stays in memory. */
  forEach(use: (player: Player) => void): void {
    if (!this.folder || !existsSync(this.folder)) return;
    for (const file of readdirSync(this.folder)) {
      const id = basename(file, ".json");
      if (!OWN_ID.test(id)) continue;
      try {
        const player = readOrPutAside(this.fileOf(id), (saved) => playerFrom(saved, id));
        if (player) use(player);
      } catch (error) {
        console.error(`The player ${id} can't be read:`, error);
      }
    }
  }

  /** Players who are gone leave memory: whoever refers to one for longer keeps the id. */
  find(id: string): Player | null {
    const known = this.loaded.get(id);
    if (known) {
      known.seen = now();
      return known.player;
    }
    if (!this.folder || !OWN_ID.test(id)) return null;
    return readOrPutAside(this.fileOf(id), (saved) => {
      const player = playerFrom(saved, id);
      player.mayHaveChanged = false;
      this.loaded.set(id, { player, saved, seen: now() });
      return player;
    });
  }

  /** Only who is in memory, as everybody is who is connected. */
  ifHere(id: string): Player | null {
    return this.loaded.get(id)?.player ?? null;
  }

  add(player: Player): void {
    player.mayHaveChanged = true;
    this.changed(player);
    this.loaded.set(player.role.id, { player, saved: "", seen: now() });
  }

  /** Writes whoever may have changed since the last time. */
  save(): void {
    for (const entry of this.loaded.values()) {
      if (!entry.player.mayHaveChanged) continue;
      this.changed(entry.player);
      this.write(entry);
    }
  }

  saveAll(): void {
    for (const entry of this.loaded.values()) this.write(entry);
  }

  /** Runs every second. `leave` is called for players who are gone, before they leave memory. */
  tick(leave: (player: Player) => void): void {
    if (!this.folder) return;
    const time = now();
    let position = 0;
    for (const [id, entry] of this.loaded) {
      const { player } = entry;
      if (player.client) entry.seen = time;
      const isGone = time - entry.seen > ABSENCE;
      if (isGone) leave(player);
      const isTheirTurn = position++ % ROUND === time % ROUND;
      if (!isGone && !isTheirTurn && !player.mayHaveChanged) continue;
      if (this.write(entry) && isGone) this.loaded.delete(id);
    }
  }

  /** A client that sends more and more to be kept gets no further. */
  isFull(player: Player): boolean {
    return (this.loaded.get(player.role.id)?.saved.length ?? 0) > LONGEST_RECORD;
  }

  /** False when it has to be tried again. */
  private write(entry: Entry): boolean {
    if (!this.folder) return true;
    const { player } = entry;
    try {
      const text = textOf(player);
      if (text !== entry.saved) writeWhole(this.fileOf(player.role.id), text);
      entry.saved = text;
      player.mayHaveChanged = false;
      return true;
    } catch (error) {
      console.error(`The player ${player.role.id} can't be saved, which is tried again:`, error);
      return false;
    }
  }

  private fileOf(id: string): string {
    return join(this.folder ?? "", `${id}.json`);
  }
}
