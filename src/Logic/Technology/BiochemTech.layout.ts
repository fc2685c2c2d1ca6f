/*
 * Builds the technology window: the picture and name on top, two tabs below, and an area for each
 * tab. Both areas take the same space, the star area starting hidden, and BiochemTech switches
 * between them. The returned names match the fields that class declares, so a name changed here
 * has to change there too.
 */
import { addNode, addPart, type Node, Skeleton, Sprite } from "@/engine";
import {
  amount,
  button,
  column,
  figure,
  heading,
  inset,
  label,
  picture,
  popup,
  redDot,
  richText,
  row,
  simpleItem,
  strong,
  tab,
  tabBar,
} from "@/kit";
import { BiochemTech } from "./BiochemTech";
import { starRow } from "./starRow.part";
import { TechnologyCosts } from "./TechnologyCosts";

const options = { title: "科技", size: [600, 960] } as const;

export default popup(BiochemTech, options, (it, body) => {
  // The success animations hang on this node too, so they share its scale.
  const display = addNode(body, { y: 292, scale: 0.85 });
  // This is what is returned as display; the node of that name above is its parent.
  const skeleton = addNode(display).add(Skeleton);
  const laurel = picture(display, "technology/laurel", { y: -4 }).node;
  const icon = addNode(display).add(Sprite);
  const badge = addNode(body, { x: -220, y: 372 }).add(Sprite);

  const tabs = tabBar(body, { y: 56 });
  const togUp = tab(tabs, "升级", { width: 180, click: () => it.onUpTog() });
  const togStar = tab(tabs, "升星", { width: 180, click: () => it.onStarTog() });
  // The dot starts hidden; showHead decides whether it appears.
  const dotOn = (node: Node) => redDot(node, { x: 78, y: 22, z: 1, active: false });

  // The condition, btn_get and the cost parts share the height of -370; BiochemTech lets only one
  // of them show at a time.
  return {
    badge,
    lbl_quality: label(badge.node, { ...strong, width: 84, height: 34 }),
    icon,
    display: skeleton,
    laurel,
    lbl_name: label(body, { ...heading, y: 120 }),
    stars: starRow(body, { y: 178, scale: 0.8 }),
    togUp,
    togStar,
    redUp: dotOn(togUp.node),
    redStar: dotOn(togStar.node),
    ...upArea(it, body),
    ...starArea(it, body),
    lbl_condition: label(body, { ...heading, y: -370 }),
    btn_get: button(body, "前往获取", { y: -370, width: 240, click: () => it.goGet() }),
    sp_up: figure(display, "spine/reward/levelUp", { z: 1, active: false }),
    sp_star: figure(display, "spine/reward/star", { z: 1, active: false }),
  };
});

/**
 * Used by both tabs: the material and the gold stand left of the button, and only the button's
 * text and click differ.
 */
const costs = (parent: Node, text: string, click: () => void): TechnologyCosts =>
  addPart(parent, TechnologyCosts, { y: -370 }, (_, root) => {
    button(root, text, { x: 150, width: 210, click });
    const item = (x: number) => simpleItem(root, { x, y: 16, size: 108 });
    return { material: item(-200), gold: item(-64) };
  });

function upArea(it: BiochemTech, body: Node) {
  const upArea = addNode(body);
  const effect = inset(upArea, { y: -54, width: 520, height: 84 });
  // Gives back the present value, the part with the arrow, and the next value. The next value lies
  // within that part, so hiding the part leaves the present value alone.
  const line = (y: number, text: string) => {
    const bar = inset(upArea, { y, width: 520, height: 68 });
    label(bar, { ...strong, text, x: -236, align: "left" });
    const next = addNode(bar, { x: 150 });
    picture(next, "technology/arrow", { x: -74 });
    return [
      label(bar, { ...heading, x: -8 }),
      next,
      label(next, { ...heading, ...amount }),
    ] as const;
  };
  const [lbl_level, nextOfLevel, lbl_nextLevel] = line(-140, "等级");
  const [lbl_bonus, nextOfBonus, lbl_nextBonus] = line(-216, "暴击伤害");
  return {
    upArea,
    lbl_effect: richText(effect, { ...strong, width: 490 }),
    lbl_level,
    lbl_bonus,
    nextParts: [nextOfLevel, nextOfBonus],
    lbl_nextLevel,
    lbl_nextBonus,
    upCosts: costs(upArea, "升 级", () => it.onBtnUp()),
  };
}

function starArea(it: BiochemTech, body: Node) {
  const starArea = addNode(body, { active: false });
  const head = row(starArea, { y: -14, spacing: 14 });
  const nowStars = starRow(head);
  const node_nextStars = row(head, { spacing: 14 });
  picture(node_nextStars, "technology/arrow");
  const nextStars = starRow(node_nextStars);
  const lines = column(starArea, { y: -166, spacing: 4 });
  // The index is the number of stars, from 0 to 5. BiochemTech looks up texts and locks by it, so
  // both lists have to keep this order.
  const effects = Array.from({ length: 6 }, (_, star) => {
    const line = inset(lines, { width: 520, height: 38 });
    label(line, { ...strong, text: `${star}星`, x: -240, align: "left" });
    const lock = picture(line, "UI/lock", { x: 236, scale: 0.35 }).node;
    return { text: richText(line, { ...strong, x: -180, align: "left" }), lock };
  });
  return {
    starArea,
    nowStars,
    node_nextStars,
    nextStars,
    effects: effects.map(({ text }) => text),
    locks: effects.map(({ lock }) => lock),
    starCosts: costs(starArea, "升 星", () => it.onBtnStar()),
  };
}
