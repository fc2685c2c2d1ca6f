/*
 * Builds the scrolling field for a reward track; the caller passes the component that fills it
 * with `rewardStep` rows.
 */
import { addPart, LayoutBox, type Node, type NodeOptions } from "@/engine";
import { inset } from "@/kit/panel";
import { scrollArea } from "@/kit/scrollArea";
import type { RewardTrack } from "./RewardTrack";
import { rewardStep } from "./rewardStep.part";

/** The field with the rewards of a launch pop-up. */
export const rewardTrack = (
  parent: Node,
  type: new () => RewardTrack,
  place: NodeOptions,
): RewardTrack =>
  addPart(parent, type, place, (_, root) => {
    inset(root, { width: 550, height: 184 });
    // Leaves a border of (550 - 530) / 2 = 10 at the sides of the panel.
    const scroll = scrollArea(root, { kind: "row", width: 530, height: 174, spacing: 16 });
    // Relies on the "row" kind giving its content a `LayoutBox`; `showSteps` adds its rows there.
    return { scroll, rows: scroll.content.get(LayoutBox)!, template: rewardStep };
  });
