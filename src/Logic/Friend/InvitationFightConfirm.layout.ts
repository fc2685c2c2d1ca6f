import { addNode, type Node, prefab } from "@/engine";
import {
  bubble,
  button,
  cancelOr,
  checkBox,
  column,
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
const HEIGHT = 520;
/** The server cuts off what is longer. */
const LONGEST_TEXT = 200;

export default prefab(InvitationFightConfirm, { edges: everywhere }, (it, root) => {
  const window = panel(root, { name: "window", width: WIDTH, height: HEIGHT });
  iconButton(window, "UI/close", {
    name: "close",
    x: WIDTH / 2 - 16,
    y: HEIGHT / 2 - 16,
    click: () => it.onClickClosed(),
  });
  const options = column(window, { y: -38, spacing: 14 });
  const limit = levelLimit(it, options, window);
  const senior = option(options, "高级模式");
  cancelOr(it, window, 76 - HEIGHT / 2, "邀 请", { click: () => it.onClickConfirm() });
  return {
    // Room for what it is called.
    lbl_title: ribbon(window, "友谊比赛", HEIGHT / 2 - 4),
    edit_message: message(it, window),
    ...limit,
    node_senior: senior.line,
    btn_selectSenior: senior.toggle,
    lbl_senior: label(senior.line, remark),
  };
});

function message(it: InvitationFightConfirm, window: Node) {
  const box = editBox(window, {
    name: "edit_message",
    x: -34,
    y: 108,
    width: 436,
    height: 120,
    multiline: true,
    placeholder: "一起来战斗吧！",
    maxLength: LONGEST_TEXT,
  });
  const click = () => it.onClickClear();
  button(window, "清空", { x: 230, y: 108, width: 84, height: 68, color: "blue", click });
  return box;
}

/** A box to tick. */
function option(parent: Node, text: string) {
  const line = row(parent, { spacing: 12 });
  const toggle = checkBox(line);
  label(line, { text, bold: true });
  return { line, toggle };
}

function levelLimit(it: InvitationFightConfirm, options: Node, window: Node) {
  const { line, toggle } = option(options, "限制卡牌等级");
  iconButton(line, "UI/help", { width: 46, height: 50, click: () => it.onClickHelp() });
  const tip = bubble(window, { y: -70, width: 460, height: 110, z: 1 });
  const text = "对方卡组中每张卡牌的等级，都不能低于您卡组中等级最低的卡牌";
  label(addNode(tip, { y: -52 }), { ...remark, text, width: 410 });
  return { node_limit_card_lv: line, btn_select: toggle, node_detail_tip: tip };
}
