/*
 * Connects the server's answers about the collection and its gifts with `heroIllustrateManager`
 * and the windows. A handler typically checks the result, stores what changed, shows the awards
 * and pushes a local message for open windows. For skynet and energy box draws, `inGiftView`
 * decides whether a window plays the draw or the awards pop up at once.
 */
import type { TipKey } from "@/generated/tips";
import { popRewardLayer_Ex, ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { heroIllustrateManager } from "./HeroIllustrateManager";

/** What the server refuses, by its answer: 0 is success. */
const refusals = {
  signIn: {
    [proto.Msg_HeroGiftSignInRsp.ErrorCode.Failed]: "Msg_HeroGiftSignInRsp_Failed",
    [proto.Msg_HeroGiftSignInRsp.ErrorCode.NoActive]: "Msg_HeroGiftSignInRsp_NoActive",
    [proto.Msg_HeroGiftSignInRsp.ErrorCode.AppendNoDiamond]:
      "Msg_HeroGiftSignInRsp_AppendNoDiamond",
  },
  lastReward: {
    [proto.Msg_HeroGiftLastRewardRsp.ErrorCode.Failed]: "Msg_HeroGiftSignInRsp_Failed",
  },
  skynet: {
    [proto.Msg_HeroGiftSkynetRewardRsp.ErrorCode.NoLeftRewardCount]: "HeroGiftSkyNet_lessCount",
    [proto.Msg_HeroGiftSkynetRewardRsp.ErrorCode.AllReward]: "HeroGiftSkyNet_AllReward",
    [proto.Msg_HeroGiftSkynetRewardRsp.ErrorCode.Failed]: "HeroGiftSkyNet_Error",
  },
  treasure: {
    [proto.Msg_HeroGiftTreasureRewardRsp.ErrorCode.AllReward]:
      "Msg_HeroGiftTreasureRewardRsp_AllReward",
    [proto.Msg_HeroGiftTreasureRewardRsp.ErrorCode.Failed]: "Msg_HeroGiftTreasureRewardRsp_Failed",
  },
  energyBox: {
    [proto.Msg_HeroGiftEnergyBoxRewardRsp.ErrorCode.AllReward]:
      "Msg_HeroGiftEnergyBoxRewardRsp_AllReward",
    [proto.Msg_HeroGiftEnergyBoxRewardRsp.ErrorCode.Failed]:
      "Msg_HeroGiftEnergyBoxRewardRsp_Failed",
  },
} satisfies Record<string, Record<number, TipKey>>;

/** Tells the player what was refused. */
function isRefused(result: number, tips: Readonly<Record<number, TipKey>>): boolean {
  // A code without an entry shows no tip but is still refused, as only 0 returns false. Callers
  // must stop on true, before they touch awards or state.
  const tip = tips[result];
  if (tip) ShowTips(tip);
  return result !== 0;
}

/**
 * Importing the module registers nothing; answers are handled only once this has run.
 */
export default function listen(): void {
  listenToCollection();
  listenToGifts();
}

function listenToCollection(): void {
  Net.listen(Ptl.HeroIllustrateInfoRsp, (answer) => {
    // Stored before `setRed`, so that it runs with the new data.
    heroIllustrateManager.baseData = answer;
    heroIllustrateManager.setRed();
  });

  Net.listen(Ptl.HeroIllustrateRewardRsp, ({ result, illId, lv, awards }) => {
    // Any failure gets the same tip and leaves the claimed levels as they were.
    if (result !== proto.Msg_HeroIllustrateRewardRsp.ErrorCode.Succeed) {
      ShowTips("HeroIllustrateRewardRsp_error");
      return;
    }
    // The claim is noted before the message goes out, so a view that refreshes on it finds the
    // level claimed.
    heroIllustrateManager.addClaimed(illId, lv);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Refresh_HeroIllustrate_View, illId);
    // The gifts are asked for in the callback, not right away; `setRed` below doesn't wait for it.
    popRewardLayer_Ex(awards, () => heroIllustrateManager.req_Msg_HeroGiftInfoReq());
    heroIllustrateManager.setRed();
  });

  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_HeroIllustrate_CheckRed, () =>
    heroIllustrateManager.setRed(),
  );
  // Both events may change what can be claimed; their payloads aren't used.
  for (const event of [LOCAL_MESSAGE.LocalMsg_UpdateItemData, LOCAL_MESSAGE.LocalMsg_Get_New_Card])
    Net.listenLoaclMessage(event, () => heroIllustrateManager.checkRed());
  Net.listenLoaclMessage(LOCAL_MESSAGE.SceneLoaded, (scene) => {
    // It lies between lobby and fight, in both directions.
    if (scene === "LoadingScene") heroIllustrateManager.isCheck = true;
  });
}

function listenToGifts(): void {
  Net.listen(Ptl.HeroGiftInfoRsp, ({ heroGifts }) => {
    // The message carries no gifts, so the list must be in place before listeners look.
    heroIllustrateManager.setGiftList(heroGifts);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_HeroGiftInfoRsp);
  });

  Net.listen(Ptl.BuyHeroGiftRsp, ({ result }) => {
    if (result !== proto.Msg_BuyHeroGiftRsp.ErrorCode.Succeed) {
      ShowTips("Msg_BuyHeroGiftRsp_error");
      return;
    }
    // Only the result of the purchase is used. The bought gift arrives with the next gift list,
    // through the handler above.
    heroIllustrateManager.req_Msg_HeroGiftInfoReq();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Recharge_Success);
  });

  Net.listen(Ptl.HeroGiftSignInRsp, ({ result, awards, signDay }) => {
    if (isRefused(result, refusals.signIn)) return;
    popRewardLayer_Ex(awards);
    // Updated before the message, so that whoever hears it sees the day as signed.
    heroIllustrateManager.updatePrometheus({ signDay });
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_HeroGift_RewardBack);
  });

  Net.listen(Ptl.HeroGiftLastRewardRsp, ({ result, awards }) => {
    if (isRefused(result, refusals.lastReward)) return;
    popRewardLayer_Ex(awards);
    // Shares `updatePrometheus` with the daily sign-in, but passes the flag instead of a day.
    heroIllustrateManager.updatePrometheus({ isLastReward: true });
  });

  Net.listen(Ptl.HeroGiftTreasureRewardRsp, ({ result, awards, rewardId }) => {
    if (isRefused(result, refusals.treasure)) return;
    popRewardLayer_Ex(awards);
    heroIllustrateManager.updateTreasure(rewardId);
  });

  Net.listen(Ptl.HeroGiftSkynetRewardRsp, (answer) => {
    if (isRefused(answer.result, refusals.skynet)) {
      // A refused draw has nothing to play, so the flag must not stay set for the next answer.
      heroIllustrateManager.inGiftView = false;
      return;
    }
    // The draw is recorded in both cases, before the window hears of it; an energy box is recorded
    // here only when no window plays it.
    heroIllustrateManager.updateSkyNet(answer.leftRewardCount, answer.rewardId);
    if (heroIllustrateManager.inGiftView) {
      // The window gets the whole answer, awards included, because no reward popup opens on this
      // path.
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_HeroGift_SkyNetAni_Start, answer);
    } else popRewardLayer_Ex(answer.awards);
  });

  // The window shows the draw first, and then calls `updateEnergyBox`.
  Net.listen(Ptl.HeroGiftEnergyBoxRewardRsp, (answer) => {
    if (isRefused(answer.result, refusals.energyBox)) heroIllustrateManager.inGiftView = false;
    else if (heroIllustrateManager.inGiftView) {
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_GeroGift_EnergyBox_BeginAni, answer);
    } else {
      // With no window to play the draw, nobody else would record it, so both steps happen here.
      heroIllustrateManager.updateEnergyBox(answer.rewardId);
      popRewardLayer_Ex(answer.awards);
    }
  });

  // The answer to a draw was lost with the line: nothing will play.
  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect, () => {
    heroIllustrateManager.inGiftView = false;
  });
}
