import type { Label, Node, Prefab, Skeleton } from "@/engine";
import {
  getFormatPrice,
  getServerUtcTime,
  getTimeText,
  ShowTips,
  ShowTipsOfCustomString,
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
  /** In its belly. */
  innerNode!: Skeleton;
  lbAmount!: Label;
  lbLimit!: Label;
  cdNode!: Node;
  lbcd!: Label;
  price!: Label;
  /** For how long. */
  lbtime!: Label;

  flights!: Node;
  sprPrefab!: Prefab<Skeleton>;
  /** Received sprites set out from what is on it, and fly to the button. */
  btnsNode!: Node;
  btnConfirm!: Node;

  override onLoad(): void {
    this.zcmSpine.play("idle", true);
    this.innerNode.setData(farmManager.getSpritePath(FarmSpriteSkinType.duo_ge));
    this.innerNode.play("idle", true);
    const config = tab.Data.GetKeyValue_ConfigTable();
    const goods = tab.Data.RechargeTableByID.getValue(config.FarmStoreRechargeID);
    this.lbLimit.text = config.FarmStoreLimitAmount;
    if (goods) this.price.text = `￥ ${getFormatPrice(goods.Price)}`;
    this.lbtime.text = `(${getTimeText(config.FarmStoreActiveDuration)})`;
    this.setView();
    const { LocalMsg_Msg_GetFarmStoreInfoRsp } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(
      LocalMsg_Msg_GetFarmStoreInfoRsp,
      ({ getSprite, amount }) => {
        this.setView();
        if (getSprite) this.fly(amount);
      },
      this,
    );
  }

  private setView(): void {
    const amount = farmManager.getFarmRestoreInfo()?.amount ?? 0;
    this.lbAmount.text = amount;
    this.innerNode.node.active = amount > 0;
    this.unschedule(this.countDown);
    this.cdNode.active = this.timeLeft > 0;
    if (!this.cdNode.active) return;
    this.schedule(this.countDown, 1);
    this.countDown();
  }

  private get timeLeft(): number {
    return (farmManager.getFarmRestoreInfo()?.activeTime ?? 0) - getServerUtcTime();
  }

  private countDown(): void {
    setTimeTXT(this.lbcd, this.timeLeft);
    if (this.timeLeft >= 0) return;
    this.unschedule(this.countDown);
    this.lbcd.text = "";
    farmManager.req_Msg_GetFarmStoreInfoReq();
  }

  private fly(amount: number): void {
    flySprites(this.flights, {
      sprite: this.sprPrefab,
      starts: this.btnsNode.children.map((start) => start.toWorld()),
      end: this.btnConfirm.toWorld(),
      whenDone: () => ShowTipsOfCustomString(`获得了${amount}个精灵`),
    });
  }

  onCharge(): void {
    SdkManager.Instance.sendPayStartMsg(tab.Data.GetKeyValue_ConfigTable().FarmStoreRechargeID);
  }

  onLingqu(): void {
    if (this.timeLeft < 0) ShowTips("Msg_ReceiveFarmStoreRsp_NotActive");
    else farmManager.req_Msg_ReceiveFarmStoreReq();
  }
}
