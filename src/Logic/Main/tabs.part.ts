/*
 * Builds the bar along the lobby's bottom edge: a row of toggles that report to the
 * NavigationButton on the bar. addTabs makes the row and has addTab fill each LobbyTab with its
 * pictures and caption. The toggles, their red dots and the extra challenge picture go back as one
 * record for the component.
 */
import { palette } from "@/art/style";
import { addPart, type Node, ToggleGroup } from "@/engine";
import { caption, label, picture, redDot, row } from "@/kit";
import { LobbyTab } from "./LobbyTab";
import { NavigationButton } from "./NavigationButton";
import { NodeLayerName } from "./NodeLayerName";

const HEIGHT = 108;

/** The tabs below the lobby's pages, in the order of these. */
export function addTabs(root: Node): NavigationButton {
  const place = { height: HEIGHT, edges: { left: 0, right: 0, bottom: 0 } };
  return addPart(root, NavigationButton, place, (it, bar) => {
    picture(bar, "Lobby/tabs", { edges: { left: 0, right: 0, bottom: 0 } });
    const tabs = row(bar, { height: HEIGHT });
    tabs.add(ToggleGroup);
    // Each handler is an arrow function so that the method runs on `it`; passed bare, it would
    // lose its `this`. The order of the calls below is the order in which the tabs join the row.
    const tab = (page: NodeLayerName, name: string, click: () => void) => {
      const toggle = addTab(tabs, page, name);
      toggle.onClick = click;
      return toggle;
    };
    const toggleShop = tab(NodeLayerName.ShopLayer, "商店", () => it.onTouchShop());
    const toggleSummonCard = tab(NodeLayerName.SummonCard, "召唤", () => it.onClickSummonCard());
    const toggleDeck = tab(NodeLayerName.DeckLayer, "英雄", () => it.onClickDeck());
    const toggleBattle = tab(NodeLayerName.BattleLayer, "战斗", () => it.onClickBattle());
    const toggleChalleng = tab(NodeLayerName.ChallengLayer, "挑战", () => it.onClickChalleng());
    const toggleAlliance = tab(NodeLayerName.Alliance, "社交", () => it.onClickAlliance());
    toggleBattle.checked = true;

    // The dot is a child of the icon and moves with it. It sits up and to the right, opposite the
    // challenge picture at -34, -30.
    const dot = ({ icon }: LobbyTab) => redDot(icon, { x: 38, y: 38 });
    const challengeIcon = picture(toggleChalleng.icon, "", {
      x: -34,
      y: -30,
      width: 48,
      height: 48,
    });
    return {
      toggleShop,
      toggleDeck,
      toggleBattle,
      toggleAlliance,
      toggleSummonCard,
      toggleChalleng,
      spr_shop_reddot: dot(toggleShop),
      spr_deck_reddot: dot(toggleDeck),
      spr_alliance_reddot: dot(toggleAlliance),
      node_summon_card_reddot: dot(toggleSummonCard),
      node_challang_reddot: dot(toggleChalleng),
      challengenode: challengeIcon.node,
      challengeIcon,
    };
  });
}

function addTab(tabs: Node, page: NodeLayerName, name: string): LobbyTab {
  // The page's value is part of the icon's path, so a new tab needs a picture named after its
  // value.
  return addPart(tabs, LobbyTab, { height: HEIGHT }, (_, root) => ({
    block: picture(root, "Lobby/tab_on", { anchor: [0.5, 0], height: 140, fit: "sliced" }).node,
    icon: picture(root, `Lobby/tab_${page}`).node,
    caption: label(root, { ...caption, text: name, y: -34, color: palette.text }).node,
  }));
}
