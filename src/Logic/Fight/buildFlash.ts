/*
 * Plays a pooled figure once on a holder node of its own, then gives the figure back and destroys
 * the holder.
 */
import { addNode, type Node, type NodeOptions } from "@/engine";
import { CreateSpineFromPool, PutToSpinePool } from "@/Logic/Utils/GameUtils";
import { FightBuildEffectID } from "./Config.rules";

/** The burst beneath something that appears. Answers whether there is one. */
export async function buildFlash(
  parent: Node,
  animation: string,
  place: NodeOptions = {},
): Promise<boolean> {
  const flash = await CreateSpineFromPool(FightBuildEffectID).catch(() => null);
  // A failed load has become null by now, and the parent may have gone while the figure was
  // awaited.
  if (!flash || !parent.valid) return false;
  const holder = addNode(parent, place);
  holder.addChild(flash.node);
  flash.whenCompleted = () => {
    PutToSpinePool(FightBuildEffectID, flash);
    holder.destroy();
  };
  flash.play(animation);
  return true;
}
