/*
 * Lays out the alliances' board: a prefab for its row, and a function that adds the board with its
 * list to a parent. The objects returned here are the parts that the components work with, so
 * their keys must match the components' fields. The row's button calls back into the row's own
 * component.
 */
import { addNode, addPart, Button, type Node, type NodeOptions, prefab, Sprite } from "@/engine";
import { label, list, picture, remark, strong } from "@/kit";
import { RankingAllianceTemplate } from "./RankingAllianceTemplate";
import { RankingListAlliancePfb } from "./RankingListAlliancePfb";
import { ROW_WIDTH, rankingPlace, score } from "./rankingRow.part";

const ROW = 104;

export const allianceRow = prefab(
  RankingListAlliancePfb,
  { width: ROW_WIDTH, height: ROW },
  (it, root) => {
    const place = rankingPlace(root);
    root.add(Button).onClick = () => it.onClickAllianceDetail();
    const line = { y: -20, align: "left" } as const;
    // A caption, with the label for its value 46 to the right; only the value is returned, as the
    // caption stays as it is. The level's caption is at -104 and its value at -58.
    const figure = (text: string, x: number) => {
      label(root, { ...strong, ...line, text, x, fontSize: 19 });
      return label(root, { ...strong, ...line, x: x + 46, fontSize: 19 });
    };
    // Icon and score hang on one node, so they can be moved or hidden together.
    const node_score = addNode(root, { x: 226 });
    picture(node_score, "ItemIcon/season_score", { y: 18, width: 40, height: 40 });
    return {
      place,
      spr_badge: addNode(root, { x: -158, width: 76, height: 76 }).add(Sprite),
      lbl_name: label(root, { ...strong, x: -104, y: 17, width: 250, height: 32, align: "left" }),
      lbl_level: figure("等级", -104),
      lbl_members: figure("成员", -10),
      node_score,
      lbl_score: label(node_score, { ...score, y: -20 }),
      lbl_phase: label(root, { ...score, x: 266, align: "right" }),
    };
  },
);

export const allianceBoard = (parent: Node, place: NodeOptions & { height: number }) =>
  addPart(parent, RankingAllianceTemplate, place, (_, root) => ({
    list: list(root, { width: ROW_WIDTH, height: place.height, spacing: 8 }),
    cell: allianceRow,
    lbl_empty: label(root, { ...remark, text: "还没有公会上榜" }),
  }));
