/*
 * Builds the page on which a friend's room number is typed in. The returned edit_room becomes the
 * field that the class reads when the button calls onClick.
 */
import { palette } from "@/art/style";
import { button, label, popup } from "@/kit";
import { PveLauncherJoinroom } from "./PveLauncherJoinroom";
import { roomNumber } from "./roomNumber.part";

export default popup(PveLauncherJoinroom, { title: "加入房间", size: [540, 420] }, (it, body) => {
  label(body, { text: "输入好友的房间号即可加入游戏", y: 100, color: palette.softText });
  button(body, "加入房间", { name: "btnJoin", y: -112, width: 260, click: () => it.onClick() });
  return { edit_room: roomNumber(body, { y: 14 }) };
});
