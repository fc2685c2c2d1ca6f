import type { Store } from "../Store";
import { now } from "../time";
import type { Player } from "./Player";
import { playerFrom, textOf } from "./savedPlayer";

interface Entry {
  readonly player: Player;
  /** What the record holds. */
  saved: string;
  /** When the player was last connected, or somebody looked for them. */
  seen: number;
  /** How many characters the player's requests have added to the record, by their kind. */
  readonly added: Map<number, number>;
}

/** Seconds in which everybody's turn comes, for changes that nobody was told of. */
const ROUND = 10;
/** Seconds after which whoever left is gone: no fight takes as long without its player. */
const ABSENCE = 15 * 60;
/** Characters: several times what anybody gets together by playing, and what others can add. */
const LONGEST_RECORD = 1_000_000;
/** Of them, what no kind of request adds in play. */
const LARGEST_SHARE = 50_000;

const FOLDER = "players";
/** The server's own: players name each other in what they send. */
const OWN_ID = /^u\d+$/;

/** Everyone who has a role, each in a record of their own. */
export class Players {
  private readonly loaded = new Map<string, Entry>();
  /** Whose records can't be read: they wait until somebody has mended them. */
  private readonly damaged = new Set<string>();

  /** `changed` hears of everybody whenever they are saved. */
  constructor(
    private readonly store: Store,
    private readonly changed: (player: Player) => void = () => {},
  ) {}

  /** Also those who are away. None of them stays in memory. */
  forEach(use: (player: Player) => void): void {
    for (const name of this.store.list(FOLDER)) this.read(name.slice(FOLDER.length + 1), use);
  }

  /**
   * Players who are gone leave memory: whoever refers to one for longer keeps the id. Whoever looks
   * for one may change them.
   */
  find(id: string): Player | null {
    const entry = this.loaded.get(id) ?? this.read(id, this.changed);
    if (!entry) return null;
    this.loaded.set(id, entry);
    entry.seen = now();
    entry.player.mayHaveChanged = true;
    return entry.player;
  }

  /** Whoever `use` fails for couldn't be saved either. */
  private read(id: string, use: (player: Player) => void): Entry | null {
    if (!OWN_ID.test(id)) return null;
    try {
      const entry = this.store.read(`${FOLDER}/${id}`, (saved) => {
        return { player: playerFrom(saved, id), saved, seen: now(), added: new Map() };
      });
      if (entry) use(entry.player);
      this.damaged.delete(id);
      return entry;
    } catch (error) {
      if (!this.damaged.has(id)) console.error(`The player ${id} can't log in:`, error);
      this.damaged.add(id);
      return null;
    }
  }

  /** After `find` has found nobody: there is somebody, though. */
  isDamaged(id: string): boolean {
    return this.damaged.has(id);
  }

  /** Only who is in memory, as everybody is who is connected. */
  ifHere(id: string): Player | null {
    return this.loaded.get(id)?.player ?? null;
  }

  add(player: Player): void {
    player.mayHaveChanged = true;
    this.changed(player);
    this.loaded.set(player.role.id, { player, saved: "", seen: now(), added: new Map() });
  }

  /** Whoever may have changed since the last time. `asker`: whose request was answered just now. */
  save(asker: Player | null = null, request = 0): void {
    for (const entry of this.loaded.values()) {
      const { player } = entry;
      if (!player.mayHaveChanged) continue;
      try {
        this.changed(player);
        const before = entry.saved.length;
        this.touch(entry);
        const growth = entry.saved.length - before;
        if (player === asker) entry.added.set(request, (entry.added.get(request) ?? 0) + growth);
        player.mayHaveChanged = false;
      } catch (error) {
        console.error(`The player ${player.role.id} can't be saved, which is tried again:`, error);
      }
    }
  }

  private touch(entry: Entry): void {
    if (!this.store.hasFolder) return;
    const text = textOf(entry.player);
    if (text !== entry.saved) this.store.touch(`${FOLDER}/${entry.player.role.id}`, () => text);
    entry.saved = text;
  }

  saveAll(): void {
    for (const { player } of this.loaded.values()) player.mayHaveChanged = true;
    this.save();
  }

  /** Runs every second. `leave` is called for players who are gone, before they leave memory. */
  tick(leave: (player: Player) => void): void {
    if (!this.store.hasFolder) return;
    const time = now();
    const gone = new Map<string, Player>();
    let position = 0;
    for (const [id, entry] of this.loaded) {
      const { player } = entry;
      if (player.client) entry.seen = time;
      if (time - entry.seen > ABSENCE) gone.set(id, player);
      if (position++ % ROUND === time % ROUND) player.mayHaveChanged = true;
    }
    for (const player of gone.values()) {
      leave(player);
      player.mayHaveChanged = true;
    }
    this.save();
    for (const [id, player] of gone) if (!player.mayHaveChanged) this.loaded.delete(id);
  }

  /**
   * A client that sends more and more to be kept gets no further: what has filled the record is
   * refused. All else goes on, such as what makes it smaller again.
   */
  isFilledBy(player: Player, request: number): boolean {
    const entry = this.loaded.get(player.role.id);
    const isFull = entry !== undefined && entry.saved.length > LONGEST_RECORD;
    return isFull && (entry.added.get(request) ?? 0) > LARGEST_SHARE;
  }
}
