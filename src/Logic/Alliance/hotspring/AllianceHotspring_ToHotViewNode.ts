/*
 * Offers the two pools with the visits left and the experience they give, and takes the player to
 * the chosen one. start fills the texts once from the config tables and HotspringManager. Both
 * buttons pass through isOpenTo, which either closes the pop-up or explains that no visit is left;
 * after that the special pool goes by way of HotspringManager, while the normal one is requested
 * directly.
 */
import type { Label, Node, RichText } from "@/engine";
import { checkRechargeInterfaceIsOpen } from "@/Logic/Common/CommonInterface";
import { getFormatPrice, ShowTips } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { HotspringManager } from "./HotspringManager";
import { perHour } from "./perHour";

const { NormalAllianceHotspring, SpeicalAllianceHotspring } = proto.AllianceHotspringType;

/** The choice between the two pools. */
export class AllianceHotspring_ToHotViewNode extends PopLayer {
  /** The way into the pool that has its price. */
  btn_cancel!: Node;
  lbPrice!: Label;
  lbSpecialCount!: RichText;
  lbNormalCount!: RichText;
  lbSpecialExp!: RichText;
  lbNormalExp!: RichText;

  private readonly spring = HotspringManager.getInstance();

  override start(): void {
    const config = tab.Data.GetKeyValue_ConfigTable();
    // While recharging is closed the paid pool is not offered at all, and the free one remains.
    this.btn_cancel.active = checkRechargeInterfaceIsOpen();
    const { AllianceSpeicalHotspringRechargeID: id } = config;
    // A recharge id without a table row gives a price of 0.
    const price = tab.Data.RechargeTableByID.getValue(id)?.Price ?? 0;
    this.lbPrice.text = `￥ ${getFormatPrice(price)}`;
    // Puts the visits left, in green, before the daily number: with 1 left of 2 it reads 1/2.
    const count = (pool: proto.AllianceHotspringType, most: number) =>
      `（<color=#0fff47>${this.spring.getHotLessNum(pool)}</c>/${most}）`;
    const exp = (pool: proto.AllianceHotspringType) =>
      `经验增长<color=#0fff47>：${perHour(pool)}/h</c>`;
    this.lbSpecialCount.text = count(
      SpeicalAllianceHotspring,
      config.AllianceSpeicalHotspringAvailCountDaily,
    );
    this.lbNormalCount.text = count(
      NormalAllianceHotspring,
      config.AllianceNormalHotspringAvailCountDaily,
    );
    this.lbSpecialExp.text = exp(SpeicalAllianceHotspring);
    this.lbNormalExp.text = exp(NormalAllianceHotspring);
  }

  onToSpecial(): void {
    // The special pool costs money, so no enter request is sent from here; toSpecial takes over.
    if (this.isOpenTo(SpeicalAllianceHotspring)) this.spring.toSpecial();
  }

  onToNoraml(): void {
    if (this.isOpenTo(NormalAllianceHotspring)) Net.requestOnce(Ptl.AllianceHotspringEnterReq);
  }

  /** The pop-up goes with the answer. */
  private isOpenTo(pool: proto.AllianceHotspringType): boolean {
    // More than a test: it also hides the pop-up or shows the tip, so it should be called once per
    // click. Hiding comes before the caller acts.
    const isOpen = this.spring.getHotLessNum(pool) > 0;
    if (isOpen) this.hide();
    else ShowTips("AllianceHotspring_lessCount");
    return isOpen;
  }
}
