import { Component, type Label, type Node } from "@/engine";
import { Role } from "@/Logic/Common/Role";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { costOf } from "./summonCosts";

const { SummonOne, SummonTen } = proto.SummonCardType;

/** On a button that summons one or ten: stones if the player has enough, or else diamonds. */
export class SummonCardLayer_ButtonIcon extends Component {
  stoneicon!: Node;
  demondicon!: Node;
  lbcnt!: Label;
  /** Ten cost less than ten times one in diamonds, which this tells. */
  zh_jiuzhe?: Node;
  redNode?: Node;

  /** 1 or 10. */
  qv_cnt = 1;

  override onLoad(): void {
    for (const event of [
      LOCAL_MESSAGE.LocalMsg_updateDiamond,
      LOCAL_MESSAGE.LocalMsg_Refresh_ItemAttr,
      LOCAL_MESSAGE.localMsg_Enter_NewCardSummon,
    ] as const)
      Net.listenLoaclMessage(event, this.refresh, this);
    this.refresh();
  }

  private refresh(): void {
    const { OneSummonCardDiamond, TenSummonCardDiamond } = tab.Data.GetKeyValue_ConfigTable();
    const isTen = this.qv_cnt === 10;
    const diamonds = isTen ? TenSummonCardDiamond : OneSummonCardDiamond;
    const cost = costOf(isTen ? SummonTen : SummonOne);
    const stones = Role.Instance.RoleItemAtrr.getItemCount(proto.ConstItemID.CTI_SummonXingshi);
    const hasStones = stones >= this.qv_cnt;
    this.stoneicon.active = hasStones;
    this.demondicon.active = !hasStones;
    this.lbcnt.text = hasStones ? cost : diamonds;
    if (this.zh_jiuzhe) this.zh_jiuzhe.active = !hasStones;
    if (this.redNode) this.redNode.active = stones >= cost || Role.Instance.Diamond >= diamonds;
  }
}
