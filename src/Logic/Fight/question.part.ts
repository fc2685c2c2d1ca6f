/*
 * Builds a small confirmation pop-up around any PopLayer class, with one text and two buttons. The
 * caller's answers receive the component and decide what happens, closing included.
 */
import type { Parts, Prefab } from "@/engine";
import { button } from "@/kit/button";
import { label } from "@/kit/label";
import { popup } from "@/kit/popup";
import type { PopLayer } from "@/Logic/Utils/PopLayer";

interface Answers<C> {
  no: (component: C) => void;
  yes: (component: C) => void;
}

/** A pop-up that asks the player something and takes no or yes. */
export function question<C extends PopLayer>(
  type: new () => C,
  title: string,
  text: string,
  { no, yes }: Answers<C>,
): Prefab<C> {
  // Closing the pop-up counts as a no, just like the left button.
  return popup<C, Parts<C>>(type, { title, size: [560, 360], close: no }, (it, body) => {
    label(body, { text, y: 50, width: 440, height: 110 });
    button(body, "取 消", { x: -130, y: -95, color: "blue", click: () => no(it) });
    button(body, "确 定", { x: 130, y: -95, click: () => yes(it) });
    return {} as Parts<C>;
  });
}
