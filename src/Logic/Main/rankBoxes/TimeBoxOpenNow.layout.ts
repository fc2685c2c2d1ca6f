/*
 * Lays out the question whether to open a box at once, with the time left above a button that
 * bears the price, and returns the parts that `TimeBoxOpenNow` changes.
 */
import { button, label, picture, popup, row, strong } from "@/kit";
import { TimeBoxOpenNow } from "./TimeBoxOpenNow";

const bold = { ...strong, fontSize: 32 } as const;

export default popup(TimeBoxOpenNow, { title: "立即打开", size: [520, 380] }, (it, body) => {
  label(body, { text: "不再等待，现在就打开宝箱？", y: 76 });
  const timenode = row(body, { y: 18, spacing: 8 });
  picture(timenode, "ItemIcon/box_speed_up", { width: 44, height: 44 });
  const { node } = button(body, "", {
    name: "btnOk",
    y: -92,
    width: 240,
    height: 96,
    click: () => it.openClick(),
  });
  // Price and word share one place on the button. The word starts hidden, and `showEnd` swaps the
  // two when the wait is over.
  const costnode = row(node, { y: 5, spacing: 8 });
  picture(costnode, "ItemIcon/diamond", { width: 46, height: 46 });
  return {
    timenode,
    timeleft: label(timenode, { bold: true }),
    costnode,
    cost: label(costnode, bold),
    opentxt: label(node, { ...bold, text: "打开", y: 5, active: false }).node,
  };
});
