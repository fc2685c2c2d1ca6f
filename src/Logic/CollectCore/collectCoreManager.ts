import { showActivity } from "@/Logic/Activity/showActivity";
import { forEachAccount } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { coreSteps, coresOf, unlockLevelOf } from "./core.rules";
import * as criticalDamage from "./criticalDamage.rules";

const { ItemQuality_White, ItemQuality_Blue, ItemQuality_Violet } = tab.ItemQuality;

/** Which cards the core tab shows. */
export enum SortType_Quality {
  all = 0,
  golden = 1,
  violet = 2,
  blue = 3,
  white = 4,
}

/** A core's place on a card opens with the card's level. */
export enum CoreInfoItemStatus {
  lock = 0,
  unlock = 1,
}

/**
 * Cores strengthen a card, up to three of them each. They are drawn; every draw also brings the
 * player nearer to a core of their own choice.
 */
class CollectCoreManager {
  /** Of collecting; decides how good the draws are. */
  exp = 0;
  /** Towards a core to choose. */
  selectProgress = 0;
  /** Cores in a row where one is chosen. */
  selectNumber = 4;

  /** The deck page is to open with its core tab, and this filter. */
  showCoreUpgrade = false;
  showQuality = SortType_Quality.golden;

  // What the core tab's list holds, counted by the tab for its rows.
  _devil_total_count = 0;
  _devil_own_count = 0;
  _own_card_count = 0;
  _unown_card_count = 0;

  // --- Requests; `messages.ts` takes the answers ---

  req_Msg_CollectCoreInfoReq(): void {
    Net.request(Ptl.CollectCoreInfoReq);
  }

  req_Msg_CollectCoreReq(collectCount: number): void {
    Net.requestOnce(Ptl.CollectCoreReq, { collectCount });
  }

  req_Msg_CoreLevelUpReq(coreUuid: string): void {
    Net.requestOnce(Ptl.CoreLevelUpReq, { coreUuid });
  }

  Msg_CoreActiveReq(Uuid: string): void {
    Net.requestOnce(Ptl.CoreActiveReq, { Uuid });
  }

  req_Msg_SelectCoreReq(coreStaticId: number): void {
    Net.requestOnce(Ptl.SelectCoreReq, { coreStaticId });
  }

  // --- Collecting ---

  getExp(): number {
    return this.exp;
  }

  getCoreLvByExp(): number {
    return tab.Data.CollectCoreStallTable.findLast((row) => row.TotalExp <= this.exp)?.ID ?? 0;
  }

  isMaxLv(): boolean {
    const last = tab.Data.CollectCoreStallTable.at(-1);
    return last !== undefined && this.exp >= last.TotalExp;
  }

  canSelectCore(): boolean {
    return this.selectProgress >= tab.Data.GetKeyValue_ConfigTable().SelectCoreMaxProgress;
  }

  checkRed(): void {
    ReddotManager.getInstance().UpdateRedDot(RedDotType.CollectCore_Red, this.canSelectCore());
  }

  // --- Cores of a card ---

  checkFunctionIsOpen(): boolean {
    return checkFunctionIsOpen(tab.OpenFunctionName.OpenFunctionName_CoreUpgrade);
  }

  readonly getCores = coresOf;

  /** An empty one if the player doesn't have it. */
  getCoreItem(staticId: number): proto.ItemData {
    const item = Role.Instance.RoleItemAtrr.getItemByStaticID(staticId);
    return item ?? new proto.ItemData({ staticId, level: 1 });
  }

  /** Whether there are copies to activate one of the card's cores or to raise it. Gold may lack. */
  cardCoreCanUpgrade(cardId: number): boolean {
    const card = Role.Instance.RoleItemAtrr.getItemByStaticID(cardId);
    const steps = coreSteps(cardId);
    if (!card || !steps) return false;
    return this.getCores(cardId).some((core) => {
      if (card.level < unlockLevelOf(core)) return false;
      const { active, count, level } = this.getCoreItem(core.ID);
      const need = steps.Count[level];
      return active ? need !== undefined && count - 1 >= need : count > 0;
    });
  }

  checkUpGrade(): boolean {
    return this.checkFunctionIsOpen() && this.getCards().some((id) => this.cardCoreCanUpgrade(id));
  }

  setCoreUpgradeRed(): void {
    ReddotManager.getInstance().UpdateRedDot(RedDotType.CoreUpgrade_Red, this.checkUpGrade());
  }

  // --- Cards with cores ---

  getCards(): number[] {
    const { CardType_Special } = tab.CardType;
    return tab.Data.CardTable.filter((card) => card.Type !== CardType_Special).map(({ ID }) => ID);
  }

  getCardByQuality(all: boolean, quality = ItemQuality_White): number[] {
    return this.getCards().filter((id) => all || qualityOf(id) === quality);
  }

  /** Apart from the others: the cards whose cores can grow. Each part with the rarest first. */
  sortArray(cardIds: readonly number[]): { arr_upgrade: number[]; arr_normal: number[] } {
    const rarestFirst = [...cardIds].sort((a, b) => qualityOf(b) - qualityOf(a));
    const growing = new Set(cardIds.filter((id) => this.cardCoreCanUpgrade(id)));
    return {
      arr_upgrade: rarestFirst.filter((id) => growing.has(id)),
      arr_normal: rarestFirst.filter((id) => !growing.has(id)),
    };
  }

  setShowQuality(quality: tab.ItemQuality): void {
    const filters: Partial<Record<tab.ItemQuality, SortType_Quality>> = {
      [ItemQuality_Violet]: SortType_Quality.violet,
      [ItemQuality_Blue]: SortType_Quality.blue,
      [ItemQuality_White]: SortType_Quality.white,
    };
    this.showQuality = filters[quality] ?? SortType_Quality.golden;
  }

  /** To the wheel at which source stones are won. */
  toActivity(): void {
    showActivity(tab.LimitActivityID.LimitActivityID_DiamondLottery);
  }

  // --- What the collection adds to all critical hits ---

  readonly getCriticalAtkUpByCardIDAndLevel = criticalDamage.ofCardLevel;

  getAllCardCriticalAtkUp(): number {
    return criticalDamage.ofCards(Role.Instance.RoleData.items);
  }

  getAllCardSkinAtkUp(): { critical: number } {
    return { critical: criticalDamage.ofSkins(Role.Instance.RoleData.cardSkin.keys()) };
  }

  getAllBiochemAtkUp(): number {
    return criticalDamage.ofTechnology(Role.Instance.RoleData.items);
  }
}

const qualityOf = (cardId: number): tab.ItemQuality =>
  tab.Data.ItemTableByID.getValue(cardId)?.Quality ?? ItemQuality_White;

export let collectCoreManager: CollectCoreManager;
forEachAccount(() => (collectCoreManager = new CollectCoreManager()));
