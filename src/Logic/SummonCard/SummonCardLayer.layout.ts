import { addNode, prefab } from "@/engine";
import { everywhere, redDot, tab, tabBar } from "@/kit";
import { bioChemSummonPage } from "./BioChemSummonCardLayer.part";
import { diamondSummonPage } from "./DiamondSummonPage.part";
import { SummonCardLayer } from "./SummonCardLayer";
import { SummonPageTog } from "./SummonCardManager";

const { NewCardSummonCard, MangHeSummonCard } = SummonPageTog;

/** In the order of `SummonPageTog`. */
const titles = ["英雄召唤", "星辰召唤", "新英雄", "盲盒", "科技召唤"];

export default prefab(SummonCardLayer, { edges: everywhere }, (it, root) => {
  const place = { edges: everywhere };
  const pages = [
    diamondSummonPage(root, place).node,
    // The others move in here.
    ...titles.slice(1, -1).map(() => addNode(root, { ...place, active: false })),
    bioChemSummonPage(root, { ...place, active: false }).node,
  ];
  const bar = addNode(root, { height: 64, edges: { left: 0, right: 0, top: 168 } });
  const kinds = tabBar(bar);
  const toggles = titles.map((title, page) =>
    tab(kinds, title, { width: 150, click: () => it.turnTo(page) }),
  );
  // These two have no gate: they show once their pages are built.
  for (const page of [NewCardSummonCard, MangHeSummonCard]) toggles[page]!.node.active = false;
  return {
    bar,
    toggles,
    dots: toggles.map(({ node }) => redDot(node, { x: 64, y: 20, z: 1, active: false })),
    pages,
  };
});
