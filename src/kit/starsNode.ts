/*
 * Builds the emblem of a grade: turning rays at the back, a sprite for the emblem, three twinkling
 * sparkles, a sprite for the number and five places for stars. It lays out the nodes and starts
 * their endless actions, but sets no texture on the sprites for emblem, number and stars;
 * `StarsNode` receives them by field name. Everything hangs on one inner node, whose scale fits
 * the drawing to the size asked for.
 */
import {
  addNode,
  addPart,
  fadeTo,
  type Node,
  type NodeOptions,
  repeatForever,
  rotateBy,
  runAction,
  Sprite,
  sequence,
} from "@/engine";
import { StarsNode } from "@/Logic/Season/StarsNode";
import { picture } from "./picture";

/** Across, with the light behind it. */
const NATURAL_SIZE = 200;

interface BadgePlace extends Omit<NodeOptions, "width" | "height"> {
  /** Across. */
  size?: number;
}

/** The stars hang below the emblem in a bow. */
const places = [-2, -1, 0, 1, 2].map((i) => ({ x: 37 * i, y: -93 + 5 * i * i }));

/** Where they twinkle on the emblem. */
const sparkles = [
  [-38, 44, 0.7],
  [42, 18, 0.5],
  [-20, -32, 0.4],
] as const;

/** The emblem of a grade with its stars; `setView` says which. */
export function starsNode(
  parent: Node,
  { size = NATURAL_SIZE, ...place }: BadgePlace = {},
): StarsNode {
  const box = { ...place, width: size, height: size };
  return addPart(parent, StarsNode, box, (_, root) => {
    // All positions below are meant for 200 across. A `size` of 100 gives a scale of 0.5, so the
    // outermost stars at x -74 and 74 end up at -37 and 37.
    const sheet = addNode(root, { scale: size / NATURAL_SIZE });
    const back = picture(sheet, "quality/golden/rays", { scale: 0.85, opacity: 170 }).node;
    runAction(back, repeatForever(rotateBy(16, 360)));
    const emblem = addNode(sheet).add(Sprite);
    const front = addNode(sheet);
    for (const [i, [x, y, scale]] of sparkles.entries()) {
      const { node } = picture(front, "season/sparkle", { x, y, scale });
      // The paces come out as 0.7, 0.9 and 1.1, so the sparkles do not fade in step.
      const pace = 0.7 + 0.2 * i;
      runAction(node, repeatForever(sequence(fadeTo(pace, 30), fadeTo(pace, 255))));
    }
    const number = addNode(sheet, { y: -46 }).add(Sprite);
    const stars = places.map((at) => picture(sheet, "season/star_place", at).node);
    return {
      spine_back: back,
      spine_front: front,
      rankGrad_icon: emblem,
      rankGrad_lv: number,
      stars_node: stars,
      stars_node_child: stars.map((star) => addNode(star).add(Sprite)),
    };
  });
}
