/*
 * Sets up the technology screens in named states, all with the same made-up player. Most samples
 * go through open, which logs the player in, opens the popup and picks its tab; the others open
 * the lobby or the summon result. Which state appears follows from the ID, as the items differ in
 * level, stars and copies.
 */
import type { Samples } from "@/dev/samples";
import { ToggleType } from "@/Logic/DeckLayer/DeckTabs";
import { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import { SummonPageTog, summonCardManager } from "@/Logic/SummonCard/SummonCardManager";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { openLobby, showPage } from "@/testing/lobby";
import { logIn } from "@/testing/player";

const { CTI_BiochemicalLvUpItem, CTI_SummonBiochemical } = proto.ConstItemID;

/** Technologies of all kinds; three are missing. */
const player = {
  gold: 1500,
  rankData: { score: 1500, historyMaxScore: 1500 },
  items: [
    { staticId: 50001, level: 25, star: 5, count: 2 },
    { staticId: 50002, level: 10, star: 1, count: 7 },
    { staticId: 50003, level: 3, count: 2 },
    { staticId: 50005, level: 5, count: 1 },
    { staticId: 50006, level: 1, count: 1 },
    { staticId: 50008, level: 12, star: 2, count: 2 },
    { staticId: 50009, level: 30, star: 5, count: 9 },
    { staticId: CTI_BiochemicalLvUpItem, count: 60 },
    { staticId: CTI_SummonBiochemical, count: 12 },
  ],
};

/**
 * The ID chooses the state: 50002 has level 10 and one star, 50009 is at level 30, and 50010 isn't
 * among the player's items.
 */
async function open(id: number, tabName: "togUp" | "togStar" = "togUp"): Promise<void> {
  const { items } = logIn(player);
  const page = await openPopup("prefab/BiochemTech", { showAction: false });
  const technology = tab.Data.BiochemicalTable.find(({ ID }) => ID === id);
  if (!page || !technology) return;
  // Undefined for a technology that the player lacks; the page is then filled as not owned.
  const item = items.find(({ staticId }) => staticId === id);
  page.initData(technology, item);
  if (tabName === "togUp") return;
  page.togStar.checked = true;
  // The handler is called by hand after the tab is checked, so the sample doesn't rely on the
  // check to switch the page.
  page.onStarTog();
}

export default {
  async "on the deck page"() {
    const lobby = await openLobby(player);
    lobby.navigation.onClickDeck();
    lobby.deck_script.tabs.choose(ToggleType.ToggleType_Tech);
  },
  "level to gain": () => open(50008),
  "star comes first": () => open(50002),
  "highest level": () => open(50009),
  "not owned": () => open(50010),
  "star to gain": () => open(50002, "togStar"),
  "star too early": () => open(50008, "togStar"),
  "all stars": () => open(50001, "togStar"),
  async "summon page"() {
    await openLobby(player);
    // The page type is set before the summon page is shown, so that it is already in place when
    // the page opens.
    summonCardManager.setPageType(SummonPageTog.BiochemCard);
    await showPage(NodeLayerName.SummonCard);
  },
  async "ten summons"() {
    logIn(player);
    // Ten cards with repeats: 50001 comes twice, and 66 comes twice with a count of 20, where the
    // others have 1.
    const cards = [50001, 66, 50004, 50002, 50010, 50003, 66, 50007, 50005, 50001].map(
      (cardid) => new proto.CardInfo({ cardid, count: cardid === 66 ? 20 : 1 }),
    );
    const popup = await openPopup("prefab/SummonCardDiamondResult", { showAction: false });
    popup?.initCardData(cards, proto.SummonCardType.SummonTen, SummonPageTog.BiochemCard);
    popup?.onClickSkipButton();
  },
} satisfies Samples;
