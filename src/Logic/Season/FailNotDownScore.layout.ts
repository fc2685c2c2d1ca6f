/*
 * Lays out the offer to get lost cups back for an advert. FailNotDownScore fills in the cups and
 * the day's count when it starts, and the button passes its click to onAVDClick.
 */
import { fontSizes, palette } from "@/art/style";
import { button, label, picture, popup, strong } from "@/kit";
import { FailNotDownScore } from "./FailNotDownScore";

export default popup(FailNotDownScore, { title: "找回奖杯", size: [540, 470] }, (it, body) => {
  label(body, { text: "上一场丢掉的奖杯，看段广告就能拿回来", y: 140, width: 460 });
  picture(body, "ItemIcon/season_score", { x: -64, y: 50, width: 96, height: 96 });
  const advert = button(body, "找回", {
    name: "btn_advert",
    color: "green",
    y: -90,
    width: 260,
    click: () => it.onAVDClick(),
  });
  picture(advert.node, "UI/advert", { x: -80, y: 4, width: 48, height: 48 });
  // Ends just left of the middle, where the count begins, so both read as one line however long
  // the count is.
  label(body, { text: "今日剩余", x: -4, y: -166, align: "right", color: palette.softText });
  return {
    lbl_cups: label(body, {
      ...strong,
      x: 0,
      y: 50,
      align: "left",
      fontSize: 64,
      color: palette.bad,
    }),
    lbl_left_times: label(body, {
      text: "不限",
      x: 8,
      y: -166,
      align: "left",
      bold: true,
      fontSize: fontSizes.text,
    }),
  };
});
