import { fontSizes } from "@/art/style";
import { addNode, addPart, Button, type Node, Sprite } from "@/engine";
import { figure, inset, label, list, picture, remark, row } from "@/kit";
import { rankingPlayer, score } from "@/Logic/Ranking/rankingRow.part";
import { NeighbourFace } from "./NeighbourFace";

export const ROW = { width: 580, height: 112 } as const;

/** Fills a row, but for the last 190 at its right. */
export const neighbourFace = (parent: Node): NeighbourFace =>
  addPart(parent, NeighbourFace, ROW, (it, root) => {
    inset(root, ROW);
    root.add(Button).onClick = () => it.checkRole();
    const grade = addNode(root, { x: 52, y: 14, width: 64, height: 64 });
    const cups = row(root, { x: 52, y: -36, spacing: 2 });
    picture(cups, "ItemIcon/season_score", { width: 28, height: 28 });
    return {
      player: rankingPlayer(root, { x: -236, head: 76 }),
      spr_grade: grade.add(Sprite),
      spr_grade_number: addNode(grade, { y: -22, width: 26, height: 26 }).add(Sprite),
      lbl_season_score: label(cups, { ...score, fontSize: 22 }),
    };
  });

/** At the top of a window, `y` above its middle. */
export function street(body: Node, y: number): Node {
  const { node } = picture(body, "farm/bg/neighbours", { y });
  for (const [i, x] of [-76, -26, 28, 78].entries()) {
    const place = { x, y: -34 - 12 * (i % 2), scale: 0.72 };
    figure(node, "spine/farm/sprite/default_one", place).play("idle", true);
  }
  return node;
}

/** Fills a window, but for what stands above and below. `empty`: the text without any rows. */
export const neighbourList = (body: Node, place: { y: number; height: number }, empty = "") => ({
  list: list(body, { ...place, width: ROW.width, spacing: 8 }),
  lbempty: label(body, {
    ...remark,
    y: place.y,
    fontSize: fontSizes.text,
    text: empty,
    active: false,
  }),
});
