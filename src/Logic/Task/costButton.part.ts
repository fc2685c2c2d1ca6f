/*
 * Builds a button that shows a name above an icon and a price, and returns the price label too, so
 * that the caller can set the cost later.
 */
import type { Node } from "@/engine";
import { button, label, picture, row, strong } from "@/kit";
import type { ButtonOptions } from "@/kit/button";

interface CostButton extends ButtonOptions {
  /** What is paid with it. */
  icon: "UI/advert" | "ItemIcon/diamond";
  cost?: string;
}

/** Tells below its name what a press costs. */
export function costButton(parent: Node, text: string, { icon, cost, ...options }: CostButton) {
  // The options come last, so a caller's width or height replaces 168 by 96.
  const pressed = button(parent, "", { width: 168, height: 96, ...options });
  label(pressed.node, { ...strong, text, y: 23 });
  const line = row(pressed.node, { y: -13, spacing: 4 });
  picture(line, icon, { width: 34, height: 34 });
  return { button: pressed, node: pressed.node, cost: label(line, { ...strong, text: cost }) };
}
