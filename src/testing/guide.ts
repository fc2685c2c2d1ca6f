import { runningScene } from "@/engine";
import { GuideController } from "@/Logic/Guide/GuideController";
import guide from "@/prefab/Guide";

/** Puts the tutorial's layer over the running scene, as the login does. */
export function openGuide(): GuideController {
  GuideController.Release();
  const layer = guide.instantiate();
  GuideController.Instance = layer;
  runningScene()?.addChild(layer.node, 1000);
  return layer;
}
