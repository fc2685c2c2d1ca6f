import { button, editBox, popup, row } from "@/kit";
import { AddFriendPopLayer } from "./AddFriendPopLayer";

export default popup(AddFriendPopLayer, { title: "添加好友", size: [560, 360] }, (it, body) => {
  const buttons = row(body, { y: -92, spacing: 40 });
  button(buttons, "取 消", { color: "blue", click: () => it.onClickClosed() });
  button(buttons, "确 定", { name: "btn_confirm", click: () => it.onClickConfirm() });
  return {
    edit_name: editBox(body, {
      name: "edit_name",
      y: 40,
      width: 440,
      height: 80,
      placeholder: "请输入玩家名字",
      maxLength: 16,
    }),
  };
});
