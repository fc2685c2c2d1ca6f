/*
 * Takes a newcomer, named after the current time so that runs don't share one, to the lobby with
 * WebGL drawing switched off beforehand.
 */
import { inject, test } from "vitest";
import { openPage } from "./openPage";
import { skipDrawing } from "./trace";
import { enterLobby, STAGE } from "./wayIn";

test("a newcomer logs in with mouse and keyboard, and stands in the lobby", async () => {
  const page = await openPage("about:blank", { viewport: STAGE });
  await skipDrawing(page);
  await enterLobby(page, inject("site"), `newcomer-${Date.now()}`);
});
