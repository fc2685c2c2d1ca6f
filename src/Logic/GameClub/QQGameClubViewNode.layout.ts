import { button, picture, popup, scrollArea } from "@/kit";
import { CLUB_WIDTH, qqItem, qqRow } from "./club.part";
import { QQGameClubViewNode } from "./QQGameClubViewNode";

const options = { title: "分享好礼", size: [610, 960] } as const;

export default popup(QQGameClubViewNode, options, (it, body) => {
  button(body, "分 享", { y: -400, click: () => it.onTouchBtn() });
  return {
    title: picture(body, "", { y: 350 }),
    firstViewNode: qqItem(body, { y: 204 }),
    content: scrollArea(body, { y: -106, width: CLUB_WIDTH, height: 470 }).content,
    itemPrefab: qqRow,
  };
});
