/*
 * Builds the QQ sharing popup and returns its parts under the field names of `QQGameClubViewNode`.
 * The ladder gets a plain scroll area, whose `content` the view fills with rows by itself.
 */
import { button, heading, label, picture, popup, scrollArea } from "@/kit";
import { CLUB_WIDTH, qqItem, qqRow } from "./club.part";
import { QQGameClubViewNode } from "./QQGameClubViewNode";

const options = { title: "分享好礼", size: [610, 960] } as const;

export default popup(QQGameClubViewNode, options, (it, body) => {
  button(body, "分 享", { y: -400, click: () => it.onTouchBtn() });
  const title = picture(body, "", { y: 340 });
  label(title.node, { ...heading, text: "和好友一起\n守护高塔", x: -250, y: 30, align: "left" });
  return {
    title,
    firstViewNode: qqItem(body, { y: 172 }),
    content: scrollArea(body, { y: -126, width: CLUB_WIDTH, height: 432 }).content,
    itemPrefab: qqRow,
  };
});
