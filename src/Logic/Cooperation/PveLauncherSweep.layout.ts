/*
 * Lays out the sweep page: an explanation, the best wave of the day, the price in tickets and the
 * button. The two labels that change are returned, and PveLauncherSweep fills them under these
 * names.
 */
import { fontSizes, palette } from "@/art/style";
import { amount, button, headline, inset, label, picture, popup, row, strong } from "@/kit";
import { PveLauncherSweep } from "./PveLauncherSweep";

const WIDTH = 480;

export default popup(PveLauncherSweep, { title: "快速扫荡", size: [560, 560] }, (it, body) => {
  label(body, {
    text: "您可使用扫荡券直接获得合作奖励，奖励按照当天合 作波次最高纪录获得。",
    y: 150,
    width: 480,
    height: 80,
    color: palette.softText,
    fontSize: fontSizes.small,
  });
  const best = inset(body, { y: 42, width: WIDTH, height: 92 });
  const wave = row(best, { spacing: 8 });
  label(wave, { ...strong, text: "扫荡波次：" });
  const price = row(body, { y: -62, spacing: 8 });
  picture(price, "ItemIcon/sweep_ticket", { width: 68, height: 68 });
  const click = () => it.onClickSweep();
  button(body, "扫荡", { name: "btnSweep", y: -178, width: 240, height: 92, click });
  // Both labels are made last, after the caption and the picture in their rows, so they stand
  // behind them.
  return {
    lbl_wave: label(wave, { ...headline, color: palette.highlight }),
    lbl_tickets: label(price, amount),
  };
});
