import { attach, Component } from "./Component";
import type { Rect } from "./geometry";
import { Node } from "./Node";
import type { Color } from "./Pen";
import { Asset } from "./resource/Asset";
import { atOnce, isSteps, type Steps } from "./steps";
import { Align, type Edges } from "./widget/Align";

/** What a layout may say about a node. */
export interface NodeOptions extends Partial<Rect> {
  name?: string;
  anchor?: readonly [x: number, y: number];
  scale?: number | readonly [x: number, y: number];
  angle?: number;
  opacity?: number;
  color?: Color;
  z?: number;
  active?: boolean;
  /** False leaves all touches on it to what lies beneath. */
  touchable?: boolean;
  /** Keeps the node at its parent's edges, or centered, whatever size the parent takes. */
  edges?: Edges;
}

function applyOptions(node: Node, options: NodeOptions): void {
  if (options.name !== undefined) node.name = options.name;
  node.setPosition(options.x ?? node.x, options.y ?? node.y);
  node.setSize(options.width ?? node.width, options.height ?? node.height);
  if (options.anchor) node.setAnchor(...options.anchor);
  if (typeof options.scale === "number") node.setScale(options.scale);
  else if (options.scale) node.setScale(...options.scale);
  if (options.angle !== undefined) node.angle = options.angle;
  if (options.opacity !== undefined) node.opacity = options.opacity;
  if (options.color !== undefined) node.color = options.color;
  if (options.z !== undefined) node.zIndex = options.z;
  if (options.active !== undefined) node.active = options.active;
  if (options.touchable !== undefined) node.touchable = options.touchable;
  if (options.edges) (node.get(Align) ?? attach(node, Align)).edges = options.edges;
}

/** A new child of `parent`. */
export function addNode(parent: Node, options: NodeOptions = {}): Node {
  const node = new Node();
  applyOptions(node, options);
  parent.addChild(node);
  return node;
}

// --- Parts: the fields of a component that its layout fills ---

type Part = Node | Component | Prefab;
type Same<A, B> =
  (<T>() => T extends A ? 1 : 2) extends <T>() => T extends B ? 1 : 2 ? true : false;
type IsAny<T> = 0 extends 1 & T ? true : false;
type IsPart<T> =
  IsAny<T> extends true
    ? false
    : [T] extends [never]
      ? false
      : [T] extends [Part]
        ? true
        : [T] extends [readonly Part[]]
          ? [T] extends [unknown[]]
            ? false
            : true
          : false;
type IsWritable<C, K extends keyof C> = Same<{ [P in K]: C[P] }, { -readonly [P in K]: C[P] }>;
type IsOptional<C, K extends keyof C> = Record<never, never> extends Pick<C, K> ? true : false;
type PartNames<C, Optional extends boolean> = {
  [K in keyof C]-?: IsPart<NonNullable<C[K]>> extends true
    ? IsWritable<C, K> extends true
      ? IsOptional<C, K> extends true
        ? Optional extends true
          ? K
          : never
        : Optional extends true
          ? never
          : null extends C[K]
            ? never
            : K
      : never
    : never;
}[keyof C];

/**
 * What the layout of a component has to give: each of its fields that holds a node, a component,
 * a template or a readonly list of these. Not counted are fields typed `X | null` and mutable
 * lists, which are state, and readonly fields; optional ones may be left out.
 */
export type Parts<C> = { [K in PartNames<C, false>]: C[K] } & {
  [K in PartNames<C, true>]?: C[K];
};

/** Refuses names that the component doesn't have. */
type NoSurplus<C, P> = { [K in Exclude<keyof P, keyof Parts<C>>]: never };

/**
 * Builds the nodes below the root and returns the component's parts. A large layout is a generator:
 * wherever it says `yield`, the rest may be built in the next frame.
 */
export type Layout<C extends Component, P> = (
  component: C,
  root: Node,
) => (P & NoSurplus<C, P>) | Steps<P & NoSurplus<C, P>>;

function bind<C extends Component>(component: C, parts: object): void {
  for (const [name, part] of Object.entries(parts)) {
    if (!Array.isArray(part)) nameAfterField(part, name);
    else for (const [i, item] of part.entries()) nameAfterField(item, `${name}${i}`);
  }
  Object.assign(component, parts);
}

function nameAfterField(part: unknown, field: string): void {
  const node = part instanceof Component ? part.node : part;
  if (node instanceof Node && node.name === "") node.name = field;
}

/** A template of a node tree: a layout that can be made any number of times. */
export class Prefab<C extends Component = Component> extends Asset {
  constructor(
    private readonly make: () => C | Steps<C>,
    private readonly options: NodeOptions = {},
  ) {
    super();
  }

  /** How large a new tree is. One is only made to see it where the options don't tell. */
  measure(): Pick<Rect, "width" | "height"> {
    const { width, height } = this.options;
    if (width !== undefined && height !== undefined) return { width, height };
    const { node } = this.instantiate();
    node.destroy();
    return node;
  }

  /** A new tree, its parts bound, not yet in any scene. */
  instantiate(): C {
    return atOnce(this.build());
  }

  /** The same for a large one, as a part of other work that may take several frames. */
  *build(): Steps<C> {
    const made = this.make();
    const component = isSteps(made) ? yield* made : made;
    component.node.name ||= this.name;
    // What follows, such as its load hooks, takes its own time.
    yield;
    return component;
  }

  /** The last piece of the path. */
  get name(): string {
    return this.path.slice(this.path.lastIndexOf("/") + 1);
  }
}

/** Describes a tree with a component on its root. The layout returns the component's parts. */
export function prefab<C extends Component, P extends Parts<C>>(
  type: new () => C,
  options: NodeOptions,
  layout: Layout<C, P>,
): Prefab<C> {
  return new Prefab(() => build(new Node(), type, options, layout), options);
}

/** The same as a part of a larger layout. */
export function addPart<C extends Component, P extends Parts<C>>(
  parent: Node,
  type: new () => C,
  options: NodeOptions,
  layout: Layout<C, P>,
): C {
  return atOnce(addLargePart(parent, type, options, layout));
}

/** The same as a part of a layout that is a generator, too: `yield* addLargePart(…)`. */
export function* addLargePart<C extends Component, P extends Parts<C>>(
  parent: Node,
  type: new () => C,
  options: NodeOptions,
  layout: Layout<C, P>,
): Steps<C> {
  const component = yield* build(new Node(), type, options, layout);
  parent.addChild(component.node);
  return component;
}

function* build<C extends Component, P extends Parts<C>>(
  root: Node,
  type: new () => C,
  options: NodeOptions,
  layout: Layout<C, P>,
): Steps<C> {
  applyOptions(root, options);
  const component = attach(root, type);
  const parts = layout(component, root);
  bind(component, isSteps(parts) ? yield* parts : parts);
  return component;
}
