import { SkeletonData, type SkeletonParts } from "@/engine";

/**
 * Builds the figures of one kind: answers a path of that kind, and null for all others.
 * Each file in `skeletons/` exports one; a new file there is all that a new kind needs.
 */
export type SkeletonKind = (path: string) => SkeletonParts | null;

const kinds = Object.values(
  import.meta.glob<SkeletonKind>("./skeletons/*.ts", { import: "default", eager: true }),
);

/** The figure of a path when there is no file. */
export function skeletonAt(path: string): SkeletonData | null {
  for (const kind of kinds) {
    const parts = kind(path);
    if (parts) return new SkeletonData(parts);
  }
  return null;
}
