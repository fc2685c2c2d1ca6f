import { whenDrawn } from "@/engine";
import { LoadScene } from "@/Logic/Utils/GameUtils/popups";
import { Net } from "@/Protocol/Net";
import { LoadingPrefab } from "./LoadingPrefab";

export function enterLobby(onDone?: () => void): void {
  LoadScene("LoadingScene", (_error, scene) => {
    const overlay = scene?.getBelow(LoadingPrefab);
    overlay?.loadRes("MainScene", undefined, () => cover(overlay, onDone), false);
  });
}

/** Stays on top of the lobby while its pictures are drawn. */
function cover(overlay: LoadingPrefab, onDone?: () => void): void {
  overlay.enterScene("MainScene", (_error, lobby) => {
    if (!lobby) {
      // The dialog that comes up now leads here again.
      Net.Disconnect();
      return;
    }
    whenDrawn().then(() => overlay.node.destroy());
    onDone?.();
  });
}
