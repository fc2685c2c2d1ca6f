import { forEachAccount } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { HeroGifts } from "./HeroGifts";
import {
  HeroIllustrate_canUpLevel,
  HeroIllustrate_getCardLevels,
  HeroIllustrate_getOpenItem,
} from "./HeroIllustrateUtil";
import { RedNodeType } from "./RedNode";

type Entry = tab.HeroIllustrateTable;

const { HeroIllustrate_Red, HeroIllustrate_NewItem_Red } = RedDotType;

/** Keeps the hero collection, whose entries reward heroes that grow together, and the hero gifts. */
class HeroIllustrateManager extends HeroGifts {
  baseData: proto.Msg_HeroIllustrateInfoRsp | null = null;
  /** The player has been in a fight since the last look for new entries. */
  isCheck = false;
  /** Those open at the last look. */
  oldArr: Entry[] = [];
  private readonly hasShowItem = new Set<number>();
  private readonly newItemArr = new Set<number>();

  checkFunctionIsOpen(): boolean {
    return checkFunctionIsOpen(tab.OpenFunctionName.OpenFunctionName_HeroIllustrate);
  }

  /** Asks for all that the red dots go by. */
  checkRed(): void {
    this.req_Msg_HeroIllustrateInfoReq();
    if (!this.inGiftView) this.req_Msg_HeroGiftInfoReq();
  }

  // --- Rewards ---

  req_Msg_HeroIllustrateInfoReq(): void {
    if (this.checkFunctionIsOpen()) Net.request(Ptl.HeroIllustrateInfoReq);
  }

  req_Msg_HeroIllustrateRewardReq(illId: number, lv: number): void {
    Net.requestOnce(Ptl.HeroIllustrateRewardReq, { illId, lv });
  }

  addClaimed(id: number, level: number): void {
    this.baseData ??= new proto.Msg_HeroIllustrateInfoRsp();
    const { rewardIllustrates } = this.baseData;
    const claimed = rewardIllustrates.find((entry) => entry.id === id);
    if (claimed) claimed.rewardLvs.push(level);
    else rewardIllustrates.push(new proto.HeroIllustrateInfo({ id, rewardLvs: [level] }));
  }

  /** The levels whose rewards were taken. */
  getServerStatusInfo(id: number): readonly number[] {
    return this.baseData?.rewardIllustrates.find((entry) => entry.id === id)?.rewardLvs ?? [];
  }

  // --- Signs ---

  /** What an entry calls for. With `respectSeen`, level-ups count until the player has seen it. */
  isRed(entry: Entry, respectSeen = true): RedNodeType {
    const [level = 0] = HeroIllustrate_getCardLevels(entry);
    const claimed = this.getServerStatusInfo(entry.ID);
    if (entry.CardLv.some((tier) => tier <= level && !claimed.includes(tier)))
      return RedNodeType.reddot;
    if (this.isNewItem(entry.ID)) return RedNodeType.jfjl_new_card;
    if (respectSeen && this.getHasShow(entry.ID)) return RedNodeType.none;
    const { RoleItemAtrr } = Role.Instance;
    const raised = entry.CardIds.map(
      (id) => RoleItemAtrr.getCardLevel(id) + (HeroIllustrate_canUpLevel(id) ? 1 : 0),
    );
    return Math.min(...raised) > level ? RedNodeType.kz_jiantou : RedNodeType.none;
  }

  setRed(): void {
    const isRed = HeroIllustrate_getOpenItem().some(
      (entry) => this.isRed(entry) !== RedNodeType.none,
    );
    ReddotManager.getInstance().UpdateRedDot(HeroIllustrate_Red, isRed);
  }

  /** The place among the open entries of the one that calls loudest. */
  sortArr(): number {
    const signs = HeroIllustrate_getOpenItem().map((entry) => this.isRed(entry));
    const loudest = Math.max(...signs);
    return loudest > RedNodeType.none ? signs.indexOf(loudest) : 0;
  }

  getSortBtnStr(): string {
    return "全部";
  }

  // --- New entries: those that open with the cups of a fight ---

  /** Later entries count as new against those that are open now. */
  setDefaultOldArr(): void {
    this.oldArr = HeroIllustrate_getOpenItem();
  }

  checkNewItem(): void {
    const open = HeroIllustrate_getOpenItem();
    const added = this.isCheck ? open.slice(this.oldArr.length) : [];
    for (const { ID } of added) this.newItemArr.add(ID);
    this.isCheck = false;
    this.oldArr = open;
    ReddotManager.getInstance().UpdateRedDot(HeroIllustrate_NewItem_Red, added.length > 0);
  }

  isNewItem(id: number): boolean {
    return this.newItemArr.has(id);
  }

  deleteNew(id: number): void {
    this.setHasShowItem(id);
    this.newItemArr.delete(id);
  }

  setHasShowItem(id: number): void {
    this.hasShowItem.add(id);
  }

  getHasShow(id: number): boolean {
    return this.hasShowItem.has(id);
  }
}

export let heroIllustrateManager: HeroIllustrateManager;
forEachAccount(() => {
  heroIllustrateManager?.endCD();
  heroIllustrateManager = new HeroIllustrateManager();
  return heroIllustrateManager;
});
