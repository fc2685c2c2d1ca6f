import { spawnSync } from "node:child_process";
import { basename } from "node:path";

/* `npm run bench` runs every file beside this one, or those named on the command line. */
const benches = import.meta.glob<() => Promise<void>>(
  ["./*.ts", "!./main.ts", "!./measure.ts", "!./phone.ts", "!./slowLine.ts"],
  { import: "default" },
);

/** Minutes after which a bench that hangs gives up. */
const LIMIT = 10;

async function run(name: string): Promise<void> {
  const alarm = setTimeout(() => {
    console.log(`Given up after ${LIMIT} minutes`);
    process.exit(1);
  }, LIMIT * 60_000);
  console.log(`\n${name}`);
  const bench = await benches[`./${name}.ts`]?.();
  if (!bench) throw new Error(`There is no bench "${name}"`);
  await bench();
  clearTimeout(alarm);
}

const wanted = process.argv.slice(2);
const names =
  wanted.length > 0 ? wanted : Object.keys(benches).map((file) => basename(file, ".ts"));
if (names.length === 1) await run(names[0]!);
else {
  // Each in a process of its own: none disturbs or holds up the next.
  for (const name of names) {
    const { status } = spawnSync(process.execPath, [process.argv[1]!, name], { stdio: "inherit" });
    if (status !== 0) process.exitCode = 1;
  }
}
