import { showActivity } from "@/Logic/Activity/showActivity";
import { forEachAccount } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import {
  CardNodeState,
  checkFunctionIsOpen,
  checkRechargeInterfaceIsOpen,
} from "@/Logic/Common/CommonInterface";
import { ConfirmTips } from "@/Logic/Common/dialogs/ConfirmTips";
import { openCardPage } from "@/Logic/Common/portraits/cardPage";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { getServerUtcTime, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { SMALL_BOX } from "./timesBoxes.rules";

/** The pages of the summon screen, and where a result comes from. */
export enum SummonPageTog {
  DiamondSummonCard = 0,
  XingChenSummonCard = 1,
  NewCardSummonCard = 2,
  MangHeSummonCard = 3,
  BiochemCard = 4,
}

const {
  OpenFunctionName_StarVip_SummonCard,
  OpenFunctionName_StarVip_Activity,
  OpenFunctionName_CardLvGift,
} = tab.OpenFunctionName;
const { CTI_SummonXingshi, CTI_ZhaoHuanXingChen } = proto.ConstItemID;

/** What outlives the summon screen: the timed pools, and which page comes next. */
class SummonCardManager {
  readonly SummonCard_XingChen_One = "SummonCard_XingChen_One";
  /** So far today, as the server counts. */
  todaySummonNum = 0;
  /** Draws towards the boxes, and the ids of those that can be opened. */
  progress = 0;
  timesBoxes: readonly number[] = [];
  /** The pool of the star members. */
  data: proto.Msg_StarVipSummonCardInfoRsp | null = null;
  /** The pool of new heroes. */
  newCardSummonInfo: proto.Msg_NewCardSummonInfoRsp | null = null;

  private pageType = SummonPageTog.DiamondSummonCard;

  /** With which page the screen shows the next time, and only then. */
  setPageType(page: SummonPageTog): void {
    this.pageType = page;
  }

  getPageType(): SummonPageTog {
    return this.pageType;
  }

  /** Whether so many of a box can be opened. */
  isEarned({ ID, SummonTimes }: tab.SummonTimesBoxTable, count = 1): boolean {
    return ID === SMALL_BOX ? this.timesBoxes.includes(ID) : this.progress >= count * SummonTimes;
  }

  // --- The pool of the star members ---

  checkFunctionStarIsOpen(): boolean {
    return (
      checkFunctionIsOpen(OpenFunctionName_StarVip_SummonCard) && checkRechargeInterfaceIsOpen()
    );
  }

  checkActFunctionIsOpen(): boolean {
    return checkFunctionIsOpen(OpenFunctionName_StarVip_Activity) && checkRechargeInterfaceIsOpen();
  }

  req_Msg_StarVipSummonCardInfoReq(): void {
    if (this.checkFunctionStarIsOpen()) Net.request(Ptl.StarVipSummonCardInfoReq);
  }

  req_Msg_StarVipSummonCardReq(summonType: proto.SummonCardType): void {
    Net.requestOnce(Ptl.StarVipSummonCardReq, { summonType });
  }

  getCards(): { cardID: number; name: string; rate: number }[] {
    return (this.data?.cards ?? []).map(({ cardId, percent }) => ({
      cardID: cardId,
      name: tab.Data.ItemTableByID.getValue(cardId)?.Name ?? "",
      rate: percent,
    }));
  }

  getSpriteUrl(): string {
    return this.data?.picturePath ?? "";
  }

  /** When it closes, in seconds since the epoch. */
  getCD(): number {
    return this.data?.endTimestamp ?? 0;
  }

  setRed(): void {
    const { StarVipOneSummonCost } = tab.Data.GetKeyValue_ConfigTable();
    const stars = Role.Instance.RoleItemAtrr.getItemCount(CTI_ZhaoHuanXingChen);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateSummonCardBtnReddot, {
      pos: this.SummonCard_XingChen_One,
      bred:
        this.checkFunctionStarIsOpen() &&
        getServerUtcTime() < this.getCD() &&
        stars >= StarVipOneSummonCost,
    });
  }

  // --- The pool of new heroes ---

  req_Msg_NewCardSummonInfoReq(): void {
    if (checkFunctionIsOpen(OpenFunctionName_CardLvGift)) Net.request(Ptl.NewCardSummonInfoReq);
  }

  req_Msg_NewCardSummonReq(summonType: proto.SummonCardType, useXingshi: boolean): void {
    Net.requestOnce(Ptl.NewCardSummonReq, { summonType, useXingshi });
  }

  setNewCardSummon(info: proto.Msg_NewCardSummonInfoRsp): void {
    this.newCardSummonInfo = info;
    this.checkNewCardRed();
  }

  getNewCardSummonPath(): string {
    return this.newCardSummonInfo?.picturePath ?? "";
  }

  getNewCardSummonDetailPath(): string {
    return this.newCardSummonInfo?.detailPicturePath ?? "";
  }

  getEndTime(): number {
    return this.newCardSummonInfo?.endTimestamp ?? 0;
  }

  /** Tells the player when it is over. */
  checkIsValidity(): boolean {
    if (getServerUtcTime() < this.getEndTime()) return true;
    ReddotManager.getInstance().UpdateRedDot(RedDotType.NewCardSummon_Red, false);
    ShowTipsOfCustomString("活动失效");
    return false;
  }

  checkNewCardRed(): void {
    const { TenSummonCardStone, TenSummonCardDiamond } = tab.Data.GetKeyValue_ConfigTable();
    const stones = Role.Instance.RoleItemAtrr.getItemCount(CTI_SummonXingshi);
    const canPay = stones >= TenSummonCardStone || Role.Instance.Diamond >= TenSummonCardDiamond;
    const isLit = getServerUtcTime() < this.getEndTime() && canPay;
    ReddotManager.getInstance().UpdateRedDot(RedDotType.NewCardSummon_Red, isLit);
  }

  // --- Technology ---

  req_Msg_StarBiochemSummonCardReq(summonCount: number): void {
    Net.requestOnce(Ptl.BiochemicalSummonReq, { summonCount });
  }

  // --- For other screens ---

  /** The player's own card, if they have it. */
  async showCardDetail(staticId: number): Promise<void> {
    const own = Role.Instance.RoleItemAtrr.getItemByStaticID(staticId);
    const page = await openCardPage();
    page?.setCardData(own?.id ?? staticId, CardNodeState.CARD_NODE_STATE_UNOWN, own?.level ?? 1);
    if (own) page?.showSelfCores(false);
  }

  /** The sixth deck comes with a star membership. */
  onReleaseSixCardGroup(): void {
    if (!checkRechargeInterfaceIsOpen()) {
      ShowTipsOfCustomString("功能未开启");
    } else if (checkFunctionIsOpen(OpenFunctionName_StarVip_Activity)) {
      ConfirmTips.show("ActStarVip_Release_SixCardGroup", showStarMembership);
    } else ConfirmTips.show("ActStarVip_Function_Lock");
  }
}

/** Where players become star members. */
export const showStarMembership = (): void =>
  showActivity(tab.LimitActivityID.LimitActivityID_StarVip);

export let summonCardManager: SummonCardManager;
forEachAccount(() => (summonCardManager = new SummonCardManager()));
