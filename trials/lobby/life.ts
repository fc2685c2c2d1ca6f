import { vi } from "vitest";
import { onError, runningScene } from "@/engine";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { run } from "@/testing/stage";
import { AllianceLines } from "../../server/alliances/lines";
import { Random } from "../../server/fight/Random";
import { Game, newcomer, type Save } from "./Game";
import { look } from "./look";
import { difference } from "./Sight";
import { step } from "./steps";

const { CTI_Gold, CTI_Diamond, CTI_RoleExp } = proto.ConstItemID;

/** Newcomers, and those for whom all is open; the last have an alliance. */
const CUPS = [10, 1500, 3000];
const LEVEL = 12;

/** Steps until a fight is won, and until the player is brought back from wherever it is. */
const FIGHT = 10;
const LOST = 15;

/** Milliseconds, in which invitations run out. */
const PAUSE = 5 * 60_000;

export async function begin(random: Random): Promise<Save> {
  // On any day of a year.
  const game = await Game.start(newcomer(Date.UTC(2028, 0, random.below(366))));
  const { player, server } = game;
  const cups = random.oneOf(CUPS);
  Object.assign(player.role.rankData, { score: cups, maxScore: cups, historyMaxScore: cups });
  if (cups > CUPS[0]!) {
    const { ExpLv } = tab.Data.RoleLevelTable.find(({ RoleLv }) => RoleLv === LEVEL)!;
    player.add({ [CTI_Gold]: 100_000, [CTI_Diamond]: 20_000, [CTI_RoleExp]: ExpLv });
    for (let i = 0; i < 20; i++)
      player.add({ [random.oneOf(tab.Data.ItemTable).ID]: 1 + random.below(100) });
  }
  if (cups === CUPS.at(-1)) {
    const given = { name: "叠塔", icon: 1, instruction: "", joinType: 0, joinMinScore: 0 };
    server.world.alliances.found(player, given);
  }
  return game.save();
}

interface Day {
  readonly steps: readonly string[];
  /** What was amiss, by where. */
  readonly faults: ReadonlyMap<string, readonly string[]>;
  readonly end: Save;
}

/** Plays so many steps, and notes what a new start would show otherwise. */
export async function live(save: Save, seed: number, length: number): Promise<Day> {
  const faults = new Map<string, readonly string[]>();
  const stopListening = onError((error, where) => faults.set(`Error in ${where}`, [String(error)]));
  const random = new Random(seed);
  const steps: string[] = [];
  let game = await Game.start(save);
  for (let i = 0, away = 0; i < length; i++) {
    steps.push(await step(random, game));
    const scene = runningScene()?.name;
    away = scene === "MainScene" ? 0 : away + 1;
    if (scene === "LoginScene") game = await Game.start(game.save());
    else if (away === FIGHT) game.server.world.matches.of(game.player)?.win();
    else if (away === LOST) await game.rest();
  }
  const trap = await game.rest();
  if (trap) faults.set("No way out", [trap]);

  const end = game.save();
  // Robots would speak by chance, some at a login.
  const silence = vi.spyOn(AllianceLines.prototype, "report").mockReturnValue();
  // At the same time, when to both has come what comes by the clock.
  const views = async (seen: Game) => {
    // What robots invite to is left to chance.
    seen.server.world.invitations.robotsTurn = Number.POSITIVE_INFINITY;
    await seen.rest();
    seen.setTime(end.time + PAUSE);
    await run(10);
    return look(seen, seed);
  };
  const stood = await views(game);
  const anew = await views(await Game.start(end));
  for (const [i, { place, lines }] of stood.entries()) {
    const other = anew[i];
    if (other?.place !== place) {
      faults.set("What can be pressed", [`- ${place}`, `+ ${other?.place}`]);
      break;
    }
    const differences = difference(lines, other.lines);
    if (differences.length > 0) faults.set(place, differences);
  }
  silence.mockRestore();
  stopListening();
  return { steps, faults, end };
}

/** Which steps lead to a fault: what comes behind them is left out. */
export async function trace(
  save: Save,
  seed: number,
  length: number,
  line: string,
): Promise<string> {
  let [without, within] = [-1, length];
  while (within - without > 1) {
    const middle = Math.floor((without + within) / 2);
    const { faults } = await live(save, seed, middle);
    if ([...faults.values()].flat().includes(line)) within = middle;
    else without = middle;
  }
  const { steps } = await live(save, seed, within);
  return `after ${within} steps: ${steps.slice(-8).join("; ")}`;
}
