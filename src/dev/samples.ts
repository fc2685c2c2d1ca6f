import { Node, Prefab, runScene, screen } from "@/engine";
import { picture } from "@/kit";
import { enterAccount } from "@/Logic/Common/account/account";
import { showPopLayer } from "@/Logic/Utils/GameUtils";
import { LoadResAsync } from "@/Logic/Utils/GameUtils/resources";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { logIn } from "@/testing/player";

/**
 * What the developers' page can show, by name. Each brings something on the screen with data of
 * its own; the scene is empty but for a background. Every `X.sample.ts` exports some.
 */
export type Samples = Readonly<Record<string, (scene: Node) => unknown>>;

const files = import.meta.glob<Samples>("/src/**/*.sample.ts", { import: "default" });
const layouts = import.meta.glob("/src/**/*.layout.ts");

const nameOf = (file: string): string => file.replace(/^.*\/|\.\w+\.ts$/g, "");

/** Every prefab as it comes, by its path. */
const prefabPaths: readonly string[] = Object.keys(layouts).map((file) => `prefab/${nameOf(file)}`);

/** All there is to show: "NotifyBar/long text" and so on, then the bare prefabs. */
export async function sampleNames(): Promise<string[]> {
  const names: string[] = [];
  for (const [file, open] of Object.entries(files)) {
    for (const name of Object.keys(await open())) names.push(`${nameOf(file)}/${name}`);
  }
  return [...names, ...prefabPaths];
}

/** Shows one of them in a scene of its own. */
export async function showSample(name: string): Promise<void> {
  const scene = new Node("DevScene");
  scene.setAnchor(0, 0);
  scene.setSize(screen.width, screen.height);
  picture(scene, "StartScene/sky", { ...middle(), width: screen.width, height: screen.height });
  runScene(scene);
  // Nothing that the sample before has left shall open here.
  enterAccount(name);
  if (prefabPaths.includes(name)) {
    await showBare(name, scene);
    return;
  }
  const [group, ...state] = name.split("/");
  for (const [file, open] of Object.entries(files)) {
    if (nameOf(file) === group) await (await open())[state.join("/")]?.(scene);
  }
}

const middle = () => ({ x: screen.width / 2, y: screen.height / 2 });

async function showBare(path: string, scene: Node): Promise<void> {
  // Many screens count on a player.
  logIn();
  const prefab = await LoadResAsync(path, Prefab);
  const node = prefab?.instantiate().node;
  if (node?.getBelow(PopLayer)) {
    await showPopLayer(path);
    return;
  }
  if (!node) return;
  if (node.x === 0 && node.y === 0) node.position = middle();
  scene.addChild(node);
}
