import {
  type Action,
  easeInOut,
  moveBy,
  type Node,
  repeatForever,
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

export function hills(root: Node): void {
  picture(root, "StartScene/hills", { x: 320, y: 210 });
}

function addCloud(root: Node, x: number, y: number, scale: number, movement: Action): void {
  runAction(picture(root, "StartScene/cloud", { x, y, scale }).node, movement);
}

const drift = (seconds: number, x: number): Action =>
  repeatForever(
    sequence(easeInOut(2, moveBy(seconds, { x })), easeInOut(2, moveBy(seconds, { x: -x }))),
  );
