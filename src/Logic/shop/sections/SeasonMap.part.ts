/*
 * Builds the panel of the season's battle map, with a help button in its heading and a single cell
 * for the map. `SeasonMap` fills that cell later, when a map is offered.
 */
import { addPart, type Node } from "@/engine";
import { iconButton } from "@/kit";
import { spCardNodeShopMap } from "../goods/SP_cardNode_shopMap.part";
import { SeasonMap } from "./SeasonMap";
import { sectionPanel, sectionPlace } from "./section.part";

export const seasonMap = (page: Node): SeasonMap =>
  addPart(page, SeasonMap, sectionPlace("battleMapNode"), (it, root) => {
    const panel = sectionPanel(root, "战场皮肤", (head, y) =>
      iconButton(head, "UI/help", {
        x: 260,
        y,
        scale: 0.8,
        click: () => it.onClickBattleMapHelp(),
      }),
    );
    return { cell: spCardNodeShopMap(panel) };
  });
