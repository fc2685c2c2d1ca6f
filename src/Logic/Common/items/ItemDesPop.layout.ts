/*
 * Lays out the pop-up for one item, with the item on top, its description in the middle and a
 * button that hides it.
 */
import { button, label, popup, simpleItem } from "@/kit";
import { ItemDesPop } from "./ItemDesPop";

const options = {
  title: "物品详情",
  size: [520, 460],
  close: (pop: ItemDesPop) => pop.hide(),
} as const;

export default popup(ItemDesPop, options, (pop, body) => {
  button(body, "确 定", { y: -145, click: () => pop.hide() });
  return {
    item: simpleItem(body, { y: 90 }),
    lbdes: label(body, { y: -50, width: 420, height: 80 }),
  };
});
