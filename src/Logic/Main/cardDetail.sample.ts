/*
 * Shows the page of a card in its different states, from short of copies to fully grown or not
 * owned. A sample logs in a player who holds the card, opens the page and gives it the card's id
 * and state. Where a level can be gained, a fake socket is connected beforehand and answers the
 * request, so the page goes through the same messages as in play.
 */
import type { Samples } from "@/dev/samples";
import { useSockets } from "@/engine/host/socket";
import { Role } from "@/Logic/Common/account/Role";
import { CardNodeState } from "@/Logic/Common/CommonInterface";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { FakeSocket } from "@/testing/FakeSocket";
import { logIn } from "@/testing/player";
import { buildFrame } from "../../../server/frame";
import type { CardDetail } from "./CardDetail";
import { offerHeroes } from "./shortages";

const { CARD_NODE_STATE_IN_TEAM, CARD_NODE_STATE_OWN, CARD_NODE_STATE_UNOWN } = CardNodeState;

type Card = Partial<proto.ItemData> & { staticId: number };

/** Opens the page of a card that the player has. */
async function open(card: Card, state: CardNodeState, gold = 5000): Promise<CardDetail | null> {
  logIn({ gold, items: [card] });
  const detail = await openPopup("prefab/CardDetail", { showAction: false });
  // The page looks for the item by this id, such as "item-14170", so it must match the one that
  // `logIn` gives to the card.
  detail?.setCardData(`item-${card.staticId}`, state);
  return detail;
}

/** Stands in for the server, which gives the card its next level when asked. */
function playServer(card: Card): void {
  const socket = new FakeSocket("", (frame) => {
    // The first two bytes hold the message number, low byte first: 2 and 1 make 2 + 256 * 1 = 258.
    // Other requests get no answer.
    if (frame[0]! + 256 * frame[1]! !== Ptl.CardLevelUpReq) return;
    // Looked up anew for each request, so the card grows from what the role holds by then: level 2
    // with 9 copies becomes level 3 with 8.
    const item = Role.Instance.RoleItemAtrr.getItemByStaticID(card.staticId)!;
    const grown = new proto.ItemData({ ...item, level: item.level + 1, count: item.count - 1 });
    const { id: cardUuid, level: cardLevel } = grown;
    socket.receive(buildFrame(Ptl.CardLevelUpRsp, { cardUuid, cardLevel }));
    socket.receive(buildFrame(Ptl.UpdateItemData, { updateItems: [grown] }));
  });
  // Must come before `Net.Connect`, which would otherwise not get the fake socket.
  useSockets(() => socket);
  Net.Connect("ws://server");
  socket.open();
}

/**
 * By `cardUpgrade`, 8 of these 9 copies can be spent, as the card itself counts as one.
 */
const ready = { staticId: 14170, level: 2, count: 9 };

export default {
  "in the deck, short of copies": () =>
    open({ staticId: 13040, level: 2, count: 2 }, CARD_NODE_STATE_IN_TEAM),
  "can level up": () => {
    playServer(ready);
    return open(ready, CARD_NODE_STATE_OWN);
  },
  async "gets a level"() {
    playServer(ready);
    (await open(ready, CARD_NODE_STATE_OWN))?.onClickUpLv();
  },
  "at its top": () => open({ staticId: 11002, level: 15, count: 40 }, CARD_NODE_STATE_OWN),
  "a lord": () => open({ staticId: 20002, level: 4, count: 8 }, CARD_NODE_STATE_OWN),
  async "not owned"() {
    logIn();
    const detail = await openPopup("prefab/CardDetail", { showAction: false });
    // There is no item to name here, so the page gets the card's static number instead of an item
    // id.
    detail?.setCardData(14040, CARD_NODE_STATE_UNOWN);
  },
  async "preview of levels"() {
    const detail = await open({ staticId: 12020, level: 7, count: 3 }, CARD_NODE_STATE_OWN);
    if (!detail) return;
    detail.tog_preview.checked = true;
    // Called by hand after the box is ticked, as nobody taps it here.
    detail.onToggleClickLvUp();
  },
  "short of heroes"() {
    logIn();
    offerHeroes();
  },
} satisfies Samples;
