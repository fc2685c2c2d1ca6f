/*
 * Builds the node tree of one nest and hands its parts to `FarmSlotNode`. The order of adding is
 * the order of drawing: back of the nest, then `inside`, then the front rim, so egg and sprites in
 * `inside` stand behind the rim, while marks, clock and piles hang on the root and stand before
 * it. Taps go back to the slot through `onEgg` and `onProduce`. The figures for passing events
 * start inactive.
 */
import {
  addNode,
  addPart,
  Button,
  type Label,
  moveBy,
  type Node,
  type NodeOptions,
  prefab,
  repeatForever,
  runAction,
  Skeleton,
  scaleTo,
  sequence,
} from "@/engine";
import { caption, figure, iconButton, label, picture, row, strong } from "@/kit";
import { FarmSpriteSkinType } from "../FarmManager";
import { FarmSlotNode } from "./FarmSlotNode";
import { FarmSpriteItem } from "./FarmSpriteItem";
import { farmSlotMenu } from "./farmSlotMenu.part";
import { NestContents } from "./NestContents";
import { SpritePiles } from "./SpritePiles";

const NEST = { y: 4 } as const;
/**
 * Shared by the egg that lies, the one that flies in and the hatching figure, so that one can take
 * over from another without a jump.
 */
const EGG = { y: 40, scale: 0.85 } as const;
/** At the egg, about flipping it. Piles lie right above. */
const MARK = { x: 62, y: 70 } as const;
/**
 * The lock and the figure of its opening have to lie exactly on each other.
 */
const LOCK = { y: 36, scale: 0.85 } as const;
const MIDDLE = { y: 34, active: false } as const;

/**
 * `SpritePiles` makes one of these for each pile. The anchor is at the feet, so a pile stands on
 * its position.
 */
const pilePrefab = prefab(
  FarmSpriteItem,
  { width: 52, height: 56, anchor: [0.5, 0] },
  (it, root) => {
    root.add(Button).onClick = () => it.onTouched();
    return {
      figure: addNode(root).add(Skeleton),
      lbCount: label(root, { ...caption, y: -4 }),
    };
  },
);

/** They sit behind the rim, but their number stands before it. */
const sprites = (inside: Node, lbCount: Label): FarmSpriteItem =>
  addPart(
    inside,
    FarmSpriteItem,
    { y: 4, width: 150, height: 80, anchor: [0.5, 0] },
    (it, root) => {
      it.kind = FarmSpriteSkinType.duo_ge;
      root.add(Button).onClick = () => it.onTouched();
      return { figure: addNode(root).add(Skeleton), lbCount };
    },
  );

/** A plus that calls the owner. */
function produce(root: Node, click: () => void): Node {
  const produceNode = addNode(root, { y: 40 });
  const light = picture(produceNode, "farm/slot/arrow_light").node;
  // `scaleTo` names a size and not a change, so the light swings between 1.1 and 0.8 however often
  // it repeats.
  runAction(light, repeatForever(sequence(scaleTo(0.5, 1.1), scaleTo(0.5, 0.8))));
  const { node } = iconButton(produceNode, "farm/slot/produce", { name: "btnProduce", click });
  // `moveBy` adds to the position, so both moves must cancel each other out, or the button would
  // wander off.
  runAction(node, repeatForever(sequence(moveBy(0.5, { y: 15 }), moveBy(0.5, { y: -15 }))));
  return produceNode;
}

/** `inside`: what stands there has the rim of the nest before it. */
const contents = (slot: FarmSlotNode, root: Node, inside: Node): NestContents =>
  addPart(root, NestContents, {}, () => {
    const egg = picture(inside, "farm/egg/1", EGG);
    egg.node.add(Button).onClick = () => slot.onEgg();
    const eggMarks = addNode(root);
    const flipHint = picture(eggMarks, "farm/slot/flip_hint", { ...MARK, scale: 0.75 }).node;
    flipHint.add(Button).onClick = () => slot.onEgg();
    const flips = row(eggMarks, { y: -54, spacing: 2 });
    picture(flips, "farm/button/flip", { width: 24, height: 24 });

    const lockNode = addNode(root);
    picture(lockNode, "farm/slot/lock", LOCK);
    const produceNode = produce(root, () => slot.onProduce());
    const shield = figure(root, "spine/farm/slot/shield", MIDDLE);
    const clock = row(root, { y: -30, spacing: 2 });
    // The nodes of the piles belong to the root, 84 below its middle. `inside` only tells where
    // sprites start that run out.
    const piles = addPart(root, SpritePiles, { y: -84 }, () => ({ pilePrefab, nest: inside }));
    const inner = sprites(inside, label(root, { ...strong, y: -2 }));
    // The labels and marks below are added as this object is evaluated, so its order counts: in
    // `flips` the number comes before the most, in `clock` the mark before the time.
    return {
      egg,
      eggMarks,
      flipHint,
      lockNode,
      produceNode,
      shield,
      clock,
      piles,
      inner,
      lbUnlock: label(lockNode, { ...caption, y: -30 }),
      lbFlips: label(flips, caption),
      lbMostFlips: label(flips, caption),
      flippedMark: picture(eggMarks, "farm/slot/flipped", MARK).node,
      protectedMark: picture(clock, "farm/slot/protected", { width: 32, height: 32 }).node,
      lbTime: label(clock, caption),
    };
  });

export const farmSlot = (parent: Node, place: NodeOptions): FarmSlotNode =>
  addPart(parent, FarmSlotNode, place, (it, root) => {
    const grass = picture(root, "farm/farmSkin/ground_24");
    const board = picture(root, "farm/farmSkin/board_24", { x: -100, y: 44, scale: 0.85 });
    const lbSlotID = label(board.node, { ...strong, y: 6 });
    picture(root, "farm/slot/nest", NEST);
    const inside = addNode(root);
    picture(root, "farm/slot/nest_front", NEST);
    // The menu is added last, and so lies above everything else of this nest.
    return {
      lbSlotID,
      grass,
      board,
      contents: contents(it, root, inside),
      unlocking: figure(root, "spine/farm/slot/unlock", { ...LOCK, active: false }),
      flyingEgg: picture(inside, "farm/egg/1", { ...EGG, active: false }),
      hatching: figure(inside, "spine/farm/slot/hatched", { ...EGG, active: false }),
      clearing: figure(root, "spine/farm/slot/clear", MIDDLE),
      menu: farmSlotMenu(root),
    };
  });
