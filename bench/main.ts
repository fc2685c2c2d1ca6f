import { basename } from "node:path";

/* `npm run bench` runs every file beside this one, or those named on the command line. */
const benches = import.meta.glob<() => Promise<void>>(
  ["./*.ts", "!./main.ts", "!./measure.ts", "!./phone.ts"],
  { import: "default" },
);

const wanted = process.argv.slice(2);
for (const [file, open] of Object.entries(benches)) {
  const name = basename(file, ".ts");
  if (wanted.length > 0 && !wanted.includes(name)) continue;
  console.log(`\n${name}`);
  const run = await open();
  await run();
}
