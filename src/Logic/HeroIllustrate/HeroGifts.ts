/*
 * Holds the state of the hero gifts and answers what the windows ask about it. A list from the
 * server goes through setGiftList, which swaps ended gifts for unbought ones and then has
 * checkGiftRed work out the red dots and the next time to ask. Single rewards go through the
 * update methods, which change the stored gift in place and refresh the dots or the list; some
 * also send a message for open windows. While a timer runs, it asks for the list again after the
 * earliest end.
 */
import { every, type Node, type Prefab } from "@/engine";
import { checkRechargeInterfaceIsOpen } from "@/Logic/Common/CommonInterface";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { giftDay } from "./giftDays.rules";
import {
  getHeroillOpenActivityID,
  HeroIllustrate_checkEnergyBoxRed,
  HeroIllustrate_checkPrometheusOpen,
  HeroIllustrate_checkSkyNetOpen,
  HeroIllustrate_checkSkyNetRed,
  HeroIllustrate_checkTreasureRed,
  HeroIllustrate_EnergyBoxOpen,
  HeroIllustrate_getAllDefaultGift,
  HeroIllustrate_TreasureOpen,
  HeroIllustrateSignStatus,
} from "./HeroIllustrateUtil";

const {
  HeroGiftType_Prometheus,
  HeroGiftType_Skynet,
  HeroGiftType_Treasure,
  HeroGiftType_EnergyBox,
} = tab.HeroGiftType;
const { yiqian, buqian, keqian, weidao } = HeroIllustrateSignStatus;

/** Seconds between two looks at whether a gift has ended. */
const POLL = 5;

/**
 * Recording the same reward a second time changes nothing.
 */
function addOnce(list: number[], id: number): void {
  if (!list.includes(id)) list.push(id);
}

/**
 * Four gifts are sold; each pays out day by day, and can be bought again once it has ended.
 * `messages.ts` takes the server's answers.
 */
export class HeroGifts {
  /** One a kind, bought or not. */
  _qv_heroGifts: proto.HeroGiftInfo[] = [];
  /** Which have something to take. */
  readonly giftRedMap = new Map<tab.HeroGiftType, boolean>();
  /**
   * Stops the running poll when called; null while there is none.
   */
  timer1: (() => void) | null = null;
  /** When to ask for the gifts again. */
  endTime = 0;
  /** A window waits for a draw or plays it: a new list would cut it off. */
  inGiftView = false;
  /** Whose cards the energy box lists. */
  boxQuality = tab.ItemQuality.ItemQuality_White;

  // --- The list ---

  req_Msg_HeroGiftInfoReq(): void {
    Net.request(Ptl.HeroGiftInfoReq);
  }

  /** What has ended is for sale again. */
  setGiftList(gifts: readonly proto.HeroGiftInfo[]): void {
    // Ended gifts drop out here, and the unbought default takes their place below. If two open
    // gifts share an id, the later one wins. A gift of a kind without a default isn't kept.
    const open = gifts.filter((gift) => this.giftIsOpen(gift));
    this._qv_heroGifts = HeroIllustrate_getAllDefaultGift().map(
      (unbought) => open.findLast(({ id }) => id === unbought.id) ?? unbought,
    );
    // Must follow the assignment: checkPrometheusRed looks its gift up in the stored list, not in
    // the argument.
    this.checkGiftRed();
  }

  resetGiftList(): void {
    // Sends the stored list through the same filter, so a gift that has just been used up turns
    // into its default without waiting for the server.
    this.setGiftList(this._qv_heroGifts);
  }

  getGiftInfo(type: tab.HeroGiftType): proto.HeroGiftInfo | undefined {
    return this._qv_heroGifts.find(({ id }) => id === type);
  }

  giftIsOpen(gift: proto.HeroGiftInfo): boolean {
    switch (gift.id) {
      case HeroGiftType_Prometheus:
        return HeroIllustrate_checkPrometheusOpen(gift);
      case HeroGiftType_Skynet:
        return HeroIllustrate_checkSkyNetOpen(gift);
      case HeroGiftType_Treasure:
        return HeroIllustrate_TreasureOpen(gift);
      case HeroGiftType_EnergyBox:
        return HeroIllustrate_EnergyBoxOpen(gift);
      default:
        return true;
    }
  }

  // --- Buying ---

  isBuy(type: tab.HeroGiftType): boolean {
    const gift = this.getGiftInfo(type);
    // A start of 0 means unbought. The end is exclusive: with an end of 1000 the gift is bought at
    // 999 and no longer at 1000.
    return gift !== undefined && gift.startTimestamp > 0 && getServerUtcTime() < gift.endTimestamp;
  }

  getEndTime(type: tab.HeroGiftType): number {
    return this.getGiftInfo(type)?.endTimestamp ?? 0;
  }

  buyPack(rechargeID: number): void {
    SdkManager.Instance.sendPayStartMsg(rechargeID, false, 1);
  }

  /** The offers of the shop, where anything may be sold. */
  addShopNode(parent: Node, strip: Prefab): void {
    if (!checkRechargeInterfaceIsOpen() || getHeroillOpenActivityID().length === 0) return;
    parent.addChild(strip.instantiate().node);
  }

  // --- Red dots ---

  getGiftRedStatus(type: tab.HeroGiftType): boolean {
    return this.giftRedMap.get(type) ?? false;
  }

  checkGiftRed(): void {
    const gifts = this._qv_heroGifts;
    // Cleared first, so that a kind that left the list doesn't keep its dot.
    this.giftRedMap.clear();
    for (const gift of gifts) this.giftRedMap.set(gift.id, this.checkOneGiftRed(gift));
    const isAnyRed = [...this.giftRedMap.values()].includes(true);
    ReddotManager.getInstance().UpdateRedDot(RedDotType.HeroIllustrate_Gift_Red, isAnyRed);
    if (gifts.length === 0) {
      this.endCD();
      return;
    }
    // The earliest end decides: 900, 300 and 500 give 300. An end of 0 among them gives 0, which
    // lies in the past, so startCD then sets no timer.
    this.endTime = Math.min(...gifts.map(({ endTimestamp }) => endTimestamp));
    this.startCD();
  }

  checkOneGiftRed(gift: proto.HeroGiftInfo): boolean {
    switch (gift.id) {
      case HeroGiftType_Prometheus:
        return this.checkPrometheusRed();
      case HeroGiftType_Skynet:
        return HeroIllustrate_checkSkyNetRed(gift);
      case HeroGiftType_Treasure:
        return HeroIllustrate_checkTreasureRed(gift);
      case HeroGiftType_EnergyBox:
        return HeroIllustrate_checkEnergyBoxRed(gift);
      default:
        return false;
    }
  }

  checkPrometheusRed(): boolean {
    // The row of the last reward is in this table too, so that reward can light the dot as well.
    return tab.Data.HeroGiftSignInTable.some(({ ID }) => this.getSignStatus(ID) === keqian);
  }

  /** Only while all gifts run: then the first end is worth waiting for. */
  startCD(): void {
    this.endCD();
    if (getServerUtcTime() < this.endTime) this.timer1 = every(POLL, () => this.timeFun());
  }

  timeFun(): void {
    // Asks at the first look after the end, so up to about one POLL late: with an end of 1000 and
    // looks at 998 and 1003, the request goes out at 1003. The timer stops first, so one end leads
    // to one request; the next list starts it again.
    if (getServerUtcTime() <= this.endTime) return;
    this.endCD();
    this.req_Msg_HeroGiftInfoReq();
  }

  endCD(): void {
    this.timer1?.();
    this.timer1 = null;
  }

  // --- The sign-in gift ---

  getSignStatus(day: number): HeroIllustrateSignStatus {
    const gift = this.getGiftInfo(HeroGiftType_Prometheus);
    const now = getServerUtcTime();
    // The order of the checks matters. A missing or ended gift gives weidao even for days already
    // signed, and once the last reward is taken each day of a running gift is yiqian.
    if (!gift || now >= gift.endTimestamp) return weidao;
    if (gift.prometheus?.signInDays.includes(day) || gift.prometheus?.isLastReward) return yiqian;
    if (gift.startTimestamp <= 0) return weidao;
    // The last reward isn't tied to a date but to the number of signed days: with 21 rows in the
    // table, 20 days must be signed first.
    if (day === tab.Data.GetKeyValue_ConfigTable().HeroGiftLastRewardID)
      return this.getCurDays() === this.totalDays() ? keqian : weidao;
    // Ordinary days are compared with today. If today is 4 and neither was signed, day 4 is
    // keqian, day 2 is buqian and day 6 is weidao.
    const today = giftDay(gift, now);
    if (day === today) return keqian;
    return day < today ? buqian : weidao;
  }

  totalDays(): number {
    // One less than the table has rows, as the last reward has a row but is no day to sign.
    return tab.Data.HeroGiftSignInTable.length - 1;
  }

  getCurDays(): number {
    return this.getGiftInfo(HeroGiftType_Prometheus)?.prometheus?.signInDays.length ?? 0;
  }

  /** Signs today, or makes up for a day that was missed. */
  req_Msg_HeroGiftSignInReq(signDay: number): void {
    Net.requestOnce(Ptl.HeroGiftSignInReq, { signDay });
  }

  req_Msg_HeroGiftLastRewardReq(): void {
    Net.requestOnce(Ptl.HeroGiftLastRewardReq);
  }

  updatePrometheus({ signDay = 0, isLastReward = false }): void {
    const signIn = this.getGiftInfo(HeroGiftType_Prometheus)?.prometheus;
    if (!signIn) return;
    // A signDay of 0 stands for no day, so an answer about the last reward alone adds nothing to
    // the signed days.
    if (signDay !== 0) {
      signIn.signInDays.push(signDay);
      this.checkGiftRed();
    }
    if (!isLastReward) return;
    signIn.isLastReward = true;
    // Who hears of the end still finds the gift.
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_HeroGift_Activity_End);
    this.resetGiftList();
  }

  // --- Skynet ---

  getSkyNetTables(): readonly tab.HeroGiftSkynetActiveTable[] {
    return tab.Data.HeroGiftSkynetActiveTable;
  }

  req_Msg_HeroGiftSkynetRewardReq(): void {
    Net.requestOnce(Ptl.HeroGiftSkynetRewardReq);
    this.inGiftView = true;
  }

  updateSkyNet(leftRewardCount: number, rewardId: number): void {
    const skynet = this.getGiftInfo(HeroGiftType_Skynet)?.skynet;
    if (!skynet) return;
    // The number left is taken from the answer rather than counted down, so a repeated answer
    // can't lower it twice.
    skynet.leftRewardCount = leftRewardCount;
    addOnce(skynet.rewards, rewardId);
    this.checkGiftRed();
  }

  // --- Treasure ---

  req_Msg_HeroGiftTreasureRewardReq(rewardId: number): void {
    Net.requestOnce(Ptl.HeroGiftTreasureRewardReq, { rewardId });
  }

  updateTreasure(rewardId: number): void {
    const gift = this.getGiftInfo(HeroGiftType_Treasure);
    if (!gift?.treasure) return;
    addOnce(gift.treasure.rewards, rewardId);
    // Taking a reward may close the gift. In that case the list is reset before the message goes
    // out, so listeners already find the unbought gift.
    if (HeroIllustrate_TreasureOpen(gift)) {
      this.checkGiftRed();
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_HeroGift_Treasure_Reward);
    } else {
      this.resetGiftList();
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_HeroGift_Activity_End);
    }
  }

  // --- Energy box ---

  req_Msg_HeroGiftEnergyBoxRewardReq(): void {
    Net.requestOnce(Ptl.HeroGiftEnergyBoxRewardReq);
    this.inGiftView = true;
  }

  updateEnergyBox(rewardId: number): void {
    const gift = this.getGiftInfo(HeroGiftType_EnergyBox);
    if (!gift?.energy) return;
    addOnce(gift.energy.rewards, rewardId);
    // A draw that closes the gift leaves the stored list alone, so the rewards drawn can still be
    // counted until the list is next set.
    if (HeroIllustrate_EnergyBoxOpen(gift)) this.checkGiftRed();
  }

  getCardArrayByQuality(quality: tab.ItemQuality): tab.HeroGiftEnergyBoxTable[] {
    return tab.Data.HeroGiftEnergyBoxTable.filter(({ Quality }) => Quality === quality);
  }

  /** What was drawn of a quality. */
  getEnergyBoxRewardsByQuality(quality: tab.ItemQuality): number[] {
    // The set drops repeated ids, which matters because the length of the result is compared with
    // the table. Without a gift it is empty.
    const drawn = new Set(this.getGiftInfo(HeroGiftType_EnergyBox)?.energy?.rewards);
    const ids = this.getCardArrayByQuality(quality).map(({ ID }) => ID);
    return [...drawn].filter((id) => ids.includes(id));
  }

  getEnergyBoxRewardsEndByQuality(quality: tab.ItemQuality): boolean {
    const all = this.getCardArrayByQuality(quality);
    // With six cards of a quality, five drawn give false and six give true. A quality without
    // cards counts as empty from the start, since 0 equals 0.
    return all.length === this.getEnergyBoxRewardsByQuality(quality).length;
  }
}
