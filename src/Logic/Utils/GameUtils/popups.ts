import {
  after,
  type Component,
  loadScene,
  type Node,
  overFrames,
  Prefab,
  runningScene,
  type SceneChange,
} from "@/engine";
import type { Screens } from "@/generated/screens";
import { atStart } from "@/Logic/Common/account/account";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { PopLayer } from "../PopLayer";
import { LoadResAsync } from "./resources";

/** A path such as "prefab/SettingNode", or a prefab that is loaded already. */
type PopupSource = string | Prefab;

export type ScreenPath = keyof Screens;
export type ComponentOf<P extends ScreenPath> = Screens[P];

/** What each layout was made for. */
const components = new WeakMap<Node, Component>();

/** The paths of pop-ups that still load: to the player they are as good as open. */
const onTheirWay = new Set<string>();
atStart(() => onTheirWay.clear());

/** The topmost comes last. */
function openPopups(): Node[] {
  runningScene()?.sortChildren();
  return runningScene()?.children.filter((child) => child.active && child.get(PopLayer)) ?? [];
}

export const isPopupComing = (): boolean => onTheirWay.size > 0;

/** Whether there is one, or will be in a moment. */
export const isPopupOpen = (): boolean => isPopupComing() || openPopups().length > 0;

/** Whether nothing lies over the pop-up that holds `part`, nor will in a moment. */
export function isOnTop(part: Node): boolean {
  let popup: Node | null = part;
  while (popup?.parent && popup.parent !== runningScene()) popup = popup.parent;
  return onTheirWay.size === 0 && openPopups().at(-1) === popup;
}

/**
 * Whether the player is in a fight or at the login, or on the way: what opens by itself would cover
 * them, or end with the loading screen.
 */
export const isAway = (): boolean =>
  loading !== null || /^(Fight|Loading|Login)/.test(runningScene()?.name ?? "");

/** For rewards: they would cover the news of features that have opened. */
export async function untilNewsSeen(): Promise<void> {
  const path = "prefab/FunctionOpenTipNode";
  // Those of the same moment are on their way after this.
  await Promise.resolve();
  while (isAway() || onTheirWay.has(path) || GetPopLayer(path)) {
    await new Promise<void>((go) => after(0.1, go));
  }
}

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
 * With `addToScene` false the caller attaches the node and calls `show` itself. Null, too, when
 * the scene it was meant for ended during the load.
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
  const scene = addToScene ? runningScene() : null;
  let component: Component | null;
  if (typeof source === "string") {
    console.log(`showPopLayer befor load paths = ${path}`);
    onTheirWay.add(path);
    component = await buildPopup(path).finally(() => onTheirWay.delete(path));
  } else component = source.instantiate();
  if (!component) {
    console.log(`### show poplayer ${path} load error`);
    return null;
  }

  if (scene && scene !== runningScene()) return null;

  // Another call may have opened it during the load.
  let node = scene && GetPopLayer(source);
  if (node) {
    node.zIndex = layerFor(node.zIndex);
    node.bringToFront();
  } else {
    node = component.node;
    components.set(node, component);
    node.name = nameOf(source);
    if (centerAnchor) node.setAnchor(0.5, 0.5);
    if (scene) open(node, scene, zIndex, path, showAction, blockInput);
  }
  console.log(`### show poplayer ${node.name} ###`);
  Net.pushLoaclMessage(LOCAL_MESSAGE.PopLayer, node.name);
  return node;
}

async function buildPopup(path: string): Promise<Component | null> {
  const prefab = await LoadResAsync(path, Prefab);
  return prefab && overFrames(prefab.build());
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
  scene.addChild(node, layerFor(zIndex));
  const layer = node.getBelow(PopLayer);
  if (!layer) return;
  layer.ShowAction = showAction;
  layer.show(path, blockInput);
}

/** Not behind what is open: it may tell about that. */
function layerFor(zIndex: number): number {
  const open = openPopups().filter((popup) => !popup.get(PopLayer)?.isClosing);
  return Math.max(zIndex, ...open.map((popup) => popup.zIndex));
}

/**
 * Opens a screen, or finds it open, and answers its component. Null while there is none yet. With a
 * `zIndex` of more than 1000 it lies in front of the tutorial, too.
 */
export async function openPopup<P extends ScreenPath>(
  path: P,
  { showAction = true, zIndex = 0 } = {},
): Promise<ComponentOf<P> | null> {
  const node = await showPopLayer(path, true, true, showAction, true, false, zIndex);
  return node && (components.get(node) as ComponentOf<P>);
}

/** The component of an open screen. */
export function openedPopup<P extends ScreenPath>(path: P): ComponentOf<P> | null {
  const node = GetPopLayer(path);
  return node && (components.get(node) as ComponentOf<P>);
}

/** The same as `openPopup` for a prefab or for a component that isn't the layout's own. */
export async function showPopLayerV2<T extends Component>(
  source: PopupSource,
  type: new () => T,
  showAction = true,
  zIndex = 0,
): Promise<T | null> {
  const node = await showPopLayer(source, true, true, showAction, true, false, zIndex);
  return node?.get(type) ?? null;
}

let loading: Promise<void> | null;
atStart(() => {
  loading = null;
});

/** A call while another scene loads is dropped. */
export function LoadScene(
  name: string,
  onDone?: (error: unknown, scene: Node | null) => void,
  change?: SceneChange,
): void {
  if (loading) return;
  loading = loadScene(name, change).then(
    (scene) => {
      loading = null;
      Net.pushLoaclMessage(LOCAL_MESSAGE.SceneLoaded, name);
      onDone?.(null, scene);
    },
    (error) => {
      loading = null;
      onDone?.(error, null);
    },
  );
}

/** The scene that loads now, if any. */
export const sceneOnItsWay = (): Promise<void> | null => loading;

/** Waits for a scene that loads: who leaves the game, leaves it. */
export async function returnToLogin(): Promise<void> {
  while (loading) await loading;
  LoadScene("LoginScene");
}

let enterLobby = (_onDone?: () => void): void => {};

/** The loading screen knows how, and itself needs what stands here. */
export function useLobbyEntrance(entrance: typeof enterLobby): void {
  enterLobby = entrance;
}

/** Enters the lobby behind the loading screen. */
export const showMainScene = (onDone?: () => void): void => enterLobby(onDone);

/** `endTime`: whole seconds since the epoch; 0 or less for a ban without end. */
export async function showForbidAlert(endTime: number): Promise<void> {
  // It has to be seen, and would end with the old scene.
  while (loading) await loading;
  const alert = await openPopup("prefab/ForbidAlert");
  alert?.setView(endTime);
}
