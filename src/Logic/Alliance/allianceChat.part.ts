/*
 * Builds the chat page for use within the alliance's window. Messages fill a box above, and the
 * foot below holds what is needed for writing. The parts shared with other chat come from
 * `speaking.part` and `messageCells`, and are spread into the fields of `ChatMainPage`.
 */
import { Align, addNode, prefab } from "@/engine";
import { everywhere, inset, label, list, remark } from "@/kit";
import { ChatMainPage } from "@/Logic/Chat/ChatMainPage";
import { messageCells } from "@/Logic/Chat/cells/messageCells.part";
import { input, invitations, picker, unread } from "@/Logic/Chat/speaking.part";
import { ROW_WIDTH } from "./allianceRow.part";

/** The line in which the player writes. */
const LINE = 96;

/** The alliance's channel, as a part of its own page. */
export const allianceChat = prefab(ChatMainPage, { edges: everywhere }, (it, root) => {
  const box = inset(root, { edges: { centerX: 0, top: 0, bottom: LINE }, width: ROW_WIDTH });
  const list_view = list(box, { width: ROW_WIDTH - 24, height: 100, spacing: 8 });
  // Tied to top and bottom, the list follows the height of its box.
  list_view.node.add(Align).edges = { centerX: 0, top: 8, bottom: 8 };
  const foot = addNode(root, { edges: { bottom: 0 } });
  return {
    list_view,
    lbl_no_chat_msg_tip: label(box, { ...remark, text: "暂无聊天消息", opacity: 0 }),
    ...unread(it, foot, LINE + 28),
    ...input(it, foot, LINE / 2),
    ...invitations(it, foot, LINE - 4),
    node_emoji_selector: picker(root),
    ...messageCells,
  };
});
