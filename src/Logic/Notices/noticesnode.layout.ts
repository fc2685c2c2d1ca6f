/*
 * Builds the popup that explains the game from a list of pages. Each page becomes a node of its
 * own with a framed picture, title, text and page number, laid over the others in the same place,
 * and `showpage` picks the one to be seen. The two arrows belong to the body and not to a page, so
 * they stay while pages change.
 */
import { palette } from "@/art/style";
import { addNode, type Node } from "@/engine";
import { heading, iconButton, inset, label, picture, popup } from "@/kit";
import { operator } from "@/Update/operator";
import { noticesnode } from "./noticesnode";

interface Page {
  readonly title: string;
  readonly icon: string;
  readonly text: string;
}

const pages: readonly Page[] = [
  {
    title: "【欢迎】",
    icon: "StartScene/tower_yellow",
    text: `欢迎来到${operator.gameName}！这里的英雄都是会打仗的积木：收集他们，组成卡组，在棋盘上召唤出来，守住身后的城门。`,
  },
  {
    title: "【召唤与合成】",
    icon: "StartScene/tower_blue",
    text: "花费能量召唤英雄，他会落在一个空格上。把两个相同的英雄叠在一起，就能合成更高一级的英雄。叠得越高，守得越牢。",
  },
  {
    title: "【卡组】",
    icon: "StartScene/tower_red",
    text: "一个卡组有五位英雄和一位领主。攒够相同的卡牌就能升级英雄；领主的技能要留到最危险的时候用。",
  },
  {
    title: "【两种战斗】",
    icon: "ItemIcon/box_magic",
    text: "对战中，双方要挡住同样的敌人，先失去全部红心的一方输掉比赛。合作中，你和队友一起守，坚持的波数越多，奖励越好。",
  },
];

export default popup(noticesnode, { title: "说明", size: [580, 680] }, (it, body) => {
  // `way` is -1 for left and 1 for right. It sets the side, x = -180 or 180, and as a scale it
  // mirrors the one arrow picture.
  const turn = (way: number, click: () => void) =>
    iconButton(body, "UI/arrow", { x: way * 180, y: -270, scale: [way, 1], click });
  // The number is counted from the list, "1 / 4" for the first, so another page needs only another
  // entry.
  return {
    pagevec: pages.map((page, i) => addPage(body, page, `${i + 1} / ${pages.length}`)),
    leftbtn: turn(-1, () => it.onLeft()),
    rightbtn: turn(1, () => it.onRight()),
  };
});

function addPage(body: Node, { title, icon, text }: Page, number: string): Node {
  const page = addNode(body);
  const field = inset(page, { y: 35, width: 510, height: 500 });
  picture(field, icon, { y: 120, width: 140, height: 210 });
  label(field, { ...heading, text: title, y: -20, color: palette.highlight });
  label(field, { text, y: -60, valign: "top", align: "center", width: 450, lineHeight: 36 });
  label(page, { text: number, y: -270, color: palette.softText });
  return page;
}
