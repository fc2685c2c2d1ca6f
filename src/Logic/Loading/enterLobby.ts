import { whenDrawn } from "@/engine";
import { LoadScene } from "@/Logic/Utils/GameUtils/popups";
import { LoadingPrefab } from "./LoadingPrefab";

export function enterLobby(onDone?: () => void): void {
  LoadScene("LoadingScene", (_error, scene) => {
    const overlay = scene?.getBelow(LoadingPrefab);
    overlay?.loadRes("MainScene", undefined, () => cover(overlay, onDone), false);
  });
}

/** Stays on top of the lobby while its pictures are drawn. */
function cover(overlay: LoadingPrefab, onDone?: () => void): void {
  overlay.addPersistNode();
  overlay.enterScene("MainScene", async (_error, lobby) => {
    onDone?.();
    if (!lobby) return;
    await whenDrawn();
    if (overlay.valid) overlay.node.destroy();
  });
}
