/*
 * Shows how long an egg of the farm on show still needs and offers to finish it for diamonds or to
 * shorten it with items. After setView, refresh reads the nest from farmManager, a tick each
 * second updates time, bar and price, and the item rows are told to count again. The window hides
 * itself when the nest no longer holds a hatching egg.
 */
import type { Label, Prefab, ProgressBar, Sprite } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import {
  getServerUtcTime,
  openPopup,
  ShowTips,
  setTexture,
  setTimeTXT,
} from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { farmManager } from "../FarmManager";
import type { FarmOwnerSpeedUpItem } from "./FarmOwnerSpeedUpItem";

const { Producing } = proto.FarmProductInfo.FarmProductState;

export interface SpeedUpRow {
  readonly itemID: number;
  readonly view: FarmOwnerSpeedUpViewNode;
}

/** Hurries an egg of the player's own, for diamonds or items. It closes once the egg has hatched. */
export class FarmOwnerSpeedUpViewNode extends PopLayer {
  egg!: Sprite;
  lbTime!: Label;
  bar!: ProgressBar;
  lbCost!: Label;
  list!: InfiniteList;
  itemPrefab!: Prefab<FarmOwnerSpeedUpItem>;

  slotID = 0;
  ProduceDuration = 0;
  finishTime = 0;
  /** Seconds left. */
  time0 = 0;
  /** Of finishing now. */
  costDiamond = 0;
  data: readonly SpeedUpRow[] = [];

  override onLoad(): void {
    const local = LOCAL_MESSAGE;
    for (const [event, react] of [
      [local.LocalMsg_Msg_FarmOwnerSpeedUpRsp, () => this.hide()],
      [local.LocalMsg_Farm_ProducingEnd, () => this.hide()],
      [local.LocalMsg_Farm_Refresh_Slot, () => this.refresh()],
    ] as const)
      Net.listenLoaclMessage(event, (slotId) => slotId === this.slotID && react(), this);
    Net.listenLoaclMessage(local.LocalMsg_FarmInfo_Back, this.refresh, this);
  }

  override start(): void {
    // Every item of the table gets a row, owned or not. The view goes along so that a row can ask
    // for the nest and the time left.
    this.data = tab.Data.FarmAccelerateTable.map(({ ID }) => ({ itemID: ID, view: this }));
    this.list.InitRows(() => this.data, this.itemPrefab);
  }

  setView(slotID: number): void {
    this.slotID = slotID;
    this.refresh();
  }

  private refresh(): void {
    const info = farmManager.getFarmSlot(farmManager.getCurFarmer(), this.slotID)?.info;
    const row = info && tab.Data.FarmProductTableByID.getValue(info.productID);
    // An empty nest, an unknown product and an egg that is no longer hatching all end here.
    if (!row || info.state !== Producing) {
      this.hide();
      return;
    }
    setTexture(this.egg, row.Icon);
    this.ProduceDuration = row.ProduceDuration;
    this.finishTime = info.finishTime;
    this.schedule(this.tick, 1);
    // Runs at once, not only after the first second. It must also come before the event below,
    // because the rows work out their offers from the time it sets.
    this.tick();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_FarmOwnerSpeedUpItem);
  }

  private tick(): void {
    const { ProduceDuration } = this;
    // Kept at 0 once the finish time has passed, so that bar and price stay in range.
    this.time0 = Math.max(0, this.finishTime - getServerUtcTime());
    if (this.time0 > 0) setTimeTXT(this.lbTime, this.time0);
    else this.unschedule(this.tick);
    // The share that is done: with 900 of 3600 seconds left, the bar stands at 0.75.
    this.bar.progress = (ProduceDuration - this.time0) / ProduceDuration;
    const unit = tab.Data.GetKeyValue_ConfigTable().FarmDiamondAccelerateUnitTime;
    // The server may be a moment behind: then the egg still has its price.
    this.costDiamond = Math.max(1, Math.ceil(this.time0 / unit));
    this.lbCost.text = this.costDiamond;
  }

  getTime(): number {
    return this.time0;
  }

  async onFinish(): Promise<void> {
    // The question shows the price of this moment. The tick goes on meanwhile, and finishNow reads
    // the price again.
    const question = await openPopup("prefab/HeroIllustrateGiftNode_itemSign_BuQian");
    question?.setInfo(this.costDiamond, () => this.finishNow(), "立即完成孵化？");
  }

  /** The price has fallen while the player was asked. */
  private finishNow(): void {
    if (this.costDiamond > Role.Instance.Diamond) ShowTips("DiamondNotEnough");
    else farmManager.req_Msg_FarmOwnerSpeedUpReq(this.slotID, this.costDiamond);
  }
}
