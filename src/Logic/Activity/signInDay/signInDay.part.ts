import { addNode, Button, type Node, type NodeOptions, Sprite } from "@/engine";
import { everywhere, inset, picture, simpleItem } from "@/kit";
import type { SignInDay } from "./SignInDay";

type DayLayout = (
  it: SignInDay,
  root: Node,
) => Pick<SignInDay, "title" | "item" | "light" | "frame">;

/** How all calendars draw a day; `titleX`: where its number stands on the upper edge. */
export const signInDay =
  (item: { size: number; y: number }, titleX = 0): DayLayout =>
  (it, root) => {
    const ground = addNode(root, { edges: everywhere });
    const button = ground.add(Button);
    button.onClick = () => it.onClickDay();
    inset(ground, { edges: everywhere });
    return {
      light: picture(ground, "rankBoxes/ready", { fit: "sliced", edges: everywhere }).node,
      frame: picture(ground, "Activity/signIn/frame", {
        fit: "sliced",
        edges: everywhere,
        active: false,
      }).node,
      title: addNode(root, { x: titleX, y: root.height / 2 - 23 }).add(Sprite),
      item: simpleItem(root, item),
    };
  };

const WIDTH = 542;
const DAY = { width: 174, height: 180 } as const;
const GAP = 10;

/** Six days and, as wide as three, the last one, which is worth the most. */
export function sevenDays<Day>(add: (place: NodeOptions, layout: DayLayout) => Day): Day[] {
  const days = Array.from({ length: 6 }, (_, i) =>
    add(
      {
        ...DAY,
        x: ((i % 3) - 1) * (DAY.width + GAP),
        y: 100 - Math.floor(i / 3) * (DAY.height + GAP),
      },
      signInDay({ size: 92, y: 0 }),
    ),
  );
  const last = { ...DAY, width: WIDTH, y: 100 - 2 * (DAY.height + GAP) };
  return [...days, add(last, signInDay({ size: 120, y: 14 }, -206))];
}

/** The picture above the days. */
export const calendarBanner = (body: Node, path: string): Node =>
  picture(body, path, { y: 280, width: WIDTH, height: 157 }).node;
