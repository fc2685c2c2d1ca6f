import { attach, Component } from "./Component";
import { Node } from "./Node";

/** The fields that every component has: the copy keeps its own. */
let common: ReadonlySet<string> | null = null;

function commonFields(): ReadonlySet<string> {
  class Bare extends Component {}
  common ??= new Set(Object.keys(attach(new Node(), Bare)));
  return common;
}

/**
 * A second tree just like the first, not in any scene. What points to a node or component
 * within the tree points to its copy; handlers and all else are shared.
 */
export function cloneNode(original: Node): Node {
  const copies = new Map<unknown, unknown>();
  const copy = copyTree(original, copies);
  for (const [from, to] of copies) if (from instanceof Component) copyFields(from, to, copies);
  return copy;
}

function copyTree(original: Node, copies: Map<unknown, unknown>): Node {
  const copy = new Node(original.name);
  copies.set(original, copy);
  copy.setPosition(original.x, original.y);
  copy.setSize(original.width, original.height);
  copy.setAnchor(original.anchorX, original.anchorY);
  copy.setScale(original.scaleX, original.scaleY);
  copy.angle = original.angle;
  copy.opacity = original.opacity;
  copy.color = original.color;
  copy.grey = original.grey;
  copy.clips = original.clips;
  copy.touchable = original.touchable;
  copy.sharesTouches = original.sharesTouches;
  copy.look = original.look;
  copy.active = original.active;
  for (const component of original.components) {
    const type = component.constructor as new () => Component;
    const twin = attach(copy, type);
    twin.enabled = component.enabled;
    copies.set(component, twin);
  }
  for (const child of original.children) copy.addChild(copyTree(child, copies), child.zIndex);
  return copy;
}

function copyFields(from: Component, to: unknown, copies: ReadonlyMap<unknown, unknown>): void {
  const inside = (value: unknown): unknown =>
    Array.isArray(value) ? value.map(inside) : (copies.get(value) ?? value);
  const fields = Object.entries(from).filter(([name]) => !commonFields().has(name));
  Object.assign(to as Component, Object.fromEntries(fields.map(([k, v]) => [k, inside(v)])));
}
