import type { Samples } from "@/dev/samples";
import { CardNodeState } from "@/Logic/Common/CommonInterface";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { logIn } from "@/testing/player";

const noAction = { showAction: false } as const;
const LUNA = 11010;
const [RABBIT, WITCH, CANDY] = [30001, 30004, 30006];

/** Wears one of two skins and hasn't seen the other. */
function own(): void {
  logIn({
    items: [{ staticId: LUNA, level: 6, skinId: RABBIT }],
    cardSkin: new Map([
      [RABBIT, 1],
      [WITCH, 0],
    ]),
  });
}

async function openSkins(cardId: number, turns = 0): Promise<void> {
  own();
  const skins = await openPopup("prefab/CardSkin", noAction);
  skins?.initData(cardId);
  for (let i = 0; i < turns; i++) skins?.onRight();
}

export default {
  "own look": () => openSkins(LUNA),
  "a worn skin": () => openSkins(LUNA, 1),
  "a new skin": () => openSkins(LUNA, 2),
  "a skin to get": () => openSkins(11020, 1),
  "a hero to get": () => openSkins(14170, 1),
  async "as a reward"() {
    logIn();
    const tip = await openPopup("prefab/CardSkinTip", noAction);
    tip?.setView(CANDY);
  },
  async "on a card's page"() {
    own();
    const page = await openPopup("prefab/CardDetail", noAction);
    page?.setCardData(`item-${LUNA}`, CardNodeState.CARD_NODE_STATE_OWN);
  },
} satisfies Samples;
