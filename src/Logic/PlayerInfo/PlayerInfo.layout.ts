/*
 * Builds the profile popup as a column of blocks and hands back the nodes that `PlayerInfo` fills
 * in. The keys of the returned objects are the field names of that class, so a key renamed here
 * has to be renamed there. Taps are passed to its methods, and whatever depends on whose profile
 * it is starts inactive until the record has come.
 */
import { palette } from "@/art/style";
import { addNode, Button, type Node, Sprite } from "@/engine";
import {
  amount,
  button,
  column,
  heading,
  iconButton,
  inset,
  label,
  picture,
  playerCard,
  popup,
  remark,
  row,
  strong,
} from "@/kit";
import { starsNode } from "@/kit/starsNode";
import { BLOCK_WIDTH, fightRecord, formation, season, seasonRecord } from "./blocks.part";
import { PlayerInfo } from "./PlayerInfo";

export default popup(PlayerInfo, { title: "玩家信息", size: [604] }, (it, body) => {
  // Each part gets this same column, so the order of the calls below is the order of the blocks.
  const blocks = column(body, { width: BLOCK_WIDTH, spacing: 10 });
  return {
    ...person(it, blocks),
    ...alliance(it, blocks),
    node_player_cur_season_model: season(blocks),
    node_player_history_season_model: seasonRecord(blocks),
    node_fight_record_model: fightRecord(blocks),
    node_player_formation_model: formation(blocks),
    ...actions(it, blocks),
  };
});

/** Who it is, and how high they stand. */
function person(it: PlayerInfo, blocks: Node) {
  const root = picture(blocks, "profile/banner").node;
  // The pencils start hidden, and `showButtons` turns them on for one's own profile. Their z of 2
  // puts them above the touch area of the head, which has 1.
  const edit = (x: number, y: number, click: () => void): Button =>
    iconButton(root, "UI/edit", { x, y, z: 2, width: 48, height: 52, active: false, click });

  // Shared by the card and its touch area so that they stay on top of each other. The pencil is
  // placed from it as well: -200 + 56 and 18 - 46 give (-144, -28).
  const head = { x: -200, y: 18 };
  const node_setHead = addNode(root, {
    ...head,
    width: 116,
    height: 116,
    z: 1,
    active: false,
  }).add(Button);
  node_setHead.onClick = () => it.onChangeLook();
  // The word is added here and the number in the returned object, so the word comes first in the
  // row. The cup and the score below work the same way.
  const level = row(root, { x: head.x, y: -76, spacing: 6 });
  label(level, { ...remark, text: "等级" });
  const node_title = addNode(root, { x: -24, y: 14, width: 190, height: 48, active: false });
  // The whole line takes the tap, on one's own profile too, where `onTitle` ignores it.
  node_title.on("touch-end", () => it.onTitle());
  const server = inset(root, { x: -24, y: -50, width: 190, height: 40, color: palette.rim });
  const cups = row(root, { x: 200, y: -78, spacing: 4 });
  picture(cups, "ItemIcon/season_score", { width: 30, height: 30 });
  return {
    node_role_card: playerCard(root, { ...head, size: 116 }),
    node_setHead,
    node_setHeadbtn: edit(head.x + 56, head.y - 46, () => it.onChangeLook()),
    lbl_role_level: label(level, strong),
    lbl_name: label(root, {
      ...heading,
      x: -118,
      y: 68,
      width: 190,
      height: 40,
      align: "left",
    }),
    btn_change_name: edit(98, 66, () => it.onChangeName()),
    node_title,
    lbl_title: label(node_title, { ...remark, x: -14, scale: 1.25 }),
    btn_change_title: edit(98, 12, () => it.onChangeLook()),
    lbl_server: label(server, { ...remark, width: 170, height: 26 }),
    node_rank_level_starsNode: starsNode(root, { x: 200, y: 44, size: 118 }),
    lbl_season_name: label(root, { ...strong, x: 200, y: -46 }),
    lbl_season_score: label(cups, amount),
  };
}

function alliance(it: PlayerInfo, blocks: Node) {
  const root = inset(blocks, { name: "node_alliance", width: BLOCK_WIDTH, height: 68 });
  // Takes taps without an alliance as well; `onAlliance` returns when there is no id.
  root.on("touch-end", () => it.onAlliance());
  const node_have_alliance = addNode(root, { active: false });
  const level = row(node_have_alliance, { x: 60, spacing: 6 });
  label(level, { ...remark, text: "等级" });
  // Anchored at its right edge, so a longer score grows to the left and the edge stays at 256.
  const score = row(node_have_alliance, { x: 256, anchor: [1, 0.5], spacing: 6 });
  picture(score, "ItemIcon/season_score", { width: 34, height: 34 });
  return {
    node_have_alliance,
    node_nothave_alliance: label(root, { ...remark, text: "暂无公会" }).node,
    spr_alliance_badge: addNode(node_have_alliance, { x: -238, width: 54, height: 54 }).add(Sprite),
    lbl_alliance_name: label(node_have_alliance, {
      ...strong,
      x: -200,
      width: 200,
      height: 34,
      align: "left",
    }),
    lblevel: label(level, strong),
    lbl_alliance_score: label(score, amount),
  };
}

/** What to do about somebody else. */
function actions(it: PlayerInfo, blocks: Node) {
  // Hidden as a whole until the record is shown, whatever the state of the single buttons in it.
  const root = row(blocks, { spacing: 12, active: false });
  // Three buttons of 176 and two gaps of 12 take 552 of the popup's width of 604.
  const place = { width: 176, height: 76, active: false };
  return {
    node_actions: root,
    btn_add_friend: button(root, "加好友", { ...place, click: () => it.onAddFriend() }),
    btn_private_chat: button(root, "私聊", {
      ...place,
      color: "blue",
      click: () => it.onPrivateChat(),
    }),
    btn_farm: button(root, "孵化基地", { ...place, color: "green", click: () => it.onFarm() }),
  };
}
