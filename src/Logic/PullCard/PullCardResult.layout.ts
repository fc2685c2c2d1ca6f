/*
 * Builds the popup that shows what was won: the box with its flying cards, the choice between
 * cards, and the grid of results with its buttons. PullCardResult receives the nodes and prefabs;
 * the preview, the banner and the buttons start inactive, to be shown when their time comes. The
 * flights are clips that CardPreview plays by name, and their `turn` event calls back into it.
 */
import {
  addClips,
  addNode,
  addPart,
  Clip,
  LayoutBox,
  type Node,
  repeatForever,
  rotateBy,
  runAction,
  Skeleton,
  Sprite,
  scaleTo,
  screen,
  sequence,
} from "@/engine";
import {
  button,
  cardProgress,
  heading,
  iconButton,
  label,
  picture,
  reveal,
  ribbon,
  row,
  scrollArea,
  shareButton,
  simpleItem,
  simpleItemPrefab,
  template,
} from "@/kit";
import { CardChoices } from "./CardChoices";
import { CardPreview } from "./CardPreview";
import { PullCardResult } from "./PullCardResult";

/** Out of the box, trembling for a while if that is worth it, and around. */
function flight(trembling: number): Clip {
  // A plain card turns at 0.4 and is done at 0.8; with 0.9 of trembling it turns at 1.3 and is
  // done at 1.7.
  const turn = 0.4 + trembling;
  // 0.9 gives 15 trembles from 0.4 to 1.24, just before the turn, at angles 1, -1.5, 2, -2.5 and
  // so on, held at 5 either way from the ninth on. 0 gives none.
  const trembles = Array.from({ length: Math.round(trembling / 0.06) }, (_, i) => ({
    at: 0.4 + 0.06 * i,
    angle: (i % 2 === 0 ? 1 : -1) * Math.min(5, 1 + i / 2),
  }));
  // The back narrows to nothing by turn + 0.1, and from then on the face widens, so that one card
  // seems to turn over. The track names have to match the names that `preview` gives its nodes.
  return new Clip(
    turn + 0.4,
    {
      card: [
        { at: 0, y: -330, scale: 0.15, angle: -160 },
        { at: 0.25, y: 40, angle: 0 },
        { at: 0.4, y: 0, scale: 1 },
        ...trembles,
        { at: turn, scale: 1 + trembling / 5, angle: 0 },
        { at: turn + 0.2, scale: 1.25 },
        { at: turn + 0.4, scale: 1 },
      ],
      "card/back": [
        { at: turn, scaleX: 1 },
        { at: turn + 0.1, scaleX: 0 },
      ],
      "card/face": [
        { at: turn + 0.1, scaleX: 0 },
        { at: turn + 0.22, scaleX: 1 },
      ],
    },
    { events: { turn } },
  );
}

const FLIGHTS = { throw: flight(0), throwGolden: flight(0.9) };

function preview(parent: Node): CardPreview {
  const { width, height } = screen;
  // It spans the screen because CardPreview listens for taps on this very node.
  return addPart(parent, CardPreview, { active: false, width, height }, (_, root) => {
    addClips(root, FLIGHTS);
    const node_box_spine = addNode(root, { y: -210 }).add(Skeleton);
    node_box_spine.setData("spine/box/all");
    const node_box_card_spine = addNode(root, { y: 190, scale: 1.9 }).add(Skeleton);

    // The clip moves the card relative to this node: its start at -330 lies at 190 - 330 = -140,
    // near the box at -210.
    const place = addNode(root, { name: "place", y: 190 });
    const card = addNode(place, { name: "card", active: false });
    const back = addNode(card, { name: "back" });
    const glow = addNode(back, { scale: 2.6 }).add(Sprite);
    picture(back, "UI/card_back");
    const face = addNode(card, { name: "face" });
    const hint = label(root, { ...heading, text: "点击继续", y: -420, active: false });
    runAction(hint.node, repeatForever(sequence(scaleTo(0.5, 1.08), scaleTo(0.5, 1))));
    return {
      node_box_spine,
      node_box_card_spine,
      card,
      glow,
      simpleItem_node: simpleItem(face, { size: 230, named: false }),
      simpleItem_progress_node: cardProgress(face, { y: -150, width: 230, height: 40 }),
      hint: hint.node,
    };
  });
}

/** The results, in rows that are centered. */
const cell = simpleItemPrefab({ size: 116 });
const line = template((to) => {
  const box = addNode(to, { height: 158 }).add(LayoutBox);
  box.setStyle({ kind: "row", spacing: 28, valign: "top" });
  return box;
});

export default reveal(PullCardResult, (it, root) => {
  const spr_gongxi = addNode(root, { active: false });
  const light = picture(spr_gongxi, "quality/golden/rays", {
    y: 40,
    width: 1100,
    height: 1100,
    opacity: 120,
  });
  runAction(light.node, repeatForever(rotateBy(40, 360)));
  ribbon(spr_gongxi, "恭喜获得", 420);
  const scrollview = scrollArea(root, { y: -4, width: 600, height: 756, spacing: 14 });
  const buttons = row(root, { y: -450, spacing: 30, valign: "top" });
  // Properties are evaluated in order, so the close and skip buttons join the root after the
  // preview that fills the screen, and lie above it.
  return {
    node_card_preview: preview(root),
    open_node: addPart(root, CardChoices, {}, () => ({})),
    spr_gongxi,
    scrollview,
    content: scrollview.content,
    pre_groupCard: line,
    pre_card: cell,
    node_sure: button(buttons, "确 定", {
      name: "node_sure",
      active: false,
      width: 230,
      click: () => it.onClickDisableBt(),
    }).node,
    node_share_btn: shareButton(buttons, { active: false }),
    btn_closed: iconButton(root, "UI/close", {
      active: false,
      x: 280,
      y: 430,
      click: () => it.onClickDisableBt(),
    }),
    node_skip: button(root, "一键开启", {
      active: false,
      y: -500,
      color: "blue",
      click: () => it.onClickSkipButton(),
    }).node,
  };
});
