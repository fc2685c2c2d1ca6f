import type { Vec2 } from "../geometry";
import type { Node } from "../Node";

/** One finger, or the mouse, from its start to its end. Points are in the scene's space. */
export interface Touch {
  readonly id: number;
  readonly start: Vec2;
  readonly point: Vec2;
  /** Where it was when the last event was told. */
  readonly previous: Vec2;
  /** The node that it began on. */
  readonly target: Node;
  /** Nobody further along the way hears this event. */
  stop(): void;
  /**
   * The node makes the touch its own, as a list does that starts to scroll: the nodes inside it
   * hear `cancel` and nothing more; it and its ancestors go on hearing move and end.
   */
  takeOver(node: Node): void;
}
