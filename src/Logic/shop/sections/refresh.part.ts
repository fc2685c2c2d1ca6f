import { addNode, changedByTap, type Label, type Node } from "@/engine";
import { amount, button, caption, iconButton, label, picture, row, strong } from "@/kit";
import type { ButtonOptions } from "@/kit/button";

/** Above goods that change: how long these stay, and a button that tells more. */
export function staysFor(
  parent: Node,
  text: string,
  help?: (button: Node) => void,
): { line: Node; time: Label } {
  const place = addNode(parent, { width: 572, height: 40 });
  const line = row(place, { x: -286, anchor: [0, 0.5], spacing: 6 });
  label(line, { ...strong, text });
  if (help) {
    const { node } = iconButton(place, "UI/help", {
      x: 264,
      width: 44,
      height: 44,
      click: () => help(node),
    });
  }
  return { line, time: label(line, amount) };
}

export const buttonRow = (parent: Node): Node => row(parent, { spacing: 16 });

/** Gets other goods for an advert. Its second line takes what is told of how many are left. */
export const changeByAdvert = (parent: Node, click: () => void) =>
  changeButton(parent, "UI/advert", { color: "green", click });

export function changeButton(
  parent: Node,
  icon: string,
  { click, ...options }: ButtonOptions,
): { node: Node; line: Node; count: Label } {
  const { node } = button(parent, "", {
    width: 230,
    height: 88,
    ...options,
    click: () => {
      // Of two quick taps the second would pay again, for others than the first has brought.
      changedByTap();
      click?.();
    },
  });
  label(node, { ...strong, text: "换一批", y: 20 });
  const line = row(node, { y: -12, spacing: 6 });
  picture(line, icon, { width: 34, height: 34 });
  return { node, line, count: label(line, caption) };
}
