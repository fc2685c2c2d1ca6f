/*
 * Builds the page for fights: a head with the challenge's title and score, a grid of rewards, and
 * a foot to fight from. Over these lie a preview of one reward and a veil for claiming one, both
 * inactive at first. The helpers each add one group and return its parts, which are merged into
 * what ChallengeFight gets. Taps about the deck and the fight go to ChallengeMain, the others to
 * ChallengeFight.
 */
import { fontSizes } from "@/art/style";
import {
  addNode,
  DESIGN_SIZE,
  InputBlocker,
  type Node,
  type Prefab,
  prefab,
  repeatForever,
  runAction,
  type Size,
  scaleTo,
  screen,
  sequence,
} from "@/engine";
import {
  amount,
  bubble,
  button,
  everywhere,
  headline,
  iconButton,
  inset,
  label,
  panel,
  picture,
  row,
  simpleItem,
  strong,
} from "@/kit";
import { ChallengeFight } from "./ChallengeFight";
import type { ChallengeMain } from "./ChallengeMain";
import { CELL } from "./challengeCell.part";
import { winsAndLosses } from "./winsAndLosses.part";

/**
 * Twelve rewards in four columns make three rows; measure() centres its grid on the middle one, so
 * another number of rows needs another formula there.
 */
const REWARDS = 12;
const COLUMNS = 4;
const SLOT = 112;

/** Where the player fights from, or pays to go on. */
const FOOT = { x: 82, width: 430, height: 100, edges: { bottom: 54 } };

/** Tall screens have more room above and below the rewards, and between them. */
function measure() {
  // Half of what the screen has beyond the design's height: 200 more give 100, and the design's
  // own height gives 0.
  const extra = (screen.height - DESIGN_SIZE.height) / 2;
  return {
    // With extra = 100, slot 5 is in column 1 of row 1: x = (1 - 1.5) * 142 = -71, y = 208 * 0 + 8
    // = 8. The rows around it lie at 216 and -200.
    slot: (i: number) => ({
      x: ((i % COLUMNS) - (COLUMNS - 1) / 2) * 142,
      y: (178 + 0.3 * extra) * (1 - Math.floor(i / COLUMNS)) + 8,
    }),
    veil: { width: 612, height: 560 + 0.6 * extra },
  };
}

/** The page from which the player fights in the running challenge. */
export const challengeFight = (
  main: ChallengeMain,
  { top, bottom }: { top: number; bottom: number },
): Prefab<ChallengeFight> =>
  prefab(ChallengeFight, { edges: everywhere }, (it, root) => {
    const sheet = panel(root, { edges: { left: 4, right: 4, top, bottom } });
    const body = addNode(sheet, { edges: everywhere });
    // Measured when the page is built, not when the module loads, so the screen's size at that
    // moment counts.
    const { slot: slotOf, veil } = measure();
    const head = addHead(body, it);
    const preAwardSprVec = Array.from({ length: REWARDS }, (_, i) => {
      const slot = simpleItem(body, { ...slotOf(i), size: SLOT, named: false });
      label(slot.node, { ...strong, text: `第${i + 1}胜`, y: -76 });
      return slot;
    });
    // Counted from the centre of FOOT at 82, this is -226, so the button spans -301 to -151. FOOT
    // begins at 82 - 215 = -133, which keeps the button clear of the blocker that addClaim() puts
    // there: a player can leave while a reward waits.
    const back = { name: "btnBack", x: -308, width: 150, color: "blue" } as const;
    button(addNode(body, FOOT), "返回", { ...back, click: () => it.onClickBack() });
    return {
      ...head,
      preAwardSprVec,
      ...addFights(addNode(body, FOOT), it, main),
      ...addPreview(body),
      ...addClaim(body, it, veil),
    };
  });

function addHead(body: Node, it: ChallengeFight) {
  const background = picture(body, "challenge/ground_1", { ...CELL, edges: { top: 28 } });
  const head = background.node;
  const time = row(head, { x: -176, y: -4, anchor: [0, 0.5], spacing: 6 });
  label(time, { ...strong, text: "距离结束还剩" });
  const help = { name: "btnHelp", x: 262, y: 36, width: 52, height: 52 };
  iconButton(head, "UI/help", { ...help, click: () => it.onClickHelp() });
  return {
    background,
    icon: picture(head, "challenge/1", { x: -236, width: 104, height: 104 }),
    title: label(head, { ...headline, x: -176, y: 42, align: "left" }),
    leftTime: label(time, amount),
    winlosenode: winsAndLosses(head, { x: -72, y: -46 }),
  };
}

function addFights(foot: Node, it: ChallengeFight, main: ChallengeMain) {
  const choice = { width: 206, fontSize: fontSizes.text };
  // This group and buytimesnode fill the same foot, so one has to be inactive while the other
  // shows.
  const tofightBtnnode = addNode(foot);
  // At 109 to either side of the centre, two buttons of 206 leave a gap of 12 between them.
  const team = { ...choice, x: -109, color: "blue" } as const;
  button(tofightBtnnode, "变更牌组", { ...team, name: "btnTeam", click: () => main.changeTeam() });
  button(tofightBtnnode, "开始战斗", {
    ...choice,
    name: "btnToFight",
    x: 109,
    click: () => main.toFight(),
  });
  const buytimesnode = addNode(foot);
  // The leading spaces push the caption to the right, to make room for the play picture.
  const refresh = button(buytimesnode, "    刷新", {
    ...choice,
    name: "btnAdvert",
    x: -109,
    color: "green",
    click: () => it.buyChallengeTimesADV(),
  });
  picture(refresh.node, "UI/play", { x: -48, y: 5, width: 40, height: 40 });
  // The caption stays empty because two lines of the button's own, the words and the price, take
  // its place.
  const pay = button(buytimesnode, "", {
    ...choice,
    name: "btnGold",
    x: 109,
    click: () => it.buyChallengeTimes(),
  });
  label(pay.node, { ...strong, text: "继续挑战", y: 20 });
  const price = row(pay.node, { y: -12, spacing: 4 });
  picture(price, "ItemIcon/gold", { width: 32, height: 32 });
  return { tofightBtnnode, buytimesnode, buytimescost: label(price, strong) };
}

function addPreview(body: Node) {
  // Among the children of the body the rewards have no z of their own, the preview has 1 and the
  // claim 2, so a waiting reward covers an open preview.
  const preAwardNode = addNode(body, { z: 1, active: false });
  const card = bubble(preAwardNode, { y: 270, width: 200, height: 212 });
  return {
    preAwardNode,
    preAwardSpr: simpleItem(card, { y: -112, size: 104 }),
    preAwardWinNum: label(card, { ...strong, y: -32 }),
  };
}

function addClaim(body: Node, it: ChallengeFight, veil: Size) {
  const getawardMaskNode = addNode(body, { edges: everywhere, z: 2, active: false });
  // The blocker keeps taps from reaching the rewards under the veil; the one on the foot does the
  // same for the buttons to fight or pay.
  inset(getawardMaskNode, { ...veil, opacity: 200 }).add(InputBlocker);
  const foot = inset(getawardMaskNode, FOOT);
  foot.add(InputBlocker);
  const claim = { name: "btnClaim", width: 260, color: "green" } as const;
  button(foot, "领取奖励", { ...claim, click: () => it.onClickGetAward() });
  const getawardItemNode = simpleItem(getawardMaskNode, { size: SLOT, named: false });
  // Starts with the page and never ends: half a second to grow by 12 percent, half a second back.
  // The label for the number of wins is a child of the node and moves along.
  runAction(getawardItemNode.node, repeatForever(sequence(scaleTo(0.5, 1.12), scaleTo(0.5, 1))));
  return {
    getawardMaskNode,
    getawardItemNode,
    getawardWinCnt: label(getawardItemNode.node, { ...strong, y: -76 }),
  };
}
