/*
 * Builds the pop-up with friends and followed players, and the row prefab its list uses. The
 * objects returned here carry the names of the fields that FarmFriendViewNode and FarmFriendItem
 * declare without a value, so renaming one means renaming both. Clicks are passed to the methods
 * of those classes.
 */
import { Button, type Node, prefab } from "@/engine";
import {
  amount,
  button,
  caption,
  inset,
  label,
  picture,
  popup,
  remark,
  row,
  strong,
  tab,
  tabBar,
} from "@/kit";
import { FarmFriendItem } from "./FarmFriendItem";
import { FarmFriendViewNode } from "./FarmFriendViewNode";
import { neighbourFace, neighbourList, ROW, street } from "./neighbours.part";

const friend = prefab(FarmFriendItem, ROW, (it, root) => {
  const face = neighbourFace(root);
  const visit = { name: "visit", x: 228, width: 100, height: 70, click: () => it.onFarm() };
  button(root, "拜访", visit);
  const nc_tbzhuaqu = picture(root, "farm/button/pickable", { x: 134, width: 68, height: 68 }).node;
  return { face, nc_tbzhuaqu };
});

/** Leads to where more sprites can be found. */
function pickUps(it: FarmFriendViewNode, place: Node) {
  // The whole field is the button, not just the arrow. The two labels stand side by side and are
  // filled as count and limit, such as 3 and /10.
  const field = inset(place, { y: 54, width: 240, height: 46 });
  field.add(Button).onClick = () => it.onPickUps();
  const line = row(field, { spacing: 2 });
  label(line, { ...strong, text: "今日已捡：" });
  const parts = { lbcount0: label(line, amount), lbcount1: label(line, strong) };
  picture(field, "UI/arrow", { x: 112, scale: 0.5 });
  return parts;
}

export default popup(FarmFriendViewNode, { title: "好友", size: [620, 1064] }, (it, body) => {
  // The first tab starts checked, and the view reads its page from that alone: whenever tog1 isn't
  // checked, it is the followed players' page.
  const tabs = tabBar(body, { x: -290, y: 276, anchor: [0, 0.5] });
  const page = (text: string, checked: boolean) =>
    tab(tabs, text, { width: 140, checked, click: () => it.onToggle() });
  const filter = { x: 220, y: 276, width: 140, height: 64, color: "blue" } as const;
  // Holds three labels in a line: what is counted, how many there are and the limit. The view
  // fills them.
  const count = row(body, { y: -494 });
  return {
    ...pickUps(it, street(body, 404)),
    tog1: page("好友", true),
    tog2: page("关注", false),
    lbType: label(button(body, "", { ...filter, click: () => it.onClick() }).node, {
      ...strong,
      text: "全部",
      y: 5,
    }),
    lbpagedes: label(body, { ...remark, y: 222 }),
    ...neighbourList(body, { y: -136, height: 680 }),
    itemPrefab: friend,
    lbpagetype: label(count, caption),
    lbcur: label(count, amount),
    lbtotal: label(count, caption),
  };
});
