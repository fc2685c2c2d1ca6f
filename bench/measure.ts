/** The shortest of some runs, in milliseconds: what the work costs when nothing else interferes. */
export function bestOf(runs: number, work: () => void): number {
  let best = Number.POSITIVE_INFINITY;
  for (let i = 0; i < runs; i++) {
    const start = performance.now();
    work();
    best = Math.min(best, performance.now() - start);
  }
  return best;
}

/** Two kinds of work, taking turns, so that both see the same machine. */
export function compare(runs: number, ours: () => void, theirs: () => void): [number, number] {
  const best: [number, number] = [Number.POSITIVE_INFINITY, Number.POSITIVE_INFINITY];
  for (let i = 0; i < runs; i++) {
    best[0] = Math.min(best[0], bestOf(1, ours));
    best[1] = Math.min(best[1], bestOf(1, theirs));
  }
  return best;
}

export function print(what: string, figure: string): void {
  console.log(`${what.padEnd(64)} ${figure}`);
}

/** What a share of the figures stays below. */
export function percentile(figures: readonly number[], share: number): number {
  const sorted = [...figures].sort((one, other) => one - other);
  return sorted[Math.floor(share * (sorted.length - 1))] ?? Number.NaN;
}
