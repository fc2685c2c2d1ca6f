import {
  call,
  type Node,
  type Prefab,
  runAction,
  type Skeleton,
  sequence,
  type Vec2,
} from "@/engine";
import { FarmSpriteSkinType, farmManager } from "../FarmManager";
import { flight } from "../flight";

/** Units a second. */
const SPEED = 700;

interface Flight {
  readonly sprite: Prefab<Skeleton>;
  /** On the screen. */
  readonly starts: readonly Vec2[];
  readonly end: Vec2;
  /** The last of them has arrived. */
  whenDone?(): void;
}

/** Sprites of the shown farm fly across a layer. Whoever empties it ends their flight. */
export function flySprites(layer: Node, { sprite, starts, end, whenDone }: Flight): void {
  const path = farmManager.getSpritePath(FarmSpriteSkinType.dan_ge);
  const target = layer.toLocal(end);
  let underWay = starts.length;
  for (const start of starts) {
    const figure = sprite.instantiate();
    const { node } = figure;
    figure.setData(path);
    figure.play("idle", true);
    layer.addChild(node);
    const { x, y } = layer.toLocal(start);
    node.setPosition(x, y);
    const arrive = call(() => {
      node.destroy();
      underWay--;
      if (underWay === 0) whenDone?.();
    });
    runAction(node, sequence(flight(node, target, SPEED), arrive));
  }
}
