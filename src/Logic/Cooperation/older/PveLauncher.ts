/*
 * Runs the popup from which a fight for two is started, wave gold is claimed and more attempts are
 * bought. On start it registers its listeners and asks for the status; the answer goes through
 * onStatus to setData, which keeps it in _data and builds the view. Later answers change just
 * their part of _data and refresh what depends on it. Clicks send requests or open other popups,
 * and the view follows when an answer has come.
 */
import { type Button, type Label, type Node, type Prefab, runningScene, type Vec2 } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import {
  checkCanWatchAdvert,
  checkRechargeInterfaceIsOpen,
  earnByAdvert,
} from "@/Logic/Common/CommonInterface";
import { ConfirmTips } from "@/Logic/Common/dialogs/ConfirmTips";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { BattleLayer } from "@/Logic/Main/BattleLayer";
import {
  checkBanned,
  getPveMaxCount,
  openPopup,
  popRewardLayer_Ex,
  ShowTips,
} from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Waiting } from "@/Logic/Utils/Waiting";
import { WaitingTag } from "@/Logic/Utils/WaitingTag";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { PveClearReward } from "./PveClearReward";
import type { PveRewardTips } from "./PveRewardTips";

const { Succeed } = proto.CommonErrorCode;
const { Incomplete, Complete, Received } = proto.PveDailyStatus;
const { CTI_Gold } = proto.ConstItemID;
const { RewardType_ItemType } = tab.RewardType;
const { AdvertPosType_CooperationAddCount } = tab.AdvertPosType;

/** How far above a reward its tip hangs. */
const ABOVE = { wave: 110, daily: 130 };

/** An earlier launch of fights for two, with gold for waves and attempts to buy. Nothing opens it. */
export class PveLauncher extends PopLayer {
  lbl_count!: Label;
  node_start!: Node;
  node_buy!: Node;
  btn_advert!: Button;
  lbl_cost!: Label;
  rewards!: Node;
  daily!: PveClearReward;
  rewardTemplate!: Prefab<PveClearReward>;
  tipsTemplate!: Prefab<PveRewardTips>;
  pass_owned!: Node;
  pass_offer!: Node;
  pass_buy!: Node;
  pass_first!: Node;

  private _data = new proto.Msg_GetPveStatusRsp();

  override start(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_OnBuyEvilPass, this.refreshEvilPassNode, this);
    Net.listen(Ptl.GetPveStatusRsp, this.onStatus, this);
    Net.listen(Ptl.GetPveClearRewardRsp, this.onWaveClaimed, this);
    Net.listen(Ptl.GetPveDailyRewardRsp, this.onDayClaimed, this);
    Net.listen(Ptl.BuyPveCountRsp, this.onBought, this);
    Waiting.Show(WaitingTag.GetPveStatus);
    // Has to be false before the answer arrives, because onStatus drops a status while it is true
    // and would leave the waiting sign up.
    BattleLayer.bOnlyPveAwardReddot = false;
    Net.request(Ptl.GetPveStatusReq);
  }

  private onStatus(status: proto.Msg_GetPveStatusRsp): void {
    // With the flag set, the status was asked for by the lobby for its red dot and isn't meant for
    // this popup.
    if (BattleLayer.bOnlyPveAwardReddot) return;
    Waiting.Hide(WaitingTag.GetPveStatus);
    this.setData(status);
  }

  setData(status: proto.Msg_GetPveStatusRsp): void {
    // Stored first, since statusOf reads maxWave and clearRewards from here while the rewards are
    // built below.
    this._data = status;
    const { PveDailyClearGold, PveDailyClearWave, PveBuyCountCost } =
      tab.Data.GetKeyValue_ConfigTable();
    // A status can come more than once; without this the rewards would pile up in the row.
    this.rewards.destroyAllChildren();
    for (const { Wave, RewardType, RewardID, RewardCount } of tab.Data.PveClearRewardTable) {
      // It knows no other rewards.
      if (RewardType !== RewardType_ItemType || RewardID !== CTI_Gold) continue;
      const reward = this.rewardTemplate.instantiate();
      reward.setRewardData(RewardCount, Wave, this.statusOf(Wave));
      // A reward that isn't earned yet answers with a tip above it. One already taken doesn't get
      // here by a tap, as setStatus turns its button off.
      reward.setClickCallback((waveNum, gold, state) => {
        if (state === Complete) Net.requestOnce(Ptl.GetPveClearRewardReq, { waveNum });
        else this.showTips(gold, above(reward.node, ABOVE.wave));
      });
      this.rewards.addChild(reward.node);
    }
    this.daily.setRewardData(PveDailyClearGold, PveDailyClearWave, status.dailyStatus);
    this.daily.setClickCallback((_wave, gold, state) => {
      if (state === Complete) Net.requestOnce(Ptl.GetPveDailyRewardReq);
      else this.showTips(gold, above(this.daily.node, ABOVE.daily));
    });
    this.refreshCount(status.pveCount, status.pveAdCount);
    this.lbl_cost.text = PveBuyCountCost;
    this.refreshEvilPassNode();
  }

  // --- Gold ---

  private statusOf(wave: number): proto.PveDailyStatus {
    // Asked first, because a wave that was taken was reached as well. With maxWave 20 and
    // clearRewards [10], wave 10 is Received, 20 is Complete and 30 is Incomplete.
    if (this._data.clearRewards.includes(wave)) return Received;
    return this._data.maxWave >= wave ? Complete : Incomplete;
  }

  refreshClearReward({ dailyStatus }: proto.Msg_GetPveStatusRsp): void {
    // Updates the rewards in place instead of building them again. The waves are judged by _data
    // and not by the argument, so _data must be up to date before the call.
    for (const reward of this.rewards.getAllBelow(PveClearReward))
      reward.setStatus(this.statusOf(reward.Wave()));
    this.daily.setStatus(dailyStatus);
  }

  showTips(gold: number, point: Vec2): void {
    const tips = this.tipsTemplate.instantiate();
    // Added to the scene before setData, which converts the point into the tip's own coordinates
    // and so needs the tip to be in its place.
    runningScene()?.addChild(tips.node);
    tips.setData(gold, point);
  }

  private onWaveClaimed(answer: proto.Msg_GetPveClearRewardRsp): void {
    if (answer.result !== Succeed) return;
    showGold(answer.addGold);
    // The list in the answer replaces the old one as a whole, and has to be stored before the
    // refresh that reads it. A failed claim changes nothing.
    this._data.clearRewards = answer.clearRewards;
    this.refreshClearReward(this._data);
  }

  private onDayClaimed({ result, addGold }: proto.Msg_GetPveDailyRewardRsp): void {
    if (result !== Succeed) return;
    showGold(addGold);
    // Set by hand, as the daily reward has a single status and no list of waves to look it up in.
    this._data.dailyStatus = Received;
    this.refreshClearReward(this._data);
  }

  // --- Attempts ---

  refreshCount(pveCount: number, pveAdCount: number): void {
    const most = getPveMaxCount();
    // With 5 allowed and 4 used this shows 1/5 and the start buttons. With 5 used it shows 0/5 and
    // the buttons for buying, which also appear if more were used than are allowed.
    const left = most - pveCount;
    this.lbl_count.text = `${left}/${most}`;
    this.node_start.active = left > 0;
    this.node_buy.active = left <= 0;
    const canWatch = checkCanWatchAdvert(AdvertPosType_CooperationAddCount, pveAdCount);
    this.btn_advert.node.active = canWatch;
  }

  onClickBuyByDiamond(): void {
    const { PveBuyCountCost } = tab.Data.GetKeyValue_ConfigTable();
    // Checked before the player is asked to confirm, so that nobody confirms a purchase they can't
    // pay for.
    if (Role.Instance.RoleData.diamond < PveBuyCountCost) ShowTips("DiamondNotEnough");
    else
      ConfirmTips.show("BuyPveCountConfirm", () =>
        Net.requestOnce(Ptl.BuyPveCountReq, { byAd: false }),
      );
  }

  onClickBuyByAd(): void {
    earnByAdvert(AdvertPosType_CooperationAddCount, () => {
      Net.request(Ptl.BuyPveCountReq, { byAd: true });
      // onBought takes just pveCount from the answer, so the advert is counted here; the refresh
      // after the answer then decides by the new number whether another can be watched.
      this._data.pveAdCount++;
    });
  }

  private onBought({ result, pveCount }: proto.Msg_BuyPveCountRsp): void {
    if (result !== Succeed) return;
    this._data.pveCount = pveCount;
    this.refreshCount(pveCount, this._data.pveAdCount);
  }

  // --- The season pass ---

  refreshEvilPassNode(): void {
    const { evilData, IsFirstPayEvilPss } = Role.Instance;
    this.pass_owned.active = evilData;
    this.pass_offer.active = !evilData;
    // The pass can be bought only where paying is open, whether or not it is owned.
    this.pass_buy.active = checkRechargeInterfaceIsOpen();
    this.pass_first.active = !IsFirstPayEvilPss;
  }

  onTouchEvil(): void {
    // Ownership is read from the node that refreshEvilPassNode last switched, so with a pass a
    // touch does nothing.
    if (!this.pass_owned.active) openPopup("prefab/BossBox_EvilPassBuyPop");
  }

  // --- The fight ---

  onMatchClick(): void {
    // Despite its name, checkBanned answers true when the player may fight; false leads to the tip
    // about the ban.
    if (checkBanned()) FightLoader.Instance.MatchPvE();
    else ShowTips("PveBanned");
  }

  onFriendClick(): void {
    ShowTips("FunctionClosedTip");
  }
}

/**
 * Gives a point on the screen and not one within the node, because the tip hangs in the scene and
 * not below the reward.
 */
function above(node: Node, height: number): Vec2 {
  return node.toWorld(0, height);
}

/**
 * The answers carry a mere amount, so a gold reward is put together here for the general reward
 * popup.
 */
function showGold(rewardCount: number): void {
  const gold = { rewardType: RewardType_ItemType, rewardId: CTI_Gold, rewardCount };
  popRewardLayer_Ex([new proto.RewardSimpleInfo(gold)]);
}
