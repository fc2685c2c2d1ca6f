import { Component } from "../Component";
import type { Node } from "../Node";

/** In units, or as a share of the parent's size: "10%". */
type Distance = number | `${number}%`;

/** How far a node keeps from its parent's edges. Given two opposite ones, it stretches between. */
export interface Edges {
  readonly left?: Distance;
  readonly right?: Distance;
  readonly top?: Distance;
  readonly bottom?: Distance;
  /** To the right of the parent's middle; 0 centers the node. */
  readonly centerX?: Distance;
  /** Above the parent's middle. */
  readonly centerY?: Distance;
}

/** Keeps its node in place while the parent, or the node itself, changes its size. */
export class Align extends Component {
  private _edges: Edges = {};
  private followed: Node | null = null;
  private aligning = false;

  get edges(): Edges {
    return this._edges;
  }
  set edges(edges: Edges) {
    this._edges = edges;
    this.align();
  }

  override _arrange(): void {
    this.followed?.off("resized", this.align, this);
    this.followed = this.node.parent;
    this.followed?.on("resized", this.align, this);
    this.align();
  }

  override _resized(): void {
    this.align();
  }

  private align(): void {
    const { node } = this;
    if (!node.parent || this.aligning) return;
    const { left, right, top, bottom, centerX, centerY } = this._edges;
    const { x, y, width, height } = node.parent.box;
    const scaleX = Math.abs(node.scaleX);
    const scaleY = Math.abs(node.scaleY);
    this.aligning = true;
    node.setSize(
      (between(width, left, right) ?? node.width * scaleX) / scaleX,
      (between(height, bottom, top) ?? node.height * scaleY) / scaleY,
    );
    // A text that was made narrower is higher now: its place follows from the new size.
    const own = { width: node.width * scaleX, height: node.height * scaleY };
    const fromLeft = startOf(width, own.width, left, right, centerX);
    const fromBottom = startOf(height, own.height, bottom, top, centerY);
    node.setPosition(
      fromLeft === null ? node.x : x + fromLeft + node.anchorX * own.width,
      fromBottom === null ? node.y : y + fromBottom + node.anchorY * own.height,
    );
    this.aligning = false;
  }
}

function inUnits(distance: Distance, room: number): number {
  return typeof distance === "number" ? distance : (Number.parseFloat(distance) / 100) * room;
}

function between(room: number, near?: Distance, far?: Distance): number | null {
  if (near === undefined || far === undefined) return null;
  return Math.max(0, room - inUnits(near, room) - inUnits(far, room));
}

/** How far from the parent's left or lower edge the node begins; null where nothing is given. */
function startOf(
  room: number,
  size: number,
  near?: Distance,
  far?: Distance,
  center?: Distance,
): number | null {
  if (near !== undefined) return inUnits(near, room);
  if (far !== undefined) return room - inUnits(far, room) - size;
  if (center !== undefined) return (room - size) / 2 + inUnits(center, room);
  return null;
}
