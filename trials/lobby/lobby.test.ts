import { spawn } from "node:child_process";
import { once } from "node:events";
import { availableParallelism } from "node:os";
import { test } from "vitest";
import { allowError } from "@/testing/stage";
import { Random } from "../../server/fight/Random";
import { PATIENCE, Trial, times } from "../Trial";
import { begin, live, trace } from "./life";
import { pressed } from "./look";

/** Each life has a seed of its own, and SEED is the first: a fault tells which to begin with. */
const { SEED } = process.env;
const LIVES = Number(process.env.LIVES ?? times(1, 136));
/** After each the player looks around, and starts the client anew. */
const DAYS = times(1, 3);
/** Steps of the longest day. */
const LONGEST = times(200, 500);

const isLong = times(0, 1) === 1;

/** So often a button may do nothing, such as one that claims what isn't due. */
const OFTEN = 3;

/** One wrong number or text is enough of each. */
const sourceOf = (line: string): string => line.replace(/".*/, "");

async function play(first: number, lives: number): Promise<void> {
  const trial = new Trial("Lives in the lobby");
  const known = new Set<string>();
  for (let seed = first; seed < first + lives; seed++) {
    const random = new Random(seed);
    let save = await begin(random);
    for (let day = 0; day < DAYS; day++) {
      const [daySeed, length] = [random.whole(), random.below(LONGEST)];
      const { diary, end } = await live(save, daySeed, length);
      const news = [...diary.faults].map(([place, lines]) => {
        const fresh = lines.filter((line) => !known.has(sourceOf(line)));
        for (const line of lines) known.add(sourceOf(line));
        return { place, lines: fresh };
      });
      const [first] = news.flatMap(({ lines }) => lines);
      if (first) {
        const how = isLong ? await trace(save, daySeed, length, first) : "";
        const places = news.filter(({ lines }) => lines.length > 0);
        const list = places.map(({ place, lines }) => [`  ${place}`, ...lines].join("\n    "));
        trial.fault([`seed ${seed}, day ${day}, ${save.host} ${how}`, ...list].join("\n"));
      }
      save = end;
    }
    trial.count();
  }
  for (const [button, { count, works }] of pressed)
    if (count >= OFTEN && !works) trial.fault(`${button} never does anything`);
  trial.end();
}

/** Each core plays its share. */
async function playOnAllCores(): Promise<void> {
  const cores = availableParallelism();
  const share = Math.ceil(LIVES / cores);
  const program = ["node_modules/vitest/vitest.mjs", "run", "trials/lobby", "--mode", "long"];
  const ends = Array.from({ length: cores }, async (_, core) => {
    const env = { ...process.env, SEED: `${1 + core * share}`, LIVES: `${share}` };
    const player = spawn(process.execPath, [...program, "--silent"], {
      env,
      stdio: "inherit",
      timeout: PATIENCE,
    });
    const [code] = await once(player, "exit");
    if (code !== 0) throw new Error("A new start would show something else: see above");
  });
  await Promise.all(ends);
}

test(
  "what the lobby shows is what a new start would show",
  async () => {
    allowError(/./);
    if (isLong && !SEED) await playOnAllCores();
    else await play(Number(SEED ?? 1), LIVES);
  },
  PATIENCE,
);
