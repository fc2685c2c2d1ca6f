import { Picture, type PictureData } from "@/engine";

/** Pictures by their paths, or what draws the picture of a path, and null for all others. */
type Source = Readonly<Record<string, PictureData>> | ((path: string) => PictureData | null);

/** Each file in `pictures/` exports one or more; a new file there is all that a new kind needs. */
const sources = Object.values(
  import.meta.glob<Source | readonly Source[]>("./pictures/*.ts", {
    import: "default",
    eager: true,
  }),
).flat();

/** What stands in records, for the developers' page. */
export const listedPictures: readonly string[] = sources
  .flatMap((source) => (typeof source === "function" ? [] : Object.keys(source)))
  .sort();

/** What is shown for a path when there is no file. */
export function pictureAt(path: string): Picture | null {
  for (const source of sources) {
    const data = typeof source === "function" ? source(path) : source[path];
    if (data) return new Picture(data);
  }
  return null;
}
