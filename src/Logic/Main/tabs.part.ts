import { fontSizes, palette, textOutline } from "@/art/style";
import { addNode, addPart, LayoutBox, type Node, ToggleGroup } from "@/engine";
import { label, picture, redDot } from "@/kit";
import { LobbyTab } from "./LobbyTab";
import { NavigationButton } from "./NavigationButton";
import { NodeLayerName } from "./NodeLayerName";

const HEIGHT = 108;

/** The tabs below the lobby's pages, in the order of these. */
export function addTabs(root: Node): NavigationButton {
  const place = { height: HEIGHT, edges: { left: 0, right: 0, bottom: 0 } };
  return addPart(root, NavigationButton, place, (it, bar) => {
    picture(bar, "Lobby/tabs", { edges: { left: 0, right: 0, bottom: 0 } });
    const row = addNode(bar, { height: HEIGHT });
    row.add(ToggleGroup);
    row.add(LayoutBox).setStyle({ kind: "row" });
    const tab = (page: NodeLayerName, name: string, click: () => void) => {
      const toggle = addTab(row, page, name);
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

function addTab(row: Node, page: NodeLayerName, name: string): LobbyTab {
  return addPart(row, LobbyTab, { height: HEIGHT }, (_, root) => ({
    block: picture(root, "Lobby/tab_on", { anchor: [0.5, 0], height: 140, fit: "sliced" }).node,
    icon: picture(root, `Lobby/tab_${page}`).node,
    caption: label(root, {
      text: name,
      y: -34,
      fontSize: fontSizes.small,
      bold: true,
      color: palette.text,
      outline: textOutline,
    }).node,
  }));
}
