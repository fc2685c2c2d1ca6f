/*
 * Builds the advert calendar's window: a banner with today's progress and a button to the list of
 * places, and seven day cells below. The returned names match the fields of SevenADvertMainPage.
 */
import { fontSizes } from "@/art/style";
import { addPart } from "@/engine";
import { button, heading, headline, label, popup, progressBar } from "@/kit";
import { calendarBanner, sevenDays } from "@/Logic/Activity/signInDay/signInDay.part";
import { timeLeft } from "@/Logic/Activity/window/activityPage.part";
import { SevenADvertMainPage } from "./SevenADvertMainPage";
import { SevenADvertRewardInfo } from "./SevenADvertRewardInfo";

export default popup(SevenADvertMainPage, { title: "七日好礼", size: [586, 806] }, (it, body) => {
  const top = calendarBanner(body, "Activity/advertSignIn");
  label(top, { ...headline, x: -100, y: 44, align: "left", text: "今日看广告领礼物" });
  // Made before the returned object because the progress text hangs on the bar's node and its
  // position is relative to it.
  const bar = progressBar(top, { x: 10, y: -6, width: 220, height: 34, color: "yellow" });
  button(top, "去观看", {
    x: 194,
    y: -6,
    width: 120,
    height: 56,
    fontSize: fontSizes.small,
    color: "green",
    click: () => it.onClick(),
  });
  return {
    curDayADProgress: bar,
    lbProgress: label(bar.node, { ...heading, fontSize: fontSizes.small }),
    lbl_over_time: timeLeft(top, { x: 250, y: -54 }),
    days: sevenDays((place, layout) => addPart(body, SevenADvertRewardInfo, place, layout)),
  };
});
