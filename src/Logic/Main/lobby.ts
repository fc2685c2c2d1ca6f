import type { MainScene } from "./MainScene";

/** The lobby, null outside it. For modules that are loaded long before it is. */
export async function lobby(): Promise<MainScene | null> {
  const { MainScene } = await import("./MainScene");
  return MainScene.Instance;
}
