import { type Component, type Layout, type Parts, type Prefab, prefab } from "@/engine";
import { everywhere } from "./align";
import { window } from "./window";

export interface Closable extends Component {
  onClickClosed(): void;
}

interface PopupOptions<C> {
  title: string;
  /** Without a height it is as high as its content, which lines up in a column. */
  size: readonly [width: number, height?: number];
  /** What the close button does, if not what it does in most. */
  close?: (component: C) => void;
}

/**
 * The layout of a pop-up: a window with a title and a close button in the middle of the screen.
 * The content goes on the window's body, whose origin is its middle.
 */
export function popup<C extends Closable, P extends Parts<C>>(
  type: new () => C,
  { close = (component) => component.onClickClosed(), ...options }: PopupOptions<C>,
  layout: Layout<C, P>,
): Prefab<C> {
  return prefab<C, P>(type, { edges: everywhere }, (component, root) =>
    layout(component, window(root, { ...options, close: () => close(component) })),
  );
}
