interface Row {
  readonly id: string;
  readonly score: number;
  /** When it was reached. */
  readonly time: number;
}

/** Who is ahead. Of equal scores the one that was reached first counts more. */
export class Board {
  private readonly rows: Row[] = [];
  private readonly scores = new Map<string, Row>();

  put(id: string, score: number, time = 0): void {
    const known = this.scores.get(id);
    if (known?.score === score) return;
    if (known) this.rows.splice(this.indexOf(known), 1);
    const row = { id, score, time };
    this.rows.splice(this.indexOf(row), 0, row);
    this.scores.set(id, row);
  }

  top(count: number): readonly Row[] {
    return this.rows.slice(0, count);
  }

  /** 0 for who isn't on it. */
  placeOf(id: string): number {
    const row = this.scores.get(id);
    return row ? 1 + this.indexOf(row) : 0;
  }

  scoreOf(id: string): number {
    return this.scores.get(id)?.score ?? 0;
  }

  /** Where it stands, or would. */
  private indexOf(row: Row): number {
    let [from, to] = [0, this.rows.length];
    while (from < to) {
      const middle = (from + to) >> 1;
      if (isAhead(this.rows[middle]!, row)) from = middle + 1;
      else to = middle;
    }
    return from;
  }
}

const isAhead = (one: Row, other: Row): boolean =>
  one.score !== other.score
    ? one.score > other.score
    : one.time !== other.time
      ? one.time < other.time
      : one.id < other.id;
