import { beforeAll, expect, test } from "vitest";
import { runningScene } from "@/engine";
import { ActivityButton } from "@/Logic/Main/battle/buttons/ActivityButton";
import { RainbowButton } from "@/Logic/Main/battle/buttons/RainbowButton";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { enterLobby } from "@/testing/activityWindow";
import { prepareClient } from "@/testing/client";
import { ServerInside } from "@/testing/ServerInside";
import { run } from "@/testing/stage";

beforeAll(prepareClient);

test.each([
  ["prefab/ActivityLayer", ActivityButton],
  ["prefab/RainbowTaskLayer", RainbowButton],
] as const)(
  "%s opens at once on a slow line, and a late answer doesn't open it again",
  async (path, type) => {
    const server = new ServerInside();
    await enterLobby(server, `impatient ${path}`, 600);
    server.delay = 3;
    runningScene()!.getBelow<ActivityButton | RainbowButton>(type)!.press();
    await run(0.5);
    openedPopup(path)!.hide();
    await run(4);
    expect(openedPopup(path)).toBeNull();
  },
);
