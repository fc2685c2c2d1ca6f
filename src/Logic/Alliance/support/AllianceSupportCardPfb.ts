/*
 * Shows the player's grade with the request limits that go with it, then the cards that may be
 * requested. Cards are taken from the card table, kept if the rules allow them and the player has
 * an item for them, and split into heroes and lords. Both lists are sorted before rows are made
 * from the shared prefab.
 */
import type { Label, Node, Prefab } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { CardNodeState, sortCardUUIDVec, sortDevilCard } from "@/Logic/Common/CommonInterface";
import { fillCardRows } from "@/Logic/Common/portraits/cardRows";
import type { charactor_four } from "@/Logic/Common/portraits/charactor_four";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { canBeRequested } from "./support.rules";

const { CARD_NODE_STATE_SUPPORT } = CardNodeState;
const { SortType_CardQualityIncrease } = tab.SortType;

/** The cards that the alliance can be asked for; a tap on one asks for it. */
export class AllianceSupportCardPfb extends PopLayer {
  lbl_grade!: Label;
  lbl_normal_count!: Label;
  lbl_uncommon_count!: Label;
  pfb_card_group!: Prefab<charactor_four>;
  layout_own_area!: Node;
  layout_devil_area!: Node;

  override onLoad(): void {
    // Closes on a message, so the popup needn't know who handled the tap on a card.
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_NotifyCloseSupportSelectCard,
      () => this.hide(),
      this,
    );
  }

  initData(): void {
    const { RoleGrade, RoleItemAtrr } = Role.Instance;
    this.lbl_grade.text = RoleGrade;
    const row = tab.Data.AllianceSupportCardLimitTableBySeasonLv.getValue(RoleGrade);
    // Without a row for this grade the two counts keep the text they had.
    if (row) {
      this.lbl_normal_count.text = row.NormalCardRequestCount;
      this.lbl_uncommon_count.text = row.UnCommonCardRequestCount;
    }
    // An empty array drops a card from the list, and a single entry keeps it together with its
    // kind.
    const cards = tab.Data.CardTable.flatMap(({ ID, Type }) => {
      const item = canBeRequested(ID) ? RoleItemAtrr.getItemByStaticID(ID) : null;
      return item ? [{ item, isLord: Type === tab.CardType.CardType_Lord }] : [];
    });
    // Heroes go by the id of the owned item, lords by their static id. The sorting and the row
    // methods below differ accordingly, so the two lists can't be swapped.
    const heroes = cards.filter(({ isLord }) => !isLord).map(({ item }) => item.id);
    const lords = cards.filter(({ isLord }) => isLord).map(({ item }) => item.staticId);
    // The sorting works on the arrays in place and so has to come before the rows are filled.
    sortCardUUIDVec(heroes, SortType_CardQualityIncrease);
    sortDevilCard(lords, SortType_CardQualityIncrease);
    fillCardRows(this, this.layout_own_area, this.pfb_card_group, heroes, (line, ids) =>
      line.initData(ids, CARD_NODE_STATE_SUPPORT),
    );
    fillCardRows(this, this.layout_devil_area, this.pfb_card_group, lords, (line, ids) =>
      line.initDevilData(ids, CARD_NODE_STATE_SUPPORT),
    );
  }
}
