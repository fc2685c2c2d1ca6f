import { MAX_Z_ORDER, type Node, runningScene } from "@/engine";
import type { TipKey } from "@/generated/tips";
import { BlackTips } from "@/Logic/Common/news/BlackTips";
import { tab } from "@/Table/table_gen";
import { LoadNode } from "./resources";

const CONTAINER = "BlackTips";

/** A short notice by its key in the tips table. */
export async function ShowTips(key: TipKey): Promise<void> {
  const tip = tab.Data.TipsTableByKey.getValue(key);
  if (tip) await addToast(tip.Value);
  else console.warn(`cannot find tips key: ${key}`);
}

/** A short notice with a text that is ready to be shown. */
export async function ShowTipsOfCustomString(text: string): Promise<void> {
  await addToast(text);
}

async function addToast(text: string): Promise<void> {
  if (!runningScene()) return;
  const container = runningScene()?.child(CONTAINER) ?? (await makeContainer());
  container?.get(BlackTips)?.AddTips(text);
}

/** Above all pop-ups: what they tell must be seen. */
async function makeContainer(): Promise<Node | null> {
  const node = await LoadNode("prefab/BlackTips");
  const scene = runningScene();
  // Another toast may have made it during the load.
  const made = scene?.child(CONTAINER);
  if (made || !scene || !node) return made ?? null;
  node.name = CONTAINER;
  scene.addChild(node, MAX_Z_ORDER - 1);
  return node;
}
