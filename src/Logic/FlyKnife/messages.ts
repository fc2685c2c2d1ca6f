/*
 * Handles the server's answers for the knife game and the reconnect, independently of any window.
 * Successful answers update the shared record in FunctionDataManager, and showFlyKnife is called
 * after the change. Scores also pass through KnifeScores, which is told of each answer and asked
 * to send again after a reconnect.
 */
import { FunctionDataManager } from "@/Logic/Main/FunctionDataManager";
import { popRewardLayer_Ex, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { KnifeScores } from "./KnifeScores";

/** Keeps the record right and shows what was won or bought, whether or not the window is open. */
export default function listen(): void {
  Net.listen(Ptl.SendKnifeThrowingScoreRsp, ({ result, gateData }) => {
    // Runs before the result is looked at, so a refused score counts as answered too.
    KnifeScores.getInstance().answered();
    if (result === proto.Msg_SendKnifeThrowingScoreRsp.ErrorCode.Successed) changeGate(gateData);
  });
  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect, () =>
    KnifeScores.getInstance().sendAgain(),
  );

  Net.listen(Ptl.GetKnifeThrowingAwardRsp, ({ result, awards, gateData }) => {
    if (result !== proto.Msg_GetKnifeThrowingAwardRsp.ErrorCode.Successed) return;
    popRewardLayer_Ex(awards);
    changeGate(gateData);
  });

  Net.listen(Ptl.BuyKnifeThrowingGiftRsp, ({ result, giftId, boughtNum, awards }) => {
    if (result !== proto.Msg_BuyKnifeThrowingGiftRsp.ErrorCode.Successed) {
      ShowTipsOfCustomString("礼包购买错误");
      return;
    }
    popRewardLayer_Ex(awards);
    // boughtNum replaces the stored count and isn't added to it.
    FunctionDataManager.Instance.flyKnifeData?.giftData.set(giftId, boughtNum);
    FunctionDataManager.Instance.showFlyKnife();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Recharge_Success);
  });
}

/**
 * Copies two fields into the gate object already in the list, so whoever holds that object sees
 * the change. Without loaded data or a matching gateId nothing happens.
 */
function changeGate({ gateId, awardStatus, topScore }: proto.KnifeThrowingGateData): void {
  const { flyKnifeData } = FunctionDataManager.Instance;
  const gate = flyKnifeData?.gateDataList.find((one) => one.gateId === gateId);
  if (!gate) return;
  Object.assign(gate, { awardStatus, topScore });
  FunctionDataManager.Instance.showFlyKnife();
}
