import { type Layout, type Parts, type Prefab, prefab } from "@/engine";
import type { PopLayer } from "@/Logic/Utils/PopLayer";
import { everywhere } from "./align";

/**
 * The layout of a pop-up that shows the player what they have got: no window, only the dimmed
 * screen, for things that stand in the light. The origin is the middle of the screen.
 */
export function reveal<C extends PopLayer, P extends Parts<C>>(
  type: new () => C,
  layout: Layout<C, P>,
): Prefab<C> {
  return prefab<C, P>(type, { edges: everywhere }, layout);
}
