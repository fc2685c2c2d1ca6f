import { Picture, type PictureData } from "@/engine";

/**
 * Draws the pictures of one kind: answers a path of that kind, and null for all others.
 * Each file in `pictures/` exports one; a new file there is all that a new kind needs.
 */
export type PictureKind = (path: string) => PictureData | null;

const kinds = Object.values(
  import.meta.glob<PictureKind>("./pictures/*.ts", { import: "default", eager: true }),
);

/** What is shown for a path when there is no file. */
export function pictureAt(path: string): Picture | null {
  for (const kind of kinds) {
    const data = kind(path);
    if (data) return new Picture(data);
  }
  return null;
}
