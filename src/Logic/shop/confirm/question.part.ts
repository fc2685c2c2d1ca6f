import type { Node } from "@/engine";
import { button, heading, label, picture, row, strong } from "@/kit";

/** "Buy this?", with room for its name, and the button for it. */
export function question(body: Node, [before, after]: readonly [string, string]) {
  label(body, { ...strong, text: before, y: 238 });
  label(body, { ...strong, text: after, y: 154 });
  return label(body, { ...heading, y: 196, width: 400, height: 44 });
}

const PLACE = { y: -246, width: 230 };

export function buyButton(body: Node, currency: string, click: () => void) {
  const { node } = button(body, "", { ...PLACE, click });
  const price = row(node, { y: 5, spacing: 8 });
  const icon = picture(price, currency, { width: 46, height: 46 });
  return { node, icon, cost: label(price, heading) };
}

/** In its place once there is nothing left to buy. */
export function boughtMark(body: Node): Node {
  const place = { ...PLACE, height: 84, fit: "sliced", active: false } as const;
  const { node } = picture(body, "UI/button_blue", place);
  node.grey = true;
  label(node, { ...heading, text: "已购买", y: 5 });
  return node;
}
