/*
 * Puts the configured price in diamonds into the question; the payment itself is up to the
 * callback given to `setOKCallback`.
 */
import { tab } from "@/Table/table_gen";
import { AdvertSkipQuestion } from "./AdvertSkipQuestion";

/** For diamonds, where there are no adverts. */
export class ConfirmAVDCostDiamond extends AdvertSkipQuestion {
  protected override describe(): string {
    const price = tab.Data.GetKeyValue_ConfigTable().H5AdvertisingDiamondConsumption;
    return `是否消耗 钻石X${price} 跳过此次广告观看？`;
  }
}
