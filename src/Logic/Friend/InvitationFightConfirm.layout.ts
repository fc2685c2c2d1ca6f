/*
 * Builds the dialog that confirms an invitation to a fight, with the rows for all kinds of fight
 * stacked in one window. The nodes returned become the fields of InvitationFightConfirm, whose
 * setFightType then switches rows on and off and fills in the texts. Taps go straight to the
 * component's handlers.
 */
import { addNode, LayoutBox, type Node, prefab } from "@/engine";
import {
  bubble,
  button,
  cancelOr,
  checkBox,
  editBox,
  everywhere,
  iconButton,
  label,
  panel,
  remark,
  ribbon,
  row,
} from "@/kit";
import { InvitationFightConfirm } from "./InvitationFightConfirm";

const WIDTH = 580;
const PADDING = { left: 20, right: 20, top: 60, bottom: 40 };
/** The server cuts off what is longer. */
const LONGEST_TEXT = 200;

export default prefab(InvitationFightConfirm, { edges: everywhere }, (it, root) => {
  // As high as what each kind of fight needs.
  const window = panel(root, { name: "window" });
  window.add(LayoutBox).setStyle({ kind: "column", spacing: 26, padding: PADDING });
  // 580 less 20 on either side leaves 540.
  const head = addNode(window, { width: WIDTH - PADDING.left - PADDING.right });
  // Comes to 274 and 44: 16 in from half the width, and 16 less than the padding at the top.
  const corner = { x: WIDTH / 2 - 16, y: PADDING.top - 16 };
  iconButton(head, "UI/close", { name: "close", ...corner, click: () => it.onClickClosed() });
  // An object literal is evaluated from top to bottom, so this order is also the order in which
  // the rows join the column. The buttons are added afterwards and end it.
  const parts = {
    // Room for what it is called.
    lbl_title: ribbon(head, "友谊比赛", PADDING.top - 4),
    ...message(it, window),
    ...levelLimit(it, window),
    ...senior(window),
    lbl_raid: label(window, { text: "先选择首领的难度，再发出邀请" }),
  };
  cancelOr(it, window, 0, "邀 请", { click: () => it.onClickConfirm() });
  return parts;
});

function message(it: InvitationFightConfirm, window: Node) {
  const node_message = row(window, { spacing: 14 });
  const edit_message = editBox(node_message, {
    name: "edit_message",
    width: 426,
    height: 120,
    multiline: true,
    placeholder: "一起来战斗吧！",
    maxLength: LONGEST_TEXT,
  });
  const size = { width: 84, height: 68 };
  button(node_message, "清空", { ...size, color: "blue", click: () => it.onClickClear() });
  return { node_message, edit_message };
}

function senior(window: Node) {
  const btn_selectSenior = checkBox(window, { text: { text: "高级模式", bold: true } });
  const { node } = btn_selectSenior;
  // The label stays without a text of its own here, as what the mode does depends on the kind of
  // fight.
  return { node_senior: node, btn_selectSenior, lbl_senior: label(node, remark) };
}

function levelLimit(it: InvitationFightConfirm, window: Node) {
  const btn_select = checkBox(window, { text: { text: "限制卡牌等级", bold: true } });
  const size = { width: 46, height: 50 };
  // Help and its bubble hang from the check box, so hiding node_limit_card_lv hides them as well.
  const help = iconButton(btn_select.node, "UI/help", { ...size, click: () => it.onClickHelp() });
  const tip = bubble(help.node, { x: -110, y: 142, width: 460, height: 110 });
  const text = "对方卡组中每张卡牌的等级，都不能低于您卡组中等级最低的卡牌";
  label(addNode(tip, { y: -52 }), { ...remark, text, width: 410 });
  return { node_limit_card_lv: btn_select.node, btn_select, node_detail_tip: tip };
}
