// What a request costs the server, with 1,000 players in memory: node scripts/run.mjs attacks/cost.ts
import { tmpdir } from "node:os";
import { mkdtempSync, rmSync } from "node:fs";
import { join } from "node:path";
import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { answerTo } from "../server/answer";
import { Client } from "../server/Client";
import { buildFrame, nameOf } from "../server/frame";
import { newPlayer } from "../server/players/newPlayer";
import { World } from "../server/World";
import { tab } from "@/Table/table_gen";

/**
 * Puts 1,000 players into a world of its own and times the ticks. Then the first client receives
 * the same frame 20 times for each request id that has an answer, and the 25 dearest requests are
 * printed.
 */
export default function run() {
  const folder = mkdtempSync(join(tmpdir(), "cost-"));
  const world = new World(folder);
  const clients: Client[] = [];
  // All 1,000 clients add to this one counter, so a request whose answer goes to everybody shows
  // the bytes of all copies together.
  let bytes = 0;
  for (let i = 0; i < 1000; i++) {
    const player = newPlayer(`u${i + 1}`, `p${i + 1}`);
    Object.assign(player.role, { gold: 1e6, diamond: 1e6, level: 40 });
    Object.assign(player.role.rankData, { score: 2500, maxScore: 2500, historyMaxScore: 2500 });
    // A new player gets 100 of whatever they don't hold yet. Items that `add` refuses with an
    // error are left out.
    for (const { ID } of tab.Data.ItemTable) if (!player.item(ID)) try { player.add({ [ID]: 100 }); } catch {}
    world.players.add(player);
    const client = new Client({ send: (f: Uint8Array) => { bytes += f.length; }, close() {} }, world);
    client.logIn(player.role.id);
    client.enter(player);
    clients.push(client);
  }
  world.commit();
  let t = performance.now();
  for (let i = 0; i < 20; i++) world.tick();
  console.log("(processor time) world.tick, wall", ((performance.now() - t) / 20).toFixed(2), "ms");
  const costs: [string, number, number][] = [];
  // Keeps the real methods, because `error` and `warn` are silenced while the requests run and are
  // put back before the results are printed.
  const console_ = { ...console };
  console.error = console.warn = () => {};
  const client = clients[0]!;
  for (const id of [...Object.values(Ptl), ...Object.values(FightPtl)]) {
    if (typeof id !== "number" || !answerTo(id) || id === Ptl.LoginReq || id === Ptl.QuitAllianceReq) continue;
    let frame: Buffer;
    try { frame = Buffer.from(buildFrame(id as never, (id === Ptl.GetAchievementInfoReq ? { isWithRankInfo: true } : {}) as never)); } catch { continue; }
    let best = Infinity;
    let size = 0;
    const runs = 20;
    // Counts the whole process, in microseconds. Nothing in the loop awaits, so callbacks that a
    // request puts off until later are not in its figure.
    const t = process.cpuUsage();
    for (let i = 0; i < runs; i++) {
      // Starting from zero in each run makes `size` the bytes of the last run, not the sum of all
      // 20.
      bytes = 0;
      client.receive(frame);
      size = bytes;
    }
    const used = process.cpuUsage(t);
    // The mean of the runs in milliseconds: 30,000 µs over 20 runs come to 1.5.
    best = (used.user + used.system) / 1000 / runs;
    costs.push([nameOf(id), best, size]);
  }
  Object.assign(console, console_);
  costs.sort((a, b) => b[1] - a[1]);
  for (const [name, ms, size] of costs.slice(0, 25)) console.log(ms.toFixed(2), "ms", size, "bytes", name);
  console.log("HeartBeat", costs.find(([name]) => name === "HeartBeat")?.[1].toFixed(3));
  const sum = costs.reduce((a, [, ms]) => a + ms, 0);
  console.log(costs.length, "requests, mean", (sum / costs.length).toFixed(3), "ms");
  rmSync(folder, { recursive: true });
}
