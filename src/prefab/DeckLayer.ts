/*
 * Lays out the deck page: a body below the lobby's bar, five pages lying over each other in it,
 * and the tabs for them. The card page is filled by `addCardPage`, which answers the placement and
 * the actions that are handed on to `DeckLayer`. The tabs come last, as they take the finished
 * list of pages.
 */
import { fontSizes, palette, textOutline } from "@/art/style";
import { addNode, addPart, Align, type Node, type NodeOptions, prefab } from "@/engine";
import { DeckLayer } from "@/Logic/DeckLayer/DeckLayer";
import { DeckTabs, ToggleType } from "@/Logic/DeckLayer/DeckTabs";
import { RedDotType } from "@/Logic/Common/RedDotType";
import { addCardPage } from "./deckLayer/cardPage";
import { redDot, tab, tabBar } from "./kit";

/** Of the lobby's bar above. */
const TOP = 84;

/**
 * Zero on each side stretches a node over its whole parent.
 */
const whole = { left: 0, right: 0, top: 0, bottom: 0 };
const filling: NodeOptions = { edges: whole };

/** In the order of `ToggleType`. */
const names = [
  { name: "toggle_hero_card", text: "英雄", news: [RedDotType.HasNewCard, RedDotType.HasNewCardSkin] },
  { name: "toggle_recommend", text: "核心", news: [RedDotType.CoreUpgrade_Red] },
  { name: "toggle_pet", text: "宠物", news: [RedDotType.PetRed_New] },
  { name: "toggle_battle_skin", text: "外观", news: [RedDotType.HasNewMap, RedDotType.HasNewEmotion] },
  { name: "toggle_tech", text: "科技", news: [RedDotType.BiochemRed] },
] as const;

export default prefab(DeckLayer, filling, (page, root) => {
  // Only the top differs from `whole`: the pages begin 84 further down, clear of the bar.
  const body = addNode(root, { edges: { ...whole, top: TOP } });
  const node_cards = addNode(body, filling);
  const { placement, actions } = addCardPage(node_cards, page);
  // In the same order as `names`, and so as `ToggleType`: cards, core, pets, looks, tech. Change
  // these together. The last four start out as empty nodes.
  const contents = [
    node_cards,
    addNode(body, { ...filling, name: "node_recommend_layer" }),
    addNode(body, { ...filling, name: "node_pet_layer" }),
    addNode(body, { ...filling, name: "node_battle_map_layer" }),
    addNode(body, { ...filling, name: "node_tech" }),
  ];
  return {
    tabs: addTabs(root, body, contents),
    placement,
    team: placement.team,
    lists: placement.lists,
    actions,
  };
});
