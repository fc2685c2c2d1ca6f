/*
 * Offers scenes for looking at the pets: all their looks side by side, the deck page, the detail
 * popup in several states, the popup for the next look, and the shop. Apart from the first, they
 * log in with the same owned items before opening anything, so the screens find the player's pets
 * in place.
 */
import type { Samples } from "@/dev/samples";
import { addNode, type Node, Skeleton } from "@/engine";
import { picture } from "@/kit";
import { ToggleType } from "@/Logic/DeckLayer/DeckTabs";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";
import { openLobby } from "@/testing/lobby";
import { logIn } from "@/testing/player";
import { CheckPetInfoFromView } from "../ShopMainManager";
import { ShopToggle } from "../ShopToggle";

const FOOD = 103;
/**
 * SHY and OWL are left out of the owned items below, so their scenes show pets still to be had.
 */
const [SHY, FOX, OWL, LION] = [1001, 1002, 1004, 1006];

/** One grown up and fighting, one that can grow. */
const owned = {
  petUUId: `item-${LION}`,
  items: [
    { staticId: LION, level: 10 },
    { staticId: FOX, level: 4 },
    { staticId: FOOD, count: 60 },
  ],
};

async function openDetail(id: number, from: CheckPetInfoFromView): Promise<void> {
  logIn(owned);
  const detail = await openPopup("prefab/PetDetailViewNode", { showAction: false });
  const pet = tab.Data.PetTableByID.getValue(id);
  if (pet) detail?.setView(pet, from);
}

const { decklayer, shop, activity } = CheckPetInfoFromView;

export default {
  /** Each pet in each of its looks. */
  looks(scene: Node) {
    for (const [row, { ID, PetSpineID }] of tab.Data.PetTable.entries()) {
      // One row per pet, going down: 960, 790, 620 and so on, with the looks at x 185, 315, 445
      // from left to right.
      const y = 960 - 170 * row;
      picture(scene, `pet/${ID}_1`, { x: 60, y: y + 60 });
      for (const [i, id] of PetSpineID.entries()) {
        const figure = addNode(scene, { x: 185 + 130 * i, y, scale: 0.55 }).add(Skeleton);
        figure.setData(tab.Data.SpineTableByID.getValue(id)?.Url ?? "");
        figure.play("idle_0", true);
      }
    }
  },
  async "on the deck page"() {
    const lobby = await openLobby(owned);
    lobby.navigation.onClickDeck();
    lobby.deck_script.tabs.choose(ToggleType.ToggleType_Pet);
  },
  "one that can grow": () => openDetail(FOX, decklayer),
  "one at its top": () => openDetail(LION, decklayer),
  "one to get": () => openDetail(SHY, decklayer),
  "in the shop's window": () => openDetail(SHY, shop),
  "a prize": () => openDetail(OWL, activity),
  async "its next look"() {
    logIn(owned);
    const info = await openPopup("prefab/PetInfoViewNode", { showAction: false });
    // The popup takes its name and look from the tables alone, so the level in owned has no effect
    // on it.
    const pet = tab.Data.PetTableByID.getValue(LION);
    if (pet) info?.setView(pet);
  },
  async "for sale"() {
    logIn(owned);
    // Hides the view constant of the same name inside this scene.
    const shop = await openPopup("prefab/ShopLayer", { showAction: false });
    shop?.getInners();
    shop?.selectToggle(ShopToggle.tog3);
  },
} satisfies Samples;
