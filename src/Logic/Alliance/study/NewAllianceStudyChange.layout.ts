/*
 * Lays out the popup for exchanging materials: two slots with an arrow between them, the player's
 * materials below, and one button at the foot. Both views, offering and taking, are built at once
 * from the same nodes. NewAllianceStudyChange.start then picks the captions, the button and the
 * arrow's direction.
 */
import { addNode, addPart, type Node } from "@/engine";
import { button, caption, headline, inset, label, list, picture, popup, remark } from "@/kit";
import { itemFace } from "@/kit/itemFace";
import { ChangeSlot } from "./ChangeSlot";
import { NewAllianceStudyChange } from "./NewAllianceStudyChange";
import { ITEMS_WIDTH, studyItems } from "./studyItems.part";

/**
 * One side of the exchange. The plus sign and the item's face are separate nodes in the same
 * square, both handed to ChangeSlot to switch between.
 */
const slot = (parent: Node, x: number): ChangeSlot =>
  addPart(parent, ChangeSlot, { x, width: 132, height: 132 }, (_, root) => {
    inset(root, { width: 132, height: 132 });
    const node_item = addNode(root, { width: 120, height: 120 });
    const { ground, icon, frame, count } = itemFace(node_item);
    const node_add = label(root, { ...headline, text: "+", fontSize: 72, opacity: 160 }).node;
    return {
      node_add,
      node_item,
      lb_count: count,
      spr_ground: ground,
      spr_icon: icon,
      spr_frame: frame,
    };
  });

export default popup(
  NewAllianceStudyChange,
  { title: "交换材料", size: [600, 740] },
  (it, body) => {
    // Holds both slots, their captions and the arrow, so that they move as one.
    const both = addNode(body, { y: 186 });
    const owned = inset(body, { y: -74, width: 556, height: 300 });
    label(owned, { ...caption, text: "拥有的材料", y: 126 });
    // Both buttons share this place, which works because start leaves just one of them active.
    const place = { y: -292, width: 240, height: 92 } as const;
    const publish = button(body, "发布", { ...place, click: () => it.onPublish() });
    const trade = button(body, "交换", { ...place, click: () => it.onTrade() });
    // The offered material stays on the left and the wanted one on the right in both views; only
    // the arrow is mirrored.
    return {
      node_arrow: picture(both, "UI/arrow", { width: 60, height: 66 }).node,
      offered: slot(both, -140),
      lb_offered: label(both, { ...caption, x: -140, y: 86 }),
      wanted: slot(both, 140),
      lb_wanted: label(both, { ...caption, x: 140, y: 86 }),
      list: list(owned, { y: -18, width: ITEMS_WIDTH, height: 230, spacing: 4 }),
      cell: studyItems,
      node_empty: label(owned, { ...remark, text: "没有可以交换的首领材料" }).node,
      btn_publish: publish.node,
      btn_trade: trade.node,
    };
  },
);
