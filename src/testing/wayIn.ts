import { runningScene, storage } from "@/engine";
import { LoadingPrefab } from "@/Logic/Loading/LoadingPrefab";
import { saveDailyFlag } from "@/Logic/Notices/dailyFlag";
import { returnToLogin, sceneOnItsWay } from "@/Logic/Utils/GameUtils";
import { waitFor } from "./server";
import { tap, typeText } from "./stage";

/* The way into the game as players take it, against the server that `startServer` runs. */

/** A condition for `waitFor`: the node is on the screen. */
export const shows = (path: string) => () => runningScene()?.find(path, true);

/** Whoever is in the game leaves it like a player: no dialog of the old line comes along. */
export async function fillForm(account: string, password = "secret"): Promise<void> {
  await returnToLogin();
  await sceneOnItsWay();
  await waitFor(shows("nodeLogin"));
  typeText("ebAccount", account);
  typeText("ebPassword", password);
  tap("btnOk");
}

/** From the form to the lobby. */
export async function walkIn(account: string): Promise<void> {
  storage.set("loginAgree", "true");
  await fillForm(account);
  await waitFor(shows("panel"));
  // They have read today's notices.
  saveDailyFlag(false);
  tap("btnEnter");
  await waitFor(() => runningScene()?.name === "MainScene");
  await waitFor(() => runningScene()?.child("Reconnect"));
  await waitFor(() => !runningScene()?.getBelow(LoadingPrefab));
}
