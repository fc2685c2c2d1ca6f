/*
 * Builds the page for the new hero and wires its taps to `SummonCardLayer_NewCard`. Only the fixed
 * parts get their content here; backgrounds, hero, name and remaining time are handed over empty
 * for the component to fill in `init` and by its countdown.
 */
import { addNode, addPart, Button, type Node, type NodeOptions, Sprite } from "@/engine";
import { everywhere, headline, inset, label, picture, remark, row, strong } from "@/kit";
import { proto } from "@/Protocol/client_protocol";
import { HeroStand } from "./HeroStand";
import { SummonCardLayer_NewCard } from "./SummonCardLayer_NewCard";
import { costlyButton, ratesButton, stoneCounter, summonDesk } from "./summonCosts.part";

const { SummonOne, SummonTen, SummonHundred } = proto.SummonCardType;

export const newCardSummonPage = (parent: Node, place: NodeOptions): SummonCardLayer_NewCard =>
  addPart(parent, SummonCardLayer_NewCard, place, (it, root) => {
    const bg = addNode(root, { edges: everywhere }).add(Sprite);
    const stage = addNode(root, { edges: { centerX: 0, centerY: 60 } });
    picture(stage, "summon/place", { y: -170 });
    // The tap area is this 380 by 440 node, not the hero's outline; the hero is its child and
    // moves with it.
    const touched = addNode(stage, { width: 380, height: 440 });
    touched.add(Button).onClick = () => it.checkCardDetail();
    const hero = addNode(touched, { y: -150 }).add(HeroStand);
    hero.size = "large";
    const bgDetail = addNode(stage).add(Sprite);

    stoneCounter(root, { edges: { left: 16, top: 104 } });
    // Both texts keep 13 from the edge: half of 330 is 165, and they are anchored at -152 and 152.
    const time = inset(root, { width: 330, height: 56, edges: { right: 16, top: 104 } });
    label(time, { ...strong, text: "活动倒计时：", x: -152, align: "left" });

    const desk = summonDesk(root, 230);
    label(desk, { ...remark, text: "每30次召唤必得当期新英雄", y: 76 });
    ratesButton(desk, { x: 54 }, () => it.showDetail());
    const buttons = row(desk, { y: -30, spacing: 12 });
    // Each button keeps its own `type`, which `it.summon` gets back on a press.
    for (const type of [SummonOne, SummonTen, SummonHundred])
      costlyButton(buttons, type, () => it.summon(type));
    return {
      bg,
      bgDetail,
      hero,
      heroName: label(stage, { ...headline, y: 244 }),
      timeleft: label(time, { ...strong, x: 152, align: "right" }),
    };
  });
