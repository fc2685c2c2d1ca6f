/*
 * Scatters seven chips from the lower edge of a node, as siblings of it. Each one flies, turns and
 * fades for 0.35 seconds and then destroys itself, so the caller has nothing to clean up.
 */
import {
  addNode,
  call,
  fadeTo,
  moveBy,
  type Node,
  parallel,
  random,
  rotateBy,
  runAction,
  Sprite,
  sequence,
} from "@/engine";

const CHIPS = 7;
const SECONDS = 0.35;

/** Chips of the target's rim, where a knife has gone in from below. */
export function splinter({ parent, x, y, height }: Node): void {
  if (!parent) return;
  for (let i = 0; i < CHIPS; i++) {
    const chip = addNode(parent, { x, y: y - height / 2, angle: 360 * random(), z: 2 });
    chip.add(Sprite).setTexture("FlyKnife/chip");
    // The fixed part of x runs from 50 * (0 - 3) = -150 to 150.
    const way = { x: 50 * (i - (CHIPS - 1) / 2) + 30 * random(), y: -60 - 90 * random() };
    const flight = parallel(
      moveBy(SECONDS, way),
      rotateBy(SECONDS, 400 * random() - 200),
      fadeTo(SECONDS, 0),
    );
    runAction(
      chip,
      sequence(
        flight,
        call(() => chip.destroy()),
      ),
    );
  }
}
