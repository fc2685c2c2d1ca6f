/*
 * Opens the shop's confirming popups with sample data, one entry for each case worth looking at.
 * The helpers open a popup by its path and fill it through its own setShopView, setMap or
 * initData. Where the outcome depends on the player, a login comes first.
 */
import type { Samples } from "@/dev/samples";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { logIn } from "@/testing/player";
import { GoodsView } from "./ShopGetItem";

const { RewardType_ItemType } = tab.RewardType;
const { Gold, Special } = proto.ShopGoodsType;

const goods = (rewardId: number, rewardCount: number) =>
  new proto.RewardSimpleInfo({ rewardType: RewardType_ItemType, rewardId, rewardCount });

const diamonds = (itemCount: number) => new proto.ItemSimpleInfo({ itemId: 2, itemCount });

async function askForCards(count: number, price: number) {
  // With 300 diamonds the prices of 20 and 60 can be paid but 400 can't, so that sample shows its
  // price in the colour for a shortage.
  logIn({ diamond: 300, items: [{ staticId: 12000, count: 9, level: 1 }] });
  const popup = await openPopup("prefab/ShopGetLayer");
  popup?.setShopView(goods(12000, count), diamonds(price), 3, GoodsView.Card, Special);
}

async function askForMap(map: number, state: proto.BattleMapState) {
  logIn();
  (await openPopup("prefab/BattleMapUseOrBuyLayer"))?.setMap(map, state);
}

/**
 * No login is needed, as initData reads just its arguments and the config table.
 */
async function askForDiamonds(isFirst: boolean) {
  const popup = await openPopup("prefab/RechargeConfirmPop");
  popup?.initData(3, isFirst, 128, 1280, "一箱钻石", 1004);
}

/* What the shop asks before it sells. */
export default {
  "one card": () => askForCards(1, 20),
  "three cards": () => askForCards(3, 60),
  "many cards that are too dear": () => askForCards(12, 400),
  async gold() {
    logIn({ diamond: 300 });
    const popup = await openPopup("prefab/ShopGetLayer");
    // Index 1 picks position 2 of the gold table for name and picture; the reward gives the count
    // of 5000.
    popup?.setShopView(goods(1, 5000), diamonds(100), 1, GoodsView.Item, Gold);
  },
  async "a good of the tournament"() {
    logIn();
    const popup = await openPopup("prefab/ShopBuyConfirmViewNode");
    const rewards = [goods(14040, 2)];
    // maxBuyTimes is left out and falls back to 0, no limit, so the buy button shows.
    popup?.setView(new proto.PeakMatchMarketGoodsInfo({ id: 1, rewards, cost: 30 }));
  },
  async "an emote"() {
    logIn({ diamond: 300 });
    (await openPopup("prefab/BuyEmotionConfirm"))?.initData(1, 0);
  },
  "a battle map": () => askForMap(1, proto.BattleMapState.AlreadyHold),
  "a battle map from elsewhere": () => askForMap(2, proto.BattleMapState.NonHold),
  // The two cases differ in the gift: 1280 diamonds alone, or 1280 and as many again.
  diamonds: () => askForDiamonds(false),
  "diamonds for the first time": () => askForDiamonds(true),
} satisfies Samples;
