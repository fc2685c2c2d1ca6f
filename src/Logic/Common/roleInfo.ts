import {
  Component,
  type Node,
  runAction,
  type Sprite,
  scaleTo,
  sequence,
  type Vec2,
} from "@/engine";

/** The lobby's top bar, with what the player has. */
export class roleInfo extends Component {
  gold_coin!: Sprite;
  demond_coin!: Sprite;
  spr_role_exp!: Sprite;
  /** The icon with its count. */
  gold_node!: Node;
  demond_node!: Node;

  getGoldWorldPos(): Vec2 {
    return this.gold_coin.node.toWorld();
  }

  getDemondWorldPos(): Vec2 {
    return this.demond_coin.node.toWorld();
  }

  getRoleExpWorldPos(): Vec2 {
    return this.spr_role_exp.node.toWorld();
  }

  scaleGoldNode(): void {
    pulse(this.gold_node);
  }

  scaleDemondNode(): void {
    pulse(this.demond_node);
  }
}

function pulse(node: Node): void {
  runAction(node, sequence(scaleTo(0.3, 1.2), scaleTo(0.3, 1)));
}
