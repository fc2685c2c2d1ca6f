/*
 * Builds the alliance's window: a sheet with a ribbon and a tab bar, and below them one page for
 * each tab. Each tab is tied to its page and red dot in `it.tabs`, through which
 * `NewAlliance_layer` reaches them. The pages for chat and members are built here, the others come
 * from parts of their own. Building goes in steps, one page at a time, and the window starts
 * hidden.
 */
import { fontSizes } from "@/art/style";
import {
  Align,
  addLargePart,
  addNode,
  addPart,
  type Node,
  type NodeOptions,
  Sprite,
  type Steps,
} from "@/engine";
import {
  amount,
  button,
  everywhere,
  headline,
  inset,
  label,
  list,
  panel,
  progressBar,
  redDot,
  remark,
  ribbon,
  row,
  tab,
  tabBar,
} from "@/kit";
import { AllianceDataCacheManager, NewAllianceTog } from "./AllianceDataCacheManager";
import { allianceChat } from "./allianceChat.part";
import { ROW_WIDTH } from "./allianceRow.part";
import { boxPage } from "./boxes/boxPage.part";
import { hotspringPage } from "./hotspring/hotspringPage.part";
import { memberRow } from "./memberRow.part";
import { NewAlliance_chatNode } from "./NewAlliance_chatNode";
import { type AlliancePage, type AllianceTab, NewAlliance_layer } from "./NewAlliance_layer";
import { NewAlliance_managerBtn } from "./NewAlliance_managerBtn";
import { NewAlliance_playersNode } from "./NewAlliance_playersNode";
import { shopPage } from "./shop/shopPage.part";
import { studyPage } from "./study/studyPage.part";

/** Above the pages, for the tabs. */
const HEAD = 116;
/**
 * Six tabs take 534, which leaves them within the width of a row.
 */
const TAB = 89;
/** Of the alliance's own card. */
const CARD = 208;

/** `edges`: of the sheet that it stands on. */
export function allianceWindow(
  parent: Node,
  edges: NodeOptions["edges"],
): Steps<NewAlliance_layer> {
  const options = { edges: everywhere, active: false };
  return addLargePart(parent, NewAlliance_layer, options, function* (it, root) {
    const sheet = panel(root, { name: "sheet", edges });
    // Raised by `z`, so that the pages added to the sheet later don't cover ribbon and tabs.
    const head = addNode(sheet, { edges: { top: 0 }, z: 1 });
    ribbon(head, "我的公会", -4);
    const bar = tabBar(head, { y: -78 });
    const place = { left: 0, right: 0, top: HEAD, bottom: 12 };
    // Makes a tab's button with its red dot, and joins them to a page that has been built already.
    const tabOf = (type: NewAllianceTog, text: string, page: AlliancePage): AllianceTab => {
      const toggle = tab(bar, text, { width: TAB, click: () => it.onSelectTog(type) });
      return { type, toggle, page, dot: redDot(toggle.node, { x: TAB / 2 - 12, y: 26 }) };
    };
    // The order here is the order in the bar and in `it.tabs`.
    const pages = [
      [NewAllianceTog.chat, "公会", chatNode],
      [NewAllianceTog.players, "成员", playersNode],
      [NewAllianceTog.shop, "商店", shopPage],
      [NewAllianceTog.box, "宝箱", boxPage],
      [NewAllianceTog.hotspring, "温泉", hotspringPage],
      [NewAllianceTog.study, "研究", studyPage],
    ] as const;
    for (const [type, text, page] of pages) {
      it.tabs.push(tabOf(type, text, page(sheet, place)));
      // Hands control back after each page, so that the whole window need not be built in one go.
      yield;
    }
    // Nothing to assign, as the tabs were pushed into the part directly.
    return {};
  });
}

function chatNode(sheet: Node, edges: NodeOptions["edges"]): NewAlliance_chatNode {
  return addPart(sheet, NewAlliance_chatNode, { edges }, (it, root) => {
    // Its menu unfolds over the chat.
    const card = inset(addNode(root, { edges: { top: 0 }, z: 1 }), {
      y: -CARD / 2,
      width: ROW_WIDTH,
      height: CARD,
    });
    const left = { x: -146, align: "left" } as const;
    // Anchored at its left end, in line with the name above and the description below.
    const line = row(card, { x: left.x, y: 31, anchor: [0, 0.5], spacing: 10 });
    label(line, { ...remark, text: "等级" });
    const small = { x: 222, width: 112, height: 56, fontSize: fontSizes.small } as const;
    button(card, "管理", {
      ...small,
      name: "btn_guanli",
      y: 66,
      color: "blue",
      click: () => it.onBtnGuanli(),
    });
    const donate = button(card, "捐献", {
      ...small,
      name: "btn_donate",
      x: -218,
      y: -62,
      height: 50,
      color: "green",
      // Goes straight to the cache manager, while the button for managing goes through the page
      // itself.
      click: () => AllianceDataCacheManager.getInstance().showAllianceDonate(),
    });
    const exp = progressBar(card, { x: 4, y: -3, width: 300, height: 30 });
    // Begins 8 below the card and takes the rest of the page.
    const chat = addNode(root, { edges: { left: 0, right: 0, top: CARD + 8, bottom: 0 } });
    // The chat is handed over as a prefab next to an empty node, so none of it is built at this
    // point.
    return {
      allianceIcon: addNode(card, { x: -218, y: 34, width: 96, height: 96 }).add(Sprite),
      lb_name: label(card, { ...headline, ...left, y: 71 }),
      lb_level: label(line, amount),
      lb_players: label(line, remark),
      ProgressBar_exp: exp,
      lb_exp: label(exp.node, { fontSize: 18, bold: true }),
      lb_des: label(card, { ...remark, ...left, y: -60, width: 300, height: 78 }),
      donateRed: redDot(donate.node, { x: 50, y: 20 }),
      alliChatNode: chat,
      chatPage: allianceChat,
      buttonTip: menu(card, it),
      newAlliance_managerBtn: managerButtons(card),
    };
  });
}

/** For all members. */
function menu(card: Node, it: NewAlliance_chatNode): Node {
  // Starts hidden, and its `z` lifts it above the card's other parts when it unfolds.
  const tip = panel(card, { active: false, x: 200, y: -72, z: 5, width: 190, height: 250 });
  // Buttons of 66 stand 74 apart, which leaves gaps of 8.
  const size = { width: 160, height: 66, fontSize: fontSizes.text, color: "blue" } as const;
  button(tip, "查找公会", { ...size, y: 74, click: () => it.onBtnChaZhao() });
  button(tip, "公会规则", { ...size, click: () => it.onBtnGuiZe() });
  button(tip, "退出公会", {
    ...size,
    name: "btn_exit",
    y: -74,
    color: "red",
    click: () => it.onBtnTuiChu(),
  });
  return tip;
}

function managerButtons(card: Node): NewAlliance_managerBtn {
  // Set at y 2, its buttons come to 2 and -62 on the card. With the one for managing at 66, they
  // form a column in steps of 64.
  return addPart(card, NewAlliance_managerBtn, { x: 222, y: 2 }, (it, root) => {
    const small = { width: 112, height: 52, fontSize: fontSizes.small } as const;
    const apply = button(root, "申请", {
      ...small,
      name: "btn_apply",
      y: -64,
      color: "green",
      click: () => it.onClickApply(),
    });
    // The background is the button's own sprite, and of the red dot the node is passed, not the
    // component.
    return {
      btn_set: button(root, "设置", { ...small, name: "btn_set", click: () => it.onClickSet() }),
      btn_apply: apply,
      spr_btn_apply_bg: apply.node.get(Sprite)!,
      spr_apply_reddot: redDot(apply.node, { x: 52, y: 22 }).node,
    };
  });
}

function playersNode(sheet: Node, edges: NodeOptions["edges"]): NewAlliance_playersNode {
  // Starts hidden, unlike the chat page, which has the first tab.
  return addPart(sheet, NewAlliance_playersNode, { edges, active: false }, (it, root) => {
    const head = addNode(root, { edges: { top: 0 } });
    const total = row(head, { x: -280, y: -34, anchor: [0, 0.5], spacing: 8 });
    label(total, { text: "总积分" });
    // Made without a text, because `lbsort` below is the label that changes with the order.
    const sort = button(head, "", {
      name: "btn_sort",
      x: 196,
      y: -34,
      width: 180,
      height: 62,
      color: "blue",
      click: () => it.onBtnSort(),
    });
    const m_sv_list = list(root, { width: ROW_WIDTH, height: 100, spacing: 8 });
    // Leaves 74 above for the total and the sort button, whose lower edge is at 34 + 31 = 65.
    m_sv_list.node.add(Align).edges = { centerX: 0, top: 74, bottom: 4 };
    return {
      m_sv_list,
      itemCell: memberRow,
      lbsort: label(sort.node, { y: 4, bold: true }),
      lbAllScore: label(total, amount),
    };
  });
}
