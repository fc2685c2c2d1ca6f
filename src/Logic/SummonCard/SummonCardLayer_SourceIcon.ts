/*
 * Keeps a label at the current count of summon stones, which is read on load, again when items
 * change, and when the new-hero page is opened or updated.
 */
import { Component, type Label } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** How many summon stones the player has. */
export class SummonCardLayer_SourceIcon extends Component {
  lbl_tip!: Label;

  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.localMsg_Enter_NewCardSummon, this.refresh, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Refresh_ItemAttr, this.refresh, this);
    this.refresh();
  }

  private refresh(): void {
    const { CTI_SummonXingshi } = proto.ConstItemID;
    this.lbl_tip.text = Role.Instance.RoleItemAtrr.getItemCount(CTI_SummonXingshi);
  }
}
