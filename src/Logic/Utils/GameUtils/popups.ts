import { type Component, loadScene, type Node, Prefab, runningScene } from "@/engine";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { PopLayer } from "../PopLayer";
import { LoadResAsync } from "./resources";

/** A path such as "prefab/SettingNode", or a prefab that is loaded already. */
export type PopupSource = string | Prefab;

const nameOf = (source: PopupSource): string =>
  (typeof source === "string" ? source : source.path).replaceAll("/", "_");

/** The open pop-up; one that is closing counts as gone. */
export function GetPopLayer(source: PopupSource): Node | null {
  const name = nameOf(source);
  // A layout that was never loaded by a path has no name to find it by.
  if (name === "") return null;
  const open = runningScene()?.children.find(
    (child) => child.name === name && child.valid && !child.getBelow(PopLayer)?.isClosing,
  );
  return open ?? null;
}

/**
 * Opens a pop-up, or hands out the open one. Null when there is none at the path.
 * With `addToScene` false the caller attaches the node and calls `show` itself.
 */
export async function showPopLayer(
  source: PopupSource,
  addToScene = true,
  centerAnchor = true,
  showAction = true,
  blockInput = true,
  _unused = false,
  zIndex = 0,
): Promise<Node | null> {
  const path = typeof source === "string" ? source : source.path;
  let prefab: Prefab | null;
  if (typeof source === "string") {
    console.log(`showPopLayer befor load paths = ${path}`);
    prefab = await LoadResAsync(path, Prefab);
  } else prefab = source;
  if (!prefab) {
    console.log(`### show poplayer ${path} load error`);
    return null;
  }

  const scene = addToScene ? runningScene() : null;
  // Another call may have opened it during the load.
  let node = scene && GetPopLayer(source);
  if (!node) {
    node = prefab.instantiate().node;
    node.name = nameOf(source);
    if (centerAnchor) node.setAnchor(0.5, 0.5);
    if (scene) open(node, scene, zIndex, path, showAction, blockInput);
  }
  console.log(`### show poplayer ${node.name} ###`);
  Net.pushLoaclMessage(LOCAL_MESSAGE.PopLayer, node.name);
  return node;
}

function open(
  node: Node,
  scene: Node,
  zIndex: number,
  path: string,
  showAction: boolean,
  blockInput: boolean,
): void {
  // The lower left corner on the scene's origin: a root of the screen's size covers the screen.
  node.setPosition(node.width * node.anchorX, node.height * node.anchorY);
  scene.addChild(node, zIndex);
  const layer = node.getBelow(PopLayer);
  if (!layer) return;
  layer.ShowAction = showAction;
  layer.show(path, blockInput);
}

/** Opens a pop-up and answers its component: the common form. */
export async function showPopLayerV2<T extends Component>(
  source: PopupSource,
  type: new () => T,
  showAction = true,
  zIndex = 0,
): Promise<T | null> {
  const node = await showPopLayer(source, true, true, showAction, true, false, zIndex);
  return node?.get(type) ?? null;
}

let loadingScene = false;

/** A call while another scene loads is dropped. */
export function LoadScene(
  name: string,
  onDone?: (error: unknown, scene: Node | null) => void,
): void {
  if (loadingScene) return;
  loadingScene = true;
  loadScene(name).then(
    (scene) => {
      loadingScene = false;
      Net.pushLoaclMessage(LOCAL_MESSAGE.SceneLoaded, name);
      onDone?.(null, scene);
    },
    (error) => {
      loadingScene = false;
      onDone?.(error, null);
    },
  );
}

/** Enters the lobby behind the loading screen. */
export function showMainScene(): void {
  LoadScene("LoadingScene", async (_error, scene) => {
    const { LoadingPrefab } = await import("@/Logic/Loading/LoadingPrefab");
    const overlay = scene?.getBelow(LoadingPrefab);
    overlay?.loadRes("MainScene", undefined, () => overlay.enterScene("MainScene"), false);
  });
}

/** `endTime`: whole seconds since the epoch; 0 or less for a ban without end. */
export async function showForbidAlert(endTime: number): Promise<void> {
  const { ForbidAlert } = await import("@/Logic/ForbidAlert/ForbidAlert");
  const alert = await showPopLayerV2("prefab/ForbidAlert", ForbidAlert, true);
  alert?.setView(endTime);
}
