import type { Node } from "@/engine";
import { label, picture, playerCard, strong } from "@/kit";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";

/** What one of the first three stands on, from the node's origin upwards, with their head on it. */
export function podiumStep(
  node: Node,
  place: number,
  { width, height, head }: { width: number; height: number; head: number },
): PlayerCard {
  const y = height + head / 2 + 12;
  if (place === 1) picture(node, "quality/golden/rays", { y, scale: head / 114 });
  const step = { width, height, anchor: [0.5, 0], fit: "sliced" } as const;
  picture(node, `ranking/step/${place}`, step);
  const face = playerCard(node, { y, size: head });
  const rosette = picture(node, `ranking/${place}`, {
    x: -head / 2,
    y: height + 18,
    z: 1,
    scale: 0.7 + (head - 84) / 300,
  });
  label(rosette.node, { ...strong, text: place, y: 5, fontSize: 32 });
  return face;
}
