/*
 * Builds the popup for today's medals and the prefab for its rows. The returned keys fill the
 * fields of the same name in the two classes, so both sides have to be renamed together.
 */
import { prefab } from "@/engine";
import { heading, inset, label, list, picture, popup, progressBar, strong } from "@/kit";
import { NewAlliance_boxMedalItem } from "./NewAlliance_boxMedalItem";
import { NewAlliance_boxMedalPop } from "./NewAlliance_boxMedalPop";

const SIZE = { width: 500, height: 112 } as const;

const row = prefab(NewAlliance_boxMedalItem, SIZE, (_, root) => {
  inset(root, SIZE);
  picture(root, "ItemIcon/alliance_medal", { x: -200, width: 68, height: 68 });
  const bar = progressBar(root, { x: 40, y: -22, width: 380, height: 34 });
  return {
    bar,
    lb_name: label(root, { ...heading, x: -148, y: 24, align: "left" }),
    lb_progress: label(bar.node, strong),
  };
});

const options = { title: "今日勋章", size: [552, 500] } as const;

export default popup(NewAlliance_boxMedalPop, options, (_, body) => ({
  list: list(body, { y: -14, width: SIZE.width, height: 360, spacing: 8 }),
  row,
}));
