import { Component, type Label, type LayoutBox, type Node, screen } from "@/engine";
import { getBoxIDAndCfg, openPopup, placeBubble } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { type BoxCards, getBoxCards, rangeText } from "./boxContents";

/** Around the rows. */
const PADDING = 20;

/** What a box holds, in a bubble beside it. */
export class boxtips extends Component {
  /** Of the node that the bubble belongs to. */
  static clickTargetUUid = "";

  rows!: LayoutBox;
  nodetop!: Node;
  goldnumber!: Label;
  cardnumber!: Label;
  /** From here on by quality, common cards left out: what is in the box for sure, and what may be. */
  nodebom!: Node;
  quecardnode!: readonly Node[];
  quecardnode_number!: readonly Label[];
  maybenode!: Node;
  maybequecardnode!: readonly Node[];
  maybequecardnode_number!: readonly Label[];

  /** Opens the shop's view of a box, or of the one that a group stands for. */
  static async showTips(groupId: number, _anchor: Node, boxId = 0): Promise<void> {
    if (groupId <= 0 && boxId <= 0) return;
    const tips = await openPopup("prefab/shopboxTipslayer");
    if (groupId > 0) tips?.setViewbyGroupID(groupId);
    else tips?.justPreviewBoxInfoById(boxId);
  }

  override onLoad(): void {
    const { LocalMsg_NotifyClosedBoxTips } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_NotifyClosedBoxTips, () => this.close(), this);
  }

  override onDestroy(): void {
    boxtips.clickTargetUUid = "";
  }

  private close(): void {
    this.node.active = false;
    boxtips.clickTargetUUid = "";
  }

  setTips(groupId: number, anchor: Node, boxId = 0): void {
    this.setTipsview(groupId, boxId);
    this.node.active = true;
    placeBubble(this.node, anchor, anchor.toWorld().y < screen.height / 2);
  }

  setTipsview(groupId: number, boxId = 0): void {
    const ofGroup = groupId > 0 ? getBoxIDAndCfg(groupId).boxCfg : undefined;
    const box = boxId > 0 ? tab.Data.BoxTableByBoxID.getValue(boxId) : ofGroup;
    if (!box) return;
    const { GoldCount, GoldMaxCount } = box;
    this.goldnumber.text = `x${rangeText(GoldCount, GoldMaxCount)}`;
    const cards = getBoxCards(box);
    const sure = cards.filter(({ isSure }) => isSure);
    const maybe = cards.filter(({ isSure }) => !isSure);
    this.cardnumber.text = `x${rangeText(sumOf(sure), sumOf(cards))}`;
    this.nodetop.active = GoldCount > 0 || sure.some(({ quality }) => quality <= 0);
    this.nodebom.active = fillRow(this.quecardnode, this.quecardnode_number, sure);
    this.maybenode.active = fillRow(this.maybequecardnode, this.maybequecardnode_number, maybe);

    this.rows.layOut();
    const { width, height } = this.rows.node;
    this.node.setSize(width + 2 * PADDING, height + 2 * PADDING);
  }
}

const sumOf = (cards: readonly BoxCards[]): number =>
  cards.reduce((sum, { count }) => sum + count, 0);

/** Common cards have no place in a row. Answers whether anything shows. */
function fillRow(
  nodes: readonly Node[],
  numbers: readonly Label[],
  cards: readonly BoxCards[],
): boolean {
  for (const node of nodes) node.active = false;
  for (const { quality, count } of cards) {
    const node = nodes[quality - 1];
    if (node) node.active = true;
    const number = numbers[quality - 1];
    if (number) number.text = `x${count}`;
  }
  return nodes.some(({ active }) => active);
}
