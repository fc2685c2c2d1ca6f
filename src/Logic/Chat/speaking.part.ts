import { fontSizes } from "@/art/style";
import { addClips, Clip, type Node, Sprite } from "@/engine";
import { button, caption, editBox, iconButton, label, panel, row, strong } from "@/kit";
import { emojiSelector } from "@/Logic/Fight/emojiSelector.part";
import type { ChatMainPage } from "./ChatMainPage";
import { ShrinkSupportArea } from "./ShrinkSupportArea";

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

const FOLD_SECONDS = 0.12;

const unfold = new Clip(FOLD_SECONDS, {
  ".": [
    { at: 0, scaleY: 0, opacity: 0 },
    { at: FOLD_SECONDS, scaleY: 1, opacity: 255 },
  ],
});

const fold = new Clip(
  FOLD_SECONDS,
  {
    ".": [
      { at: 0, scaleY: 1, opacity: 255 },
      { at: FOLD_SECONDS, scaleY: 0, opacity: 0 },
    ],
  },
  { events: { dealShrinkEvent: FOLD_SECONDS } },
);

/** To fights; they fold out above the line. */
export function invitations(it: ChatMainPage, window: Node, y: number) {
  const place = { y, width: 572, height: 112, anchor: [0.5, 0] } as const;
  const area = panel(window, { name: "node_expand_area", ...place });
  area.add(ShrinkSupportArea);
  const buttons = row(area, { y: 56, spacing: 12 });
  const size = { width: 172, height: 72, fontSize: fontSizes.text };
  return {
    node_expand_area: addClips(area, { support_expand_ani: unfold, support_shrink_ani: fold }),
    btn_friendly_match: button(buttons, "切磋邀请", {
      ...size,
      click: () => it.onClickFriendlyMatch(),
    }),
    btn_infiniteDefense: button(buttons, "合作邀请", {
      ...size,
      color: "green",
      click: () => it.onClickInfiniteDefense(),
    }),
    btn_raidPveBossInvite: button(buttons, "战役邀请", {
      ...size,
      color: "red",
      click: () => it.onClickRaidPveBossInvite(),
    }),
  };
}

/** Emotes to send. A touch beside them, on the page, closes them. */
export function picker(page: Node) {
  const selector = emojiSelector(page, { edges: { centerX: 0, bottom: 104 } });
  // A phrase would go out as an emote. What is left is no choice but a title.
  selector.toggle_TXTEmotion.node.active = false;
  const title = selector.toggle_Emotion.node.parent;
  if (title) title.x = 0;
  return selector;
}
