/*
 * Lays out the question before a friend is deleted, with a red confirm button and a name label
 * that initData fills later.
 */
import { cancelOr, heading, label, popup } from "@/kit";
import { DeleteFriendConfirmPopLayer } from "./DeleteFriendConfirmPopLayer";

const options = { title: "删除好友", size: [560, 380] } as const;

export default popup(DeleteFriendConfirmPopLayer, options, (it, body) => {
  label(body, { text: "确定要和这位玩家解除好友关系吗？", y: 84 });
  cancelOr(it, body, -104, "删 除", { color: "red", click: () => it.onClickConfirm() });
  return { lbl_name: label(body, { ...heading, y: 24, width: 440, height: 40 }) };
});
