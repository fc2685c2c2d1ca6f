/*
 * Adapts the shared name popup to the farm: its price, its current name, and the request that is
 * sent.
 */
import { NamePopLayer } from "@/Logic/PlayerInfo/NamePopLayer";
import { tab } from "@/Table/table_gen";
import { farmManager } from "../FarmManager";

/** Gives the player's farm another name: once for free, then for diamonds. */
export class Farm_ChangeNameNode extends NamePopLayer {
  protected override readonly price = tab.Data.GetKeyValue_ConfigTable().FarmChangeNameCost;

  override onLoad(): void {
    super.onLoad();
    this.lbl_cost_diamond.text = this.price;
    // Without farm info the price shows, as if the free change were used up.
    this.showPrice(!farmManager.getSelfFarmInfo()?.freeChangeName);
    this.offer(farmManager.getFarmName(farmManager.getSelfID()));
  }

  protected override take(name: string): void {
    farmManager.req_Msg_FarmChangeNameReq(name);
    // Closes at once, without waiting for the answer.
    this.hide();
  }
}
