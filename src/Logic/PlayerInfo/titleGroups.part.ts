/*
 * Builds the tree that TitleGroups works on: headed grids, four on the main content and the one
 * for activities on a node of its own, plus a prefab for a single title. The grids are handed over
 * empty, together with the prefab whose copies are to fill them.
 */
import { addNode, addPart, LayoutBox, type Node, type Prefab, prefab, Toggle } from "@/engine";
import { column, heading, inset, label, picture } from "@/kit";
import { BADGE_X, TitleCell } from "./TitleCell";
import { TitleGroups } from "./TitleGroups";

export const TITLES_WIDTH = 556;
const COLUMNS = 3;
const GAP = 8;
const HEIGHT = 60;
const BADGE_WIDTH = 128;

/** The groups stand on `content`, those won by activities apart on `activities`. */
export const titleGroups = (
  parent: Node,
  content: Node,
  activities: Node,
  cell: { canChoose: boolean },
): TitleGroups =>
  addPart(parent, TitleGroups, {}, () => ({
    fight_layout: group(content, "战斗称号"),
    level_layout: group(content, "等级称号"),
    fuhua_layout: group(content, "孵化称号"),
    taosha_layout: group(content, "逃杀称号"),
    act_layout: group(activities, "活动称号"),
    titlecell: titleCell(cell),
  }));

/** A heading with a list for titles below it. */
function group(content: Node, name: string): Node {
  const block = column(content, { width: TITLES_WIDTH, spacing: 8 });
  label(block, { ...heading, text: name });
  const list = addNode(block, { width: TITLES_WIDTH });
  list.add(LayoutBox).setStyle({ kind: "grid", columns: COLUMNS, spacing: GAP, align: "left" });
  return list;
}

/** `canChoose` leaves room for the mark. */
const titleCell = ({ canChoose }: { canChoose: boolean }): Prefab<TitleCell> => {
  // Three columns leave two gaps, so a title is (556 - 2 * 8) / 3 = 180 wide and a full row fills
  // the list exactly.
  const width = (TITLES_WIDTH - (COLUMNS - 1) * GAP) / COLUMNS;
  // With a mark the badge moves left: (128 - 180) / 2 + 6 = -20 puts its left edge 6 inside the
  // cell and its right edge at 44, clear of the tick's center at 180 / 2 - 22 = 68.
  const badge = canChoose ? (BADGE_WIDTH - width) / 2 + 6 : 0;
  return prefab(TitleCell, { width, height: HEIGHT }, (it, root) => {
    inset(root, { width, height: HEIGHT });
    const selecttog = addNode(root, { width, height: HEIGHT }).add(Toggle);
    selecttog.onClick = () => it.onToggleClick();
    selecttog.mark = picture(selecttog.node, "UI/item_tick", {
      x: width / 2 - 22,
      scale: 0.7,
    }).node;
    return {
      titleName: label(root, { x: badge - BADGE_X }),
      selecttog,
      spTime: picture(root, "fight/clock", { x: badge + 62, y: 16, z: 1, scale: 0.3 }).node,
    };
  });
};
