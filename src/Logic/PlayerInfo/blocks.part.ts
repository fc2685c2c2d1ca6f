/*
 * Builds the blocks of a player's profile, each a part of the same width with a ground behind it.
 * Every builder creates the nodes and returns them under the field names of its model, which
 * addPart ties to them; the model's initData fills them in later. Much starts inactive here and is
 * switched on by the models, so a new node needs its starting state chosen with initData in mind.
 */
import { fontSizes } from "@/art/style";
import { addNode, addPart, type Label, type Node, Sprite } from "@/engine";
import { button, caption, inset, label, picture, playerCard, remark, row, strong } from "@/kit";
import { lordPanel } from "@/Logic/Common/portraits/lordPanel.part";
import { PlayerInfoFightRecordModel } from "./PlayerInfoFightRecordModel";
import { PlayerInfoFormationModel } from "./PlayerInfoFormationModel";
import { PlayerInfoSeasonModel } from "./PlayerInfoSeasonModel";
import { PlayerInfoSeasonRecordModel } from "./PlayerInfoSeasonRecordModel";

export const BLOCK_WIDTH = 560;

const ground = (root: Node): Node => inset(root, { width: root.width, height: root.height });

/** A value above what it says. */
function figure(parent: Node, text: string, x: number, y: number): Label {
  // Only the value's label is returned, since the words below never change. A figure at y 32 has
  // its value at 46 and its words at 16.
  label(parent, { ...remark, text, x, y: y - 16 });
  return label(parent, { ...strong, x, y: y + 14, width: 176, height: 32 });
}

export const season = (blocks: Node): PlayerInfoSeasonModel =>
  addPart(blocks, PlayerInfoSeasonModel, { width: BLOCK_WIDTH, height: 76 }, (_, root) => {
    ground(root);
    // This node, the lock, both tips and both figures start hidden. The model shows those that
    // apply once it finds a rank for the score; without one, just the ground is seen.
    const node_spine = addNode(root, { x: -234, active: false });
    picture(node_spine, "quality/golden/rays", { scale: 0.27, opacity: 170 });
    picture(node_spine, "ItemIcon/season_score", { width: 52, height: 52 });
    const tip = { ...remark, x: -196, align: "left", active: false } as const;
    // A node for each figure lets the model hide the value and its words together.
    const node_max_score = addNode(root, { active: false });
    const node_season_over = addNode(root, { active: false });
    return {
      node_spine,
      node_badge_icon: picture(root, "UI/lock", { x: -220, y: -16, scale: 0.6, active: false })
        .node,
      lbl_tips_arrive_quailifer: label(root, { ...tip, text: "赛季排位" }),
      lbl_tips_unreach_quailifer: label(root, { ...tip, text: "晋级宗师后开启赛季排位" }),
      node_max_score,
      lbl_max_score: figure(node_max_score, "本季最高", 20, 0),
      node_season_over,
      lbl_over_time: figure(node_season_over, "距离结束", 180, 0),
    };
  });

export const seasonRecord = (blocks: Node): PlayerInfoSeasonRecordModel => {
  // The block itself starts hidden, and its model never switches it on, so that is left to whoever
  // fills it.
  const place = { width: BLOCK_WIDTH, height: 76, active: false };
  return addPart(blocks, PlayerInfoSeasonRecordModel, place, (_, root) => {
    ground(root);
    // Both halves are built alike around x: the badge 90 to the left, the score 10 to the right.
    // For -110 that gives -200 and -100.
    const side = (text: string, x: number) => {
      const placeholder = picture(root, "season/star_place", { x: x - 90 }).node;
      const badge = addNode(root, { x: x - 90, y: 2, width: 80, height: 64 }).add(Sprite);
      // The badge lies over the placeholder; showRank shows the one and hides the other.
      badge.node.active = false;
      const grade = label(root, { ...caption, x: x - 90, y: -26 });
      return { placeholder, badge, grade, score: figure(root, text, x + 10, 0) };
    };
    const last = side("上赛季", -110);
    const best = side("历史最高", 160);
    return {
      node_spine_history: last.placeholder,
      spr_badge_icon_history: last.badge,
      lbl_history_rank_lv: last.grade,
      lbl_history_score: last.score,
      node_spine_max: best.placeholder,
      spr_badge_icon_max: best.badge,
      lbl_history_max_rank_lv: best.grade,
      lbl_max_score: best.score,
    };
  });
};

export const fightRecord = (blocks: Node): PlayerInfoFightRecordModel =>
  addPart(blocks, PlayerInfoFightRecordModel, { width: BLOCK_WIDTH, height: 138 }, (_, root) => {
    ground(root);
    // Columns 184 apart leave a gap of 8 between values 176 wide, and the outer ones end at 272,
    // within the block's half width of 280.
    const [left, middle, right] = [-184, 0, 184];
    const [above, below] = [32, -32];
    return {
      lbl_fight_win_cnt: figure(root, "胜利场次", left, above),
      lbl_fight_win_rate: figure(root, "胜率", middle, above),
      lbl_support_cnt: figure(root, "连胜", right, above),
      lbl_own_card_cnt: figure(root, "拥有卡牌", left, below),
      lbl_defend_max_cnt: figure(root, "合作最高波次", middle, below),
      lbl_killboss_Num: figure(root, "击败世界首领", right, below),
    };
  });

export const formation = (blocks: Node): PlayerInfoFormationModel =>
  addPart(blocks, PlayerInfoFormationModel, { width: BLOCK_WIDTH, height: 232 }, (it, root) => {
    ground(root);
    // The second line is centered, with the button or without.
    const lines = [54, -54].map((y) => row(root, { x: 84, y, spacing: 16 }));
    const card = (line: Node) => playerCard(line, { size: 98 });
    // Three cards stand in the upper line and two in the lower, before the button. Their order in
    // node_card decides which card of the deck each one shows.
    const [upper, lower] = lines as [Node, Node];
    return {
      node_devil_info_panel: lordPanel(root, { x: -188, y: -12, size: 158 }),
      node_card: [upper, upper, upper, lower, lower].map(card),
      btn_copy_formation: button(lower, "复制", {
        width: 112,
        height: 80,
        color: "blue",
        fontSize: fontSizes.text,
        active: false,
        // The button stays hidden until initData shows it, so a tap finds the deck already stored.
        click: () => it.onCopy(),
      }),
    };
  });
