import { isEntering, whenEntered } from "../entering";
import type { Asset } from "./Asset";
import { Picture } from "./Picture";

export type AssetType<T extends Asset = Asset> = abstract new (...args: never[]) => T;

/** Where the assets of one type come from. */
export interface Source<T extends Asset> {
  /** How to load a path, or null when there is nothing. */
  find(path: string): (() => Promise<T>) | null;
  /** Every path below a folder. */
  list(folder: string): string[];
}

export type Progress = (done: number, total: number) => void;

interface Shelf {
  readonly sources: Source<Asset>[];
  readonly loaded: Map<string, Asset>;
  readonly loading: Map<string, Promise<Asset>>;
}

const shelves = new Map<AssetType, Shelf>();

function shelfOf(type: AssetType): Shelf {
  let shelf = shelves.get(type);
  if (!shelf) {
    shelf = { sources: [], loaded: new Map(), loading: new Map() };
    shelves.set(type, shelf);
  }
  return shelf;
}

/** Sources are asked in the order in which they were added. */
export function addSource<T extends Asset>(type: AssetType<T>, source: Source<T>): void {
  shelfOf(type).sources.push(source);
}

/** Whether there is anything of a type to load. */
export const hasSource = (type: AssetType): boolean => shelfOf(type).sources.length > 0;

/** Neither sources nor assets are left. */
export function forgetResources(): void {
  shelves.clear();
}

/** What is loaded already. */
export function getLoaded<T extends Asset>(type: AssetType<T>, path: string): T | null {
  return (shelfOf(type).loaded.get(path) as T | undefined) ?? null;
}

/** Loads an asset, or hands out the loaded one. Fails with an error that names the path. */
export async function load<T extends Asset>(
  type: AssetType<T>,
  path: string,
  progress?: Progress,
): Promise<T> {
  progress?.(0, 1);
  const asset = await fetchOnce(type, path);
  if (isEntering()) await new Promise<void>(whenEntered);
  progress?.(1, 1);
  return asset as T;
}

function fetchOnce(type: AssetType, path: string): Promise<Asset> {
  const shelf = shelfOf(type);
  const loaded = shelf.loaded.get(path);
  if (loaded) return Promise.resolve(loaded);
  let loading = shelf.loading.get(path);
  if (!loading) {
    loading = fetchNew(shelf, path).finally(() => shelf.loading.delete(path));
    shelf.loading.set(path, loading);
  }
  return loading;
}

async function fetchNew(shelf: Shelf, path: string): Promise<Asset> {
  for (const source of shelf.sources) {
    const open = source.find(path);
    if (!open) continue;
    const asset = await open();
    asset.path = path;
    asset.whenReleased = () => {
      if (shelf.loaded.get(path) === asset) shelf.loaded.delete(path);
    };
    shelf.loaded.set(path, asset);
    return asset;
  }
  throw new Error(`There is no resource "${path}"`);
}

/** Loads whatever lies at a path, of any type. */
export async function loadAny(path: string): Promise<Asset> {
  for (const [type, shelf] of shelves) {
    if (shelf.sources.some((source) => source.find(path))) return fetchOnce(type, path);
  }
  throw new Error(`There is no resource "${path}"`);
}

/** Loads every asset below a folder; those that fail are left out. */
export async function loadFolder(folder: string): Promise<Asset[]> {
  const wanted: Promise<Asset>[] = [];
  for (const [type, shelf] of shelves) {
    const paths = new Set(shelf.sources.flatMap((source) => source.list(folder)));
    for (const path of paths) wanted.push(fetchOnce(type, path));
  }
  const results = await Promise.allSettled(wanted);
  return results.flatMap((result) => (result.status === "fulfilled" ? [result.value] : []));
}

/** How many loads are under way. */
export function loadsInFlight(): number {
  let count = 0;
  for (const shelf of shelves.values()) count += shelf.loading.size;
  return count;
}

/** All that the cache holds. */
export function loadedAssets(): Asset[] {
  return [...shelves.values()].flatMap((shelf) => [...shelf.loaded.values()]);
}

// --- What widgets show ---

type WidgetLoader = <T extends Asset>(type: AssetType<T>, path: string) => Promise<T | null>;

let widgetLoader: WidgetLoader = load;

/** The client counts what widgets load by path, to free it later. */
export function useWidgetLoader(other: WidgetLoader = load): void {
  widgetLoader = other;
}

/** Null, or an error, when there is nothing at the path. */
export const loadForWidget: WidgetLoader = (type, path) => widgetLoader(type, path);

// --- Picture files ---

type PictureOpener = (url: string) => Promise<Picture>;

let pictureOpener: PictureOpener = () => Promise.reject(new Error("No view to open it"));

/** The view knows how to fetch and measure a picture file. */
export function usePictureOpener(open: PictureOpener): void {
  pictureOpener = open;
}

export const openPicture: PictureOpener = (url) => pictureOpener(url);

/** A player's portrait and the like. Only web addresses, and only ever as a picture. */
export async function loadRemotePicture(url: string): Promise<Picture> {
  if (!/^https?:\/\//i.test(url)) throw new Error("Not a web address");
  return getLoaded(Picture, url) ?? openPicture(url);
}
