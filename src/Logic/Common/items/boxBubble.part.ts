/*
 * Builds the nodes of the bubble and hands them to a `boxtips`, which fills them in. From the top
 * there are a line with gold and the number of cards, one for cards that are in the box for sure
 * and one for those that may be. Nothing is filled in here; `setTips` does that, then shows the
 * bubble and sizes it to the lines that are left.
 */
import { addNode, addPart, type Label, LayoutBox, type Node } from "@/engine";
import { bubbleAnchor, makeBubble } from "@/kit/bubble";
import { label } from "@/kit/label";
import { row } from "@/kit/lines";
import { picture } from "@/kit/picture";
import { amount, remark } from "@/kit/texts";
import { boxtips } from "./boxtips";

/** Common cards are told of in the total. */
const marks = ["blue", "violet", "golden"].map((quality) => `quality/${quality}/mark`);

/** Tells in a bubble what a box holds, when its `setTips` is called. */
export function boxBubble(parent: Node): boxtips {
  const place = { active: false, anchor: bubbleAnchor, z: 10 };
  return addPart(parent, boxtips, place, (_, root) => {
    makeBubble(root);
    // The rows hang 20 below the top, the same as `PADDING` in `boxtips`, which adds it on both
    // sides of their size. Change the two together.
    const rows = addNode(root, { anchor: [0.5, 1], y: -20 }).add(LayoutBox);
    rows.setStyle({ kind: "column", spacing: 12 });
    const top = row(rows.node, { spacing: 10 });
    const icon = { width: 40, height: 40 };
    picture(top, "ItemIcon/gold", icon);
    const goldnumber = label(top, amount);
    picture(top, "ItemIcon/random_card", icon);
    const cardnumber = label(top, amount);
    // `setTipsview` turns off a whole line, caption included, when it has no card to show.
    const sure = cardLine(rows.node, "必包含：");
    const maybe = cardLine(rows.node, "可包含：");
    return {
      rows,
      nodetop: top,
      goldnumber,
      cardnumber,
      nodebom: sure.node,
      quecardnode: sure.cards,
      quecardnode_number: sure.numbers,
      maybenode: maybe.node,
      maybequecardnode: maybe.cards,
      maybequecardnode_number: maybe.numbers,
    };
  });
}

interface CardLine {
  readonly node: Node;
  readonly cards: readonly Node[];
  readonly numbers: readonly Label[];
}

function cardLine(rows: Node, caption: string): CardLine {
  const node = row(rows, { spacing: 8 });
  label(node, { ...remark, text: caption });
  // The order of `marks` counts: `fillRow` looks for a card at `quality - 1`, so quality 2 lights
  // up the second one, violet.
  const cards = marks.map((mark) => {
    const card = addNode(node, { width: 128, height: 40 });
    picture(card, mark, { x: -26, scale: 0.78 });
    return card;
  });
  // Each number sits inside its card and goes out of sight with it, as `fillRow` leaves old texts
  // standing.
  const numbers = cards.map((card) => label(card, { ...amount, x: 16, align: "left" }));
  return { node, cards, numbers };
}
