import { join } from "node:path";
import { writeWhole } from "../../scripts/writeWhenChanged";
import { readOrPutAside } from "../readOrPutAside";
import type { Player } from "./Player";
import { playerFrom, textOf } from "./savedPlayer";

/** Everyone who has a role, each in a file of their own. Without a folder nothing is saved. */
export class Players {
  private readonly loaded = new Map<string, { readonly player: Player; saved: string }>();

  constructor(private readonly folder?: string) {}

  find(id: string): Player | null {
    const known = this.loaded.get(id)?.player;
    // Players name each other in what they send: only the server's own ids may lead to a file.
    if (known || !this.folder || !/^u\d+$/.test(id)) return known ?? null;
    const player = readOrPutAside(this.fileOf(id), (text) => playerFrom(text, id));
    if (player) this.add(player);
    return player;
  }

  add(player: Player): void {
    this.loaded.set(player.role.id, { player, saved: "" });
  }

  /** Writes whoever has changed. */
  save(): void {
    if (!this.folder) return;
    for (const [id, entry] of this.loaded) {
      const text = textOf(entry.player);
      if (text === entry.saved) continue;
      try {
        writeWhole(this.fileOf(id), text);
        entry.saved = text;
      } catch (error) {
        console.error(`The player ${id} can't be saved, which is tried again:`, error);
      }
    }
  }

  private fileOf(id: string): string {
    return join(this.folder ?? "", `${id}.json`);
  }
}
