/*
 * Builds the festival popup: a banner, a grid of day cells, a row of claim buttons and offers, and
 * a remark. Clicks call the page's methods, and the returned parts become its fields. The whole
 * row is created here at once; the page decides which parts of it are active.
 */
import { fontSizes } from "@/art/style";
import { addNode, addPart, type Node } from "@/engine";
import { button, heading, headline, label, picture, popup, remark, row } from "@/kit";
import { signInDay } from "@/Logic/Activity/signInDay/signInDay.part";
import { timeLeft } from "@/Logic/Activity/window/activityPage.part";
import { SpringFestivalPage } from "./SpringFestivalPage";
import { SpringFestivalRewardInfo } from "./SpringFestivalRewardInfo";

const DAYS = 15;
const COLUMNS = 4;
const CELL = { width: 130, height: 140 } as const;
const GAP = 7;

const day = (parent: Node, i: number): SpringFestivalRewardInfo => {
  // Centres the four columns on 0. One step is 130 + 7 = 137, so they lie at -205.5, -68.5, 68.5
  // and 205.5.
  const x = ((i % COLUMNS) - (COLUMNS - 1) / 2) * (CELL.width + GAP);
  // Each row lies 147 below the one before: the last day, i = 14, is in the fourth row at 212 - 3
  // × 147 = -229.
  const y = 212 - Math.floor(i / COLUMNS) * (CELL.height + GAP);
  const place = { ...CELL, x, y };
  return addPart(parent, SpringFestivalRewardInfo, place, signInDay({ size: 72, y: -1 }));
};

/** A button that says what it costs. */
function offer(parent: Node, text: string, click: () => void) {
  // The button's own text stays empty because the words and the price are separate labels; the
  // price is returned so that the page can fill it.
  const { node } = button(parent, "", { width: 270, height: 76, click });
  const words = { ...heading, y: 5, fontSize: fontSizes.small } as const;
  label(node, { ...words, x: -32, text });
  return { node, price: label(node, { ...words, x: 84 }) };
}

export default popup(SpringFestivalPage, { title: "新春签到", size: [586, 990] }, (it, body) => {
  const top = picture(body, "Activity/springSignIn", { y: 374, width: 542, height: 157 }).node;
  label(top, { ...headline, x: -90, y: 22, align: "left", text: "新春快乐天天有礼" });
  const buttons = row(body, { y: -362, spacing: 14 });
  const size = { width: 240, height: 76 } as const;
  const claim = (text: string, click: () => void) =>
    button(buttons, text, { ...size, color: "green", click }).node;
  const btn_signin = claim("签到领取", () => it.onClickReceive());
  const btn_signin_single = claim("双倍领取", () => it.onClickDouble());
  // As large as a claim button, so it fills the same space in the row once the day is claimed.
  const done = addNode(buttons, size);
  label(done, { ...heading, fontSize: fontSizes.text, text: "已领取" });
  // Holds both offers. The page switches this node as a whole and activates one of the two inside
  // it.
  const chargeNode = addNode(buttons, { width: 270, height: 76 });
  const double = offer(chargeNode, "解锁双倍", () => it.onClickDoubleReceive());
  const all = offer(chargeNode, "解锁全部双倍", () => it.onClickUnlockAll());
  label(body, {
    ...remark,
    y: -432,
    width: 542,
    text: "解锁双倍奖励后，已签到天数的奖励会以邮件形式补发",
  });
  return {
    lbl_cutdown_time: timeLeft(top, { x: 250, y: -44 }, "活动剩余时间"),
    days: Array.from({ length: DAYS }, (_, i) => day(body, i)),
    btn_signin,
    btn_signin_single,
    node_already_signin: done,
    chargeNode,
    btn_double: double.node,
    btn_double_All: all.node,
    lbPrice: double.price,
    lbPrice_All: all.price,
  };
});
