import { type Node, Sprite } from "@/engine";
import { button, caption, editBox, iconButton, label, row, strong } from "@/kit";
import type { ChatMainPage } from "./ChatMainPage";

/* What every chat page has, wherever it stands. */

/** The server cuts off what is longer. */
const LONGEST_TEXT = 200;

/** Leads to what was said since the player scrolled up. */
export function unread(it: ChatMainPage, window: Node, y: number) {
  const place = { y, width: 250, height: 48 };
  const badge = iconButton(window, "UI/tab_on", {
    ...place,
    click: () => it.onClickWatchUnReadMsg(),
  });
  const words = row(badge.node, { spacing: 6 });
  label(words, { ...caption, text: "未读消息" });
  const lbl_unread_msg = label(words, caption);
  label(words, { ...caption, text: "条" });
  return { node_unread_msg: badge.node, lbl_unread_msg };
}

/** The line in which the player writes, and its buttons. */
export function input(it: ChatMainPage, window: Node, y: number) {
  const line = row(window, { y, spacing: 8 });
  const icon = { width: 64, height: 64 };
  const btn_open = iconButton(line, "Lobby/add", {
    ...icon,
    click: () => it.onClickExpandSupportPage(),
  });
  const btn_emotion = iconButton(line, "fight/emotes", {
    ...icon,
    click: () => it.onClickEmotionSelector(),
  });
  const editbox_chat = editBox(line, {
    width: 292,
    placeholder: "请输入内容",
    maxLength: LONGEST_TEXT,
  });
  editbox_chat.node.on("editing-ended", () => it.onEditBoxEnd());
  const btn_send = button(line, "", {
    width: 124,
    height: 68,
    click: () => it.onClickSendNormalTextMsg(),
  });
  const node_cd_layout = row(btn_send.node, { y: 4 });
  const lbl_cd = label(node_cd_layout, strong);
  label(node_cd_layout, { ...strong, text: "秒" });
  return {
    btn_open,
    btn_emotion,
    editbox_chat,
    btn_send,
    spr_send_bg: btn_send.node.get(Sprite)!,
    lbl_send: label(btn_send.node, { ...strong, text: "发送", y: 4 }),
    node_cd_layout,
    lbl_cd,
  };
}
