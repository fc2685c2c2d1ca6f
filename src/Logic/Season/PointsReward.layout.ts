/*
 * Builds the page of the season road: the ground, a list as large as the screen, a cover over it,
 * then the header and the buttons. These overlap, so the order of the calls matters. Clicks go to
 * SeasonPage, which is also handed the parts and the three kinds of cell.
 */
import { fontSizes, palette } from "@/art/style";
import { addNode, addPart, Button, InputBlocker, KeepsHeight, prefab, screen } from "@/engine";
import { caption, headline, iconButton, label, list, picture, strong } from "@/kit";
import { menuRoom } from "@/Logic/Utils/WechatGameUIAdapter";
import { SeasonPage } from "./SeasonPage";
import { SeasonRankInfoPanel } from "./SeasonRankInfoPanel";
import { arenaCell, qualifierCell, topCell } from "./seasonCells.part";

const HEADER = 150;
/** What the header has free above its title. */
const MARGIN = 20;

export default prefab(SeasonPage, {}, (page, root) => {
  const { width, height } = screen;
  root.setSize(width, height);
  root.add(KeepsHeight);
  // Menu room up to 20 costs nothing, while 50 makes the header 150 + 30 = 180 high. On a screen
  // 1200 high the middle of the lower part is then at 600 - 180 + 75 = 495.
  const headerHeight = HEADER + Math.max(0, menuRoom(height) - MARGIN);
  // The middle of its lower part, which a host's menu leaves free.
  const headerY = height / 2 - headerHeight + HEADER / 2;
  picture(root, "season/ground/1", { width, height, fit: "sliced" });
  // The road passes beneath the header. Its padding is 6 less than the header's height, so that no
  // gap shows between the two.
  const road = list(root, {
    width,
    height,
    spacing: 0,
    headPadding: headerHeight - 6,
  });
  // The same picture as the ground, so the page looks empty while the cover hides the road.
  const cover = picture(root, "season/ground/1", { width, height, fit: "sliced" });
  cover.node.add(InputBlocker);
  const header = addPart(
    root,
    SeasonRankInfoPanel,
    { y: headerY, width, height: HEADER },
    (_, bar) => {
      // Reaches from the bar's lower edge up to the top of the screen. With a header of 180 its
      // middle is 15 above the bar's, so the lower edge stays at 15 - 90 = -75, that of the bar.
      picture(bar, "season/background", {
        y: (headerHeight - HEADER) / 2,
        fit: "sliced",
        width,
        height: headerHeight,
      });
      label(bar, { ...headline, text: "赛季之路", y: 24 });
      const line = { ...strong, y: -34, fontSize: fontSizes.text };
      return {
        // Beside the way to the hall.
        lbl_next_grade: label(bar, { ...line, color: palette.highlight, width: 268, height: 36 }),
        lbl_season_name: label(bar, { ...line, x: -12, align: "right" }),
        lbl_countdown: label(bar, { ...line, x: 12, align: "left", color: palette.highlight }),
      };
    },
  );
  const corner = { y: headerY + 20 };
  iconButton(root, "UI/help", { ...corner, x: -268, click: () => page.onClickDetail() });
  iconButton(root, "UI/close", {
    ...corner,
    name: "btn_closed",
    x: 268,
    click: () => page.onClickClosed(),
  });
  // Both arrows share this place and this click and differ in their angle, so shown together they
  // would cover each other.
  const arrow = { x: 260, y: 100 - height / 2, click: () => page.showPlayer() };
  const btn_hall = iconButton(root, "ranking/hall", {
    ...corner,
    x: -172,
    width: 76,
    height: 76,
    click: () => page.onClickHall(),
  });
  label(btn_hall.node, { ...caption, text: "名人堂", y: -42 });
  // Has no picture of its own: a bare touch area, switched off at first.
  const guide = addNode(root, { x: -30, width: 110, height: 110, active: false });
  guide.add(Button).onClick = () => page.onClickGuide();
  return {
    header,
    list: road,
    cover,
    arenaCell,
    qualifierCell,
    topCell,
    btn_up: iconButton(root, "UI/arrow", { ...arrow, angle: 90 }),
    btn_down: iconButton(root, "UI/arrow", { ...arrow, angle: -90 }),
    node_fixed_center: addNode(root),
    node_guide: guide,
    btn_hall,
    dot_likes: picture(btn_hall.node, "UI/red_dot", { x: 34, y: 34, active: false }).node,
  };
});
