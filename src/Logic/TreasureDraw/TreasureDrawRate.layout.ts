/*
 * Lays out the popup of probabilities: a column without lines and the prefab of a line, from which
 * TreasureDrawRate makes one per prize when it starts.
 */
import { prefab } from "@/engine";
import { amount, column, inset, label, popup, strong } from "@/kit";
import { RateLine, TreasureDrawRate } from "./TreasureDrawRate";

const LINE = { width: 480, height: 56 } as const;

const line = prefab(RateLine, LINE, (_, root) => {
  inset(root, LINE);
  return {
    lbName: label(root, { ...strong, x: -216, align: "left" }),
    lbRate: label(root, { ...amount, x: 216, align: "right" }),
  };
});

export default popup(TreasureDrawRate, { title: "概率说明", size: [540] }, (_, body) => ({
  list: column(body, { spacing: 8 }),
  line,
}));
