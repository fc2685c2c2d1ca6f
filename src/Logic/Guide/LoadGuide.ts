import { Component, keepAcrossScenes, type Prefab, runningScene } from "@/engine";
import { GuideController } from "./GuideController";

/** Above every scene and its pop-ups. */
const LAYER = 1000;

/** Brings the tutorial's layer in with the first login; it stays from then on. */
export class LoadGuide extends Component {
  GuidePrefab!: Prefab<GuideController>;

  override onLoad(): void {
    if (GuideController.Instance) return;
    const guide = this.GuidePrefab.instantiate();
    GuideController.Instance = guide;
    runningScene()?.addChild(guide.node, LAYER);
    keepAcrossScenes(guide.node);
  }
}
