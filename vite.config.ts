import { fileURLToPath } from "node:url";
import { defineConfig } from "vitest/config";
import { LongFirst } from "./scripts/longFirst.ts";

interface Modules {
  getModuleInfo(id: string): { readonly importedIds: readonly string[] } | null;
}

/** All that comes together with some modules, without what they load later. */
function broughtBy(starts: readonly string[], modules: Modules): Set<string> {
  const found = new Set<string>();
  const visit = (id: string) => {
    if (found.has(id)) return;
    found.add(id);
    for (const next of modules.getModuleInfo(id)?.importedIds ?? []) visit(next);
  };
  for (const start of starts) visit(fileURLToPath(new URL(`./src/${start}`, import.meta.url)));
  return found;
}

/**
 * What is needed at the same time anyway, in the order in which it is. The page's own script isn't
 * among it: it waits for some of this.
 */
const stages = {
  title: ["start.ts", "engine/view/index.ts", "Update/UpdateScene.scene.ts"],
  game: ["scripts.ts", "Logic/Login/LoginScene.scene.ts"],
  lobby: [
    "Logic/Main/MainScene.scene.ts",
    "Logic/Loading/LoadingScene.scene.ts",
    "Logic/Common/account/Reconnet.layout.ts",
  ],
  /** The lobby's other pages, which it loads right after the first. */
  pages: [
    "Logic/Challenge/ChallengLayer.layout.ts",
    "Logic/Alliance/AllianceLayer.layout.ts",
    "Logic/SummonCard/SummonCardLayer.layout.ts",
    "Logic/shop/ShopLayer.layout.ts",
  ],
};

/** On a slow line a hundred small files take longer than one of their size. */
const groups = Object.entries(stages).map(([stage, starts], i) => {
  let modules: Set<string> | undefined;
  return {
    name: (id: string, all: Modules) => {
      modules ??= broughtBy(starts, all);
      return modules.has(id) ? stage : null;
    },
    debugName: stage,
    priority: Object.keys(stages).length - i,
  };
});

// For tests: the players' midnight is the server's.
process.env.TZ = "Asia/Shanghai";

export default defineConfig({
  resolve: { alias: { "@": fileURLToPath(new URL("./src", import.meta.url)) } },
  build: {
    target: "es2022",
    assetsInlineLimit: 0,
    // A stage is needed as a whole: cut up, it would only take longer.
    chunkSizeWarningLimit: 1500,
    rolldownOptions: { output: { codeSplitting: { groups } } },
  },
  test: {
    include: ["{src,server,scripts,tables,trials}/**/*.test.ts"],
    globalSetup: "scripts/generate.ts",
    setupFiles: "src/testing/setup.ts",
    // Files share the modules they import, which takes half the time.
    isolate: false,
    pool: "threads",
    sequence: { sequencer: LongFirst },
    silent: "passed-only",
    // Some start the real server and the whole client, on a machine that may be busy.
    testTimeout: 30_000,
    hookTimeout: 30_000,
    // Players of tests stand in the lobby at once.
    env: { TUTORIAL: "0" },
  },
});
