/*
 * Builds the prefab for one row of a ranking: rank, head, name and title, alliance and score on a
 * ground that can be tapped as a whole. Each call makes a prefab of its own for the given kind of
 * ranking.
 */
import { addNode, Button, type Prefab, prefab, Sprite } from "@/engine";
import { label } from "@/kit/label";
import { row } from "@/kit/lines";
import { picture } from "@/kit/picture";
import { playerCard } from "@/kit/playerCard";
import { amount, heading, remark } from "@/kit/texts";
import { CommonRankItem } from "./CommonRankItem";

const WIDTH = 590;
const HEIGHT = 116;

/** A player in a ranking; `itemType` says of which. */
export function commonRankItem(itemType = 0): Prefab<CommonRankItem> {
  return prefab(CommonRankItem, { width: WIDTH, height: HEIGHT }, (it, root) => {
    // Set while the row is built, so callers can read `itemType` from a new instance before they
    // fill it.
    it.itemType = itemType;
    root.add(Button).onClick = () => it.onClickOpenRoleSys();
    const ground = picture(root, "UI/inset", { fit: "sliced", width: WIDTH, height: HEIGHT });
    // Shared by the player's name and the alliance below it, so that both begin at the same x.
    const line = { x: -110, align: "left" } as const;
    const alliance = row(root, { x: line.x, y: -22, anchor: [0, 0.5], spacing: 6 });
    // The caption of the score ends at x = 190 and the number begins at 194, so the number grows
    // to the right, away from its caption.
    return {
      spr_rank_normalbag: ground,
      spr_rank_bg: addNode(root, { x: -246 }).add(Sprite),
      lbl_ranking_lv: label(root, { ...heading, x: -246, y: 4, width: 70, height: 44 }),
      node_player_head: playerCard(root, { x: -162, size: 88 }),
      lbl_player_name: label(root, { ...line, y: 24, width: 180, height: 36, bold: true }),
      lbl_player_title: label(root, { x: 120, y: 24 }),
      spr_alliance_badge: picture(alliance, "alliance/badge/0", { width: 38, height: 38 }),
      lbl_alliance_name: label(alliance, { ...remark, align: "left" }),
      lbTitle: label(root, { ...remark, text: "积分：", x: 190, y: -22, align: "right" }),
      lbscore: label(root, { ...amount, x: 194, y: -22, align: "left", width: 84, height: 32 }),
    };
  });
}
