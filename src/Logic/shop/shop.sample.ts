/*
 * Shows the whole shop in its various states, without a server. `openShop` logs in, opens the
 * popup and fills it with a made-up answer; the samples then add data for cards, weekly goods or
 * tournament goods and scroll to a section or select a tab. The data goes through the same
 * managers and local messages that the client uses, so the page updates itself as it would in
 * play. Amounts and IDs are picked to show different states next to each other.
 */
import type { Samples } from "@/dev/samples";
import { ActivityController } from "@/Logic/Activity/ActivityController";
import { peakMatchManager } from "@/Logic/PeakMatch/peakMatchManager";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { logIn } from "@/testing/player";
import type { ShopMain } from "./ShopMain";
import { ShopToggle } from "./ShopToggle";
import { shoppage1manager } from "./weekly/shoppage1manager";

const { RewardType_ItemType, RewardType_CardSkinType, RewardType_BattleMap } = tab.RewardType;

const goods = (rewardId: number, rewardCount: number) =>
  new proto.RewardSimpleInfo({ rewardType: RewardType_ItemType, rewardId, rewardCount });

/** For the third grade, with which most of it is open. */
async function openShop(): Promise<ShopMain> {
  // Comes before the popup is opened, so the page finds a player with a grade and diamonds from
  // its first moment.
  logIn({ diamond: 300, rankData: { score: 400, historyMaxScore: 400 } });
  const shop = (await openPopup("prefab/ShopLayer"))!;
  // The inner parts are fetched before any goods are shown, since `showGoods` has to find them in
  // place.
  shop.getInners();
  // Each price brings ten times as many of item 2: 6 gives 60 and 648 gives 6,480.
  // `bFirstRecharge` is false for the first offer and true for the others, so both looks appear.
  shop.showGoods(
    new proto.Msg_GetShopInfoRsp({
      cashList: [6, 30, 68, 128, 328, 648].map(
        (cash, i) =>
          new proto.ShopCashGoods({ goods: goods(2, 10 * cash), cash, bFirstRecharge: i > 0 }),
      ),
      commonList: [20, 100, 400].map((itemCount) => {
        // Paid with item 2, and each one buys 50 of item 1: the costs of 20, 100 and 400 give
        // 1,000, 5,000 and 20,000.
        const cost = new proto.ItemSimpleInfo({ itemId: 2, itemCount });
        return new proto.ShopNormalGoods({ goods: goods(1, 50 * itemCount), cost });
      }),
      emotionList: [7, 9, 12].map((emotionID, i) => ({ emotionID, bBought: i === 1 })),
      lifeLongGoods: new proto.LifeLongGoodsInfo({
        rechargeID: 5301,
        price: 98,
        award: [
          goods(1, 50_000),
          goods(2, 980),
          new proto.RewardSimpleInfo({ rewardType: RewardType_BattleMap, rewardId: 9 }),
        ],
        mailAward: [goods(1, 500), goods(2, 20)],
      }),
    }),
  );
  return shop;
}

/** Takes a second. */
async function jump(section: string): Promise<void> {
  // Waits for the page to be filled and then starts the jump, so the section has its place before
  // it is scrolled to.
  (await openShop()).scrollToContentNode(section, 0);
}

function showWeek(): void {
  // Three days ahead, 259,200 seconds, and used for both the bags and the box, so their countdowns
  // agree.
  const end = getServerUtcTime() + 3 * 86400;
  const skin = new proto.RewardSimpleInfo({
    rewardType: RewardType_CardSkinType,
    rewardId: 30004,
    rewardCount: 1,
  });
  const gift = (id: number, reward: proto.RewardSimpleInfo, buyTimes = 0) =>
    new proto.WeeklyGiftBagInfo({ id, rechargeID: id, buyTimes, maxBuyTimes: 3, reward });
  const free = { id: 1, free: true, maxBuyTimes: 1, reward: goods(2, 50) };
  // Covers the states of a bag: one is free, one has been bought once out of three times, one is
  // used up at 3 of 3, and the rest are untouched.
  const giftBagList = [
    new proto.WeeklyGiftBagInfo(free),
    gift(8301, goods(16, 240)),
    gift(8302, goods(1, 24000), 1),
    gift(8303, goods(13040, 14)),
    gift(8304, goods(14, 12), 3),
    gift(8305, goods(14040, 7)),
    gift(8308, goods(103, 480)),
    gift(8309, skin),
  ];
  shoppage1manager.setWeekGift(
    new proto.Msg_GetWeeklyGiftBagInfoRsp({ giftBagList, nextRefreshTime: end }),
  );
  const box = new proto.OptionalBoxData({ id: "box", boxId: 2 });
  shoppage1manager.setCustomData(
    new proto.Msg_CustomizedInfoRsp({ nextWeekRefreshTime: end, weeklyOptionalBoxed: [box] }),
  );
}

function showCards(): void {
  // With 0 days `days && …` stays 0, which leaves the card without an end time. With 12 days it
  // ends 12 * 86,400 = 1,036,800 seconds from now.
  const card = (rechargeID: number, atOnce: number, daily: number, days: number) =>
    new proto.MonthAndWeekCardData({
      rechargeID,
      reward: goods(2, atOnce),
      everyDayMailReward: [goods(2, daily), goods(1, 500)],
      overTimes: days && getServerUtcTime() + days * 86400,
    });
  const cardData = new proto.MonthAndWeekCardDataGroup({
    monthCardData: card(5302, 300, 40, 12),
    advertCardData: card(5303, 180, 20, 0),
  });
  const ID = tab.LimitActivityID.LimitActivityID_MonthAndWeekCard;
  // Replaces the whole list of activities, so the cards are the only one in it. The message below
  // follows once the list is set, because whoever hears it reads the list.
  ActivityController.getInstance().activityData = [new proto.ActivityInfo({ ID, cardData })];
  Net.pushLoaclMessage(LOCAL_MESSAGE.Activity_DataReached);
}

export default {
  "main page": openShop,
  emotes: () => jump("node_emotion_goods"),
  // The cards are filled in before the jump, so that the scrolling goes by the page as it is with
  // them.
  cards: async () => {
    const shop = await openShop();
    showCards();
    shop.scrollToContentNode("longLiftNode", 0);
  },
  "goods for tournament coins": async () => {
    const shop = await openShop();
    const market = (id: number, reward: proto.RewardSimpleInfo, cost: number, buyTimes = 0) =>
      new proto.PeakMatchMarketGoodsInfo({
        id,
        rewards: [reward],
        cost,
        buyTimes,
        maxBuyTimes: 3,
      });
    // One without a price, one that can be bought, and one already bought 3 of 3 times. The list
    // is in place before the tab is selected below.
    peakMatchManager.goodlist = [
      market(1, goods(1, 500), 0),
      market(2, goods(2, 100), 200),
      market(3, goods(5, 5), 100, 3),
    ];
    shop.selectToggle(ShopToggle.togPeakMatch);
  },
  diamonds: () => jump("node_zhuanshi"),
  "at its end": () => jump("node_jinbi"),
  async "goods of the week"() {
    const shop = await openShop();
    // Here the tab is selected first and the data follows, so the sample also shows an open page
    // taking in what arrives late.
    shop.selectToggle(ShopToggle.tog1);
    showWeek();
  },
  privileges: async () => (await openShop()).selectToggle(ShopToggle.tog2),
} satisfies Samples;
