import {
  type Action,
  easeInOut,
  moveBy,
  type Node,
  repeatForever,
  rotateBy,
  runAction,
  sequence,
} from "@/engine";
import { align, everywhere } from "./align";
import { picture } from "./picture";

/* What the game's own scenes stand on. Things at the horizon go between the two. */

export function sky(root: Node): void {
  align(picture(root, "StartScene/sky"), everywhere);
  addCloud(root, 110, 680, 0.8, drift(8, 60));
  addCloud(root, 560, 790, 1, drift(11, -80));
}

/** What the player fights for: castles before the rising sun. */
export function horizon(root: Node): void {
  const rays = picture(root, "StartScene/rays", { x: 320, y: 620 });
  runAction(rays.node, repeatForever(rotateBy(60, 360)));
  for (const x of [130, 510])
    picture(root, "society/castle", { x, y: 520, scale: 0.62, opacity: 150 });
  hills(root, 80);
}

/** `height`: by how much they rise above those in front. */
export function hills(root: Node, height = 0): void {
  picture(root, "StartScene/hills", { x: 320, y: 210 + height });
}

function addCloud(root: Node, x: number, y: number, scale: number, movement: Action): void {
  runAction(picture(root, "StartScene/cloud", { x, y, scale }).node, movement);
}

const drift = (seconds: number, x: number): Action =>
  repeatForever(
    sequence(easeInOut(2, moveBy(seconds, { x })), easeInOut(2, moveBy(seconds, { x: -x }))),
  );
