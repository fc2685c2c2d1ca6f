/*
 * Builds the popup of the damage ranking and the prefab of its rows. What each builder returns has
 * the names of the component's public fields, which is how WorldBoss_DamageRankView and
 * WorldBoss_DamageRank_Item get their nodes, so a name changed on one side must change on the
 * other.
 */
import { fontSizes, palette } from "@/art/style";
import { addNode, Button, prefab, Sprite } from "@/engine";
import {
  amount,
  heading,
  inset,
  label,
  list,
  picture,
  playerCard,
  popup,
  remark,
  row,
} from "@/kit";
import { WorldBoss_DamageRank_Item } from "./WorldBoss_DamageRank_Item";
import { WorldBoss_DamageRankView } from "./WorldBoss_DamageRankView";

const WIDTH = 562;
const ROW = 122;

const fighter = prefab(WorldBoss_DamageRank_Item, { width: WIDTH, height: ROW }, (it, root) => {
  root.add(Button).onClick = () => it.onClickOpenRoleSys();
  inset(root, { width: WIDTH, height: ROW });
  // The card is 84 wide around x -156 and so ends at -114; the texts start 8 beyond that.
  const left = { x: -106, align: "left" } as const;
  const alliance = row(root, { x: left.x, y: -4, anchor: [0, 0.5], spacing: 6 });
  // Anchored at its right end, 16 inside the edge at 281, so a longer count grows to the left.
  const kills = row(root, { x: WIDTH / 2 - 16, y: 32, anchor: [1, 0.5], spacing: 4 });
  return {
    spr_rank_bg: addNode(root, { x: -238 }).add(Sprite),
    lbl_ranking_lv: label(root, { ...heading, x: -238, y: 4, width: 70, height: 44 }),
    node_player_head: playerCard(root, { x: -156, size: 84 }),
    lbl_player_name: label(root, { ...left, y: 32, width: 190, height: 34, bold: true }),
    lbl_player_title: label(root, { x: 130, y: 32, fontSize: fontSizes.small }),
    spr_alliance_badge: picture(alliance, "alliance/badge/0", { width: 32, height: 32 }),
    lbl_alliance_name: label(alliance, { ...remark, align: "left" }),
    lbl_Damage: label(root, { ...amount, ...left, y: -38, fontSize: fontSizes.small }),
    killIcon: picture(kills, "worldboss/kill", { width: 36, height: 36 }).node,
    lbWinCount: label(kills, { bold: true, color: palette.highlight }),
    lbChallengeCount: label(root, { ...remark, x: WIDTH / 2 - 16, y: -38, align: "right" }),
  };
});

/**
 * The empty tip starts inactive, and the view switches it on when there is nothing to list.
 */
export default popup(
  WorldBoss_DamageRankView,
  { title: "伤害排行", size: [600, 900] },
  (_, body) => ({
    list: list(body, { y: -24, width: WIDTH, height: 790, spacing: 8 }),
    cell: fighter,
    lbl_empty_tip: label(body, { ...remark, text: "还没有人挑战首领", active: false }).node,
  }),
);
