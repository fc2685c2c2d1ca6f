import { existsSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { afterAll, expect, test, vi } from "vitest";
import { encode, FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { playSameFights } from "@/testing/sameFights";
import { answerTo } from "../server/answer";
import { Client } from "../server/Client";
import { Random } from "../server/fight/Random";
import { nameOf } from "../server/frame";
import { FirstFight } from "../server/matches/FirstFight";
import { newPlayer } from "../server/players/newPlayer";
import type { Player } from "../server/players/Player";
import { Players } from "../server/players/Players";
import { textOf } from "../server/players/savedPlayer";
import { Store } from "../server/Store";
import { World } from "../server/World";
import { entriesOf } from "./entriesOf";
import { LARGEST, RandomMessages } from "./RandomMessages";
import { folderFor, PATIENCE, Trial, times } from "./Trial";

const REQUESTS = times(10_000, 1_000_000);
/** After so many the next player's turn comes. */
const LIFE = 1000;
/** After so many another world begins: days fly by, and each has everybody's rewards to pay. */
const AGE = 50 * LIFE;
/** After one in so many all records are compared with their files. */
const LOOKS = 20;
/** Nothing that is free can be had as often. */
const ENDLESS = 100;
/** So often what succeeds is sent again: as often as a client may in ten seconds. */
const AGAIN = 1000;
/** And so many thirds of that again, while something still grows. */
const PATIENT = 10;
/** Or while all seems to take longer: the machine may have got busier. */
const DOUBTS = 3;
/** In each world one of so many kinds of requests is. */
const KINDS = 3;
/**
 * What each third of them may still add: to records in characters, where long lines of a chat take the
 * places of short ones, and to the world in entries, where fights go on.
 */
const LITTLE = { "the player's record": 300, "what all share": 3000, "the world": 1000 };
/** In seconds. Whatever is owed has arrived by then. */
const HOUR = 3600;
/** And a single one to a player's record, however large it is. */
const MUCH = 50_000;

const folder = folderFor("requests");
const trial = new Trial("Requests to the server");

const random = new Random(1);
let world: World;
let worldFolder: string;
const answered = (ids: object): number[] =>
  Object.values(ids).filter((id) => typeof id === "number" && answerTo(id) !== undefined);
const commands = answered(FightPtl);
const requests = [...answered(Ptl), ...commands];

/** What all share, record by record, as it stands now. */
const shared = new Map<string, () => string | null>();
const { touch } = Store.prototype;
// A spy would remember each call, with all its texts.
Store.prototype.touch = function (name, text) {
  if (!name.startsWith("players/")) shared.set(name, text);
  touch.call(this, name, text);
};
afterAll(() => {
  Store.prototype.touch = touch;
});

const players = new Set<string>();

const lengthOf = (texts: Iterable<() => string | null>): number =>
  [...texts].reduce((sum, text) => sum + (text()?.length ?? 0), 0);

/** What had its turn in this world: in each kind of fight it is another request. */
const sentAgain = new Set<string>();

/** A change that wasn't marked would be lost with a kill. */
function findForgotten(after: string): void {
  // Looking takes longer than a request.
  if (random.below(LOOKS) > 0) return;
  for (const id of players) {
    const player = world.players.ifHere(id);
    if (player && textIn(`players/${id}`) !== textOf(player))
      trial.fault(`${after}, or one just before, forgets to save a player`);
  }
  for (const [name, text] of shared) {
    if (textIn(name) === text()) continue;
    trial.fault(`${after}, or one just before, forgets to save ${name}`);
    shared.delete(name);
  }
}

function textIn(name: string): string | null {
  const file = join(worldFolder, `${name}.json`);
  return existsSync(file) ? readFileSync(file, "utf8") : null;
}

/** What the player owns, by item. */
function goodsOf({ role }: Player): Map<number | string, number> {
  const { gold, diamond, exp, items } = role;
  const counts = items.map(({ staticId, count }) => [staticId, count] as const);
  return new Map<number | string, number>([
    ...counts,
    ["gold", gold],
    ["diamond", diamond],
    ["exp", exp],
  ]);
}

type Goods = ReturnType<typeof goodsOf>;

const isMore = (goods: Goods, than: Goods): boolean =>
  [...goods].some(([id, count]) => count > (than.get(id) ?? 0));

/** Somebody who has got far, and sends whatever comes to mind. */
class Stranger {
  private readonly messages = new RandomMessages(random);
  private readonly player: Player;
  private client: Client;
  /** What was sent last, and whether it was fulfilled. */
  private asked = 0;
  private isFulfilled = false;
  private isLearning = true;

  constructor(id: string) {
    this.player = newPlayer(id, id);
    const { role } = this.player;
    role.rankData.score = role.rankData.maxScore = random.below(3000);
    for (let i = 0; i < 20; i++)
      this.player.add({ [random.oneOf(tab.Data.ItemTable).ID]: 1 + random.below(500) });
    world.players.add(this.player);
    players.add(id);
    this.client = this.connect();
    this.messages.learn(role);
    // Requests call the id of a row after its table.
    for (const [name, rows] of Object.entries(tab.Data)) {
      if (!Array.isArray(rows)) continue;
      for (const { ID } of rows) this.messages.note(name.replace("Table", "ID"), ID);
    }
  }

  private connect(): Client {
    const socket = {
      send: (frame: Uint8Array) => {
        if (!this.isLearning) return;
        const message = this.messages.learnFrom(frame);
        if (message && (frame[0]! | (frame[1]! << 8)) === this.asked + 1)
          this.isFulfilled = !(message.result ?? message.errCode ?? message.ret);
      },
      close: () => {
        this.client = this.connect();
      },
    };
    const client = new Client(socket, world);
    client.logIn(this.player.role.id);
    client.enter(this.player);
    return client;
  }

  /** Begins a fight, and wins it at once or fights on. */
  fight(): void {
    const { player } = this;
    if (random.below(2) === 0) world.matches.begin(player, FirstFight);
    else world.matches.search(player);
    for (let i = 0; i < 31; i++) world.matches.tick();
    const match = world.matches.of(player);
    if (!match) trial.fault("A player can't fight any more");
    match?.ready();
    if (random.below(2) === 0) match?.win();
    world.commit();
  }

  /** What is had for nothing is asked for again, until nothing more comes. */
  request(): void {
    const isCommanding = world.matches.isFighting(this.player) && random.below(2) === 0;
    const id = random.oneOf(isCommanding ? commands : requests);
    const frame = Buffer.from(this.messages.frame(id));
    let repeated = 0;
    while (this.isFree(id, frame)) {
      if (++repeated < ENDLESS) continue;
      trial.fault(`${nameOf(id)} gives without end`);
      return;
    }
    const place = id in FightPtl ? world.matches.of(this.player)?.match.type : "";
    if (!this.isFulfilled || sentAgain.has(`${id} ${place}`)) return;
    sentAgain.add(`${id} ${place}`);
    if (random.below(KINDS) === 0) this.repeat(id, frame);
  }

  /** What a client may send without end leaves nothing behind that grows, and costs no more each time. */
  private repeat(id: number, frame: Buffer): void {
    const name = nameOf(id);
    // Whoever is still owed a mail would come into memory meanwhile.
    const isOwing = () => (shared.get("payouts")?.() ?? "[]") !== "[]";
    for (let seconds = 0; isOwing(); seconds++) {
      if (seconds > HOUR) {
        trial.fault("What somebody is owed never arrives");
        return;
      }
      world.tick();
    }
    // Saving takes longest, and depends on nothing else than the sizes.
    const save = vi.spyOn(world, "commit").mockImplementation(() => {});
    this.isLearning = false;
    Object.assign(this.player.role, { gold: 1e9, diamond: 1e9 });
    const before = textOf(this.player).length;
    const thirds = [0, 1, 2].map(() => this.sendMany(frame, AGAIN / 3));
    for (const [what, little] of Object.entries(LITTLE)) {
      const growth = () => {
        const [first, second, third] = thirds.slice(-3).map(({ sizes }) => sizes[what]!);
        return Math.min(second! - first!, third! - second!);
      };
      // A list that has an end may take a while to get there.
      for (let i = 0; i < PATIENT && growth() > little; i++)
        thirds.push(this.sendMany(frame, AGAIN / 3));
      if (growth() > little) trial.fault(`${name} fills ${what}: ${growth()}`);
    }
    const longest = Math.max(...thirds.map(({ longest }) => longest));
    if (longest > before + MUCH) trial.fault(`${name} takes too much room: ${longest - before}`);
    const least = thirds[0]!.time / 2 + 0.05;
    const slows = () => {
      const [first, second, third] = thirds.slice(-3).map(({ time }) => time);
      return Math.min(second! - first!, third! - second!) > least;
    };
    // A tournament that begins meanwhile makes one answer longer, but not each time.
    for (let i = 0; i < DOUBTS && slows(); i++) thirds.push(this.sendMany(frame, AGAIN / 3));
    if (slows())
      trial.fault(`${name} takes longer each time: ${thirds.map(({ time }) => time)} ms`);
    this.isLearning = true;
    save.mockRestore();
    world.commit();
  }

  /** Half of them are as they were, the others differ a little. */
  private sendMany(frame: Buffer, count: number) {
    // Of the fastest: all others may have been held up.
    let time = Number.POSITIVE_INFINITY;
    let longest = 0;
    for (let i = 0; i < count; i++) {
      const isSame = i % 2 === 0;
      const next = isSame ? frame : Buffer.from(this.messages.vary(frame, random.below(1e9)));
      const start = performance.now();
      this.client.receive(next);
      if (isSame) time = Math.min(time, performance.now() - start);
      if (next.length > LARGEST / 2) longest = Math.max(longest, textOf(this.player).length);
      if (i % 10 === 0) world.matches.tick();
    }
    pass(count / 100);
    world.tick();
    const sizes: Record<string, number> = {
      "the player's record": textOf(this.player).length,
      "what all share": lengthOf(shared.values()),
      "the world": entriesOf(world),
    };
    return { time, longest, sizes };
  }

  /** Whether the answer gave something and took nothing. */
  private isFree(id: number, frame: Buffer): boolean {
    const before = goodsOf(this.player);
    const errors = vi.mocked(console.error).mock.calls;
    errors.length = 0;
    this.asked = id;
    this.isFulfilled = true;
    this.client.receive(frame);
    if (errors.length > 0) this.isFulfilled = false;
    const after = goodsOf(this.player);
    findForgotten(nameOf(id));
    const [hasGiven, hasTaken] = [isMore(after, before), isMore(before, after)];
    if (errors.length > 0 && (hasGiven || hasTaken))
      trial.fault(`${nameOf(id)} fails halfway: ${errors}`);
    for (const [item, count] of after)
      if (!Number.isSafeInteger(count) || count < 0)
        trial.fault(`${nameOf(id)} leaves ${count} x ${item}`);
    return hasGiven && !hasTaken;
  }

  /** Looks whether all is well after all this. */
  end(): void {
    const { role, data } = this.player;
    // What nobody was told of is saved within ten seconds.
    for (let i = 0; i < 11; i++) {
      pass(1);
      world.tick();
    }
    const saved = new Players(new Store(worldFolder)).find(role.id);
    expect(saved?.role).toEqual(proto.RoleData.decode(encode(role)));
    expect(saved?.data).toEqual(data);
    this.client.onClose();
  }
}

test(
  "whatever clients ask for, and however often, the server goes on and nothing comes or grows without end",
  () => {
    for (const level of ["error", "warn"] as const)
      vi.spyOn(console, level).mockImplementation(() => {});
    for (let tried = 0; tried < REQUESTS; tried += LIFE) {
      if (tried % AGE === 0) {
        shared.clear();
        players.clear();
        sentAgain.clear();
        worldFolder = join(folder, `${tried}`);
        world = new World(worldFolder);
        playSameFights(world);
      }
      const stranger = new Stranger(`u${tried}`);
      for (let i = 0; i < LIFE; i++) {
        stranger.request();
        trial.count();
        if (random.below(5) === 0) world.matches.tick();
        world.commit();
        if (i % 100 === 0) stranger.fight();
        if (random.below(100) > 0) continue;
        pass(random.below(20_000));
        world.tick();
      }
      stranger.end();
    }
    vi.restoreAllMocks();
    trial.end();
  },
  PATIENCE,
);
