import { Component, type Node, type Prefab, random, runAction } from "@/engine";
import { tab } from "@/Table/table_gen";
import { flight } from "../flight";
import type { FarmSpriteItem } from "./FarmSpriteItem";

/** However many sprites an egg brings, all of them would make so many piles. */
const PILES = 8;
/** For an egg that nobody knows. */
const USUAL_SIZE = 5;

/** Units a second. */
const SPEED = 300;

/** The sprites that have left a nest. */
export class SpritePiles extends Component {
  pilePrefab!: Prefab<FarmSpriteItem>;
  /** Where they come from. */
  nest!: Node;

  private piles: FarmSpriteItem[] = [];

  /** `drops`: those that weren't there yet come out of the nest just now. */
  setOut(count: number, productId = 0, drops = false): void {
    const amount = tab.Data.FarmProductTableByID.getValue(productId)?.ProduceAmount;
    const size = amount ? Math.ceil(amount / PILES) : USUAL_SIZE;
    const needed = Math.ceil(count / size);
    for (const { node } of this.piles.splice(needed)) node.destroy();
    while (this.piles.length < needed) this.piles.push(this.addPile(drops));
    for (const [i, pile] of this.piles.entries()) pile.setCount(Math.min(size, count - i * size));
  }

  private addPile(drops: boolean): FarmSpriteItem {
    const pile = this.pilePrefab.instantiate();
    const { node } = pile;
    this.node.addChild(node);
    const side = random() < 0.5 ? -1 : 1;
    const place = { x: side * (30 * this.piles.length + 20 * random()), y: 0 };
    node.position = drops ? this.node.toLocal(this.nest.toWorld()) : place;
    if (drops) runAction(node, flight(node, place, SPEED));
    return pile;
  }

  /** On the screen. */
  get places() {
    return this.piles.map(({ node }) => node.toWorld());
  }
}
