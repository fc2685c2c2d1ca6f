import type { Label, Node } from "@/engine";
import { label } from "./label";
import { picture } from "./picture";
import { headline } from "./texts";

/** A title on a ribbon as long as it needs; `y` is the middle of the text. */
export function ribbon(parent: Node, title: string, y: number): Label {
  const text = label(parent, { ...headline, name: "title", text: title, y, z: 2 });
  picture(parent, "UI/ribbon", {
    y: y - 4,
    width: Math.max(260, text.node.width + 100),
    height: 76,
    z: 1,
    fit: "sliced",
  });
  return text;
}
