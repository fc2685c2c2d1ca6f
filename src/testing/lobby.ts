import { loadScene } from "@/engine";
import { MainScene } from "@/Logic/Main/MainScene";
import { logIn } from "./player";

/** Logs a player in and opens the lobby. */
export async function openLobby(player?: Parameters<typeof logIn>[0]): Promise<MainScene> {
  logIn(player);
  await loadScene("MainScene");
  return MainScene.Instance!;
}
