import {
  type Action,
  type Color,
  easeIn,
  easeOut,
  fadeTo,
  moveTo,
  type Node,
  runAction,
  scaleTo,
  sequence,
  stopActions,
} from "@/engine";
import { picture } from "@/kit/picture";
import type { Tower } from "./Tower";

/** Of the lowest ring, below the middle of the cell. */
const GROUND = -30;
/** What shows of a ring above the next one, which lies in front of it. */
const STEP = 5.5;

const FALL = "fall";

/** A tower grows by a ring with every merge. The newest is the lowest, in the level's own color. */
export class LevelRings {
  /** From the top down: the first belongs to level 2. */
  private rings: Node[] = [];
  private hero: Node | null = null;

  constructor(private readonly tower: Tower) {}

  /** Puts the hero on top. */
  carry(hero: Node): void {
    this.hero = hero;
    this.rest();
  }

  show(level: number): void {
    const { node } = this.tower;
    const { length } = this.rings;
    for (const ring of this.rings.splice(Math.max(0, level - 1))) ring.destroy();
    for (let own = length + 2; own <= level; own++) {
      const place = { name: "ring", z: own, color: node.color };
      this.rings.push(picture(node, `fight/ring_${own}`, place).node);
    }
    if (this.rings.length > length && node.activeInTree) this.bounce();
    else this.rest();
  }

  /** From the top down. */
  private places(): [Node, number][] {
    const { length } = this.rings;
    const places = this.rings.map((ring, i): [Node, number] => [
      ring,
      GROUND + STEP * (length - 1 - i),
    ]);
    return this.hero ? [[this.hero, STEP * length], ...places] : places;
  }

  private rest(): void {
    for (const [part, y] of this.places()) {
      stopActions(part, FALL);
      part.y = y;
    }
  }

  /** The newest slips under the others, and all come down on it. */
  private bounce(): void {
    for (const [i, [part, y]] of this.places().reverse().entries()) {
      const above = 6 + 4 * i;
      stopActions(part, FALL);
      part.y = y + above;
      runAction(part, fallTo(y, above), { tag: FALL });
    }
    const newest = this.rings.at(-1);
    if (!newest) return;
    newest.setScale(0.4, 1);
    runAction(newest, sequence(scaleTo(0.24, 1.15, 0.8), scaleTo(0.12, 1)));
  }

  appear(seconds: number): void {
    for (const ring of this.rings) {
      ring.opacity = 0;
      runAction(ring, easeOut(4, fadeTo(seconds, 255)));
    }
    this.bounce();
  }

  setColor(color: Color): void {
    for (const ring of this.rings) ring.color = color;
  }
}

const fallTo = (y: number, above: number): Action =>
  sequence(
    easeIn(2, moveTo(0.24, { y })),
    easeOut(2, moveTo(0.1, { y: y + 0.4 * above })),
    easeIn(2, moveTo(0.1, { y })),
  );
