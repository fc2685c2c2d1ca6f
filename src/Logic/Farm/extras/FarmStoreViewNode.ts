/*
 * Shows what the lucky cat holds and how long it goes on giving, and lets the player pay for it or
 * receive the sprites. What it shows is read from farmManager, once on loading and again whenever
 * a local message tells of news from the server. Received sprites fly to the button first, and
 * their number is told once they have landed or the popup is destroyed.
 */
import type { Label, Node, Prefab, Skeleton } from "@/engine";
import { Countdown } from "@/Logic/Utils/Countdown";
import {
  getFormatPrice,
  getServerUtcTime,
  getTimeText,
  ShowTips,
  setTimeTXT,
} from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { FarmSpriteSkinType, farmManager } from "../FarmManager";
import { flySprites } from "../view/flySprites";

/** The lucky cat: it collects sprites, and gives them out as long as it is paid for. */
export class FarmStoreViewNode extends PopLayer {
  zcmSpine!: Skeleton;
  /** The sprites in the cat's belly. */
  innerNode!: Skeleton;
  lbAmount!: Label;
  lbLimit!: Label;
  cdNode!: Node;
  lbcd!: Label;
  price!: Label;
  /** How long it gives out sprites for the price. */
  lbtime!: Label;

  flights!: Node;
  sprPrefab!: Prefab<Skeleton>;
  /** Received sprites set out from what is on it, and fly to the button. */
  btnsNode!: Node;
  btnConfirm!: Node;

  /** The sprites in flight: the player reads how many once they have arrived. */
  private flying = 0;

  /**
   * Writes the time left while it runs. At the end it clears the text and asks the server again,
   * whose news then updates the view.
   */
  private readonly countdown = new Countdown(
    this,
    (left) => setTimeTXT(this.lbcd, left),
    () => {
      this.lbcd.text = "";
      farmManager.req_Msg_GetFarmStoreInfoReq();
    },
  );

  override onLoad(): void {
    this.zcmSpine.play("idle", true);
    this.innerNode.setData(farmManager.getSpritePath(FarmSpriteSkinType.duo_ge));
    this.innerNode.play("idle", true);
    const config = tab.Data.GetKeyValue_ConfigTable();
    const goods = tab.Data.RechargeTableByID.getValue(config.FarmStoreRechargeID);
    this.lbLimit.text = config.FarmStoreLimitAmount;
    // Without a table row for the purchase, the price label stays as it was laid out.
    if (goods) this.price.text = `￥ ${getFormatPrice(goods.Price)}`;
    this.lbtime.text = `(${getTimeText(config.FarmStoreActiveDuration)})`;
    // Shows what is already known, without waiting for the server.
    this.setView();
    const { LocalMsg_Msg_GetFarmStoreInfoRsp } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(
      LocalMsg_Msg_GetFarmStoreInfoRsp,
      ({ getSprite, amount }) => {
        this.setView();
        // Other news just updates the view. While the popup closes no flight begins.
        if (getSprite && !this.isClosing) this.fly(amount);
      },
      this,
    );
  }

  private setView(): void {
    // Before the first answer there is no info: both values are 0, so the belly is empty and the
    // time is hidden.
    const { amount = 0, activeTime = 0 } = farmManager.getFarmRestoreInfo() ?? {};
    this.lbAmount.text = amount;
    this.innerNode.node.active = amount > 0;
    // Paid until 1000, the row shows at 940 and the countdown starts; at 1000 it is hidden and the
    // countdown stops.
    this.cdNode.active = activeTime > getServerUtcTime();
    if (this.cdNode.active) this.countdown.start(activeTime);
    else this.countdown.stop();
  }

  private fly(amount: number): void {
    // Added up, since another receipt may come during a flight: 5 and then 3 make 8.
    this.flying += amount;
    flySprites(this.flights, {
      sprite: this.sprPrefab,
      starts: this.btnsNode.children.map((start) => start.toWorld()),
      end: this.btnConfirm.toWorld(),
      // Bound to land rather than to an amount: the first flight to end tells the whole sum.
      whenDone: () => this.land(),
    });
  }

  private land(): void {
    if (this.flying > 0) farmManager.tellReceived(this.flying);
    // Emptied so that no sprite is told twice: a later landing, or onDestroy after it, finds 0 and
    // says nothing.
    this.flying = 0;
  }

  override onDestroy(): void {
    // A popup closed in mid-flight still tells what was received.
    this.land();
  }

  onCharge(): void {
    // Just starts the payment; nothing in the view changes until news of it comes.
    SdkManager.Instance.sendPayStartMsg(tab.Data.GetKeyValue_ConfigTable().FarmStoreRechargeID);
  }

  onLingqu(): void {
    // No info counts as never paid: 0 lies before the server's time, so a tip shows and no request
    // goes out.
    const { activeTime = 0 } = farmManager.getFarmRestoreInfo() ?? {};
    if (activeTime < getServerUtcTime()) ShowTips("Msg_ReceiveFarmStoreRsp_NotActive");
    else farmManager.req_Msg_ReceiveFarmStoreReq();
  }
}
