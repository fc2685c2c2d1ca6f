/*
 * Lays out the page of recommended decks: two tabs with room for a host button beside them, and
 * below them a list whose rows come from the `deck` prefab. Both tabs call the same handler, which
 * looks up for itself which one is checked.
 */
import { palette } from "@/art/style";
import { addNode, prefab } from "@/engine";
import { button, heading, inset, label, list, playerCard, popup, remark, tab, tabBar } from "@/kit";
import { RecommendDeckInfoPfb } from "./RecommendDeckInfoPfb";
import { RecommendPopNode } from "./RecommendPopNode";

const WIDTH = 572;
const HEIGHT = 1040;
const ROW = 284;
const CARD = 80;

const deck = prefab(RecommendDeckInfoPfb, { width: WIDTH, height: ROW }, (it, root) => {
  inset(root, { width: WIDTH, height: ROW });
  const left = { x: 20 - WIDTH / 2, align: "left" } as const;
  const y = -62;
  const copy = { x: 206, y: 104, width: 130, height: 56, color: "green", fontSize: 24 } as const;
  // The lord stands at -238 and the heroes follow at -144, -51, 42, 135 and 228, so the last card
  // ends at 268, within the half width of 286. A deck can be copied only if it has as many heroes
  // as there are faces in `node_cards`.
  return {
    lbl_title: label(root, { ...heading, ...left, y: 112, color: palette.highlight }),
    lbl_fit_people: label(root, { ...remark, ...left, y: 78 }),
    lbl_intro: label(root, { ...left, y: 62, width: WIDTH - 40, valign: "top", fontSize: 20 }),
    node_cards: [1, 2, 3, 4, 5].map((i) =>
      playerCard(root, { name: `node_card_${i}`, x: (i - 1) * 93 - 144, y, size: CARD }),
    ),
    node_lord: playerCard(root, { name: "node_lord", x: -238, y, size: CARD }),
    btn_copy: button(root, "复制", { ...copy, name: "btn_copy", click: () => it.onCopy() }),
  };
});

export default popup(RecommendPopNode, { title: "推荐卡组", size: [604, HEIGHT] }, (it, body) => {
  const bar = tabBar(body, { x: -WIDTH / 2, y: HEIGHT / 2 - 84, anchor: [0, 0.5] });
  const change = () => it.onTogEvent();
  const btnGonglue = addNode(body, { x: 206, y: HEIGHT / 2 - 84, width: 140, height: 71 });
  return {
    togPvp: tab(bar, "对战", { name: "togPvp", click: change }),
    togPve: tab(bar, "合作", { name: "togPve", click: change }),
    btnGonglue,
    list_view: list(body, { y: -47, width: WIDTH, height: HEIGHT - 160, spacing: 10 }),
    pfb_recommend_info_bar: deck,
  };
});
