/*
 * Builds the page on which the deck of the running challenge is put together, with the team above
 * and the cards to choose from below. Both lie inside one CardPlacement, which lets a card go from
 * the lists to a place in the team. Confirming and cancelling are passed to ChallengeMain, which
 * was handed in for that.
 */
import { addNode, addPart, type Node, type Prefab, prefab } from "@/engine";
import { button, everywhere, heading, label, panel, smallPortrait } from "@/kit";
import { CardPlacement } from "@/Logic/DeckLayer/CardPlacement";
import { cardAreas, deckPlaces, placeHint } from "@/Logic/DeckLayer/deckParts.part";
import { ChallengeDeck } from "./ChallengeDeck";
import { ChallengeLists } from "./ChallengeLists";
import type { ChallengeMain } from "./ChallengeMain";
import { ChallengeTeam } from "./ChallengeTeam";

const DECK_HEIGHT = 250;

/** The page for the deck of the running challenge. The lobby's tabs make room for it. */
export const challengeDeck = (main: ChallengeMain, top: number): Prefab<ChallengeDeck> =>
  prefab(ChallengeDeck, { edges: everywhere }, (_, root) => {
    const placement = addPart(root, CardPlacement, { edges: everywhere }, (_, content) => {
      // With top = 100 the lists begin at 100 + 250 + 4 = 354, just below the team, which ends at
      // 350. The hint takes the same area.
      const place = { edges: { left: 4, right: 4, top: top + DECK_HEIGHT + 4, bottom: 4 } };
      return {
        lists: addPart(content, ChallengeLists, place, (it, sheet) => {
          panel(sheet, { edges: everywhere });
          addChoice(sheet, main);
          const titles = ["已获得英雄", "候选领主", "锁定英雄"] as const;
          // The foot with the buttons reaches up to 18 + 80 = 98, so 112 keeps the cards 14 clear
          // of it.
          return cardAreas(it, sheet, { titles, top: 10, bottom: 112 });
        }),
        ...placeHint(content, place, "点击上方卡牌来更换"),
        team: addTeam(content, top),
        pfb_select_card: smallPortrait(content, { active: false, z: 1 }),
      };
    });
    return {
      placement,
      lists: placement.node.getBelow(ChallengeLists)!,
      team: placement.node.getBelow(ChallengeTeam)!,
    };
  });

function addTeam(parent: Node, top: number): ChallengeTeam {
  const place = { height: DECK_HEIGHT, edges: { left: 4, right: 4, top } };
  return addPart(parent, ChallengeTeam, place, (_, root) => {
    panel(root, { edges: everywhere });
    label(root, { ...heading, text: "挑战牌组", x: -294, y: 84, align: "left" });
    return deckPlaces(root);
  });
}

function addChoice(sheet: Node, main: ChallengeMain): void {
  const foot = addNode(sheet, { height: 80, edges: { bottom: 18 } });
  const cancel = { name: "closeBtn", x: -130, color: "blue" } as const;
  button(foot, "取消", { ...cancel, click: () => main.decknode_Cancle() });
  button(foot, "确定", { name: "rightBtn", x: 130, click: () => main.decknode_OK() });
}
