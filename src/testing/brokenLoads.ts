import { getLoaded, Prefab } from "@/engine";
import { addSource } from "@/engine/resource/resources";
import { eachFile } from "./eachFile";

const broken = new Set<string>();
let isCut = false;

// Asked before all others, for it is there before the client is.
eachFile(() =>
  addSource(Prefab, {
    find: (path) => (isCut || broken.has(path) ? () => Promise.reject(new Error("offline")) : null),
    list: () => [],
  }),
);

/** A layout or scene can't be loaded until the returned function is called. */
export function breakLoad(path: string): () => void {
  // Off the cache.
  getLoaded(Prefab, path)?.whenReleased?.();
  broken.add(path);
  return () => broken.delete(path);
}

/** From here on there is only what has been loaded before, until the returned function is called. */
export function cutLoads(): () => void {
  isCut = true;
  return () => {
    isCut = false;
  };
}
