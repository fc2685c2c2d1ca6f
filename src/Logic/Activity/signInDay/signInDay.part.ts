import { addNode, Button, type Node } from "@/engine";
import { everywhere, inset, picture, simpleItem } from "@/kit";
import type { SignInDay } from "./SignInDay";

/** What all calendars' days have in common; the day's number goes above. */
export function signInDay(
  it: SignInDay,
  root: Node,
  item: Parameters<typeof simpleItem>[1],
): Pick<SignInDay, "item" | "light"> {
  const ground = addNode(root, { edges: everywhere });
  const button = ground.add(Button);
  button.onClick = () => it.onClickDay();
  inset(ground, { edges: everywhere });
  return {
    light: picture(ground, "rankBoxes/ready", { fit: "sliced", edges: everywhere }).node,
    item: simpleItem(root, item),
  };
}
