/*
 * Presses two lobby buttons while the server answers slowly, and checks that the popup neither
 * waits for the answer nor comes back because of it after being closed.
 */
import { beforeAll, expect, test } from "vitest";
import { runningScene } from "@/engine";
import { RainbowButton } from "@/Logic/RainbowTask/RainbowButton";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { prepareClient } from "@/testing/client";
import { enterLobby } from "@/testing/enterLobby";
import { ServerInside } from "@/testing/ServerInside";
import { run } from "@/testing/stage";
import { ActivityButton } from "./ActivityButton";

beforeAll(prepareClient);

test.each([
  ["prefab/ActivityLayer", ActivityButton],
  ["prefab/RainbowTaskLayer", RainbowButton],
] as const)(
  "%s opens at once on a slow line, and a late answer doesn't open it again",
  async (path, type) => {
    const server = new ServerInside();
    await enterLobby(server, `impatient ${path}`, 600);
    // Set after the lobby is entered, so that getting there isn't slowed.
    server.delay = 3;
    runningScene()!.getBelow<ActivityButton | RainbowButton>(type)!.press();
    await run(0.5);
    openedPopup(path)!.hide();
    // Outlasts the delay of 3, so that what was asked at the press is answered before the check.
    await run(4);
    expect(openedPopup(path)).toBeNull();
  },
);
