/*
 * Lays out the page of rewards for days with enough paid: two tabs, lines on today's sum and the
 * days reached, and a grid of cards. One set of cards serves both tabs, as CumulativeRecharge
 * fills them anew for the chosen track. toggles, reds and cards are arrays whose order the page
 * relies on.
 */
import { fontSizes } from "@/art/style";
import { addNode, addPart, type Node, prefab, Sprite } from "@/engine";
import {
  amount,
  button,
  everywhere,
  headline,
  label,
  picture,
  redDot,
  remark,
  simpleItem,
  strong,
  tab,
  tabBar,
} from "@/kit";
import { banner, PAGE, timeLeft } from "@/Logic/Activity/window/activityPage.part";
import { CumulativeRecharge } from "./CumulativeRecharge";
import { CumulativeRechargeCard } from "./CumulativeRechargeCard";
import { DAYS } from "./rechargeTracks.rules";

const CARD = { width: 108, height: 144 } as const;
const GAP = 8;
const COLUMNS = 5;

/** The last one takes the room of two. */
function dayCard(parent: Node, index: number): CumulativeRechargeCard {
  const column = index % COLUMNS;
  const isLast = index === DAYS - 1;
  // Index 6 and 13, that is days 7 and 14, get the golden ground.
  const isSpecial = index % 7 === 6;
  // Columns are 116 apart, and column 2 is the middle one. The last card, index 13 in column 3,
  // covers columns 3 and 4: its centre is (3 - 1.5) * 116 = 174 and its width 224, so it reaches
  // from 62 to 286, the right edge of column 4.
  const place = {
    x: (column - (isLast ? 1.5 : 2)) * (CARD.width + GAP),
    y: -Math.floor(index / COLUMNS) * (CARD.height + GAP),
    width: isLast ? 2 * CARD.width + GAP : CARD.width,
    height: CARD.height,
  };
  return addPart(parent, CumulativeRechargeCard, place, (_, root) => {
    const ground = isSpecial ? "quality/golden/ground" : "UI/inset";
    picture(root, ground, { fit: "sliced", edges: everywhere });
    const current = picture(root, "rankBoxes/ready", { fit: "sliced", edges: everywhere }).node;
    return {
      current,
      day: addNode(root, { y: 50 }).add(Sprite),
      item: simpleItem(root, { size: 84, y: -18, named: false }),
      claimed: picture(root, "UI/item_received", { y: -18, width: 84, height: 84 }).node,
    };
  });
}

export default prefab(CumulativeRecharge, PAGE, (it, root) => {
  const top = banner(root, "Activity/cumulativeRecharge");
  label(top, { ...headline, text: "累充豪礼", x: 60, y: 40 });
  const place = { x: 176, y: -34, width: 200, height: 78 } as const;
  button(top, "前往充值", { ...place, fontSize: fontSizes.text, click: () => it.buyClick() });
  const lbTimeLeft = timeLeft(top, { x: 66, y: -34 });

  const tabs = tabBar(root, { y: 210 });
  // onSelectToggle counts tracks from 1, hence i + 1.
  const toggles = ["初级累充", "高级累充"].map((name, i) =>
    tab(tabs, name, { width: 220, checked: i === 0, click: () => it.onSelectToggle(i + 1) }),
  );
  const line = { ...strong, y: 152, fontSize: fontSizes.small } as const;
  const grid = addNode(root, { y: 56 });
  return {
    lbTimeLeft,
    toggles,
    reds: toggles.map(({ node }) => redDot(node, { x: 100, y: 24 }).node),
    lbToday: label(root, { ...line, x: -280, align: "left" }),
    lbDays: label(root, { ...line, x: 280, align: "right", color: amount.color }),
    lbTip: label(root, { ...remark, y: -366, width: 560 }),
    cards: Array.from({ length: DAYS }, (_, i) => dayCard(grid, i)),
  };
});
