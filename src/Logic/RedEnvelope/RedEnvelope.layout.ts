/*
 * Lays out the red envelope popup: four envelopes in two rows, and below them the log of wins. The
 * parts get their nodes and handlers here; `RedEnvelopeItem` shows those that fit an envelope's
 * state, and `RedEnvelope` fills and scrolls the log, which is why the log's measures come from
 * there.
 */
import { fontSizes } from "@/art/style";
import { addNode, addPart, Button, type Node, prefab } from "@/engine";
import {
  amount,
  button,
  column,
  heading,
  iconButton,
  inset,
  label,
  picture,
  popup,
  remark,
  row,
} from "@/kit";
import { timeLeft } from "@/Logic/Activity/window/activityPage.part";
import { LINE_HEIGHT, LINES_IN_VIEW, RedEnvelope } from "./RedEnvelope";
import { RedEnvelopeItem } from "./RedEnvelopeItem";
import { RedEnvelopeLogLine } from "./RedEnvelopeLogLine";

const CARD = { width: 268, height: 300 } as const;

function envelope(parent: Node, x: number, y: number): RedEnvelopeItem {
  return addPart(parent, RedEnvelopeItem, { ...CARD, x, y }, (it, root) => {
    const touch = root.add(Button);
    touch.onClick = () => it.onClickBuy();
    // The open picture lies beneath the closed one and comes to light when `bg` is hidden.
    picture(root, "RedEnvelope/opened");
    const bg = picture(root, "RedEnvelope/closed").node;
    const text = { bold: true, fontSize: fontSizes.text } as const;
    // The price and the button to open share this place, as an envelope's state shows at most one
    // of them.
    const pay = { y: -104, width: 190, height: 66 } as const;
    const priceGroup = picture(root, "UI/button_yellow", { fit: "sliced", ...pay }).node;
    const money = row(priceGroup, { y: 4 });
    label(money, { ...heading, text: "¥" });
    return {
      bg,
      priceGroup,
      price: label(money, heading),
      tipBuy: label(root, { ...text, y: 112 }),
      tipMore: label(root, { ...text, text: "最多可获得", y: 10 }),
      max: label(root, { ...text, y: -22, fontSize: 36 }),
      tip1: label(root, { ...text, y: -52, fontSize: fontSizes.small }),
      btnOpen: button(root, "开启", { ...pay, color: "green", click: () => it.onOpen() }).node,
    };
  });
}

const LOG = { width: 450, height: LINE_HEIGHT * LINES_IN_VIEW } as const;

const logLine = prefab(RedEnvelopeLogLine, { width: LOG.width, height: LINE_HEIGHT }, (_, root) => {
  const line = row(root);
  const text = { fontSize: 18 } as const;
  return { player: label(line, text), amount: label(line, { ...amount, ...text }) };
});

export default popup(RedEnvelope, { title: "红包", size: [620, 1020] }, (it, body) => {
  const help = { x: -250, y: 402, width: 56, height: 56 } as const;
  iconButton(body, "UI/help", { ...help, click: () => it.onBtnHelp() });
  label(body, { ...remark, text: "玩法说明", x: -212, y: 402, align: "left" });

  inset(body, { y: -390, width: 572, height: 212 });
  label(body, { ...heading, fontSize: fontSizes.text, text: "返利记录", y: -262 });
  // Seven lines of 22 make 154, which the scale of 1.2 brings to about 185, within the inset of
  // 212.
  const log = addNode(body, { ...LOG, y: -390, scale: 1.2 });
  // Its origin is at the lower edge, so a line's `y` counts up from the bottom of the view.
  // Clipping at 154 hides a line that waits with its middle at 165.
  const content = addNode(log, { ...LOG, y: -LOG.height / 2, anchor: [0.5, 0] });
  content.clips = true;
  // `items` takes the table's rows in order: left to right, then down.
  return {
    timeleft: timeLeft(body, { x: 280, y: 402 }, "重置时间"),
    items: [
      envelope(body, -142, 212),
      envelope(body, 142, 212),
      envelope(body, -142, -96),
      envelope(body, 142, -96),
    ],
    content,
    content1: column(log, { y: LOG.height / 2, anchor: [0.5, 1] }),
    GetItem: logLine,
    noWins: label(body, { ...remark, text: "暂无记录", y: -390 }),
  };
});
