/*
 * Chooses a looping glow by an item's quality; a quality without an entry, or none at all, turns
 * the node off.
 */
import type { Skeleton } from "@/engine";
import { tab } from "@/Table/table_gen";

const glows: Partial<Record<tab.ItemQuality, string>> = {
  [tab.ItemQuality.ItemQuality_Violet]: "zise",
  [tab.ItemQuality.ItemQuality_Golden]: "cheng",
};

/** Cores of violet and golden cards glow; others don't. */
export function showCoreGlow(glow: Skeleton, quality?: tab.ItemQuality): void {
  const name = quality === undefined ? undefined : glows[quality];
  glow.node.active = name !== undefined;
  // Leaves before `setData`, so a hidden glow asks for no spine data.
  if (!name) return;
  glow.setData(`spine/cardCore/collect/${name}/${name}`);
  glow.play("idle", true);
}
