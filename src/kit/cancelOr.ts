import type { Node } from "@/engine";
import { type ButtonOptions, button } from "./button";
import { row } from "./lines";
import type { Closable } from "./popup";

/** Beneath a pop-up's question: the way back, and the way on. `y`: of their middle. */
export function cancelOr(
  popup: Closable,
  body: Node,
  y: number,
  text: string,
  options: ButtonOptions,
): void {
  const buttons = row(body, { y, spacing: 40 });
  button(buttons, "取 消", { color: "blue", click: () => popup.onClickClosed() });
  button(buttons, text, { name: "btn_confirm", ...options });
}
