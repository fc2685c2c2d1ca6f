import crypto from "node:crypto";
import { syncBuiltinESMExports } from "node:module";
import { afterAll, vi } from "vitest";
import { clock } from "@/testing/stage";
import { Random } from "../../server/fight/Random";

/** From here on, all that client and server leave to chance follows the seed. */
export function seedChance(seed: number): void {
  const random = new Random(seed);
  const below = (least: number, end?: number): number =>
    end === undefined ? random.below(least) : least + random.below(end - least);
  clock.random = () => random.whole() / 2 ** 32;
  vi.spyOn(Math, "random").mockImplementation(clock.random);
  vi.spyOn(crypto, "randomInt").mockImplementation(below);
  vi.spyOn(crypto, "randomUUID").mockImplementation(() => `${random.whole()}-0-0-0-0`);
  syncBuiltinESMExports();
}

afterAll(() => {
  vi.restoreAllMocks();
  syncBuiltinESMExports();
});
