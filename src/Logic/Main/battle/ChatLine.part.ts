/*
 * Builds the chat strip 142 above the page's bottom edge: a stretched background, a speech icon,
 * one press target on the strip itself, and the label and red dot that ChatLine takes as its
 * fields and fills.
 */
import { fontSizes } from "@/art/style";
import { addPart, Button, type Node } from "@/engine";
import { label, picture, redDot } from "@/kit";
import { ChatLine } from "./ChatLine";

export function addChatLine(page: Node): ChatLine {
  const place = { width: 620, height: 34, edges: { bottom: 142 } };
  return addPart(page, ChatLine, place, (it, root) => {
    picture(root, "UI/bar", { width: 620, height: 34, fit: "sliced" });
    picture(root, "Lobby/speech", { x: -286, width: 30, height: 26 });
    root.add(Button).onClick = () => it.onClickOpenChatPage();
    return {
      node_chat_red_tip: redDot(root, { x: 300, y: 10 }).node,
      lbl_new_chat_msg: label(root, {
        x: -262,
        width: 550,
        height: 28,
        align: "left",
        fontSize: fontSizes.small,
      }),
    };
  });
}
