import { Asset } from "../resource/Asset";
import type { KeyFrame } from "./keyFrames";

/** How a node stands at one moment of a clip. */
export interface NodeFrame extends KeyFrame {
  readonly x?: number;
  readonly y?: number;
  readonly width?: number;
  readonly height?: number;
  /** Both ways. */
  readonly scale?: number;
  readonly scaleX?: number;
  readonly scaleY?: number;
  readonly angle?: number;
  readonly opacity?: number;
  readonly active?: boolean;
  /** The path of what the node's sprite shows. */
  readonly picture?: string;
}

interface ClipOptions {
  /** Begins anew at its end, and so never finishes. */
  readonly loop?: boolean;
  /** Operations of a component on the player's node, by name, and when they are called. */
  readonly events?: Readonly<Record<string, number>>;
}

/**
 * How some nodes change in the course of time. They are named as `Node.find` takes them,
 * from the player's node down; "." is that node itself.
 */
export class Clip extends Asset {
  constructor(
    readonly duration: number,
    readonly nodes: Readonly<Record<string, readonly NodeFrame[]>>,
    readonly options: ClipOptions = {},
  ) {
    super();
  }
}
