/*
 * Builds the arena popup: the player's own standing at the top, a row of buttons, the list of
 * opponents, and a footer with the fights left and the refresh button. Clicks are wired to methods
 * of the component, and the widgets are returned under the field names ArenaContestViewNode
 * declares. Values that depend on data stay empty here until the component fills them.
 */
import { fontSizes, palette } from "@/art/style";
import {
  button,
  heading,
  iconButton,
  inset,
  label,
  list,
  playerCard,
  popup,
  redDot,
  row,
  strong,
} from "@/kit";
import { ArenaContestViewNode } from "./ArenaContestViewNode";
import { playerItem } from "./playerItem.part";
import { rewardFormat } from "./rewardFormat.part";

const WIDTH = 564;
const HEIGHT = 1060;

const caption = { ...strong, color: palette.softText, align: "left" } as const;

export default popup(
  ArenaContestViewNode,
  { title: "个人擂台赛", size: [600, HEIGHT] },
  (it, body) => {
    iconButton(body, "UI/help", { x: -258, y: 478, click: () => it.showArenaTip() });
    const own = inset(body, { y: 380, width: WIDTH, height: 124 });
    // Returns the row instead of the label, so that a value can be added right behind its caption.
    // The left anchor lets longer values grow to the right.
    const line = (text: string, x: number, y: number) => {
      const node = row(own, { x, y, anchor: [0, 0.5], spacing: 2 });
      label(node, { ...caption, text });
      return node;
    };
    const place = line("我的排名：", -158, 28);
    const points = line("积分：", -158, -28);
    const daily = line("日排名奖励：", 42, 28);
    const weekly = line("周排名奖励：", 42, -28);

    const doors = row(body, { y: 278, spacing: 6 });
    // Returns the node, because the shop and log buttons each carry a red dot.
    const door = (text: string, click: () => void) =>
      button(doors, text, { width: 108, height: 64, color: "blue", fontSize: 22, click }).node;
    door("排行榜", () => it.onBtnRank());
    door("排名奖励", () => it.onBtnShowReward());
    const shop = door("商店", () => it.obBtnShop());
    const log = door("日 志", () => it.onBtnLog());
    door("阵容防守", () => it.onBtnDefence());

    // Measured from the centre: 62 - 1060 / 2 = -468, which is 62 above the lower edge, so the
    // footer moves along with HEIGHT.
    const foot = 62 - HEIGHT / 2;
    const fights = row(body, { x: -270, y: foot, anchor: [0, 0.5], spacing: 4 });
    label(fights, { ...caption, text: "挑战次数：" });
    // Kept apart from the maximum, because setCnt colours only the number of fights left.
    const lbCnt = label(fights, heading);
    const lbmaxCnt = label(fights, heading);
    const buy = { width: 96, height: 60, color: "green", fontSize: fontSizes.text } as const;
    button(fights, "购买", { ...buy, click: () => it.onBtnBuyCnt() });
    const btnRefresh = button(body, "", {
      x: 182,
      y: foot,
      width: 190,
      height: 76,
      click: () => it.onBtnChangeList(),
    });
    return {
      head: playerCard(own, { x: -220, size: 92 }),
      lbrank: label(place, heading),
      lbArenaCoin: label(points, heading),
      dailyNode: rewardFormat(daily),
      weeklyNode: rewardFormat(weekly),
      listNode: list(body, { y: -76, width: WIDTH, height: 632, spacing: 8 }),
      rankPrefab: playerItem,
      lbCnt,
      lbmaxCnt,
      btnRefresh,
      lbRefresh: label(btnRefresh.node, { ...heading, fontSize: fontSizes.heading, y: 5 }),
      shopRed: redDot(shop, { x: 48, y: 28 }),
      logRed: redDot(log, { x: 48, y: 28 }),
    };
  },
);
