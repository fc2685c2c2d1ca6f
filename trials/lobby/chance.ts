import crypto from "node:crypto";
import { syncBuiltinESMExports } from "node:module";
import { afterAll, vi } from "vitest";
import { clock } from "@/testing/stage";
import { Client } from "../../server/Client";
import { Random } from "../../server/fight/Random";

const { receive } = Client.prototype;

/**
 * From here on, all that client and server leave to chance follows the seed. What the server draws
 * for a request doesn't depend on others: it may get more of them from one client than from another.
 */
export function seedChance(seed: number): void {
  const random = new Random(seed);
  const clients = new Random(seed);
  const requests = new Map<number, number>();
  const below = (least: number, end?: number): number =>
    end === undefined ? random.below(least) : least + random.below(end - least);
  const share = (source: Random) => () => source.whole() / 2 ** 32;
  clock.random = share(clients);
  vi.spyOn(Math, "random").mockImplementation(share(random));
  vi.spyOn(crypto, "randomInt").mockImplementation(below);
  vi.spyOn(crypto, "randomUUID").mockImplementation(() => `${random.whole()}-0-0-0-0`);
  vi.spyOn(Client.prototype, "receive").mockImplementation(function (this: Client, frame) {
    const id = frame.readUInt16LE();
    const count = (requests.get(id) ?? 0) + 1;
    requests.set(id, count);
    random.reseed(seed + id + count * 2 ** 16);
    receive.call(this, frame);
  });
  syncBuiltinESMExports();
}

afterAll(() => {
  vi.restoreAllMocks();
  syncBuiltinESMExports();
});
