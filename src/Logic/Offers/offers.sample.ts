/*
 * Sets up each offer's window with made-up data, to be looked at without a server's answer. Every
 * sample logs a player in first, then opens its pop-up and, where the window needs it, fills it by
 * hand. The chains are the exception: their data goes into GiftChains, from which the window draws
 * its pages.
 */
import type { Samples } from "@/dev/samples";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { logIn } from "@/testing/player";
import { GiftChains } from "./GiftChains";
import { giftsOf } from "./giftState.rules";

const goods = (rewardId: number, rewardCount: number) =>
  new proto.RewardSimpleInfo({ rewardId, rewardCount });

const rewards = [goods(2, 60), goods(1, 3000), goods(12041, 12), goods(5, 3)];
/**
 * 40,000 seconds are 11 hours, 6 minutes and 40 seconds. It is a function, so the time counts from
 * the opening of the sample and not from the loading of the module.
 */
const soon = () => getServerUtcTime() + 40_000;

const samples: Samples = {
  async "for one yuan"() {
    logIn();
    const popup = await openPopup("prefab/OneYuanToBuy");
    popup?.initData(false, soon(), rewards);
  },
  async "for one yuan, bought"() {
    logIn();
    const popup = await openPopup("prefab/OneYuanToBuy");
    // Two rewards instead of four show how the window looks when not all its places are filled.
    popup?.initData(true, soon(), rewards.slice(0, 2));
  },
  async "a discount a day"() {
    logIn();
    const popup = await openPopup("prefab/DiscountsGiftBag");
    popup?.initData(
      new proto.Msg_GetDiscountsGiftBagInfoRsp({
        overTimes: soon(),
        rechargeID: 5002,
        rewardList: rewards,
        discountsNum: 300,
      }),
    );
  },
  async "for a hero's next level"() {
    logIn();
    const popup = await openPopup("prefab/HeroDiscountGift");
    // No giftId is given, so conditionOf falls back to the first gift that the card table names
    // for this hero.
    popup?.initData(new proto.ItemData({ staticId: 14010, level: 4 }));
  },
  async "chains of gifts"() {
    logIn();
    // Gifts beyond the given states are locked: [2, 1] makes the first taken, the second available
    // and the rest 0. Adding the type sets the ends a second apart from chain to chain.
    const chain = (giftType: number, states: readonly number[]) =>
      new proto.LimitedTimeGiftInfo({
        giftType,
        endTimeUtc: soon() + giftType,
        giftStatus: new Map(giftsOf(giftType).map(({ ID }, i) => [ID, states[i] ?? 0])),
      });
    // The chains must be in place before setView, which is given no data of its own.
    GiftChains.getInstance().setAll([chain(1, [2, 1]), chain(2, [1]), chain(3, [2, 2, 2, 1])]);
    const popup = await openPopup("prefab/LimitBagGift");
    popup?.setView();
  },
  async "a hero of one's choice"() {
    logIn();
    const popup = await openPopup("prefab/OverBagGiftLayer");
    // One number serves as both the gift's id and its condition's, so it has to exist in both
    // tables. It also shifts the end: 9803 runs for 49,803 seconds.
    const gift = (id: number) =>
      new proto.OverBagGift({ overBagGiftId: id, conditionId: id, endUTC: soon() + id });
    popup?.setView([gift(9803), gift(9805), gift(9807)]);
  },
  async "a legend"() {
    logIn();
    await openPopup("prefab/ActivityChaoZhiChuanShuo");
  },
};

export default samples;
