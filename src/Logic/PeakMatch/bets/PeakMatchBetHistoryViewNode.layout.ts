/*
 * Lays out the betting record: column headings, the list, a remark at the foot and a line for when
 * there are no bets. Headings and cells take their x from the same four constants, so a column
 * moves as a whole. The row is a prefab that the view passes on to the list.
 */
import { prefab } from "@/engine";
import { amount, caption, label, list, picture, popup, remark, row, strong } from "@/kit";
import { PeakMatchBetHistoryItem } from "./PeakMatchBetHistoryItem";
import { PeakMatchBetHistoryViewNode } from "./PeakMatchBetHistoryViewNode";

const WIDTH = 564;
const HEIGHT = 860;
const ROW = 72;

/** Where the columns stand. */
const [ROUND, NAME, RESULT, COINS] = [-214, -54, 114, 222] as const;

const bet = prefab(PeakMatchBetHistoryItem, { width: WIDTH, height: ROW }, (_, root) => {
  const ty_tk_2 = picture(root, "UI/inset", { width: WIDTH, height: ROW, fit: "sliced" });
  // The row keeps the coin beside its amount, whose text varies between `--` and a number.
  const coins = row(root, { x: COINS, spacing: 4 });
  picture(coins, "ItemIcon/peak_coin", { width: 34, height: 34 });
  return {
    ty_tk_2,
    lbTopType: label(root, { x: ROUND, width: 126, height: 30 }),
    lbname: label(root, { ...strong, x: NAME, width: 186, height: 30 }),
    lbresult: label(root, { x: RESULT }),
    lbcoin: label(coins, amount),
  };
});

const options = { title: "竞猜记录", size: [600, HEIGHT] } as const;

export default popup(PeakMatchBetHistoryViewNode, options, (_, body) => {
  const top = HEIGHT / 2;
  for (const [text, x] of [
    ["场次", ROUND],
    ["名字", NAME],
    ["结果", RESULT],
    ["收益", COINS],
  ] as const)
    label(body, { ...caption, text, x, y: top - 76 });
  label(body, { ...remark, text: "竞猜收益将在每轮赛程结束后通过邮件发放", y: 40 - top });
  // The list is 860 - 168 = 692 high around -18, so it reaches from 328 down to -364. That fits
  // between the headings at 430 - 76 = 354 and the remark at 40 - 430 = -390.
  return {
    listNode: list(body, { y: -18, width: WIDTH, height: HEIGHT - 168, spacing: 8 }),
    rankPrefab: bet,
    lbempty: label(body, { ...remark, text: "还没有竞猜记录" }).node,
  };
});
