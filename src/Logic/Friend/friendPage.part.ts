/*
 * Builds the friend page: a sheet with a title, a count and buttons at its head, the list below,
 * the card of an invitation and the menu for a tapped row. The parts become the fields of
 * FriendPagePfb, which fills and switches them. Page, card and menu start inactive, so the caller
 * has to activate the page.
 */
import { fontSizes } from "@/art/style";
import { Align, addNode, addPart, type Node, type NodeOptions } from "@/engine";
import {
  button,
  everywhere,
  heading,
  label,
  list,
  panel,
  redDot,
  remark,
  ribbon,
  row,
} from "@/kit";
import { FriendPagePfb } from "./FriendPagePfb";
import { friendFightInvitation } from "./friendFightInvitation.part";
import { friendRow, ROW_WIDTH } from "./friendRow.part";
import { friendSetPanel } from "./friendSetPanel.part";

/** Above the list, for the buttons. */
const HEAD = 130;

/** `edges`: of the sheet that it stands on. */
export function friendPage(parent: Node, edges: NodeOptions["edges"]): FriendPagePfb {
  return addPart(parent, FriendPagePfb, { edges: everywhere, active: false }, (it, root) => {
    const sheet = panel(root, { name: "sheet", edges });
    const head = addNode(sheet, { edges: { top: 0 }, z: 1 });
    ribbon(head, "好友", -4);
    const list_view = list(sheet, { width: ROW_WIDTH, height: 100, spacing: 8 });
    // Held at the top and at the bottom, so the list follows the height of the sheet and not the
    // 100 given above.
    list_view.node.add(Align).edges = { centerX: 0, top: HEAD, bottom: 20 };
    const empty = "还没有好友，搜索名字添加一位吧";
    return {
      list_view,
      row: friendRow,
      lbl_empty_tip: label(sheet, { ...remark, fontSize: fontSizes.text, text: empty }),
      lbl_friend_count: label(head, { ...heading, x: -284, y: -86, align: "left" }),
      ...buttons(it, head),
      node_fight_invitation: friendFightInvitation(sheet, {
        edges: { top: HEAD - 4, centerX: 0 },
        z: 1,
        active: false,
      }),
      node_set_panel: friendSetPanel(root),
    };
  });
}

/**
 * Makes the everyday buttons and the pair for confirming a deletion. Both rows stand in the same
 * place, so only one may be shown at a time.
 */
function buttons(it: FriendPagePfb, head: Node) {
  // Anchored at the right end, so a row grows to the left. The three everyday buttons take 140 +
  // 140 + 100 and two gaps of 8, which is 396, and reach from 292 back to -104.
  const place = { x: 292, y: -86, anchor: [1, 0.5], spacing: 8 } as const;
  const size = { width: 140, height: 68, fontSize: fontSizes.text };
  const node_buttons = row(head, place);
  button(node_buttons, "添加好友", { ...size, click: () => it.onClickAdd() });
  const btn_apply = button(node_buttons, "好友申请", {
    ...size,
    color: "blue",
    click: () => it.onClickApply(),
  });
  button(node_buttons, "删除", {
    ...size,
    width: 100,
    color: "red",
    click: () => it.onClickDelete(),
  });
  const node_delete_buttons = row(head, place);
  button(node_delete_buttons, "确认删除", {
    ...size,
    color: "red",
    click: () => it.onDeleteConfirm(),
  });
  button(node_delete_buttons, "取消", {
    ...size,
    color: "blue",
    click: () => it.onDeleteCancel(),
  });
  // The dot hangs from its button. With half the size being 70 by 34, 62 and 28 put it just inside
  // the corner.
  return {
    node_buttons,
    node_delete_buttons,
    btn_apply,
    spr_apply_reddot: redDot(btn_apply.node, { x: 62, y: 28, z: 1 }),
  };
}
