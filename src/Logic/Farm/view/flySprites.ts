import {
  call,
  delay,
  distance,
  moveTo,
  type Node,
  type Prefab,
  runAction,
  type Skeleton,
  sequence,
  type Vec2,
} from "@/engine";
import { FarmSpriteSkinType, farmManager } from "../FarmManager";

const BEFORE_LEAVING = 0.1;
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
    const flight = moveTo(distance(node, target) / SPEED, target);
    runAction(node, sequence(delay(BEFORE_LEAVING), flight, arrive));
  }
}
