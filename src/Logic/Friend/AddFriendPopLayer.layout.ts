/*
 * Lays out the dialog that asks for a player's name, with one edit box of at most 16 characters
 * and a confirm button.
 */
import { cancelOr, editBox, popup } from "@/kit";
import { AddFriendPopLayer } from "./AddFriendPopLayer";

export default popup(AddFriendPopLayer, { title: "添加好友", size: [560, 360] }, (it, body) => {
  cancelOr(it, body, -92, "确 定", { click: () => it.onClickConfirm() });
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
