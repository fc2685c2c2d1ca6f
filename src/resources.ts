import bar from "@/art/pictures/bars";
import startScene from "@/art/pictures/startScene";
import {
  type Asset,
  Json,
  Picture,
  Prefab,
  ScriptBundle,
  SkeletonData,
  SoundClip,
  Text,
} from "@/engine";
import { openSound } from "@/engine/audio/speaker";
import { readFile } from "@/engine/resource/fileReader";
import { type AssetType, addSource, openPicture } from "@/engine/resource/resources";

/*
 * Where everything that is loaded by path comes from. The path of a file is that below the folder
 * named here, without the ending: "UI/popImg". Layouts and scenes lie with their features, and only
 * the last name of their path counts: "prefab/ConfirmTips" is `ConfirmTips.layout.ts`.
 */

/** The addresses of the files put under `assets/` and of the documents that scripts make. */
const files = import.meta.glob<string>(["/assets/**/*.*", "/generated/**/*.*"], {
  query: "?url",
  import: "default",
  eager: true,
});

/** Their code comes when the first of them is opened that shares its file: see `vite.config.ts`. */
const layouts = import.meta.glob<Prefab>("./{Logic,Update}/**/*.{layout,scene}.ts", {
  import: "default",
});

function addScreens(): void {
  const places = new Map(Object.entries(layouts).map(([file, open]) => [lastName(file), open]));
  if (places.size < Object.keys(layouts).length) throw new Error("Two screens have one name");
  addSource(Prefab, {
    find(path) {
      const kind = path.startsWith("scene/") ? "scene" : "layout";
      const open = places.get(`${lastName(path)}.${kind}.ts`);
      return open ? async () => nameable(await open()) : null;
    },
    list: () => [],
  });
}

/** Its path names the nodes; where the same layout is part of another screen, the field does. */
const nameable = (layout: Prefab): Prefab => new Prefab(() => layout.build());

const lastName = (path: string): string => path.slice(path.lastIndexOf("/") + 1);
const withoutEnding = (path: string): string => path.replace(/\.[^./]*$/, "");

function addPaths<T extends Asset, P>(
  type: AssetType<T>,
  places: ReadonlyMap<string, P>,
  open: (place: P) => Promise<T>,
): void {
  addSource(type, {
    find(path) {
      const place = places.get(path);
      return place === undefined ? null : () => open(place);
    },
    list: (folder) => [...places.keys()].filter((path) => path.startsWith(`${folder}/`)),
  });
}

function filesEndingIn(...endings: string[]): Map<string, string> {
  const found = new Map<string, string>();
  for (const [file, address] of Object.entries(files)) {
    if (!endings.some((ending) => file.endsWith(ending))) continue;
    found.set(withoutEnding(file.replace(/^\/[^/]*\//, "")), address);
  }
  return found;
}

/** What is drawn or synthesised when no file lies at the path. */
function addArt<T extends Asset>(type: AssetType<T>, make: (path: string) => T | null): void {
  addSource(type, {
    find(path) {
      const asset = make(path);
      return asset && (() => Promise.resolve(asset));
    },
    list: () => [],
  });
}

/** All that the first scene shows. */
function titlePictureAt(path: string): Picture | null {
  const data = startScene(path) ?? bar(path);
  return data && new Picture(data);
}

/** The game's own scripts and pictures, apart from the few that the first scene needs. */
const scripts = new Map([["Script", () => import("./scripts")]]);

export function addResources(): void {
  addPaths(ScriptBundle, scripts, async (open) => {
    const { pictureAt, skeletonAt, soundAt, startScripts } = await open();
    addArt(Picture, pictureAt);
    addArt(SkeletonData, skeletonAt);
    addArt(SoundClip, soundAt);
    startScripts();
    return new ScriptBundle();
  });
  addScreens();
  addPaths(Json, filesEndingIn(".json"), async (url) => new Json(JSON.parse(await readFile(url))));
  addPaths(Text, filesEndingIn(".txt", ".pem"), async (url) => new Text(await readFile(url)));
  addPaths(Picture, filesEndingIn(".png", ".jpg", ".webp", ".svg"), openPicture);
  addPaths(SoundClip, filesEndingIn(".mp3", ".ogg", ".m4a", ".wav"), openSound);
  addArt(Picture, titlePictureAt);
}
