/*
 * Builds the notice board as a prefab: a close button, three tabs, and a sheet with one scroll
 * area for each tab. Tabs, pages and columns come from one list in one order, so a single index
 * finds all three, and a tab hands that index to `choose`. The returned object fills the fields of
 * the component, with the two prefabs from which its lines are made.
 */
import { palette } from "@/art/style";
import { InputBlocker, LayoutBox, prefab, Sprite } from "@/engine";
import {
  button,
  everywhere,
  iconButton,
  label,
  picture,
  redDot,
  ribbon,
  richText,
  scrollArea,
  tab,
  tabBar,
} from "@/kit";
import { ToggleType } from "./ManagerNotice";
import { NoticeContentPfb } from "./NoticeContentPfb";
import { NoticeImgPfb } from "./NoticeImgPfb";
import { NoticePopLayer } from "./NoticePopLayer";

const BOARD = { width: 600, height: 900 };
const SHEET = { y: 4, width: 540, height: 590 };
const PAGE = { y: -10, width: 484, height: 510, spacing: 14 };

const lineOfText = prefab(NoticeContentPfb, {}, (_, root) => {
  root.add(LayoutBox);
  return { text: richText(root, { width: PAGE.width, align: "left", color: palette.ink }) };
});

const lineWithPicture = prefab(NoticeImgPfb, {}, (_, root) => ({ picture: root.add(Sprite) }));

export default prefab(NoticePopLayer, { edges: everywhere }, (it, root) => {
  const board = picture(root, "UI/notice_board", { ...BOARD, fit: "sliced" }).node;
  board.add(InputBlocker);
  const close = () => it.onClickClosed();
  const top = BOARD.height / 2;
  iconButton(board, "UI/close", { name: "close", x: 284, y: top - 16, z: 2, click: close });
  // The bar is as far above the middle as the lower button is below it: 450 - 98 = 352, and there
  // 98 - 450 = -352.
  const bar = tabBar(board, { y: top - 98 });
  const toggles = ["活动", "公告", "更新"].map((text, type) =>
    tab(bar, text, { click: () => it.choose(type) }),
  );
  const sheet = picture(board, "UI/notice_sheet", { ...SHEET, fit: "sliced" }).node;
  const pages = toggles.map(() => scrollArea(sheet, PAGE));
  // `fill` destroys these labels with the column's other children. Only the middle tab says that
  // it is loading; the others say at once that there is nothing.
  for (const [type, { content }] of pages.entries())
    label(content, {
      ...empty,
      text: type === ToggleType.ToggleType_Middle ? "加载中" : "暂无公告",
    });
  button(board, "知道了", { y: 98 - top, width: 200, click: close });
  return {
    lbl_title: ribbon(board, "公告", top - 4),
    toggles,
    pages: pages.map(({ node }) => node),
    columns: pages.map(({ content }) => content),
    node_left_red_dot: redDot(toggles[0]!.node, { x: 70, y: 22, z: 1, active: false }).node,
    pfb_content: lineOfText,
    pfb_img: lineWithPicture,
  };
});

/** Until there are lines. */
const empty = { width: PAGE.width, height: PAGE.height, color: palette.ink };
