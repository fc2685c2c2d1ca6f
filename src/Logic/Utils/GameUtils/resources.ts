import {
  type Asset,
  ClipPlayer,
  type Component,
  Node,
  NodePool,
  Prefab,
  type Progress,
  runningScene,
  Skeleton,
  SkeletonData,
  type Sprite,
} from "@/engine";
import type { AssetType } from "@/engine/resource/resources";
import { tab } from "@/Table/table_gen";
import { ResManager } from "../ResManager";

/** Loads by path and counts the asset for the running scene. Never fails: null, and a line in the log. */
export function LoadResAsync<T extends Asset>(
  path: string,
  type: AssetType<T>,
  progress?: Progress,
): Promise<T | null> {
  return new Promise((resolve) => {
    ResManager.load(path, type, progress, (error, asset) => {
      if (error) console.error(error);
      resolve(asset);
    });
  });
}

/** A new tree from a prefab, not in any scene. */
export async function LoadNode(path: string): Promise<Node | null> {
  const prefab = await LoadResAsync(path, Prefab);
  return prefab?.instantiate().node ?? null;
}

/** The same; answers the component of a class on its root. */
export async function LoadPreNode<T extends Component>(
  path: string,
  type: new () => T,
): Promise<T | null> {
  const node = await LoadNode(path);
  return node?.get(type) ?? null;
}

/** The one of its kind in the running scene, hidden or not, made when first asked for. */
export async function LoadOncePerScene<T extends Component>(
  path: string,
  type: new () => T,
  zIndex = 0,
): Promise<T | null> {
  const found = runningScene()?.getBelow(type);
  if (found) return found;
  const made = await LoadPreNode(path, type);
  const scene = runningScene();
  // Another call may have been quicker.
  const first = scene?.getBelow(type);
  if (first) return first;
  if (made) scene?.addChild(made.node, zIndex);
  return made;
}

/** The last picture asked for wins, in whichever order they arrive. */
export async function setTexture(sprite: Sprite | null | undefined, path?: string): Promise<void> {
  if (sprite && path) await sprite.setTexture(path);
}

// --- Figures ---

/** Poses are shared by all figures of a kind; real time is for a few, such as a portrait. */
export enum SpineCacheMode {
  REALTIME = 0,
  SHARED_CACHE = 1,
}

export async function CreateSpine(
  id: number,
  cacheMode = SpineCacheMode.SHARED_CACHE,
  applyTableTransform = true,
  scale = 1,
): Promise<Skeleton> {
  const row = tab.Data.SpineTableByID.getValue(id);
  if (!row) throw new Error(`cannot find SpineTable by id ${id}`);
  const data = await LoadResAsync(row.Url, SkeletonData);
  const skeleton = new Node().add(Skeleton);
  skeleton.realTime = cacheMode === SpineCacheMode.REALTIME;
  skeleton.data = data;
  const { node } = skeleton;
  if (applyTableTransform) placeByTable(node, row);
  if (scale !== 1) {
    node.setScale(scale);
    node.setPosition(row.OffsetX * scale, row.OffsetY * scale);
  }
  return skeleton;
}

/** Figures are drawn in sizes of their own. */
export function placeByTable(node: Node, row: tab.SpineTable): void {
  node.setScale(row.ScaleX, row.ScaleY);
  node.setPosition(row.OffsetX, row.OffsetY);
}

const spinePools = new tab.Dictionary<number, NodePool>();
const enemyAniPools = new tab.Dictionary<string, NodePool>();

function poolOf<K extends number | string>(pools: tab.Dictionary<K, NodePool>, key: K): NodePool {
  const pool = pools.getValue(key) ?? new NodePool();
  pools.setValue(key, pool);
  return pool;
}

function clearPools<K extends number | string>(pools: tab.Dictionary<K, NodePool>): void {
  for (const pool of pools.values()) pool.clear();
  pools.clear();
}

export async function CreateSpineFromPool(
  id: number,
  cacheMode = SpineCacheMode.SHARED_CACHE,
): Promise<Skeleton> {
  const pooled = poolOf(spinePools, id).get()?.get(Skeleton);
  if (!pooled) return CreateSpine(id, cacheMode);
  // Nothing of its former life goes on.
  Object.assign(pooled, { paused: false, timeScale: 1 });
  Object.assign(pooled, { whenStarted: null, whenCompleted: null, whenEnded: null });
  pooled.node.color = "#ffffff";
  const row = tab.Data.SpineTableByID.getValue(id);
  if (row) {
    placeByTable(pooled.node, row);
    pooled.node.opacity = 255;
  }
  return pooled;
}

export function PutToSpinePool(id: number, skeleton: Skeleton): void {
  poolOf(spinePools, id).put(skeleton.node);
}

export function ClearSpinePool(): void {
  clearPools(spinePools);
}

/** How many figures wait to be used again; for those who look for leaks. */
export function pooledSpines(): number {
  return spinePools.values().reduce((sum, pool) => sum + pool.size, 0);
}

/** An enemy that is animated by a prefab's own clips. */
export async function CreateEnemyAni(path: string): Promise<ClipPlayer | null> {
  if (path === "") return null;
  return LoadPreNode(path, ClipPlayer);
}

export async function CreateEnemyAniFromPool(path: string): Promise<ClipPlayer | null> {
  const pooled = poolOf(enemyAniPools, path).get()?.get(ClipPlayer);
  if (!pooled) return CreateEnemyAni(path);
  pooled.node.color = "#ffffff";
  pooled.node.opacity = 255;
  return pooled;
}

export function PutToEnemyAniPool(path: string, animation: ClipPlayer): void {
  poolOf(enemyAniPools, path).put(animation.node);
}

export function ClearEnemyAniPool(): void {
  clearPools(enemyAniPools);
}
