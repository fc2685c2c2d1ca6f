import "../server/Client";
import { type Habits, shares, sourcesOf } from "../server/economy";
import { tab } from "../src/Table/table_gen";
import { tableDocument } from "../tables";

// What does a day bring, in diamonds, by the real tables? Each feature adds its own by `brings`.

/** Cups that a fight brings on average, over the days of a season. */
const CUPS = 5 * 30;

const habits: readonly Habits[] = [false, true].flatMap((hasPass) =>
  [3, 10, 25].map((fights) => ({ fights, hasPass, cups: CUPS * fights })),
);

const line = (name: string, share: number | string, worths: readonly (number | string)[]): string =>
  [name.padEnd(26), ...[share, ...worths].map((cell) => `${cell}`.padStart(9))].join("");

export default function printEconomy(): void {
  tab.InitData(tableDocument());
  const total = habits.map(() => 0);
  const heads = habits.map(({ fights, hasPass }) => `${fights}${hasPass ? "+pass" : ""}`);
  console.log(line("Diamonds a day, by fights", "planned", heads));
  for (const [share, planned] of Object.entries(shares)) {
    const rows = sourcesOf(share as keyof typeof shares).map(({ name, worth }) => ({
      name,
      worths: habits.map((habit) => Math.round(worth(habit))),
    }));
    const sums = habits.map((_, i) => rows.reduce((sum, { worths }) => sum + worths[i]!, 0));
    for (const [i, sum] of sums.entries()) total[i]! += sum;
    console.log(line(share, planned, sums));
    for (const { name, worths } of rows) console.log(line(`  ${name}`, "", worths));
  }
  console.log(
    line(
      "all",
      Object.values(shares).reduce((sum, share) => sum + share, 0),
      total,
    ),
  );
}
