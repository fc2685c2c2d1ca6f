import { addClips, Clip, type ClipPlayer, type Node } from "@/engine";
import { picture } from "@/kit";
import type { Lift } from "./board.part";
import { MIDDLE_LINE, SHORE } from "./paths.rules";

const flash = new Clip(0.5, {
  ".": [
    { at: 0, opacity: 0 },
    { at: 0.1, opacity: 255 },
    { at: 0.5, opacity: 0 },
  ],
});

/** From the middle of the water to that of the land. */
const AWAY = SHORE + 200;

/** Either half flashes red when it loses a heart. */
export function addHurt(root: Node, lift: Lift) {
  const half = (y: number): ClipPlayer =>
    addClips(picture(root, "fight/hurt", { x: 320, y, active: false }).node, { flash });
  return {
    hurtBottom: half(MIDDLE_LINE - AWAY + lift.own),
    hurtTop: half(MIDDLE_LINE + AWAY + lift.other),
  };
}
