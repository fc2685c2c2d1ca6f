// Builds the game and runs its server. What serves developers is left out of the client where the
// server doesn't obey them.
import { spawnSync } from "node:child_process";

process.env.VITE_DEVELOPER_TOOLS ??= String(process.env.DEVELOPER === "1");
const { status } = spawnSync("npm run build", { shell: true, stdio: "inherit" });
if (status === 0) await import("../dist/server/main.js");
else process.exitCode = 1;
