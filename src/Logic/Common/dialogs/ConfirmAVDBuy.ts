/*
 * Shows the price in gold and lets the confirmation through only if the player has that much.
 */
import { Role } from "@/Logic/Common/account/Role";
import { ShowTips } from "@/Logic/Utils/GameUtils/tips";
import { tab } from "@/Table/table_gen";
import { AdvertSkipQuestion } from "./AdvertSkipQuestion";

/** For gold, when there is no advert to show. */
export class ConfirmAVDBuy extends AdvertSkipQuestion {
  protected override describe(): string {
    const { MultiFlag, BuyAVDAwardGoldCost } = tab.Data.GetKeyValue_ConfigTable();
    return MultiFlag + BuyAVDAwardGoldCost;
  }

  override onOK(): void {
    const price = tab.Data.GetKeyValue_ConfigTable().BuyAVDAwardGoldCost;
    // Having exactly the price is enough. With less, neither the callback runs nor the dialog
    // closes, so the player can still decide otherwise.
    if (Role.Instance.Gold < price) ShowTips("OnlyGoldNotEnough");
    else super.onOK();
  }
}
