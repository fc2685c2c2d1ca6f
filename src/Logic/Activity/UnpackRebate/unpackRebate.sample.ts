/*
 * Opens the page of the rebate, its pickers and the list of possible cards with made-up data. Each
 * sample logs a player in first and fills the popup after it has opened. Some also choose the
 * first card, so that the picker shows a mark.
 */
import type { Samples } from "@/dev/samples";
import { cardsOfSeason } from "@/Logic/cardpool/cardsOfSeason.rules";
import { UnpackRebateCard } from "@/Logic/SummonCard/UnpackRebateCard";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { logIn } from "@/testing/player";
import { ActivityController } from "../ActivityController";
import type { CardPicker } from "./CardPicker";
import { unpackType } from "./unpackType";

const noAction = { showAction: false } as const;
const { ItemQuality_Violet, ItemQuality_Golden } = tab.ItemQuality;

/**
 * The golden cards of season 1, whichever season is running.
 */
const goldenCards = () => cardsOfSeason(1, ItemQuality_Golden);

/**
 * The player owns a few cards, one of them three times, so that owned and missing cards can appear
 * side by side.
 */
const logInWithCards = () => logIn({ items: [{ staticId: 13040 }, { staticId: 14130, count: 3 }] });

/**
 * Needs a filled picker, so it comes after the picker's init method. Without a picker or a card it
 * does nothing.
 */
const chooseFirst = (picker: CardPicker | null) =>
  picker?.layout_content.getBelow(UnpackRebateCard)?.onSelectCard();

/**
 * Both golden samples differ in the type alone: the rebate has a cancel button, and the free card
 * has none.
 */
async function golden(type: unpackType): Promise<void> {
  logInWithCards();
  const picker = await openPopup("prefab/UnpackRebateSelectCardLayer", noAction);
  picker?.initData(goldenCards(), type);
  chooseFirst(picker);
}

export default {
  async "page of the activities"() {
    logIn();
    const unpackRebateInfo = new proto.UnpackRebateData({
      unpackRebateCount: 2,
      goldCardIDList: goldenCards(),
    });
    const ID = tab.LimitActivityID.LimitActivityID_UnpackRebate;
    const activity = new proto.ActivityInfo({ ID, unpackRebateInfo });
    // Set before the page opens, because the page reads its count and cards from the controller.
    // The list then holds this one activity.
    ActivityController.getInstance().activityData = [activity];
    await openPopup("prefab/UnpackRebateActivityLayer");
  },
  "a free golden card": () => golden(unpackType.BoxGoldCard),
  "a rebate": () => golden(unpackType.Rebate),
  async "a card of the season pass"() {
    logInWithCards();
    const picker = await openPopup("prefab/SelfSelectCardLayer", noAction);
    // No `callBack` is set here, so confirming would just close the picker.
    picker?.initBossBoxData(goldenCards(), 1);
    chooseFirst(picker);
  },
  async "a card for a box"() {
    logInWithCards();
    const picker = await openPopup("prefab/CustomizedSelectLayer", noAction);
    picker?.initData(cardsOfSeason(1, ItemQuality_Violet), 1, "");
  },
  async "what a rebate may bring"() {
    logInWithCards();
    const popup = await openPopup("prefab/UnpackRebateCardTipLayer", noAction);
    // The popup shows the ids as given, so two cards are taken out here to keep them from the
    // upper section.
    popup?.initData(goldenCards().filter((id) => id !== 14092 && id !== 14170));
  },
} satisfies Samples;
