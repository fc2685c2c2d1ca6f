/*
 * Plays a number of first fights for each of three values of `guideTrunk` and prints how they
 * went: wins, spread of durations and a few counts.
 */
import { newPlayer } from "../server/players/newPlayer";
import { playFirstFight } from "../server/matches/Newcomer";
import { tab } from "../src/Table/table_gen";
import { tableDocument } from "../tables";
export default function run(n = "100") {
  tab.InitData(tableDocument());
  for (const trunk of [0, 100, 200]) {
    const rs = Array.from({ length: Number(n) }, (_, i) => { const p = newPlayer("u1", "p"); p.role.guideTrunk = trunk; return playFirstFight(i + 1, p); });
    const t = rs.map((r) => r.seconds).sort((a, b) => a - b);
    // Of 100 sorted durations, q(0.05) takes index 4 and q(0.5) index 49, both rounded down.
    const q = (x: number) => t[Math.floor(x * (t.length - 1))];
    // Counts how often each value occurs, as JSON.
    const hist = (f: (r: (typeof rs)[0]) => unknown) => JSON.stringify(Object.fromEntries([...rs.reduce((m, r) => m.set(String(f(r)), (m.get(String(f(r))) ?? 0) + 1), new Map<string, number>())]));
    console.log(trunk, "won", rs.filter((r) => r.isWin).length, "time", q(0), q(0.05), q(0.5), q(0.95), q(1), "boss", hist((r) => r.bossAt), "hearts", hist((r) => r.hearts), "towers", hist((r) => r.towers), "waves", hist((r) => r.waves));
  }
}
