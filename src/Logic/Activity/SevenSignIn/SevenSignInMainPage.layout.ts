/*
 * Builds the sign-in popup from a banner with a caption and the time left, and the day cells. The
 * keys of the returned object match the page's fields, through which the page later fills them.
 */
import { addPart } from "@/engine";
import { headline, label, popup } from "@/kit";
import { calendarBanner, sevenDays } from "@/Logic/Activity/signInDay/signInDay.part";
import { timeLeft } from "@/Logic/Activity/window/activityPage.part";
import { SevenSignInMainPage } from "./SevenSignInMainPage";
import { SevenSignInRewardInfo } from "./SevenSignInRewardInfo";

export default popup(SevenSignInMainPage, { title: "七日签到", size: [586, 806] }, (_, body) => {
  const top = calendarBanner(body, "Activity/signIn");
  label(top, { ...headline, x: -90, y: 22, align: "left", text: "每天登录都有礼物" });
  return {
    lbl_over_time: timeLeft(top, { x: 250, y: -44 }),
    days: sevenDays((place, layout) => addPart(body, SevenSignInRewardInfo, place, layout)),
  };
});
