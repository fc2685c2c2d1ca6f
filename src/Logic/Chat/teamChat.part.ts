/*
 * Builds the chat window as a part under the given parent and hands its nodes to ChatMainPage
 * under the field names in the returned object. The page goes into the unread and input helpers
 * too, and what they return is spread into that same object. The page starts inactive, and closing
 * is left to the caller's callback.
 */
import { addClips, addNode, addPart, type Node, type NodeOptions } from "@/engine";
import { iconButton, inset, label, list, panel, remark } from "@/kit";
import { emojiSelector } from "@/Logic/Fight/emojiSelector.part";
import { ChatMainPage } from "./ChatMainPage";
import { messageCells } from "./cells/messageCells.part";
import { input, unread } from "./speaking.part";

const WIDTH = 612;
const HEIGHT = 400;

interface TeamChatOptions extends NodeOptions {
  close: () => void;
}

/** The chat of two who fight together, closed. It stays for the next time. */
export function teamChat(parent: Node, { close, ...place }: TeamChatOptions): ChatMainPage {
  const size = { width: WIDTH, height: HEIGHT };
  // The place is spread last, so whatever the caller gives wins over these defaults.
  return addPart(parent, ChatMainPage, { active: false, ...size, ...place }, (it, root) => {
    const window = panel(root, size);
    inset(window, { y: 42, width: 584, height: 286 });
    // Measured from the centre: 612 by 400 gives x 286 and y 186.
    const corner = { x: WIDTH / 2 - 20, y: HEIGHT / 2 - 14, z: 2 };
    return {
      btn_close: iconButton(window, "UI/close", { name: "btn_close", ...corner, click: close }),
      list_view: list(window, { y: 42, width: 560, height: 270, spacing: 8 }),
      lbl_no_chat_msg_tip: label(window, { ...remark, y: 50, text: "暂无聊天消息", opacity: 0 }),
      ...unread(it, window, -74),
      ...input(it, window, 52 - HEIGHT / 2),
      // Nobody else can be invited here.
      node_expand_area: addClips(addNode(window), {}),
      node_emoji_selector: emojiSelector(window, { x: WIDTH / 2, y: 236 }),
      ...messageCells,
    };
  });
}
