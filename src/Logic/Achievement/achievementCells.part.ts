/*
 * Defines the two cells of the achievements pop-up: a row of the board, which wraps the common
 * ranking row at a smaller scale, and a step with its item, track, bar and target. The step's
 * button covers the whole cell.
 */
import { palette } from "@/art/style";
import { addPart, Button, ProgressBar, prefab } from "@/engine";
import { caption, label, picture, simpleItem } from "@/kit";
import { commonRankItem } from "@/Logic/Common/portraits/CommonRankItem.part";
import { AchievementRankItem } from "./AchievementRankItem";
import { AchievementRewardItem, BAR_LENGTH } from "./AchievementRewardItem";

const player = commonRankItem();
/** Smaller than in a ranking of its own, to fit in the pop-up. */
const SCALE = 0.95;

export const achievementRankItem = prefab(AchievementRankItem, {}, (_, root) => {
  const row = player.instantiate();
  row.node.setScale(SCALE);
  // Scaling the row leaves its own width and height as they were, so the cell takes the scaled
  // size: 400 would become 380.
  root.setSize(SCALE * row.node.width, SCALE * row.node.height);
  root.addChild(row.node);
  return { player: row };
});

export const achievementRewardItem = prefab(
  AchievementRewardItem,
  { width: BAR_LENGTH, height: 150 },
  (it, root) => {
    const button = root.add(Button);
    button.greysOut = false;
    button.onClick = () => it.onClickReward();
    // Anchored at the left edge, x = -52, so that a bar cut to half its length ends in the middle
    // of the cell.
    const place = { x: -BAR_LENGTH / 2, y: -30, anchor: [0, 0.5] } as const;
    const way = picture(root, "UI/popImg", { ...place, height: 22, color: palette.ink }).node;
    return {
      item: simpleItem(root, { size: 84, y: 30, touchable: false }),
      way,
      bar: addPart(root, ProgressBar, { ...place, width: BAR_LENGTH }, (_, bar) => ({
        bar: picture(bar, "season/road", { anchor: [0, 0.5], width: BAR_LENGTH, height: 14 }),
      })),
      target: label(root, { ...caption, y: -58, width: BAR_LENGTH - 8, height: 28 }),
    };
  },
);
