/*
 * Keeps loaded assets alive by reference counts booked to scenes. A finished load puts the asset
 * on the list of the running scene and adds one reference, unless a cached asset already bears
 * that scene's mark; releasing a scene walks its list and takes one reference back for each entry.
 * Lists, counts and marks therefore have to change together. Assets that must outlive scenes get a
 * separate reference through `_extra`.
 */
import {
  type Asset,
  getLoaded,
  load,
  loadedAssets,
  Picture,
  type Progress,
  runningScene,
  wechat,
} from "@/engine";
import type { AssetType } from "@/engine/resource/resources";
import { tab } from "@/Table/table_gen";

declare module "@/engine/resource/Asset" {
  interface Asset {
    /** The scene whose list last took a reference to it. */
    __lastscene__?: string;
  }
}

type Completion<T extends Asset> = (error: unknown, asset: T | null) => void;

/** Counts what is loaded against the scene that asked for it, so that leaving a scene frees it. */
export class ResManager {
  /** By scene name; each entry of a list stands for one reference. */
  private static readonly _dict = new tab.Dictionary<string, Asset[]>();
  /** Assets with one more reference, which no scene drops. */
  private static _extra: Asset[] = [];

  static load<T extends Asset>(
    path: string,
    type: AssetType<T>,
    progress?: Progress,
    completed?: Completion<T>,
  ): void {
    const loaded = getLoaded(type, path);
    if (loaded) {
      ResManager.addRefByScene(loaded);
      completed?.(null, loaded);
      return;
    }
    // The scene is read when the load ends, not when it starts: what one scene asks for and the
    // next one receives is counted to the next.
    load(type, path, progress).then(
      (asset) => {
        ResManager.addRefByScene(asset, true);
        completed?.(null, asset);
      },
      (error) => completed?.(error, null),
    );
  }

  /** A cached asset is counted once a scene; a fresh one (`force`) always. */
  static addRefByScene(asset: Asset, force = false): void {
    const scene = ResManager.scene;
    // Only the last scene is remembered, so loads in A, B and A again book two references to A and
    // one to B. Each has its own list entry, so the releases still balance.
    if (!force && asset.__lastscene__ === scene) return;
    asset.__lastscene__ = scene;
    const list = ResManager._dict.getValue(scene);
    if (list) list.push(asset);
    else ResManager._dict.setValue(scene, [asset]);
    asset.addRef();
  }

  static releaseAllScene(): void {
    ResManager._dict.forEach((scene, list) => ResManager.drop(scene, list));
    ResManager._dict.clear();
    ResManager.collectGarbage();
  }

  static releaseCurrentScene(): void {
    const scene = ResManager.scene;
    ResManager.drop(scene, ResManager._dict.remove(scene) ?? []);
    wechat()?.triggerGC?.();
  }

  static releaseOtherScene(): void {
    const current = ResManager.scene;
    const kept = ResManager._dict.getValue(current);
    ResManager._dict.forEach((scene, list) => {
      if (scene !== current) ResManager.drop(scene, list);
    });
    // Cleared as a whole after the walk, so that nothing is removed while `forEach` runs; the
    // current list then goes back as it was.
    ResManager._dict.clear();
    if (kept && kept.length > 0) ResManager._dict.setValue(current, kept);
    ResManager.collectGarbage();
  }

  /** What was loaded for one scene belongs to another from now on. */
  static mergeResTo(target: string, source = ResManager.scene): void {
    const list = ResManager._dict.getValue(source);
    // With equal names the list would be doubled and then removed, and its references never
    // dropped.
    if (!list || target === source) return;
    ResManager._dict.setValue(target, [...(ResManager._dict.getValue(target) ?? []), ...list]);
    ResManager._dict.remove(source);
  }

  static addExtraRef(asset: Asset): void {
    // One extra reference an asset, however often it is asked for, so a single `defExtraRef` takes
    // it back.
    if (ResManager._extra.includes(asset)) return;
    ResManager._extra.push(asset.addRef());
  }

  static defExtraRef(asset: Asset): void {
    if (!ResManager._extra.includes(asset)) return;
    ResManager._extra = ResManager._extra.filter((other) => other !== asset);
    asset.decRef();
  }

  static printRes(): void {
    let memory = 0;
    for (const asset of loadedAssets()) {
      // A picture of 512 by 512 adds 512 * 512 * 4 / 1024 = 1024 KB; other kinds of assets add
      // nothing.
      if (asset instanceof Picture) memory += (asset.width * asset.height * 4) / 1024;
    }
    console.log("total momery: ", memory, "KB");
  }

  static printIfReleased(asset: Asset): void {
    if (asset.refCount === 0) console.log(`release: ${asset.path}, ${asset.constructor.name}`);
    else if (asset.refCount < 0) console.log("release error???");
  }

  private static get scene(): string {
    return runningScene()?.name ?? "";
  }

  private static drop(scene: string, list: readonly Asset[]): void {
    for (const asset of list) {
      asset.decRef();
      ResManager.printIfReleased(asset);
      // Otherwise a later cached load in this scene would pass for counted and take no reference.
      // A mark that another scene has set since stays.
      if (asset.__lastscene__ === scene) asset.__lastscene__ = "";
    }
  }

  private static collectGarbage(): void {
    const host = wechat();
    if (!host?.triggerGC) return;
    console.log("wx.triggerGC()");
    host.triggerGC();
  }
}
