/*
 * Lays out the server picker: tabs for the groups on the left, the servers of the chosen group on
 * the right. The two prefabs for a tab and a row are handed to LoginSelectServerViewNode, which
 * makes the tabs itself and leaves the rows to the list.
 */
import { fontSizes, palette } from "@/art/style";
import { addNode, InputBlocker, Label, type Node, prefab, ToggleGroup } from "@/engine";
import { inset, label, list, picture, popup, scrollArea, tab } from "@/kit";
import { LoginSelectServerItem } from "./LoginSelectServerItem";
import { LoginSelectServerToggle } from "./LoginSelectServerToggle";
import { LoginSelectServerViewNode } from "./LoginSelectServerViewNode";

const group = prefab(LoginSelectServerToggle, { width: 150, height: 64 }, (_, root) => {
  // The text stays empty here, as `setInfo` writes the group's name into all labels found below
  // the tab.
  const toggle = tab(root, "", { width: 150 });
  return { toggle, lbTxt: toggle.node.getAllBelow(Label) };
});

const server = prefab(LoginSelectServerItem, { width: 360, height: 96 }, (it, root) => {
  const row = inset(root, { width: 360, height: 96 });
  row.add(InputBlocker);
  row.on("touch-end", () => it.onClickItem());
  // Both text marks stand in the same corner. That works because a row shows a mark only when its
  // single `tag` equals that mark's flag.
  const mark = (text: string, color: string) =>
    label(row, {
      text,
      color,
      x: 165,
      y: 24,
      align: "right",
      fontSize: fontSizes.small,
      bold: true,
    }).node;
  const quiet = { fontSize: fontSizes.small, color: palette.softText, y: -22 };
  // Name and level hang on one node, so that a single switch swaps them for `lbnoRole`, which
  // starts at the same place. The name is 108 wide from -160 and so ends at -52, just before the
  // level at -50.
  const role = addNode(row);
  const time = addNode(row);
  return {
    lbserverName: label(row, { x: -160, y: 20, align: "left", bold: true }),
    roleNode: role,
    lbroleName: label(role, { ...quiet, x: -160, align: "left", width: 108, height: 30 }),
    lblv: label(role, { ...quiet, x: -50, align: "left" }),
    lbnoRole: label(row, { ...quiet, x: -160, align: "left", text: "暂无角色" }),
    timeNode: time,
    lbtime: label(time, { ...quiet, x: 165, align: "right", width: 150, height: 30 }),
    xuanfu_zuijin: mark("最近", palette.highlight),
    xuanfu_xin: mark("新服", palette.good),
    xuanfu_wo: picture(row, "UI/check_mark", { x: 20, y: 20, scale: 0.7 }).node,
  };
});

export default popup(
  LoginSelectServerViewNode,
  { title: "选择服务器", size: [600, 620] },
  (_, body) => ({
    togNode: addGroups(body),
    togPrefab: group,
    scrollView: list(body, { x: 90, y: -15, width: 370, height: 510 }),
    itemPrefab: server,
  }),
);

function addGroups(body: Node): Node {
  const { content } = scrollArea(body, { x: -195, y: -15, width: 160, height: 510 });
  content.add(ToggleGroup);
  // The tabs have to go into the content, which is what scrolls, and not into the area around it.
  return content;
}
