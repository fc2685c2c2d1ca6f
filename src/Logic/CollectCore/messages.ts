/*
 * Handles the server's answers about cores: it stores progress in `collectCoreManager`, then tells
 * the screens by local messages, and the player by tips or rewards. New progress is stored before
 * the message about it goes out, so a view that reads the manager on hearing it finds the new
 * numbers.
 */
import type { TipKey } from "@/generated/tips";
import { collectCoreManager } from "@/Logic/CollectCore/collectCoreManager";
import {
  openedPopup,
  popRewardLayer_Ex,
  ShowTips,
  ShowTipsOfCustomString,
} from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

const { Msg_CollectCoreRsp, Msg_CoreActiveRsp, Msg_CoreLevelUpRsp, Msg_SelectCoreRsp } = proto;
const { NotEnoughMoney, NotEnoughPiece, MaxLevel, OperatorFailed } = Msg_CoreLevelUpRsp.ErrorCode;

/**
 * A result without an entry, success among them, yields `undefined` and thus no tip.
 */
const refusals: Readonly<Record<number, TipKey>> = {
  [NotEnoughMoney]: "Msg_CoreLevelUpRsp_NotEnoughMoney",
  [NotEnoughPiece]: "Msg_CoreLevelUpRsp_NotEnoughPiece",
  [MaxLevel]: "Msg_CoreLevelUpRsp_MaxLevel",
  [OperatorFailed]: "Msg_CoreLevelUpRsp_OperatorFailed",
};

/** The cores themselves come as items. */
export default function listen(): void {
  Net.listen(Ptl.CollectCoreInfoRsp, saveCollection);

  Net.listen(Ptl.CollectCoreRsp, (answer) => {
    if (answer.result !== Msg_CollectCoreRsp.ErrorCode.Succeed) {
      ShowTips("Msg_CollectCoreRsp_error");
      return;
    }
    // The answer to a draw brings the new progress along, so it is saved just like the answer to a
    // request for it.
    saveCollection(answer);
    collectCoreManager.setCoreUpgradeRed();
    // An open room shows the draws itself; without one they would go unseen, so they come as
    // rewards.
    if (openedPopup("prefab/CollectCoreViewNode"))
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_CollectCore_Fly_Resoult, answer);
    else popRewardLayer_Ex(answer.items.map(coreReward));
  });

  Net.listen(Ptl.CoreLevelUpRsp, ({ result, coreUuid }) => {
    const refusal = refusals[result];
    if (refusal) ShowTips(refusal);
    else if (result === Msg_CoreLevelUpRsp.ErrorCode.Succeed) celebrate(coreUuid);
  });

  Net.listen(Ptl.CoreActiveRsp, ({ result, Uuid }) => {
    if (result === Msg_CoreActiveRsp.ErrorCode.Succeed) celebrate(Uuid);
    else if (result === Msg_CoreActiveRsp.ErrorCode.Failed)
      ShowTips("Msg_CoreLevelUpRsp_OperatorFailed");
  });

  Net.listen(Ptl.SelectCoreRsp, ({ result, selectProgress, coreStaticId }) => {
    if (result === Msg_SelectCoreRsp.ErrorCode.Failed) ShowTipsOfCustomString("自选核心错误");
    // Whatever isn't a success ends here, with or without a text, and the stored progress stays.
    if (result !== Msg_SelectCoreRsp.ErrorCode.Succeed) return;
    collectCoreManager.selectProgress = selectProgress;
    popRewardLayer_Ex([coreReward({ staticId: coreStaticId, count: 1 })]);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_CollectCore_Progress_Change, selectProgress);
    collectCoreManager.checkRed();
    collectCoreManager.setCoreUpgradeRed();
  });
}

/**
 * A constant below its use: `listen` reads it only when an answer arrives, after the module has
 * run.
 */
const coreReward = ({ staticId, count }: Pick<proto.ItemData, "staticId" | "count">) =>
  new proto.RewardSimpleInfo({
    rewardType: tab.RewardType.RewardType_Core,
    rewardId: staticId,
    rewardCount: count,
  });

/**
 * Takes just the two fields that both kinds of answer share.
 */
function saveCollection({
  exp,
  selectProgress,
}: Pick<proto.Msg_CollectCoreInfoRsp, "exp" | "selectProgress">): void {
  collectCoreManager.selectProgress = selectProgress;
  collectCoreManager.exp = exp;
  collectCoreManager.checkRed();
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_CollectCore_Refresh_List);
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_CollectCore_Progress_Change, selectProgress);
}

/**
 * `core` is the unique id of the player's item, not the id in the tables.
 */
function celebrate(core: string): void {
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Core_Upgrade_Success, core);
  collectCoreManager.setCoreUpgradeRed();
}
