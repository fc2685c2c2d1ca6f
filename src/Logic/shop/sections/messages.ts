/*
 * Listens for the server's answers to purchases and tells the player how they ended: rewards pop
 * up, refusals become short tips. The listeners are set without an owner, so they do not depend on
 * the shop being open. For shop goods and pulled cards, which an open page presents itself,
 * `showWithoutShop` first looks at the running scene.
 */
import { runningScene } from "@/engine";
import { checkRewardIsEmotionOrBattleMap } from "@/Logic/Common/CommonInterface";
import { PullCard } from "@/Logic/PullCard/PullCard";
import { PullCardResult } from "@/Logic/PullCard/PullCardResult";
import {
  flyEmotion,
  popRewardLayer_Ex,
  popRewardLayer_Vec_Recycle,
  ShowTips,
  ShowTipsOfCustomString,
} from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { ShopMain } from "../ShopMain";

const DayBag = proto.Msg_BuyGiftDayRsp.ErrorCode;
const PickedBag = proto.Msg_BuyPickedGiftBagRsp.ErrorCode;
const Emote = proto.Msg_BuyEmotionRsp.ErrorCode;
const BattleMap = proto.Msg_BuyBattleMapRsp.ErrorCode;
const { RewardType_BattleMap, RewardType_Emotion } = tab.RewardType;

/**
 * Handed on as a callback to the reward popups, not called here, so it is up to them when the
 * message goes out.
 */
const tellRecharge = () => Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Recharge_Success);

/** What was bought is shown even if the shop has closed meanwhile. */
export default function listen(): void {
  // A result other than success is passed over here, as it is for pulled cards below.
  Net.listen(Ptl.BuyShopGoodsRsp, ({ result, goods }) => {
    if (result === proto.CommonErrorCode.Succeed) showWithoutShop(goods);
  });
  Net.listen(Ptl.PullCardRsp, ({ result, cards }) => {
    if (result === proto.Msg_PullCardRsp.ErrorCode.Succeed) showWithoutShop(cards);
  });

  Net.listen(Ptl.BuyGiftDayRsp, ({ result, awards }) => {
    // Two results share one tip, since a missing bag and an expired one come to the same for the
    // player. A result not listed here stays silent.
    if (result === DayBag.Succeed) popRewardLayer_Vec_Recycle(awards, tellRecharge);
    else if (result === DayBag.GiftBuyTimesNotEnough) ShowTips("LeftTimesNotEnough");
    else if (result === DayBag.GiftNotExist || result === DayBag.GiftTimePassed)
      ShowTips("GiftBagIDError");
  });
  Net.listen(Ptl.BuyPickedGiftBagRsp, ({ result, Rewards }) => {
    if (result === PickedBag.Succeed) popRewardLayer_Ex(Rewards, tellRecharge);
    else if (result === PickedBag.GiftNotExist) ShowTipsOfCustomString("礼包不存在");
    else if (result === PickedBag.GiftBuyTimesNotEnough) ShowTipsOfCustomString("购买次数不足");
  });
  // A notice carries no result to check, so its rewards are shown at once.
  Net.listen(Ptl.BuyOptionalBoxNotice, ({ rewards }) => popRewardLayer_Ex(rewards));

  Net.listen(Ptl.BuyEmotionRsp, ({ result, emotionID }) => {
    if (result === Emote.AlreadyHoldEmotion) ShowTips("AlreadyHoldEmotion");
    else if (result === Emote.NonEmotion) ShowTips("NonEmotion");
    // The refusals above end here too; past this point the emote is owned and may fly from where
    // the shop noted its position.
    if (result !== Emote.Succeed) return;
    flyEmotion(ShopMain.oripos, emotionID);
    checkRewardIsEmotionOrBattleMap(emotionID, RewardType_Emotion);
  });
  // Of any battle map, also one from the deck page.
  Net.listen(Ptl.BuyBattleMapRsp, ({ result, mapId: rewardId }) => {
    const rewardType = RewardType_BattleMap;
    if (result !== BattleMap.Succeed) ShowTipsOfCustomString(`错误码:${result}`);
    else
      PullCardResult.showAward_withoutFlag([
        new proto.RewardSimpleInfo({ rewardType, rewardId, rewardCount: 1 }),
      ]);
  });
}

/** The shop itself shows these in its own way, as does the panel for boxes. */
function showWithoutShop(rewards: readonly proto.RewardSimpleInfo[]): void {
  const scene = runningScene();
  // With no scene running both lookups give undefined, so the rewards are still shown.
  if (!scene?.getBelow(ShopMain) && !scene?.getBelow(PullCard))
    popRewardLayer_Ex(rewards, tellRecharge);
}
