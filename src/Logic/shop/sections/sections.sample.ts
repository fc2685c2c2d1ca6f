/*
 * Shows single sections of the shop without the page around them. `open` logs a player in, builds
 * the section in a column, lets it listen and then renders it from a made-up answer of the server,
 * so the samples differ in the section they pass and in what they send afterwards.
 */
import type { Samples } from "@/dev/samples";
import type { Node } from "@/engine";
import { column } from "@/kit";
import { ActivityController } from "@/Logic/Activity/ActivityController";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { logIn } from "@/testing/player";
import { fixedPriceGoods } from "./FixedPriceGoods.part";
import { lotteryBoxes } from "./LotteryBoxes.part";
import type { ShopSection } from "./ShopSection";

const { RewardType_ItemType, RewardType_BoxType } = tab.RewardType;

function open(scene: Node, make: (page: Node) => ShopSection): void {
  logIn({ rankData: { score: 1000, historyMaxScore: 1000 } });
  const section = make(column(scene, { x: 320, y: 1000, anchor: [0.5, 1], width: 640 }));
  // Listening comes before the data, so that messages sent later, as for the golden card, reach
  // the section.
  section.listen();
  // The first three offers are marked as boxes, the last three are items. One answer serves every
  // sample here, whichever section is built.
  const offer = (cash: number, rewardId: number, rewardCount: number, isBox = false) => {
    const rewardType = isBox ? RewardType_BoxType : RewardType_ItemType;
    const goods = new proto.RewardSimpleInfo({ rewardType, rewardId, rewardCount });
    return new proto.ShopCashGoods({ goods, cash });
  };
  section.render(
    new proto.Msg_GetShopInfoRsp({
      leftBuySuperBoxCount: 7,
      fixedCashList: [
        offer(6, 6, 1, true),
        offer(10, 3, 1, true),
        offer(25, 4, 1, true),
        offer(30, 14, 10),
        offer(12, 1, 20_000),
        offer(8, 8, 30),
      ],
      fixedCashRecord: new Map([
        [2, 3],
        [4, 5],
      ]),
    }),
  );
}

/* Parts of the shop by themselves. */
export default {
  boxes: (scene: Node) => open(scene, lotteryBoxes),
  "a golden card to choose"(scene: Node) {
    // The section opens without the rebate and gets it afterwards: first the data is stored, then
    // the message tells of it. In the other order listeners would read the old data.
    open(scene, lotteryBoxes);
    const ID = tab.LimitActivityID.LimitActivityID_UnpackRebate;
    const unpackRebateInfo = new proto.UnpackRebateData({ unpackRebateCount: 1 });
    const rebate = new proto.ActivityInfo({ ID, unpackRebateInfo });
    ActivityController.getInstance().Data.setValue(ID, rebate);
    Net.pushLoaclMessage(LOCAL_MESSAGE.Activity_DataReached);
  },
  "goods at a fixed price": (scene: Node) => open(scene, fixedPriceGoods),
} satisfies Samples;
