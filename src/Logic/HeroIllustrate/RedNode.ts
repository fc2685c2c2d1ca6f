import { Component, type Node } from "@/engine";

export enum RedNodeType {
  none = 0,
  /** Heroes can be levelled up. */
  kz_jiantou = 1,
  jfjl_new_card = 2,
  reddot = 3,
}

/** Shows one of three signs on a thing, or none. */
export class RedNode extends Component {
  kz_jiantou!: Node;
  jfjl_new_card!: Node;
  reddot!: Node;

  setSign(type: RedNodeType): void {
    this.kz_jiantou.active = type === RedNodeType.kz_jiantou;
    this.jfjl_new_card.active = type === RedNodeType.jfjl_new_card;
    this.reddot.active = type === RedNodeType.reddot;
  }
}
