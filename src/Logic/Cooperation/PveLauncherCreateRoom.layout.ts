/*
 * Lays out the popup of a player who waits in a newly created room: the room number, the waiting
 * time, and buttons to share or dissolve the room. The builder returns the parts that the
 * component needs to reach; clicks go back to the component's methods.
 */
import { palette } from "@/art/style";
import { button, column, heading, inset, label, popup, remark, row, strong } from "@/kit";
import { PveLauncherCreateRoom } from "./PveLauncherCreateRoom";

/**
 * The red button at the bottom calls onClose too, so closing the popup and dissolving the room
 * take the same path.
 */
const close = (it: PveLauncherCreateRoom) => it.onClose();

export default popup(
  PveLauncherCreateRoom,
  { title: "创建房间", size: [560, 720], close },
  (it, body) => {
    const number = inset(body, { y: 192, width: 460, height: 148 });
    label(number, { ...heading, text: "房间号", y: 44, color: palette.softText });
    const hint = { ...remark, text: "其他玩家可以输入房间号加入游戏", y: 90, width: 460 };
    label(body, hint);
    const waiting = row(body, { y: 36, spacing: 12 });
    label(waiting, { ...strong, text: "等待中......" });
    // The column stacks the buttons, so none of them needs a position of its own.
    const buttons = column(body, { y: -166, spacing: 16 });
    const size = { width: 340, height: 84 };
    const click = () => it.onClickWechat();
    const btn_wechat = button(buttons, "分享至微信好友", { ...size, color: "green", click });
    button(buttons, "分享至聊天频道", {
      name: "btnShare",
      ...size,
      click: () => it.onClickShareTochat(),
    });
    button(buttons, "解散", {
      name: "btnDissolve",
      ...size,
      color: "red",
      click: () => it.onClose(),
    });
    return {
      lbl_room: label(number, { ...strong, y: -20, fontSize: 64, color: palette.highlight }),
      lbl_time: label(waiting, { ...heading, color: palette.highlight }),
      btn_wechat,
    };
  },
);
