import { storage } from "@/engine";
import { forEachAccount } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import {
  checkFunctionIsOpen,
  checkRechargeInterfaceIsOpen,
} from "@/Logic/Common/CommonInterface/gates";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { getTodayString } from "@/Logic/Main/dayMarks";
import { getServerUtcTime, restoreLocalData } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** What can be done with a gift. */
export enum CardLvGift_ItemStep {
  lock = 0,
  can = 1,
  received = 2,
}

/** The gifts that the player has seen, on one day. */
interface Seen {
  time: string;
  allLevels: number[];
}

const seenKey = (): string => `${Role.Instance.ID}_Cardlvgift_redKey`;

/** Knows the new hero of these days, and the gifts for each of its levels. */
class CardLvGiftManager {
  msg: proto.Msg_CardLvGiftInfoRsp | null = null;
  /** Of the hero, when the gifts were last looked through. */
  cardLevel = 0;
  /** By a gift's level, how often it was taken. */
  buyMap = new Map<number, number>();
  /** Gifts to take that the player hasn't seen today, and those that they have. */
  redLevels: number[] = [];
  redAllLevels: number[] = [];

  isOpen(): boolean {
    const { OpenFunctionName_CardLvGift } = tab.OpenFunctionName;
    return checkRechargeInterfaceIsOpen() && checkFunctionIsOpen(OpenFunctionName_CardLvGift);
  }

  req_Msg_CardLvGiftInfoReq(): void {
    if (this.isOpen()) Net.request(Ptl.CardLvGiftInfoReq);
  }

  // --- What the server has told ---

  setInfo(info: proto.Msg_CardLvGiftInfoRsp): void {
    this.initAllLevels();
    this.msg = info;
    this.cardLevel = this.getTargetCardLevel();
    if (this.checkBtn()) this.checkRed();
  }

  /** One of them was claimed or bought. */
  addTaken(level: number): void {
    this.msg?.buyLv.push(level);
    this.updateBuyMap(level);
    if (this.hasGetAll()) Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_CardLvGift_ShowButton, false);
    else this.checkRed();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_CardLvGift_RefreshItem, level);
  }

  /** A higher level of the hero may bring the next gift. */
  checkLevel(): void {
    if (!this.msg || !this.isOpen()) return;
    const level = this.getTargetCardLevel();
    if (level <= this.cardLevel) return;
    this.cardLevel = level;
    if (this.checkBtn()) this.checkRed();
  }

  // --- The hero ---

  /** 0 for none. */
  getCardID(): number {
    const term = this.msg?.TermId ?? 0;
    return tab.Data.NewHeroSummonTermTableByTermID.getValue(term)?.CardId ?? 0;
  }

  getTargetCardLevel(): number {
    return Role.Instance.RoleItemAtrr.getCardLevel(this.getCardID());
  }

  getEndTime(): number {
    return this.msg?.endTimeStamp ?? 0;
  }

  getPicPath(): string {
    return this.msg?.picPath ?? "";
  }

  // --- The gifts ---

  getCurTeamTables(): tab.CardLvGiftTable[] {
    return tab.Data.CardLvGiftTable.filter(
      ({ NewHeroSummonTerm }) => NewHeroSummonTerm === this.msg?.TermId,
    );
  }

  getBuyCnt(level: number): number {
    return this.buyMap.get(level) ?? 0;
  }

  updateBuyMap(level: number): void {
    this.buyMap.set(level, this.getBuyCnt(level) + 1);
  }

  checkItemStep({ Lv, MaxBuyCnt }: tab.CardLvGiftTable, cardLevel: number): CardLvGift_ItemStep {
    if (cardLevel < Lv) return CardLvGift_ItemStep.lock;
    const isLeft = MaxBuyCnt > this.getBuyCnt(Lv);
    return isLeft ? CardLvGift_ItemStep.can : CardLvGift_ItemStep.received;
  }

  checkItemRed(gift: tab.CardLvGiftTable, cardLevel: number): boolean {
    return this.checkItemStep(gift, cardLevel) === CardLvGift_ItemStep.can;
  }

  /** All heroes have gifts for the same levels. */
  hasGetAll(): boolean {
    return tab.Data.CardLvGiftTable.every(({ Lv, MaxBuyCnt }) => this.getBuyCnt(Lv) >= MaxBuyCnt);
  }

  getReward(rechargeID: number, lv: number): void {
    if (rechargeID > 0) SdkManager.Instance.sendPayStartMsg(rechargeID);
    else Net.requestOnce(Ptl.GetCardLvGiftReq, { lv });
  }

  // --- Their button ---

  /** Shows or hides it, and answers which. */
  checkBtn(): boolean {
    let isShown = false;
    if (this.msg && getServerUtcTime() < this.msg.endTimeStamp) {
      this.buyMap.clear();
      for (const level of this.msg.buyLv) this.updateBuyMap(level);
      isShown = !this.hasGetAll();
    }
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_CardLvGift_ShowButton, isShown);
    return isShown;
  }

  checkRed(): void {
    const level = this.getTargetCardLevel();
    const ready = tab.Data.CardLvGiftTable.filter((gift) => this.checkItemRed(gift, level));
    this.redLevels = ready.map(({ Lv }) => Lv).filter((lv) => !this.redAllLevels.includes(lv));
    this.showRed();
  }

  /** The player has looked at them: they aren't news any more today. */
  setLevelsCache(): void {
    if (this.redLevels.length === 0) return;
    this.redAllLevels.push(...this.redLevels);
    this.redLevels = [];
    const seen: Seen = { time: getTodayString(), allLevels: this.redAllLevels };
    storage.set(seenKey(), JSON.stringify(seen));
    this.showRed();
  }

  private initAllLevels(): void {
    const levels = restoreLocalData<Seen, number[]>(seenKey(), ({ time, allLevels }) =>
      time === getTodayString() ? [...allLevels] : [],
    );
    this.redAllLevels = levels ?? [];
  }

  private showRed(): void {
    const isRed = this.redLevels.length > 0;
    ReddotManager.getInstance().UpdateRedDot(RedDotType.CardLvGift_Red, isRed);
  }
}

export let cardlvManager: CardLvGiftManager;
forEachAccount(() => (cardlvManager = new CardLvGiftManager()));
