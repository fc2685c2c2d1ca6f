/*
 * Lays out the popup for a box with fixed contents and hands its nodes to the class; the row for
 * rewards starts empty.
 */
import { fontSizes } from "@/art/style";
import { button, figure, label, picture, popup, row, simpleItemPrefab } from "@/kit";
import { shopBoxTipsLayerNorandom } from "./shopBoxTipsLayerNorandom";

export default popup(
  shopBoxTipsLayerNorandom,
  { title: "宝箱奖励", size: [580, 580] },
  (tips, body) => {
    picture(body, "quality/golden/rays", { y: 140, width: 240, height: 240, opacity: 150 });
    const awardNode = row(body, { y: -65, width: 520, spacing: 24 });
    button(body, "确 定", { y: -210, click: () => tips.onOk() });
    return {
      boxspinenode: figure(body, "spine/box/all", { y: 135, scale: 0.57 }),
      boxname: label(body, { y: 34, fontSize: fontSizes.heading, bold: true }),
      awardNode,
      itemaward: simpleItemPrefab({ size: 104 }),
    };
  },
);
