/*
 * Lays out the page for playing with a friend: a text, the box for the senior mode, and buttons to
 * create a room, join one or open the list of friends. PveLauncherWithFriend gets back the parts
 * that differ between a raid and a plain fight.
 */
import { palette } from "@/art/style";
import { button, checkBox, column, iconButton, label, popup } from "@/kit";
import { PveLauncherWithFriend } from "./PveLauncherWithFriend";

export default popup(
  PveLauncherWithFriend,
  { title: "与好友一起", size: [540, 640] },
  (it, body) => {
    const help = iconButton(body, "UI/help", { x: -218, y: 252, click: () => it.onClickHelp() });
    const btn_select = checkBox(body, { y: 84, text: { text: "是否开启高级模式", bold: true } });
    const buttons = column(body, { y: -116, spacing: 18 });
    const size = { width: 300, height: 88 };
    button(buttons, "创建房间", { name: "btnCreate", ...size, click: () => it.onClickCreate() });
    button(buttons, "加入房间", {
      name: "btnToJoin",
      ...size,
      color: "green",
      click: () => it.onClickJoin(),
    });
    button(buttons, "邀请好友", {
      name: "btnFriends",
      ...size,
      color: "blue",
      click: () => it.onFriendList(),
    });
    // The page writes to the text and switches the two nodes as soon as it loads, so none of these
    // may be missing. node_senior is the node of btn_select itself: hiding one hides the other.
    return {
      lbl_tip: label(body, { y: 176, width: 400, height: 110, color: palette.softText }),
      node_senior: btn_select.node,
      btn_select,
      btn_help: help.node,
    };
  },
);
