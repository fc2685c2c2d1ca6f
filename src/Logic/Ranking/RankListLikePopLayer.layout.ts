/*
 * Builds the popup of last season's best: a stage with three steps, a hint and two buttons.
 * `player` makes one `RankListLikeCell` for each step and ties its clicks to that cell, while the
 * lower buttons call the popup itself. Sizes and offsets come from the constants above, so a
 * change of `STAGE` or `HEIGHT` moves what hangs on them.
 */
import { fontSizes } from "@/art/style";
import { addNode, addPart, Button, type Node } from "@/engine";
import { button, heading, label, picture, popup, remark, row, strong } from "@/kit";
import { podiumStep } from "./podium.part";
import { RankListLikeCell } from "./RankListLikeCell";
import { RankListLikePopLayer, STEP } from "./RankListLikePopLayer";
import { score } from "./rankingRow.part";

const HEIGHT = 800;
const STAGE = { y: 44, width: 572, height: 560 } as const;

/** The first in the middle, the second at the left. */
const steps = [
  { x: 0, height: 268 },
  { x: -STEP, height: 226 },
  { x: STEP, height: 200 },
] as const;

/**
 * Heights count from the foot of the step: on the first one, 268 high, the name stands at 220 and
 * the cups at 184.
 */
function player(podium: Node, place: number, { x, height }: (typeof steps)[number]) {
  // 4 above the lower edge of the stage: 4 - 560 / 2 = -276.
  const foot = { x, y: 4 - STAGE.height / 2 };
  return addPart(podium, RankListLikeCell, foot, (it, root) => {
    const card_head = podiumStep(root, place, {
      width: 180,
      height,
      head: place === 1 ? 128 : 108,
    });
    // The cell itself sets no callback on the head, so the tap is taken by a button added here.
    card_head.node.add(Button).onClick = () => it.onClickHead();
    const cups = row(root, { y: height - 84, spacing: 4 });
    picture(cups, "ItemIcon/season_score", { width: 32, height: 32 });
    const like = { y: 48, width: 160, height: 72, click: () => it.onClick() };
    const btn_like = button(root, "", like);
    picture(btn_like.node, "fight/heart", { x: -46, y: 5, width: 40, height: 40 });
    return {
      card_head,
      lbl_name: label(root, { ...strong, y: height - 48, width: 160, height: 32 }),
      lbl_score: label(cups, score),
      lbl_gold: label(btn_like.node, { ...heading, x: 22, y: 5, fontSize: fontSizes.text }),
      btn_like,
    };
  });
}

export default popup(
  RankListLikePopLayer,
  { title: "赛季名人堂", size: [604, HEIGHT] },
  (it, body) => {
    const stage = picture(body, "ranking/stage", { ...STAGE, fit: "sliced" }).node;
    // A node of its own for the cells, so that the popup can shift them together. With two players
    // it moves by 92, which puts the steps at 0 and -184 evenly at 92 and -92.
    const podium = addNode(stage);
    const title = addNode(stage, { y: STAGE.height / 2 - 34, scale: 1.2 });
    // 66 above the popup's lower edge, -334; the hint stands 62 higher at -272, still below the
    // stage, which ends at 44 - 280 = -236.
    const foot = 66 - HEIGHT / 2;
    label(body, { ...remark, text: "每天可为每位强者点赞一次", y: foot + 62 });
    const choice = { y: foot, width: 240, height: 76, color: "blue" } as const;
    button(body, "结算奖励", { ...choice, x: -134, click: () => it.onClickPreview() });
    button(body, "排行榜", { ...choice, x: 134, click: () => it.onRankingList() });
    // The order of `steps` decides which place a cell gets, and it must match the order of the
    // lists in the answer, since `showPlayers` pairs them by index.
    return {
      lbl_title: label(title),
      podium,
      cells: steps.map((step, i) => player(podium, i + 1, step)),
    };
  },
);
