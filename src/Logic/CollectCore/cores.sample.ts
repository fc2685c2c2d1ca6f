/*
 * Opens the screens for cores in chosen states, one sample each. A sample begins with a player who
 * owns `collection`, then opens a pop-up or the lobby and, where the state needs it, sets fields
 * of `collectCoreManager`, pushes local messages or calls the view's setters. No server answers
 * are awaited here: the samples supply what an answer would bring.
 */
import type { Samples } from "@/dev/samples";
import { CardNodeState } from "@/Logic/Common/CommonInterface";
import { ToggleType } from "@/Logic/DeckLayer/DeckTabs";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { openLobby } from "@/testing/lobby";
import { logIn } from "@/testing/player";
import { collectCoreManager, SortType_Quality } from "./collectCoreManager";

const noAction = { showAction: false } as const;
const STONES = 16;
/**
 * Ids of cards. Their cores add a digit from 1 to 3 behind them: 10 * 11010 + 2 = 110102 is a core
 * of `LUNA`.
 */
const [LUNA, EVE, ALPHA] = [11010, 13040, 14170];

/** Cores of all kinds, on cards for which two of the three places are open. */
const collection = [
  { staticId: LUNA, level: 10, count: 3 },
  { staticId: EVE, level: 5 },
  { staticId: ALPHA, level: 2 },
  { staticId: 20002, level: 8 },
  { staticId: 10 * LUNA + 1, count: 6, level: 2, active: true },
  { staticId: 10 * LUNA + 2, count: 1 },
  { staticId: 10 * LUNA + 3, count: 2 },
  { staticId: 10 * EVE + 1, count: 1, level: 1, active: true },
  { staticId: 10 * ALPHA + 1, count: 9, level: 5, active: true },
  { staticId: 10 * ALPHA + 2, count: 1 },
  { staticId: STONES, count: 60 },
];

function own(): void {
  logIn({ gold: 500, rankData: { historyMaxScore: 1200 }, items: collection });
}

/**
 * Without `level` the view is told that the core is the player's own; with one, as the 3 for
 * another player's core, it gets that level instead. A core that the tables don't know leaves the
 * pop-up open but unset.
 */
async function openUpgrade(core: number, cardLevel: number, level?: number): Promise<void> {
  own();
  const view = await openPopup("prefab/CoreUpGradeViewNode", noAction);
  const row = tab.Data.CoreTableByID.getValue(core);
  if (row) view?.setView(row, cardLevel, level === undefined, level);
}

/**
 * Ten ids for ten draws, with `STONES` among them, so the answer holds something besides cores.
 */
const draws = [
  10 * LUNA + 1,
  120101,
  10 * EVE + 3,
  120201,
  110001,
  10 * ALPHA + 2,
  200021,
  110012,
  STONES,
  120002,
].map((staticId) => new proto.ItemData({ staticId, count: 1 }));

export default {
  async "collecting room"() {
    own();
    collectCoreManager.exp = 70;
    await openPopup("prefab/CollectCoreViewNode", noAction);
    // Pushed after the pop-up is awaited, so that there is a view to receive it; `exp` was set
    // earlier for a view that reads it on opening.
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_CollectCore_Progress_Change, 42);
  },
  async "ten draws"() {
    own();
    collectCoreManager.exp = 900;
    const answer = new proto.Msg_CollectCoreRsp({ items: draws });
    await openPopup("prefab/CollectCoreViewNode", noAction);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_CollectCore_Progress_Change, 100);
    // Hands the view an answer as the listener in `messages.ts` does after a real draw. The
    // player's items stay as they were.
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_CollectCore_Fly_Resoult, answer);
  },
  async "how likely cores are"() {
    own();
    collectCoreManager.exp = 70;
    await openPopup("prefab/CollectCoreLevelDetail", noAction);
  },
  async "core of one's choice"() {
    own();
    collectCoreManager.selectProgress = 100;
    await openPopup("prefab/CollectCore_SelectCoreViewNode", noAction);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_CollectCore_OnSelect, 10 * ALPHA + 1);
  },
  async "on a card's page"() {
    own();
    const page = await openPopup("prefab/CardDetail", noAction);
    page?.setCardData(`item-${LUNA}`, CardNodeState.CARD_NODE_STATE_OWN);
    page?.showSelfCores(true);
  },
  async "on the deck page"() {
    const rankData = { score: 1200, historyMaxScore: 1200 };
    const lobby = await openLobby({ rankData, items: collection });
    lobby.navigation.onClickDeck();
    // Set before the tab is chosen, so that the list isn't narrowed by a quality left from an
    // earlier sample.
    collectCoreManager.showQuality = SortType_Quality.all;
    lobby.deck_script.tabs.choose(ToggleType.ToggleType_Recommend);
  },
  async "about a core"() {
    own();
    const info = await openPopup("prefab/CoreInfoViewNode", noAction);
    info?.setView(10 * ALPHA + 1);
  },
  "core to activate": () => openUpgrade(10 * LUNA + 2, 10),
  "core to raise": () => openUpgrade(10 * LUNA + 1, 10),
  "core at its top": () => openUpgrade(10 * ALPHA + 1, 2),
  "core in a locked place": () => openUpgrade(10 * LUNA + 3, 10),
  "another player's core": () => openUpgrade(10 * EVE + 2, 6, 3),
} satisfies Samples;
