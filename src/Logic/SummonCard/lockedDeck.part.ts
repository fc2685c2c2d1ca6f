import { Button, type Node } from "@/engine";
import { picture } from "@/kit/picture";

/** In a bar of decks, in place of the sixth until the player has it. */
export function lockedDeck(bar: Node, width: number, height: number, click: () => void): Node {
  const { node } = picture(bar, "UI/tab", { width, height, fit: "sliced" });
  picture(node, "UI/item_locked", { width: height - 2, height: height - 2 });
  node.add(Button).onClick = click;
  return node;
}
