/*
 * Builds the star page: two featured heroes side by side, the time left, the star count and the
 * two summon buttons, with taps passed on to `SummonCardLayer_XingChen`. Names, rates and prices
 * start empty and are filled by that component, which finds each hero's parts by index.
 */
import { palette } from "@/art/style";
import { addNode, addPart, Button, type Node, type NodeOptions, Sprite } from "@/engine";
import {
  figure,
  heading,
  headline,
  inset,
  label,
  picture,
  redDot,
  remark,
  row,
  strong,
} from "@/kit";
import { HeroStand } from "./HeroStand";
import { SummonCardLayer_XingChen } from "./SummonCardLayer_XingChen";
import { ownedOf, ratesButton, summonButton, summonDesk } from "./summonCosts.part";

const STAR = "ItemIcon/summon_star";

export const starSummonPage = (parent: Node, place: NodeOptions): SummonCardLayer_XingChen =>
  addPart(parent, SummonCardLayer_XingChen, place, (it, root) => {
    const stage = addNode(root, { edges: { centerX: 0, centerY: 60 } });
    picture(stage, "summon/place", { y: -170 });
    const summonSpine_xingchen = figure(stage, "spine/summon/star", { y: -2 });
    // Side -1 gives index 0 at x -155, side 1 gives index 1 at x 155. At a width of 290 they cover
    // -300 to -10 and 10 to 300, so the tap areas don't overlap. `checkCard` looks up the card by
    // the same index, so the left one has to stay the pool's first.
    const featured = [-1, 1].map((side, i) => {
      const node = addNode(stage, { x: 155 * side, width: 290, height: 420 });
      node.add(Button).onClick = () => it.checkCard(i);
      const hero = addNode(node, { y: -150, scale: 0.85 }).add(HeroStand);
      hero.size = "large";
      return {
        hero,
        name: label(node, { ...heading, y: 236 }),
        rate: label(node, { ...headline, y: 194, color: palette.highlight }),
      };
    });
    const spr_Portrait = addNode(stage).add(Sprite);

    const time = inset(root, { width: 390, height: 56, edges: { right: 16, top: 104 } });
    label(time, { ...strong, text: "卡池轮换倒计时：", x: -182, align: "left" });

    const desk = summonDesk(root, 230);
    label(desk, { ...remark, text: "两位英雄召唤概率提升", y: 76 });
    ratesButton(desk, { x: 54 }, () => it.onShowHelp());
    const buttons = row(desk, { y: -30, spacing: 24 });
    // Adds the star icon and price to a button's cost node. The dot goes on that node's parent, so
    // `cost` must already be attached when this runs.
    const starsOn = (cost: Node) => {
      picture(cost, STAR, { width: 40, height: 40 });
      return {
        cost: label(cost, heading),
        dot: redDot(cost.parent!, { x: 84, y: 50, z: 1, active: false }).node,
      };
    };
    const one = starsOn(summonButton(buttons, "单次召唤", () => it.onSummonCardOne()));
    const ten = starsOn(summonButton(buttons, "十次召唤", () => it.onSummonCardTen()));
    // Splitting `featured` into three lists keeps one order, so an index means the same hero in
    // each.
    return {
      summonSpine_xingchen,
      spr_Portrait,
      heroes: featured.map(({ hero }) => hero),
      names: featured.map(({ name }) => name),
      lbrate: featured.map(({ rate }) => rate),
      seasontimeleft: label(time, { ...strong, x: 182, align: "right" }),
      lbl_summon_stone_total: ownedOf(root, STAR),
      lbl_summon_one_diamond: one.cost,
      lbl_summon_ten_diamond: ten.cost,
      reddotnode_one: one.dot,
      reddotnode_ten: ten.dot,
    };
  });
