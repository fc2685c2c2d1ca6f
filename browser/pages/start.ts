import { startView } from "@/engine/view";

/* Shows one of the scenes beside this file: page.html#looks shows looks.ts. */
const scenes = import.meta.glob<() => void>(["./*.ts", "!./start.ts"], { import: "default" });

if (location.hash !== "#speed") await startView();
const open = await scenes[`./${location.hash.slice(1)}.ts`]?.();
open?.();
