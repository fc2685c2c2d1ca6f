/*
 * Drives the lobby's button for fights for two. The server's counts go to setHZBtnView, which
 * chooses an Offer, and on to show, which stores and draws it; a press later reads the stored
 * offer to decide where to lead. The counts are also kept on BattleLayer, since the answer to a
 * purchase is read only for the fights used, and the number of adverts has to come from there.
 */
import { Component, type Label, type Node, type Skeleton } from "@/engine";
import { RequestPvePathType, SignRequestPvEPath } from "@/Logic/Chat/SignRequestPvEPath";
import {
  CheckFunctionIsOpenWithTip,
  checkCanWatchAdvert,
  checkFunctionIsOpen,
  earnByAdvert,
} from "@/Logic/Common/CommonInterface";
import type { RedDot } from "@/Logic/Common/redDots/RedDot";
import { RedDotType } from "@/Logic/Common/redDots/RedDotType";
import { pveLauncherNew_RewardManager } from "@/Logic/Cooperation/pveLauncherNew_RewardManager";
import { peakMatchManager } from "@/Logic/PeakMatch/peakMatchManager";
import { getPveMaxCount, openPopup, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { Waiting } from "@/Logic/Utils/Waiting";
import { WaitingTag } from "@/Logic/Utils/WaitingTag";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { BattleLayer } from "../BattleLayer";

const { OpenFunctionName_CooperationModel } = tab.OpenFunctionName;
const { AdvertPosType_CooperationAddCount } = tab.AdvertPosType;

/** What a press on the button leads to. */
enum Offer {
  /** Nothing until the server has told how many fights were used today. */
  unknown = -1,
  /**
   * Fewer fights are used than getPveMaxCount allows.
   */
  fight = 1,
  /** An advert brings another fight. */
  advert = 2,
  /** The player can still help others. */
  assist = 3,
  /**
   * The function isn't open for this player; a press ends in a tip.
   */
  closed = 4,
}

/**
 * The full Record makes the compiler ask for an animation whenever an Offer is added. Three of the
 * offers share the plain idle.
 */
const animations: Readonly<Record<Offer, string>> = {
  [Offer.unknown]: "hezuo_idle1",
  [Offer.fight]: "hezuo_idle1",
  [Offer.advert]: "hezuocishu1_idle1",
  [Offer.assist]: "hezuozuzan_idle1",
  [Offer.closed]: "hezuo_idle1",
};

/** Leads into fights at another player's side, of which there are a few a day. */
export class CooperationEntry extends Component {
  title!: Label;
  btnMode_lock!: Node;
  btnMode_lefttimes!: Label;
  btnMode_totaltimes!: Label;
  /** Grey, over the button's own color. */
  spr_pve_bg!: Node;
  node_pve_effect!: Skeleton;
  reddot_pve_award!: RedDot;

  private pveeffectState = Offer.unknown;

  override onLoad(): void {
    this.reddot_pve_award.watch(RedDotType.Pve_Reward_Red);
    // An open entry waits as unknown, so that an early press can't lead into a fight that may
    // already be used up. A closed one doesn't depend on the counts and is drawn at once.
    if (this.isOpen) this.show(Offer.unknown, 0, 0);
    else this.setHZBtnView(0, 0);
    const { LocalMsg_EnterCooperationFight } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_EnterCooperationFight, this.enterCooperationFight, this);
    Net.listen(
      Ptl.GetPveStatusRsp,
      ({ pveCount, pveAdCount }) => {
        Waiting.Hide(WaitingTag.GetPveStatus);
        // Stored for later too: BuyPveCountRsp needs pveAdCount again to work out the total.
        Object.assign(BattleLayer, { pveCount, pveAdCount });
        this.setHZBtnView(pveCount, pveAdCount);
      },
      this,
    );
    Net.listen(
      Ptl.BuyPveCountRsp,
      ({ result, pveCount }) => {
        if (result !== proto.CommonErrorCode.Succeed) {
          // A refused purchase is drawn as if every fight were used, so the button goes back to
          // the advert or to helping. BattleLayer.pveCount keeps its value.
          this.setHZBtnView(getPveMaxCount(), BattleLayer.pveAdCount);
          return;
        }
        BattleLayer.pveCount = pveCount;
        this.setHZBtnView(pveCount, BattleLayer.pveAdCount);
        Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_TodayAD_Check_ADTicket);
      },
      this,
    );
    Net.keepUpToDate(() => {
      BattleLayer.bOnlyPveAwardReddot = true;
      pveLauncherNew_RewardManager.getInstance().req_Msg_GetPveStatusReq();
    }, this);
  }

  private get isOpen(): boolean {
    return checkFunctionIsOpen(OpenFunctionName_CooperationModel);
  }

  /**
   * Adverts raise the total that is shown but not the limit that used is compared with. For a
   * limit of 5, 2 used and no adverts give a fight with 3 of 5 left, and 4 used after 2 adverts
   * give 1 of 7. From 5 used on, checkCanWatchAdvert decides between advert and assist. A closed
   * entry ignores both arguments and shows the full limit.
   */
  setHZBtnView(used: number, adCount: number): void {
    const max = getPveMaxCount();
    if (!this.isOpen) this.show(Offer.closed, max, max);
    else if (used < max) this.show(Offer.fight, max - used, max + adCount);
    else if (checkCanWatchAdvert(AdvertPosType_CooperationAddCount, adCount))
      this.show(Offer.advert, 0, max + adCount);
    else this.show(Offer.assist, 0, max + adCount);
  }

  private show(offer: Offer, left: number, total: number): void {
    this.pveeffectState = offer;
    this.node_pve_effect.play(animations[offer], true);
    this.btnMode_lock.active = offer === Offer.closed;
    this.spr_pve_bg.opacity = offer === Offer.closed ? 255 : 0;
    this.btnMode_lefttimes.text = left;
    this.btnMode_totaltimes.text = total;
    // Without fights to count the two numbers are hidden, and the title moves down from 22 to 4,
    // close to the button's middle.
    const isCounted = offer === Offer.fight || offer === Offer.closed;
    for (const { node } of [this.btnMode_lefttimes, this.btnMode_totaltimes])
      node.active = isCounted;
    this.title.node.y = isCounted ? 22 : 4;
  }

  /**
   * Runs on a press and on LocalMsg_EnterCooperationFight alike, so it asks anew whether the
   * function is open and doesn't rely on what is drawn. For Offer.unknown, or for Offer.assist
   * during a peak match, no screen opens.
   */
  enterCooperationFight(): void {
    const { bArrive, tip } = CheckFunctionIsOpenWithTip(OpenFunctionName_CooperationModel);
    if (!bArrive) {
      ShowTipsOfCustomString(tip);
      return;
    }
    // No other screen takes an answer that is still under way for its own.
    const { NORMAL_FIGHT } = RequestPvePathType;
    SignRequestPvEPath.getInstance().setPvePath(NORMAL_FIGHT, -1, "lobby");
    if (this.pveeffectState === Offer.fight) openPopup("prefab/PveLauncherNew");
    else if (this.pveeffectState === Offer.advert) this.buyWithAdvert();
    else if (this.pveeffectState === Offer.assist && !peakMatchManager.isInPeakMatch())
      openPopup("prefab/PveLauncherZhuZhanRoom");
  }

  /**
   * The purchase is requested only from the callback of earnByAdvert. The advert is counted here
   * because the listener for BuyPveCountRsp reads that number from BattleLayer: with 1 advert
   * before, it draws a total of 5 + 2 = 7 for a limit of 5.
   */
  private buyWithAdvert(): void {
    earnByAdvert(AdvertPosType_CooperationAddCount, () => {
      Net.request(Ptl.BuyPveCountReq, { byAd: true });
      BattleLayer.pveAdCount++;
    });
  }
}
