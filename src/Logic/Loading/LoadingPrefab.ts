import { Component, preloadScene } from "@/engine";
import { LoadScene } from "@/Logic/Utils/GameUtils";
import { ResManager } from "@/Logic/Utils/ResManager";

/** The overlay between two scenes. */
export class LoadingPrefab extends Component {
  async loadRes(
    scene: string,
    prepare?: () => Promise<void>,
    completed?: () => void,
    _showInfo = true,
  ): Promise<void> {
    await preloadScene(scene);
    await prepare?.();
    completed?.();
  }

  enterScene(scene: string, completed?: () => void): void {
    ResManager.mergeResTo(scene);
    LoadScene(scene, completed && (() => completed()));
  }
}
