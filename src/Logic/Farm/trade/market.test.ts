/*
 * Tests farmManager's handling of market answers without opening a popup. Answers are played in as
 * the server would send them, and the tests look at the order of goods, the red dot, the requests
 * sent and the skins worn.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { prepareClient, receive, sent, unread } from "@/testing/client";
import { newFarmer, receiveFarm } from "@/testing/farmer";
import { farmManager } from "../FarmManager";

const { RewardSimpleInfo, BlackMarketGoodsInfo, FarmSkinInfo } = proto;

/**
 * The current farmer's id, new for each test.
 */
let me = "";

beforeAll(prepareClient);
beforeEach(async () => {
  me = await newFarmer();
});

const good = (id: number, rewardId: number, fields?: Partial<proto.BlackMarketGoodsInfo>) =>
  new BlackMarketGoodsInfo({
    id,
    rewards: [new RewardSimpleInfo({ rewardId })],
    costDiamond: 10,
    maxBuyTimes: 1,
    ...fields,
  });

test("what the player has comes last, and free goods light the dot until they are taken", () => {
  const isRed = () => ReddotManager.getInstance().GetRedDotVisible(RedDotType.FarmBlackMarketRed);
  receive(Ptl.GetFarmSkinInfoRsp, { skinList: [new FarmSkinInfo({ id: 25 })] });
  // Good 1 gives skin 25, which the player has, so it moves behind the others, and those keep
  // their order. Good 3 costs nothing and is what lights the dot.
  const goodsList = [good(1, 25), good(2, 26), good(3, 21, { costDiamond: 0 })];
  receive(Ptl.FarmBlackMarketInfoRsp, { goodsList });
  expect(farmManager.goodsList.map(({ id }) => id)).toEqual([2, 3, 1]);
  expect(isRed()).toBe(true);

  farmManager.req_Msg_FarmBlackMarketBuyReq(3, 1);
  // The second request comes while the first is unanswered and must be held back. After sent has
  // taken out the first, none may be left.
  farmManager.req_Msg_FarmBlackMarketBuyReq(3, 1);
  sent(Ptl.FarmBlackMarketBuyReq);
  expect(unread()).not.toContain("FarmBlackMarketBuyReq");
  receive(Ptl.FarmBlackMarketBuyRsp, { id: 3, amount: 1 });
  expect([farmManager.getGoodByID(3)?.buyTimes, isRed()]).toEqual([1, false]);
});

test("a new skin is worn at once, for as long as it was bought", () => {
  // Skin 25 ran out ten seconds ago, so the farm shows skin 24 instead.
  receiveFarm(me, { skinID: 25, skinOverTime: getServerUtcTime() - 10 });
  farmManager.setFarmer(me);
  expect(farmManager.getFarmSkinID()).toBe(24);
  // One farm skin and one product skin, so that both branches of wear are run.
  const rewardList = [26, 61].map((rewardId) => new RewardSimpleInfo({ rewardId }));
  receive(Ptl.FarmBlackMarketBuyRsp, { id: 2, amount: 1, rewardList });
  sent(Ptl.GetFarmSkinInfoReq);
  sent(Ptl.GetFarmProductSkinInfoReq);
  expect(sent(Ptl.FarmProductSkinChangeReq).id).toBe(61);

  receive(Ptl.GetFarmSkinInfoRsp, { skinList: [new FarmSkinInfo({ id: 26 })] });
  // Answers with the id that the client itself asked for, which also proves that the request was
  // sent.
  receive(Ptl.FarmSkinChangeRsp, { id: sent(Ptl.FarmSkinChangeReq).id });
  receive(Ptl.FarmProductSkinChangeRsp, { id: 61 });
  expect([farmManager.getFarmSkinID(), farmManager.getFarmSpriteSkinID()]).toEqual([26, 61]);
  expect(farmManager.getProductionAddition()).toBe(7);
});
