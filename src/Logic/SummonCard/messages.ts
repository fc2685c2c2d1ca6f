/*
 * Registers what the client does with answers about summons, whether or not a summon page is open.
 * Answers first update summonCardManager, the state that pages and red dots share; rewards are
 * shown here only when no summon layer is in the running scene. Changes in items or diamonds make
 * the red dots be worked out again. The default export registers everything in one go.
 */
import { runningScene } from "@/engine";
import { checkPushSelectCardBySelf } from "@/Logic/Activity/UnpackRebate/checkPushSelectCardBySelf";
import { MainMessage } from "@/Logic/Common/account/MainMessage";
import { lobby } from "@/Logic/Main/lobby";
import { openedPopup, popRewardLayer_Ex } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { SummonCardLayer } from "./SummonCardLayer";
import { summonCardManager } from "./SummonCardManager";

/**
 * These answers share one form, a list of cards with ID and count. BiochemicalSummonRsp brings
 * finished rewards and is therefore handled apart.
 */
const summons = [
  Ptl.SummonCardRsp,
  Ptl.NewCardSummonRsp,
  Ptl.StarVipSummonCardRsp,
  Ptl.OpenBlindBoxRsp,
] as const;

export default function listen(): void {
  Net.listen(Ptl.PushSelectCardBySelfRsp, ({ leftTimes }) => {
    // Compared before the new number is stored; afterwards the two would be equal and nothing
    // would count as new.
    const isNew = leftTimes > MainMessage.Instance.PushSelectCardBySelfTimeLeft;
    MainMessage.Instance.PushSelectCardBySelfTimeLeft = leftTimes;
    // It comes among other rewards, which are seen first. Outside the lobby it waits for the next one.
    if (isNew && lobby()) checkPushSelectCardBySelf();
  });

  Net.listen(Ptl.GetSummonCardInfoRsp, ({ timesBoxes, progress, todaySummon }) => {
    Object.assign(summonCardManager, { timesBoxes, progress, todaySummonNum: todaySummon });
  });

  Net.listen(Ptl.SummonCardRsp, ({ result, addBox, progress, todaySummon }) => {
    if (result !== proto.CommonErrorCode.Succeed) return;
    // An addBox of 0 means no new box. With boxes 1 and 2, an addBox of 3 gives 1, 2, 3.
    const timesBoxes = [...summonCardManager.timesBoxes, ...(addBox > 0 ? [addBox] : [])];
    Object.assign(summonCardManager, { timesBoxes, progress, todaySummonNum: todaySummon });
  });

  // SummonCardRsp thus has two listeners: the one above keeps the progress, this one shows the
  // cards.
  for (const id of summons)
    Net.listen(id, ({ cards }) =>
      showWithoutPage(
        cards.map(
          ({ cardid: rewardId, count: rewardCount }) =>
            new proto.RewardSimpleInfo({ rewardId, rewardCount }),
        ),
      ),
    );
  Net.listen(Ptl.BiochemicalSummonRsp, ({ rewards }) => showWithoutPage(rewards));

  Net.listen(Ptl.StarVipSummonCardInfoRsp, (info) => {
    summonCardManager.data = info;
    // Comes after the new data is stored and before the message, so that listeners find both up to
    // date.
    summonCardManager.setRed();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_StarVipSummonCardInfoRsp);
  });

  Net.listen(Ptl.NewCardSummonInfoRsp, (info) => summonCardManager.setNewCardSummon(info));

  Net.listen(Ptl.OpenSummonCardTimesBoxRsp, ({ result, Awards }) => {
    if (result !== proto.CommonErrorCode.Succeed) return;
    popRewardLayer_Ex(Awards, () => openedPopup("prefab/SummonCardTimesBox")?.hide());
    // The list of boxes is not reduced here; the server is asked for it again.
    Net.request(Ptl.GetSummonCardInfoReq);
  });

  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Refresh_ItemAttr, () => {
    summonCardManager.setRed();
    summonCardManager.checkNewCardRed();
  });

  // Diamonds bear on the red dot of the new cards alone, so the other one is left out.
  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_updateDiamond, () =>
    summonCardManager.checkNewCardRed(),
  );

  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateSummonCardBtnReddot, ({ pos, bred }) => {
    if (pos === summonCardManager.SummonCard_XingChen_One)
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_StarVipSummonCardRed, bred);
  });
}

/** The pages show these in their own way, unless the player has gone on to a fight. */
function showWithoutPage(rewards: readonly proto.RewardSimpleInfo[]): void {
  // An answer without rewards opens nothing.
  if (rewards.length > 0 && !runningScene()?.getBelow(SummonCardLayer)) popRewardLayer_Ex(rewards);
}
