/*
 * Lays out the chat window: title, three channel tabs, the lists of messages and of private
 * partners, and the controls for writing. The returned object hands these parts and the cell
 * templates to `ChatMainPage`, and the helpers get `it` so that their controls can reach the page.
 */
import { fontSizes } from "@/art/style";
import { type Node, prefab } from "@/engine";
import {
  everywhere,
  iconButton,
  inset,
  label,
  list,
  panel,
  redDot,
  remark,
  ribbon,
  tab,
  tabBar,
} from "@/kit";
import { ChatMainPage } from "./ChatMainPage";
import { messageCells } from "./cells/messageCells.part";
import { pfb_private_obj } from "./cells/partnerCell.part";
import { input, invitations, picker, unread } from "./speaking.part";

const WIDTH = 608;
const HEIGHT = 1000;

export default prefab(ChatMainPage, { edges: everywhere }, (it, root) => {
  const window = panel(root, { name: "window", width: WIDTH, height: HEIGHT });
  // Shared by both lists, which therefore lie on top of each other.
  const place = { y: -12, width: 560, height: 744 };
  // Leaves a margin of 10 at the sides of the lists and 8 above and below.
  inset(window, { y: -12, width: 580, height: 760 });
  // Both notes made from this start with opacity 0: they are there, but unseen until the page
  // shows them.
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
    ...invitations(it, window, 96 - HEIGHT / 2),
    node_emoji_selector: picker(window),
    ...messageCells,
    pfb_private_obj,
  };
});

function tabs(it: ChatMainPage, window: Node) {
  // Measured from the middle of the window: 500 - 82 puts the row at 418, below the ribbon at 496.
  const y = HEIGHT / 2 - 82;
  // The negative scale mirrors the arrow, to point back.
  const back = { name: "btn_back", x: -258, y, scale: [-1, 1], width: 48, height: 64 } as const;
  iconButton(window, "UI/arrow", { ...back, click: () => it.onClickBack() });
  const bar = tabBar(window, { y });
  const size = { width: 140 };
  const toggle_world = tab(bar, "世界", { ...size, click: () => it.onClickWorldChannel() });
  const toggle_private = tab(bar, "私聊", { ...size, click: () => it.onClickPrivateChannel() });
  // The alliance tab is made here, after the other two, which makes it the third in the bar. The
  // red dot hangs on the private tab and starts hidden.
  return {
    toggle_world,
    toggle_private,
    toggle_alliance: tab(bar, "公会", { ...size, click: () => it.onClickAllianceChannel() }),
    node_private_red_tip: redDot(toggle_private.node, { x: 62, y: 26, active: false }).node,
  };
}
