/*
 * Builds the panel of the treasure boxes: a wide free box on top, three sold boxes in a row below
 * it, a counter and two notes. A second, hidden panel offers the choice of a golden card. The
 * helpers return the parts that change later, and these are gathered into lists by box type for
 * LotteryBoxes. Taps are passed to its onClickBox with the type, or to onClickGoldCard.
 */
import { fontSizes, palette } from "@/art/style";
import { addNode, addPart, Button, type Node, Sprite } from "@/engine";
import {
  button,
  caption,
  column,
  heading,
  inset,
  label,
  picture,
  remark,
  row,
  strong,
} from "@/kit";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";
import { LotteryBoxes } from "./LotteryBoxes";
import { sectionPanel, sectionPlace } from "./section.part";

const { PullCardType_Free, PullCardType_Normal, PullCardType_HighClass, PullCardType_Honour } =
  tab.PullCardType;

/**
 * Three sold boxes and the gaps between them fill this width exactly: 3 × 186 + 2 × 10 = 578.
 * Change it together with BOX and the spacing of the row.
 */
const WIDTH = 578;
const BOX = { width: 186, height: 284 };

export const lotteryBoxes = (page: Node): LotteryBoxes =>
  addPart(page, LotteryBoxes, sectionPlace("node_pullcard"), (it, root) => {
    const panel = sectionPanel(root, "恶魔的宝箱", addRates);
    const boxes = column(panel, { spacing: 10 });
    const free = freeBox(boxes, it);
    const others = row(boxes, { spacing: 10 });
    // The order here fixes both the places on screen and the indexes in the lists returned below.
    const sold = [PullCardType_Normal, PullCardType_HighClass, PullCardType_Honour].map((type) =>
      soldBox(others, () => it.onClickBox(type)),
    );
    const count = addCounter(boxes);
    const notes = addNode(boxes, { width: WIDTH, height: 30 });
    // The notes share one line from its two edges, at -289 and 289, each aligned to its own side
    // so that the texts grow towards the middle.
    label(notes, { ...remark, text: "宝箱购买后会立即打开", x: -WIDTH / 2, align: "left" });
    label(notes, { ...remark, text: "适度游戏 理性消费", x: WIDTH / 2, align: "right" });
    // The first three lists begin with the free box, the cost and from lists do not. The Honour
    // box is therefore at index 3 in boxvec but at 2 in boxcosttxt.
    return {
      normalBoxNode: boxes,
      boxvec: [free.open, ...sold.map(({ button }) => button)],
      boxiconvec: [free.icon, ...sold.map(({ icon }) => icon)],
      boxnametxt: [free.name, ...sold.map(({ name }) => name)],
      boxcosttxt: sold.map(({ cost }) => cost),
      boxfromnametxt: sold.map(({ from }) => from),
      boxfreebgground: free.ground,
      boxadvfreetimes: free.times,
      lbl_super_box_buy_count: count,
      goldSelectCardBySelfNode: goldenChoice(panel, () => it.onClickGoldCard()),
    };
  });

function addRates(head: Node, y: number): void {
  // The popup is opened anew at each tap, and filled just if one came back.
  const click = async () => (await openPopup("prefab/BoxRatePopLayer"))?.initData();
  const place = { x: 236, y, width: 100, height: 54, fontSize: fontSizes.text };
  button(head, "概率", { ...place, color: "blue", click });
}

/** A tap beside its button tells what is in it. */
function freeBox(boxes: Node, it: LotteryBoxes) {
  // The ground is returned beside the button, so that a tap on it can be handled separately.
  const ground = inset(boxes, { width: WIDTH, height: 150 });
  picture(ground, "shop/glow", { x: -205, width: 136, height: 136 });
  const open = button(ground, "", {
    x: 172,
    width: 200,
    height: 92,
    color: "green",
    click: () => it.onClickBox(PullCardType_Free),
  });
  label(open.node, { ...heading, text: "免费", y: 20 });
  const line = row(open.node, { y: -14, spacing: 6 });
  picture(line, "UI/advert", { width: 36, height: 36 });
  // The icon and the name start without content, as does the count beside the advert picture.
  return {
    ground,
    icon: addNode(ground, { x: -205, width: 116, height: 116 }).add(Sprite),
    name: label(ground, { ...heading, x: -118, align: "left" }),
    open,
    times: label(line, strong),
  };
}

function soldBox(boxes: Node, click: () => void) {
  const node = inset(boxes, BOX);
  // The whole box is the button. The yellow plate further down is just a picture that carries the
  // price.
  const button = node.add(Button);
  button.onClick = click;
  picture(node, "shop/glow", { y: 12, width: 140, height: 140 });
  const place = { y: -110, width: 158, height: 52, fit: "sliced" } as const;
  const price = row(picture(node, "UI/button_yellow", place).node, { y: 3, spacing: 4 });
  picture(price, "ItemIcon/diamond", { width: 36, height: 36 });
  return {
    button,
    icon: addNode(node, { y: 12, width: 124, height: 124 }).add(Sprite),
    name: label(node, { ...strong, y: 119, width: 170, height: 30 }),
    from: label(node, { ...caption, y: 93, width: 170, height: 24 }),
    cost: label(price, strong),
  };
}

/** How many of the best are still to open for a golden card. */
function addCounter(boxes: Node) {
  const line = row(boxes, { spacing: 6 });
  picture(line, "ItemIcon/box_gold", { width: 44, height: 44 });
  label(line, { ...strong, text: "再购买" });
  // Stands between two fixed words and has no text yet; it is the one part of the line that is
  // returned.
  const count = label(line, { ...heading, color: palette.highlight });
  label(line, { ...strong, text: "次" });
  label(line, { ...strong, text: "送自选传说卡" });
  return count;
}

function goldenChoice(panel: Node, click: () => void): Node {
  // Hidden at first and placed in the panel itself, not in the column of boxes, so either can be
  // shown without the other.
  const node = inset(panel, { width: WIDTH, height: 300, active: false });
  // As with the sold boxes, the whole surface takes the tap and the yellow plate is a picture.
  node.add(Button).onClick = click;
  picture(node, "quality/golden/rays", { y: 40, width: 240, height: 240, opacity: 150 });
  picture(node, "ItemIcon/kxfl_xiangzi", { y: 44, width: 160, height: 160 });
  label(node, { ...heading, text: "金卡自选宝箱", y: -66 });
  const place = { y: -112, width: 158, height: 52, fit: "sliced" } as const;
  label(picture(node, "UI/button_yellow", place).node, { ...strong, text: "选择", y: 3 });
  return node;
}
