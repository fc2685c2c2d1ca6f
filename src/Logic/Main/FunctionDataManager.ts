import type { Node } from "@/engine";
import { ofAccount } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import { checkFunctionIsOpen, checkRechargeInterfaceIsOpen } from "@/Logic/Common/CommonInterface";
import { getLocalData, serverDate, setLocalData } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** The state of a task or reward that the player can take. */
const CLAIMABLE = 1;
/** Whether the player has seen the treasure draw's gifts, and on which weekday the knife game. */
const TREASURE_GIFTS_SEEN = "treasureDrawGiftTime";
const KNIFE_SEEN_ON = "flyKnifeGiftTime";

/**
 * Holds what the server tells of timed features, which their screens change in place, and shows
 * their entries on the battle page while they run.
 */
export class FunctionDataManager {
  static readonly TreasureDrawId = 64;
  static readonly TreasureDrawCoinId = 65;

  private static readonly current = ofAccount(() => new FunctionDataManager());

  static get Instance(): FunctionDataManager {
    return FunctionDataManager.current();
  }

  treasureDrawData: proto.Msg_GetTreasureDrawDataRsp | null = null;
  flyKnifeData: proto.Msg_GetKnifeThrowingDataRsp | null = null;
  redEnvelopeData: proto.Msg_GetRedEnvelopeDataRsp | null = null;

  /** An offer waits for the player's next look at the lobby. */
  isShowLimitGift = false;

  /** The entries; the second node on each is its red dot. */
  private _btnTreasureDraw: Node | null = null;
  private _btnFlyKnife: Node | null = null;
  private _btnRedEnvelope: Node | null = null;

  constructor() {
    this.listenToTreasureDraw();
    this.listenToKnifeThrowing();
    this.listenToRedEnvelope();
  }

  /** The battle page ends. */
  destroy(): void {
    this._btnTreasureDraw = null;
    this._btnFlyKnife = null;
    this._btnRedEnvelope = null;
  }

  /** By `ItemTable` id: the items that were added, changed or removed. */
  updateItem(changed: ReadonlyMap<number, proto.ItemData>): void {
    const { TreasureDrawId, TreasureDrawCoinId } = FunctionDataManager;
    for (const id of [TreasureDrawId, TreasureDrawCoinId])
      if (changed.has(id)) Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_TreasureDrawItemChange, id);
    if (changed.has(TreasureDrawId)) this.updateTreasureDrawRed();
  }

  // --- The treasure draw ---

  private listenToTreasureDraw(): void {
    Net.listen(
      Ptl.GetTreasureDrawDataRsp,
      (data) => {
        if (data.result !== proto.Msg_GetTreasureDrawDataRsp.ErrorCode.Successed) return;
        this.treasureDrawData = data;
        this.showTreasureDraw();
      },
      this,
    );
    Net.listen(
      Ptl.PushTreasureDrawStatusChange,
      ({ open }) => {
        if (open) return Net.request(Ptl.GetTreasureDrawDataReq);
        this.treasureDrawData = null;
        this.showTreasureDraw();
      },
      this,
    );
    Net.listen(Ptl.RoleTreasureDrawChangePush, this.changeTreasureDraw, this);
  }

  reqTreasureDraw(entry: Node): void {
    this._btnTreasureDraw = entry;
    entry.active = false;
    if (!checkFunctionIsOpen(tab.OpenFunctionName.OpenFunctionName_TreasureDraw)) return;
    if (this.treasureDrawData) this.showTreasureDraw();
    else Net.request(Ptl.GetTreasureDrawDataReq);
  }

  /** Whenever something of its record has changed. */
  showTreasureDraw(): void {
    if (this._btnTreasureDraw) this._btnTreasureDraw.active = this.treasureDrawData !== null;
    this.updateTreasureDrawRed();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_TreasureDrawChange);
  }

  private changeTreasureDraw(change: proto.Msg_RoleTreasureDrawChangePush): void {
    const { treasureDrawData: data } = this;
    if (!data) return;
    const { isZero, taskData, giftData, shopData } = change;
    if (isZero) {
      setLocalData(TREASURE_GIFTS_SEEN, "0", true);
      Object.assign(data, { taskData, giftData, shopData });
    } else {
      this.changeTreasureDrawTasks(taskData);
      for (const [gift, count] of giftData) data.giftData.set(gift, count);
    }
    this.showTreasureDraw();
  }

  changeTreasureDrawTasks(tasks: readonly proto.TreasureDrawTaskData[]): void {
    for (const { taskId, score, state } of tasks) {
      const known = this.treasureDrawData?.taskData.find((task) => task.taskId === taskId);
      if (known) Object.assign(known, { score, state });
    }
  }

  getTreasureDrawNum(id: number): number {
    return this.treasureDrawData?.receivedData.get(id) ?? 0;
  }

  getTreasureShopBuyNum(goods: number): number {
    return this.treasureDrawData?.shopData.get(goods) ?? 0;
  }

  /** From 0. Rows and layout of the treasure draw depend on it. */
  getTreasureDrawPeriod(): number {
    return (this.treasureDrawData?.seasonId || 1) - 1;
  }

  /** Whether there are gifts that the player hasn't looked at. */
  getTreasureDrawGiftRed(): boolean {
    return getLocalData(TREASURE_GIFTS_SEEN, "0", true) === "0";
  }

  seeTreasureDrawGifts(): void {
    setLocalData(TREASURE_GIFTS_SEEN, "1", true);
    this.showTreasureDraw();
  }

  /** Whether something is left that costs nothing. */
  getTreasureDrawShopRed(): boolean {
    const bought = this.treasureDrawData?.shopData;
    return tab.Data.LimitActivityTreasureDrawShopTable.some(
      ({ ID, CostItemCount, LimitBuyTimes }) =>
        CostItemCount < 1 && (bought?.get(ID) ?? Number.POSITIVE_INFINITY) < LimitBuyTimes,
    );
  }

  updateTreasureDrawRed(): void {
    const { treasureDrawData: data } = this;
    const tickets = Role.Instance.RoleItemAtrr.getItemCount(FunctionDataManager.TreasureDrawId);
    const hasNews =
      data !== null &&
      (tickets > 0 ||
        this.getTreasureDrawGiftRed() ||
        [...data.rewardData.values()].includes(CLAIMABLE) ||
        this.getTreasureDrawShopRed() ||
        data.taskData.some(({ state }) => state === CLAIMABLE));
    setRed(this._btnTreasureDraw, hasNews);
  }

  // --- Knife throwing ---

  private listenToKnifeThrowing(): void {
    Net.listen(
      Ptl.GetKnifeThrowingDataRsp,
      (data) => {
        if (data.result !== proto.Msg_GetKnifeThrowingDataRsp.ErrorCode.Successed) return;
        this.flyKnifeData = data;
        this.showFlyKnife();
      },
      this,
    );
    Net.listen(
      Ptl.KnifeThrowingChangePush,
      ({ open }) => {
        if (open) return Net.request(Ptl.GetKnifeThrowingDataReq);
        this.flyKnifeData = null;
        this.showFlyKnife();
      },
      this,
    );
  }

  /** Until it is known to run, the entry stays as the page has it. */
  reqFlyKnife(entry: Node): void {
    this._btnFlyKnife = entry;
    if (!checkFunctionIsOpen(tab.OpenFunctionName.OpenFunctionName_FlyKnife)) return;
    if (this.flyKnifeData) this.showFlyKnife();
    else Net.request(Ptl.GetKnifeThrowingDataReq);
  }

  /** Whenever something of its record has changed. */
  showFlyKnife(): void {
    if (this._btnFlyKnife) this._btnFlyKnife.active = this.flyKnifeData !== null;
    this.updateFlyKnifeRed();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_FLY_KNIFE_CHANGE);
  }

  /** Whether the player hasn't looked at it today. */
  getFlyKnifeGiftRed(): boolean {
    return getLocalData(KNIFE_SEEN_ON, "", true) !== String(serverDate().getDay());
  }

  seeFlyKnife(): void {
    setLocalData(KNIFE_SEEN_ON, String(serverDate().getDay()), true);
    this.updateFlyKnifeRed();
  }

  updateFlyKnifeRed(): void {
    const gates = this.flyKnifeData?.gateDataList;
    const canClaim = gates?.some(({ awardStatus }) => awardStatus.includes(CLAIMABLE));
    setRed(this._btnFlyKnife, gates !== undefined && (canClaim || this.getFlyKnifeGiftRed()));
  }

  // --- The red envelope ---

  private listenToRedEnvelope(): void {
    const ask = () => Net.request(Ptl.GetRedEnvelopeDataReq);
    Net.listen(
      Ptl.GetRedEnvelopeDataRsp,
      (data) => {
        if (data.result !== proto.Msg_GetRedEnvelopeDataRsp.ErrorCode.Successed) return;
        this.redEnvelopeData = data;
        this.showRedEnvelope();
      },
      this,
    );
    Net.listen(
      Ptl.RedEnvelopeChangePush,
      ({ open }) => {
        if (open) return ask();
        this.redEnvelopeData = null;
        this.showRedEnvelope();
      },
      this,
    );
    Net.listen(Ptl.RedEnvelopeZeroPush, ask, this);
  }

  reqRedEnvelope(entry: Node): void {
    this._btnRedEnvelope = entry;
    entry.active = false;
    if (!checkFunctionIsOpen(tab.OpenFunctionName.OpenFunctionName_RedEnvelope)) return;
    if (this.redEnvelopeData) this.showRedEnvelope();
    else Net.request(Ptl.GetRedEnvelopeDataReq);
  }

  /** Whenever something of its record has changed. */
  showRedEnvelope(): void {
    const isShown = this.redEnvelopeData !== null && checkRechargeInterfaceIsOpen();
    if (this._btnRedEnvelope) this._btnRedEnvelope.active = isShown;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_RedEnvelopeChange);
  }

  /** It has no dot. */
  updateRedEnvelopeRed(): void {}
}

function setRed(entry: Node | null, on: boolean): void {
  const dot = entry?.children[1];
  if (dot) dot.active = on;
}
