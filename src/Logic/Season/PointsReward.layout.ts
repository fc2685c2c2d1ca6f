import { fontSizes, palette } from "@/art/style";
import { addNode, addPart, Button, prefab, screen } from "@/engine";
import { caption, headline, iconButton, label, list, picture, strong } from "@/kit";
import { keepBelowMenu } from "@/Logic/Utils/WechatGameUIAdapter";
import { SeasonPage } from "./SeasonPage";
import { SeasonRankInfoPanel } from "./SeasonRankInfoPanel";
import { arenaCell, qualifierCell, topCell } from "./seasonCells.part";

const HEADER = 150;
export default prefab(SeasonPage, {}, (page, root) => {
  const { width, height } = screen;
  root.setSize(width, height);
  picture(root, "season/ground/1", { width, height, fit: "sliced" });
  const road = list(root, {
    width,
    height,
    spacing: 0,
    headPadding: HEADER - 6,
  });
  const header = addPart(
    root,
    SeasonRankInfoPanel,
    { y: height / 2 - HEADER / 2, width, height: HEADER },
    (_, bar) => {
      picture(bar, "season/background", { fit: "sliced", width, height: HEADER });
      label(bar, { ...headline, text: "赛季之路", y: 24 });
      const line = { ...strong, y: -34, fontSize: fontSizes.text };
      return {
        lbl_next_grade: label(bar, { ...line, color: palette.highlight }),
        lbl_season_name: label(bar, { ...line, x: -12, align: "right" }),
        lbl_countdown: label(bar, { ...line, x: 12, align: "left", color: palette.highlight }),
      };
    },
  );
  const corner = { y: header.node.y + 20 };
  iconButton(root, "UI/help", { ...corner, x: -268, click: () => page.onClickDetail() });
  const close = iconButton(root, "UI/close", {
    ...corner,
    name: "btn_closed",
    x: 268,
    click: () => page.onClickClosed(),
  });
  keepBelowMenu(close.node);
  const arrow = { x: 260, y: 100 - height / 2, click: () => page.showPlayer() };
  const btn_hall = iconButton(root, "ranking/hall", {
    ...corner,
    x: -172,
    width: 76,
    height: 76,
    click: () => page.onClickHall(),
  });
  label(btn_hall.node, { ...caption, text: "名人堂", y: -42 });
  const guide = addNode(root, { x: -30, width: 110, height: 110 });
  guide.add(Button).onClick = () => page.onClickGuide();
  return {
    header,
    list: road,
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
