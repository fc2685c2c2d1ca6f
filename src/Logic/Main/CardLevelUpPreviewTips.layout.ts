/*
 * Lays out the popup for a freshly reached card level: two captions, a confirm button that closes
 * it, and an inset holding one preview line. The returned `GradLv` is the part that the popup's
 * `setView` fills.
 */
import { fontSizes, palette } from "@/art/style";
import { addPart } from "@/engine";
import { button, inset, label, popup } from "@/kit";
import { CardAttrItemLvUpPreview } from "./CardAttrItemLvUpPreview";
import { CardLevelUpPreviewTips } from "./CardLevelUpPreviewTips";

export default popup(
  CardLevelUpPreviewTips,
  { title: "强化效果", size: [560, 400] },
  (it, body) => {
    label(body, { text: "强化效果：", x: -230, y: 115, align: "left" });
    label(body, {
      text: "已激活",
      x: 230,
      y: 115,
      align: "right",
      color: palette.good,
      bold: true,
    });
    button(body, "确 定", { name: "btnOk", y: -120, click: () => it.onClickClosed() });
    const field = inset(body, { y: 20, width: 480, height: 120 });
    const GradLv = addPart(field, CardAttrItemLvUpPreview, {}, (_, line) => {
      const title = label(line, {
        x: -215,
        align: "left",
        fontSize: fontSizes.heading,
        bold: true,
      });
      // One label serves as both `title` and `level_1`, so whatever is written to either appears
      // in the same place.
      return { title, level_1: title, desctxt: label(line, { x: 60, width: 320, height: 100 }) };
    });
    return { GradLv };
  },
);
