import { type Component, type Layout, type Parts, type Prefab, prefab, screen } from "@/engine";
import { window } from "./window";

/** The close button of the window calls it. */
interface Closable extends Component {
  hide(): void;
}

export interface PopupOptions {
  title: string;
  size: readonly [width: number, height: number];
}

/**
 * The layout of a pop-up: a window with a title and a close button in the middle of the screen.
 * The content goes on the window's body, whose origin is its middle.
 */
export function popup<C extends Closable, P extends Parts<C>>(
  type: new () => C,
  options: PopupOptions,
  layout: Layout<C, P>,
): Prefab<C> {
  return prefab<C, P>(type, {}, (component, root) => {
    root.setSize(screen.width, screen.height);
    return layout(component, window(root, { ...options, close: () => component.hide() }));
  });
}
