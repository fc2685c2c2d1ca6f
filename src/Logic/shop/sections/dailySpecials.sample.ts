/*
 * Sets up the shop with made-up goods, so that its sections can be looked at without a server.
 * `openShop` logs a player in, opens the page and feeds it an answer with daily specials. The
 * other samples start from that same page, add data for their own sections and scroll there. Times
 * are set relative to the current server time, so the countdowns always have something to show.
 */
import type { Samples } from "@/dev/samples";
import { Role } from "@/Logic/Common/account/Role";
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { logIn } from "@/testing/player";
import type { ShopMain } from "../ShopMain";

const { RewardType_ItemType, RewardType_BoxGroupType } = tab.RewardType;

const goods = (rewardId: number, rewardCount: number, rewardType = RewardType_ItemType) =>
  new proto.RewardSimpleInfo({ rewardType, rewardId, rewardCount });

/**
 * `cost` is an item ID and a count. A count of 0 leaves the cost out, as in `[0, 0]`, while `[2,
 * 100]` asks for 100 of item 2.
 */
const special = (
  goods: proto.RewardSimpleInfo,
  [itemId, itemCount]: readonly [number, number],
  leftBuyTimes = 1,
) => {
  const cost = itemCount > 0 ? new proto.ItemSimpleInfo({ itemId, itemCount }) : undefined;
  return new proto.EveryDaySpecialShop({ goods, cost, leftBuyTimes });
};

/**
 * Rewards and the limit come from the table, so the ID must have a row there; just the number
 * already bought is free to choose.
 */
const giftBag = (GiftID: number, BuyedTimes = 0) => {
  const row = tab.Data.GiftBagTableByGiftBagID.getValue(GiftID)!;
  const Reward = rewardsOf(row.AwardIDSet, row.AwardCountSet, row.AwardTypeSet);
  return new proto.GiftBagCell({ GiftID, BuyedTimes, MaxBuyTimes: row.LimitBuyTimes, Reward });
};

/**
 * In seconds, like the server time it is added to.
 */
const HOUR = 3600;

async function openShop(): Promise<ShopMain> {
  // Logged in before the page opens, so the page finds a player with items and a score.
  logIn({
    diamond: 300,
    rankData: { score: 400, historyMaxScore: 400 },
    items: [{ staticId: 13040, count: 2, level: 1 }],
  });
  const shop = (await openPopup("prefab/ShopLayer"))!;
  shop.getInners();
  const now = getServerUtcTime();
  // The six specials differ on purpose: one without a cost, one that is a box group, and one with
  // no purchases left.
  shop.showGoods(
    new proto.Msg_GetShopInfoRsp({
      specialList: [
        special(goods(2, 20), [0, 0]),
        special(goods(14, 1), [2, 100]),
        special(goods(1, 1, RewardType_BoxGroupType), [2, 80]),
        special(goods(12000, 10), [1, 5000], 0),
        special(goods(13040, 4), [2, 200]),
        special(goods(14040, 1), [2, 400]),
      ],
      specialNextRefreshTime: now + 7 * HOUR,
      specialNextFreeRefreshTime: now + 500,
      specialFreeRefreshLeftTimes: 2,
      specialSixRefreshTimes: 1,
    }),
  );
  return shop;
}

export default {
  "daily specials": openShop,
  async "gift bags"() {
    const shop = await openShop();
    const now = getServerUtcTime();
    // `setGiftBag` takes no arguments, so the data has to be in the role before it is called.
    Role.Instance.giftBagData = new proto.Msg_GetGiftBagRsp({
      dayGiftBag: new proto.DayGiftBagInfo({
        GiftBags: [giftBag(8101, 1), giftBag(8102), giftBag(8107)],
        ResetUTC: now + 7 * HOUR,
        AdvRefreshTimes: 1,
      }),
      exGratiaGiftBag: new proto.ExGratiaGiftBagInfo({
        GiftBags: [giftBag(8111)],
        EndTime: now + 20 * HOUR,
      }),
    });
    shop.giftBags.setGiftBag();
    shop.scrollToContentNode("giftNode", 0);
  },
  async "picked and customized gift bags"() {
    const shop = await openShop();
    const now = getServerUtcTime();
    // Each may be bought 3 times. The three below have been bought 0, 1 and 3 times, so untouched,
    // begun and used up can be seen side by side.
    const picked = (GiftID: number, id: number, count: number, Price: number, BuyedTimes = 0) => {
      const Reward = [goods(id, count)];
      return new proto.PickedGiftBagInfo({ GiftID, Reward, Price, BuyedTimes, MaxBuyTimes: 3 });
    };
    // Handed straight to the method that otherwise receives the server's answer.
    shop.pickedGiftBags.showGifts(
      new proto.Msg_GetPickedGiftBagInfoRsp({
        GiftBags: [picked(1, 13040, 5, 6), picked(2, 14040, 3, 30, 1), picked(3, 14130, 7, 68, 3)],
        AdvRefreshTimes: 3,
        ResetUTC: now + 7 * HOUR,
      }),
    );
    // The time lies 100 seconds back, so both boxes are past it; one has card 0 and the other a
    // real card ID.
    const box = (id: string, cardId: number) =>
      new proto.OptionalBoxData({ id, boxId: 1, cardId, outTimeStamp: now - 100 });
    shop.customizedBoxes.showBoxes(
      new proto.Msg_CustomizedInfoRsp({ optionalBoxes: [box("a", 0), box("b", 13010)] }),
    );
    shop.scrollToContentNode("PickedGiftBagNode", 0);
  },
} satisfies Samples;
