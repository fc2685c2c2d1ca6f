import { fontSizes } from "@/art/style";
import { addClips, Clip, type Node, prefab } from "@/engine";
import {
  button,
  everywhere,
  iconButton,
  inset,
  label,
  list,
  panel,
  redDot,
  remark,
  ribbon,
  row,
  tab,
  tabBar,
} from "@/kit";
import { ShrinkSupportArea } from "@/Logic/Common/ShrinkSupportArea";
import { emojiSelector } from "@/Logic/Fight/emojiSelector.part";
import { ChatMainPage } from "./ChatMainPage";
import { messageCells } from "./cells/messageCells.part";
import { pfb_private_obj } from "./cells/partnerCell.part";
import { input, unread } from "./speaking.part";

const WIDTH = 608;
const HEIGHT = 1000;

export default prefab(ChatMainPage, { edges: everywhere }, (it, root) => {
  const window = panel(root, { name: "window", width: WIDTH, height: HEIGHT });
  const place = { y: -12, width: 560, height: 744 };
  inset(window, { y: -12, width: 580, height: 760 });
  const empty = { ...remark, y: 40, fontSize: fontSizes.text };
  return {
    // Room for a name.
    lbl_title: ribbon(window, "一二三四五六七", HEIGHT / 2 - 4),
    ...tabs(it, window),
    list_view: list(window, { ...place, spacing: 8 }),
    private_obj_view: list(window, { ...place, spacing: 8 }),
    lbl_no_chat_msg_tip: label(window, { ...empty, text: "暂无聊天消息", opacity: 0 }),
    lbl_no_private_obj: label(window, { ...empty, text: "暂无私聊对象", opacity: 0 }),
    ...unread(it, window, -364),
    ...input(it, window, 52 - HEIGHT / 2),
    ...invitations(it, window),
    node_emoji_selector: picker(window),
    ...messageCells,
    pfb_private_obj,
  };
});

function tabs(it: ChatMainPage, window: Node) {
  const y = HEIGHT / 2 - 82;
  const back = { name: "btn_back", x: -258, y, scale: [-1, 1], width: 48, height: 64 } as const;
  iconButton(window, "UI/arrow", { ...back, click: () => it.onClickBack() });
  const bar = tabBar(window, { y });
  const size = { width: 140 };
  const toggle_world = tab(bar, "世界", { ...size, click: () => it.onClickWorldChannel() });
  const toggle_private = tab(bar, "私聊", { ...size, click: () => it.onClickPrivateChannel() });
  return {
    toggle_world,
    toggle_private,
    toggle_alliance: tab(bar, "公会", { ...size, click: () => it.onClickAllianceChannel() }),
    node_private_red_tip: redDot(toggle_private.node, { x: 62, y: 26, active: false }).node,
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

function invitations(it: ChatMainPage, window: Node) {
  const place = { y: 96 - HEIGHT / 2, width: 572, height: 112, anchor: [0.5, 0] } as const;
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

function picker(window: Node) {
  const selector = emojiSelector(window, { x: WIDTH / 2, y: 236 });
  // A phrase would go out as an emote. What is left is no choice but a title.
  selector.toggle_TXTEmotion.node.active = false;
  const title = selector.toggle_Emotion.node.parent;
  if (title) title.x = 0;
  return selector;
}
