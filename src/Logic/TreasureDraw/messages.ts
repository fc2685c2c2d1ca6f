/*
 * Handles the server's answers to the treasure draw's requests. Each handler checks the result,
 * shows the awards and brings the record in FunctionDataManager up to date; change then has the
 * manager show the treasure draw anew. A draw takes a path of its own through onDrawn, because the
 * machine, if it is in the scene, shows the awards itself. An answer that reports a failure leaves
 * the record as it was.
 */
import { runningScene } from "@/engine";
import { FunctionDataManager } from "@/Logic/Main/FunctionDataManager";
import { popRewardLayer_Ex, ShowTips, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { isForMoney } from "./goods";
import { TreasureDrawNodeUI } from "./TreasureDrawNodeUI";
import { ticketName } from "./tickets";

const Drawn = proto.Msg_TreasureDrawRsp.ErrorCode;
const Bought = proto.Msg_BuyTreasureDrawGoodsRsp.ErrorCode;

/** Keeps the record right and shows what was won or bought, whether or not the window is open. */
export default function listen(): void {
  Net.listen(Ptl.TreasureDrawRsp, onDrawn);

  Net.listen(Ptl.GetTreasureDrawRewardRsp, ({ result, rewardData, awards }) => {
    if (result !== proto.Msg_GetTreasureDrawRewardRsp.ErrorCode.Successed) return;
    popRewardLayer_Ex(awards);
    // The map from the answer takes the place of the recorded one, so steps that the answer leaves
    // out are gone from the record.
    change({ rewardData });
  });

  Net.listen(Ptl.GetTreasureDrawTaskRsp, ({ result, taskData, awards }) => {
    if (result !== proto.Msg_GetTreasureDrawTaskRsp.ErrorCode.Successed) return;
    popRewardLayer_Ex(awards);
    FunctionDataManager.Instance.changeTreasureDrawTasks(taskData);
    // The manager has stored the tasks already; the empty change only has the window shown anew.
    change({});
  });

  Net.listen(Ptl.BuyTreasureDrawGiftRsp, ({ result, giftId, boughtNum, awards }) => {
    if (result !== proto.Msg_BuyTreasureDrawGiftRsp.ErrorCode.Successed) {
      ShowTipsOfCustomString("礼包购买错误");
      return;
    }
    popRewardLayer_Ex(awards);
    // The number is set, not added, so the answer has to carry the total bought so far. Without a
    // record nothing is stored, though the awards are shown all the same.
    FunctionDataManager.Instance.treasureDrawData?.giftData.set(giftId, boughtNum);
    change({});
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Recharge_Success);
  });

  Net.listen(Ptl.BuyTreasureDrawGoodsRsp, ({ result, goodsId, boughtNum, awards }) => {
    if (result === Bought.AlreadyOwned) ShowTipsOfCustomString("已经获得该道具");
    else if (result !== Bought.Successed) ShowTips("Msg_FarmBlackMarketBuyRsp_failed");
    // Ends both kinds of failure above, each of which has shown its tip by now.
    if (result !== Bought.Successed) return;
    popRewardLayer_Ex(awards, undefined, true);
    FunctionDataManager.Instance.treasureDrawData?.shopData.set(goodsId, boughtNum);
    change({});
    // Gifts send the recharge message each time, goods only if they are sold for money. A good
    // without a row in the table sends none.
    const good = tab.Data.LimitActivityTreasureDrawShopTableByID.getValue(goodsId);
    if (good && isForMoney(good)) Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Recharge_Success);
  });
}

function change(fields: Partial<proto.Msg_GetTreasureDrawDataRsp>): void {
  const { treasureDrawData } = FunctionDataManager.Instance;
  // Writes into the existing record instead of replacing it, so fields that aren't named keep
  // their values.
  if (treasureDrawData) Object.assign(treasureDrawData, fields);
  FunctionDataManager.Instance.showTreasureDraw();
}

function onDrawn(answer: proto.Msg_TreasureDrawRsp): void {
  const { result, awards, ids, topNum, cnt, rewardData, receivedData } = answer;
  if (result === Drawn.End) ShowTipsOfCustomString("活动结束");
  else if (result === Drawn.TicketLess) ShowTipsOfCustomString(`${ticketName()}不足`);
  else if (result === Drawn.NumError) ShowTipsOfCustomString("抽奖次数错误");
  // A failure other than the three above ends here without a tip.
  if (result !== Drawn.Successed) return;
  // The machine shows them once it has come to rest.
  const machine = runningScene()?.getBelow(TreasureDrawNodeUI);
  // The machine gets the awards before the record changes and the window is shown anew.
  if (machine) machine.onDrawGet({ awards, ids });
  else popRewardLayer_Ex(awards, undefined, false, true);
  change({ topNum, cnt, rewardData, receivedData });
}
