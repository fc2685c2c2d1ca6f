/*
 * Supplies the number of tickets for the layout's second label.
 */
import { Role } from "@/Logic/Common/account/Role";
import { tab } from "@/Table/table_gen";
import { AdvertSkipQuestion } from "./AdvertSkipQuestion";

/** For a ticket. Who refuses watches the advert. */
export class ConfirmAVDCostItems extends AdvertSkipQuestion {
  protected override describe(): string {
    const ticket = tab.Data.GetKeyValue_ConfigTable().AdvertTicketItemID;
    // The bracket closes the one that the layout opens: three tickets read "（广告劵剩余:3）".
    return `${Role.Instance.RoleItemAtrr.getItemCount(ticket)}）`;
  }
}
