import { runningScene } from "@/engine";
import guide from "@/Logic/Guide/Guide.layout";
import { GuideController } from "@/Logic/Guide/GuideController";

/** Puts the tutorial's layer over the running scene, as the login does. */
export function openGuide(): GuideController {
  GuideController.Release();
  const layer = guide.instantiate();
  GuideController.Instance = layer;
  runningScene()?.addChild(layer.node, 1000);
  return layer;
}
