/*
 * Builds the pop-up that offers a supply for an advert: pictures, the tries left, and two buttons
 * that call into `LuckySupply`.
 */
import { amount, button, label, picture, popup, row, strong } from "@/kit";
import { LuckySupply } from "./LuckySupply";

const options = {
  title: "幸运补给",
  size: [560, 620],
  // The same way out as the button that gives up, so both count as giving up, and both do nothing
  // while an earned supply is on its way.
  close: (it: LuckySupply) => it.onClose(),
} as const;

export default popup(LuckySupply, options, (it, body) => {
  picture(body, "quality/golden/rays", { y: 120, width: 290, height: 290 });
  picture(body, "offer/supply", { y: 120 });
  label(body, { ...strong, text: "快来试试运气，领取属于您的战备补给吧！", y: -56, width: 480 });
  const times = row(body, { y: -112, spacing: 8 });
  label(times, { ...strong, text: "剩余次数" });
  const buttons = row(body, { y: -204, spacing: 40 });
  const place = { width: 210, height: 92 } as const;
  button(buttons, "放 弃", { ...place, color: "blue", click: () => it.onClose() });
  // Has no caption of its own, as the row with picture and words lies on it.
  const watch = button(buttons, "", { ...place, name: "btnWatch", click: () => it.onAVDClick() });
  const words = row(watch.node, { y: 4, spacing: 6 });
  picture(words, "UI/advert", { width: 40, height: 40 });
  label(words, { ...strong, text: "试试手气" });
  // Stays without text until `setLeftTimes` fills it, with "3/3" for instance.
  return { lbTimes: label(times, { ...strong, color: amount.color }) };
});
