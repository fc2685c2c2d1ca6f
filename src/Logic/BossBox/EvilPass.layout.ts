/*
 * Lays out the offer of the season pass: ticket, advice, countdown, a preview button and a buy
 * button. Clicks go to EvilPass, which gets back the countdown and the price label. The other
 * texts are fixed here.
 */
import { palette } from "@/art/style";
import { button, headline, label, picture, popup, strong } from "@/kit";
import { EvilPass } from "./EvilPass";
import { seasonCountdown } from "./seasonCountdown.part";

export default popup(EvilPass, { title: "赛季通行证", size: [560, 690] }, (it, body) => {
  picture(body, "quality/golden/rays", { y: 150, width: 330, height: 330 });
  picture(body, "seasonPass/ticket", { y: 160, width: 290, height: 184 });
  label(body, { ...strong, text: "购买通行证，获得超多奖励吧！", y: 10 });
  label(body, { text: "增加合作模式挑战次数", y: -34, color: palette.softText });
  button(body, "通行证奖励预览", {
    name: "help",
    y: -164,
    width: 320,
    color: "blue",
    click: () => it.onHelp(),
  });
  const buy = button(body, "购买通行证", {
    name: "buy",
    y: -264,
    width: 320,
    click: () => it.buyEvilPass(),
  });
  // Moves the caption to the left to make room for the price and its unit.
  buy.node.child("text")?.setPosition(-46, 5);
  label(buy.node, { ...strong, text: "元", x: 112, y: 3, align: "left" });
  return {
    seasontimeleft: seasonCountdown(body, { text: "赛季倒计时：", y: -84 }),
    lbl_rmb: label(buy.node, { ...headline, x: 108, y: 5, align: "right" }),
  };
});
