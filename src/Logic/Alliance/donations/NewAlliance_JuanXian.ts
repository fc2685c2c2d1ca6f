/*
 * Shows the donation offers and keeps them in step with the contribution info. A request goes out
 * through keepUpToDate, and fill hands the entries of each answer to the cells. After a donation,
 * donations/messages.ts asks for the info again, which brings the new counts here.
 */
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { NewAlliance_JuanXian_ItemCell } from "./NewAlliance_JuanXian_ItemCell";

const { AllianceDonateType_DiamondDonate, AllianceDonateType_AdvDonate } = tab.AllianceDonateType;
const SHOWN: readonly number[] = [AllianceDonateType_DiamondDonate, AllianceDonateType_AdvDonate];

/** What members can give to their alliance, and what it brings. */
export class NewAlliance_JuanXian extends PopLayer {
  itemCells!: readonly NewAlliance_JuanXian_ItemCell[];

  override onLoad(): void {
    // The cells stay hidden until an answer has given them an offer.
    for (const { node } of this.itemCells) node.active = false;
    Net.listen(Ptl.SyncRoleAllianceContributeInfoRsp, this.fill, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Close_JuanXian, () => this.hide(), this);
    Net.keepUpToDate(() => Net.request(Ptl.SyncRoleAllianceContributeInfoReq), this);
  }

  private fill({ contributeInfo }: proto.Msg_SyncRoleAllianceContributeInfoRsp): void {
    const offers = contributeInfo.filter(({ type }) => SHOWN.includes(type));
    // Sorting by type gives an offer the same place whatever the order in the message; filter has
    // made a new array, so the message itself stays as it came.
    offers.sort((one, other) => one.type - other.type);
    for (const [i, cell] of this.itemCells.entries()) {
      const offer = offers[i];
      // With a single offer the second cell is hidden; offers beyond the number of cells would not
      // be shown.
      cell.node.active = offer !== undefined;
      if (offer) cell.setInfo(offer);
    }
  }
}
