/*
 * Builds the summon screen: five pages stacked over the full root, then a tab bar whose toggles
 * call `turnTo` with their own index. Pages, titles, toggles and dots are matched by position
 * alone, so a change of order has to be made in all of them and in `SummonPageTog`.
 */
import { addNode, prefab } from "@/engine";
import { everywhere, redDot, tab, tabBar } from "@/kit";
import { bioChemSummonPage } from "./BioChemSummonCardLayer.part";
import { diamondSummonPage } from "./DiamondSummonPage.part";
import { mangHeSummonPage } from "./MangHeSummonPage.part";
import { SummonCardLayer } from "./SummonCardLayer";
import { newCardSummonPage } from "./SummonCardLayer_NewCard.part";
import { starSummonPage } from "./SummonCardLayer_XingChen.part";

/** In the order of `SummonPageTog`. */
const titles = ["英雄召唤", "星辰召唤", "新英雄", "盲盒", "科技召唤"];

export default prefab(SummonCardLayer, { edges: everywhere }, function* (it, root) {
  const place = { edges: everywhere };
  const pages = [diamondSummonPage(root, place).node];
  // Pages after the first start inactive, and the `yield` before each splits the building into
  // steps. This order gives them the indices 1 to 4.
  for (const page of [starSummonPage, newCardSummonPage, mangHeSummonPage, bioChemSummonPage]) {
    yield;
    pages.push(page(root, { ...place, active: false }).node);
  }
  const bar = addNode(root, { height: 64, edges: { left: 0, right: 0, top: 168 } });
  const kinds = tabBar(bar);
  const toggles = titles.map((title, page) =>
    tab(kinds, title, { width: 118, click: () => it.turnTo(page) }),
  );
  return {
    bar,
    toggles,
    dots: toggles.map(({ node }) => redDot(node, { x: 48, y: 22, z: 1, active: false })),
    pages,
  };
});
