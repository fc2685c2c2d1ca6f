/*
 * Shows on a summon button what a press costs and in which currency. It repaints on load and
 * whenever diamonds, items or the new-hero page change, reading the counts afresh each time.
 */
import { Component, type Label, type Node } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { drawsOf, priceOf } from "./summonCosts.rules";

/** On a button that summons: stones if the player has enough, or else diamonds. */
export class SummonCardLayer_ButtonIcon extends Component {
  stoneicon!: Node;
  demondicon!: Node;
  lbcnt!: Label;
  /** Ten cost less than ten times one in diamonds, which this tells. */
  zh_jiuzhe?: Node;
  redNode?: Node;

  /**
   * Setting this repaints nothing by itself; a new value shows with the next `refresh`.
   */
  summonType = proto.SummonCardType.SummonOne;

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
    const price = priceOf(this.summonType);
    const stones = Role.Instance.RoleItemAtrr.getItemCount(proto.ConstItemID.CTI_SummonXingshi);
    const hasStones = stones >= drawsOf(this.summonType);
    // One flag picks icon, price and discount mark together, so they can't disagree.
    this.stoneicon.active = hasStones;
    this.demondicon.active = !hasStones;
    this.lbcnt.text = hasStones ? price.stones : price.diamonds;
    if (this.zh_jiuzhe) this.zh_jiuzhe.active = !hasStones;
    // Either currency alone is enough to light it; they aren't added up.
    if (this.redNode)
      this.redNode.active = stones >= price.stones || Role.Instance.Diamond >= price.diamonds;
  }
}
