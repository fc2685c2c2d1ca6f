/*
 * Lays out the search popup: a field with its clear and search buttons in one row, and the found
 * alliances below. The returned parts become the fields of `SearchAlliancePfb`, whose methods the
 * buttons call.
 */
import { button, editBox, iconButton, list, popup } from "@/kit";
import { LONGEST_NAME } from "./alliance.rules";
import { allianceRow, ROW_WIDTH } from "./allianceRow.part";
import { SearchAlliancePfb } from "./SearchAlliancePfb";

const HEIGHT = 820;

export default popup(SearchAlliancePfb, { title: "搜索公会", size: [612, HEIGHT] }, (it, body) => {
  // 410 - 92 = 318, shared by field and buttons to keep them in one row.
  const y = HEIGHT / 2 - 92;
  button(body, "搜索", {
    name: "btn_search",
    x: 206,
    y,
    width: 150,
    click: () => it.onClickSearch(),
  });
  return {
    edit_alliance_name: editBox(body, {
      x: -84,
      y,
      width: 400,
      height: 76,
      placeholder: "请输入公会名称",
      maxLength: LONGEST_NAME,
    }),
    btn_clear: iconButton(body, "UI/close", {
      x: 86,
      y,
      scale: 0.6,
      click: () => it.onClickClearEditBox(),
    }),
    alliance_list_view: list(body, { y: -58, width: ROW_WIDTH, height: HEIGHT - 176, spacing: 8 }),
    pfb_alliance_info_bar: allianceRow,
  };
});
