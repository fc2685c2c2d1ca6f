/*
 * Lays out the popup for a bet on one pairing, mirrored around the middle: heads, names, shares of
 * support and bet buttons stand at the two x of `SIDES`. Helpers inside the builder make a piece
 * for one side and return just the node or label that the view changes later. Below them come six
 * comparisons, the bets that are left and the player's coins.
 */
import { fontSizes, palette } from "@/art/style";
import { addNode, addPart, Button, type Node } from "@/engine";
import {
  amount,
  button,
  caption,
  heading,
  inset,
  label,
  picture,
  playerCard,
  popup,
  remark,
  row,
  strong,
} from "@/kit";
import { BetComparison } from "./BetComparison";
import { PeakMatchBetViewNode } from "./PeakMatchBetViewNode";

const HEIGHT = 900;
/**
 * Index 0 is the left side and 1 the right. The view uses the same indices for `players`, `heads`
 * and `lbnames`, so this order can't be turned round here alone.
 */
const SIDES = [-150, 150] as const;

const lead = (parent: Node, x: number, y = 0): Node =>
  picture(parent, "PeakMatch/lead", { x, y }).node;

/** Both values beside what they are. */
function comparison(parent: Node, text: string, i: number): BetComparison {
  // Each line stands 40 below the one before: index 0 is at 84 and index 5 at 84 - 200 = -116.
  const y = 84 - i * 40;
  return addPart(parent, BetComparison, { y }, (_, root) => {
    label(root, { ...remark, text });
    return {
      label0: label(root, { ...strong, x: -170 }),
      label1: label(root, { ...strong, x: 170 }),
      df_jiantou0: lead(root, -244),
      df_jiantou1: lead(root, 244),
    };
  });
}

export default popup(PeakMatchBetViewNode, { title: "竞 猜", size: [600, HEIGHT] }, (it, body) => {
  const heads = SIDES.map((x, i) => {
    const head = playerCard(body, { x, y: 320, size: 116 });
    // Each head passes its own index, from which the view finds whose profile to open.
    head.node.add(Button).onClick = () => it.onClickHead(i);
    return head;
  });
  label(body, { ...heading, text: "VS", y: 320, color: palette.highlight, fontSize: 44 });
  const stamp = (x: number) => {
    // The stamp overlaps the head, which is 116 in size around 320 and so reaches up to 378; `z:
    // 1` puts it in front.
    const { node } = picture(body, "rankBoxes/call", { x, y: 372, width: 100, height: 38, z: 1 });
    label(node, { ...caption, text: "已押注", y: 3 });
    return node;
  };
  // Number and text are separate labels, so the view can set a bare number such as 66 and the
  // percent sign stays behind it.
  const support = (x: number) => {
    const line = row(body, { x, y: 204 });
    const share = label(line, { ...amount, fontSize: fontSizes.heading });
    label(line, { text: "%人支持" });
    return share;
  };

  const betButtonGroup = addNode(body, { y: 140 });
  // The button's own text stays empty because two labels and a coin are laid over it. Only the
  // label for the cost is returned, as the view fills it in by round.
  const bet = (x: number, name: string, click: () => void) => {
    const { node } = button(betButtonGroup, "", { name, x, width: 230, height: 84, click });
    label(node, { ...heading, text: "猜他赢", x: -34, y: 5, fontSize: 26 });
    picture(node, "ItemIcon/peak_coin", { x: 34, y: 5, width: 36, height: 36 });
    return label(node, { ...strong, x: 56, y: 5, align: "left" });
  };
  // Takes the same place as the bet buttons. `setBetInfo` shows one group and hides the other,
  // depending on whether the player has bet on this pairing.
  const changeButtonGroup = addNode(body, { y: 140 });
  button(changeButtonGroup, "切换押注", {
    name: "btnChange",
    width: 240,
    color: "blue",
    click: () => it.onClickChangeBet(),
  });

  const data = inset(body, { y: -92, width: 552, height: 304 });
  label(data, { ...strong, text: "数据对比", y: 126, color: palette.highlight });
  // The lower edge is at -450, which puts the bets left at -286, the coins at -332 and the remark
  // at -388, all below the inset that ends at -92 - 152 = -244.
  const foot = -HEIGHT / 2;
  const count = row(body, { y: foot + 164 });
  label(count, { text: "本轮剩余押注次数：" });
  const coins = row(body, { y: foot + 118, spacing: 6 });
  label(coins, { text: "拥有数量" });
  picture(coins, "ItemIcon/peak_coin", { width: 36, height: 36 });
  label(body, { ...remark, text: "竞猜获胜得双倍押注收益，失败只返还本金", y: foot + 62 });
  return {
    heads,
    lbnames: SIDES.map((x) => label(body, { ...strong, x, y: 240, width: 240, height: 32 })),
    betIcon0: stamp(SIDES[0]),
    betIcon1: stamp(SIDES[1]),
    lbsupport0: support(SIDES[0]),
    lbsupport1: support(SIDES[1]),
    df_jiantou0: lead(body, SIDES[0] - 100, 204),
    df_jiantou1: lead(body, SIDES[1] + 100, 204),
    betButtonGroup,
    betcost0: bet(SIDES[0], "btnBet0", () => it.onClickBet0()),
    betcost1: bet(SIDES[1], "btnBet1", () => it.onClickBet1()),
    changeButtonGroup,
    winRateGroup: comparison(data, "胜率", 0),
    winGroup: comparison(data, "胜场", 1),
    scoreGroup: comparison(data, "最多赛季积分", 2),
    talentLvGroup: comparison(data, "天赋等级", 3),
    inPeakMatchCountGroup: comparison(data, "巅峰赛参赛次数", 4),
    bestTopGroup: comparison(data, "巅峰赛最佳名次", 5),
    lbBetCount: label(count, amount),
    jinbi: label(coins, amount),
  };
});
