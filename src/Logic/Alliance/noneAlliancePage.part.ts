/*
 * Builds the page that offers alliances to join: a titled sheet with a list and a row of three
 * buttons beneath it. It only lays things out; taps go to NoneAlliancePagePfb, which gets the list
 * and the row builder from the returned object. The page starts inactive, so somebody else has to
 * switch it on.
 */
import { Align, addNode, addPart, type Node, type NodeOptions } from "@/engine";
import { button, everywhere, list, panel, ribbon, row } from "@/kit";
import { allianceRow, ROW_WIDTH } from "./allianceRow.part";
import { NoneAlliancePagePfb } from "./NoneAlliancePagePfb";

/** Above the list, for the title; and beneath it, for the buttons. */
const HEAD = 64;
const FOOT = 116;

/** `edges`: of the sheet that it stands on. */
export function noneAlliancePage(parent: Node, edges: NodeOptions["edges"]): NoneAlliancePagePfb {
  return addPart(parent, NoneAlliancePagePfb, { edges: everywhere, active: false }, (it, root) => {
    const sheet = panel(root, { name: "sheet", edges });
    ribbon(addNode(sheet, { edges: { top: 0 }, z: 1 }), "加入公会", -4);
    const list_view = list(sheet, { width: ROW_WIDTH, height: 100, spacing: 8 });
    // The height of 100 is only a start: held at both ends, the list fills what HEAD and FOOT
    // leave.
    list_view.node.add(Align).edges = { centerX: 0, top: HEAD, bottom: FOOT };
    // Half of FOOT is 58, so buttons 84 high keep 16 free above and below.
    const buttons = row(addNode(sheet, { edges: { bottom: FOOT / 2 } }), { spacing: 12 });
    const size = { width: 184, height: 84 };
    button(buttons, "换一批", { ...size, color: "blue", click: () => it.onClickRefresh() });
    button(buttons, "搜索", { ...size, color: "blue", click: () => it.onBtnSearch() });
    button(buttons, "创建公会", { ...size, name: "btn_create", click: () => it.onBtnCreate() });
    // The builder itself is handed over, not a row made by it.
    return { list_view, pfb_alliance_info_bar: allianceRow };
  });
}
