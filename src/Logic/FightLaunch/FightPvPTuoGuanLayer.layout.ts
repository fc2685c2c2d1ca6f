/*
 * Lays out the pop-up of ready-made decks: a hint at the top and, below it, a scrolling list that
 * `setView` fills with copies of `template`.
 */
import { label, popup, remark, scrollArea } from "@/kit";
import { FightPvPTuoGuanLayer } from "./FightPvPTuoGuanLayer";
import { readyMadeDeck } from "./readyMadeDeck.part";

const WIDTH = 572;
const HEIGHT = 900;

export default popup(
  FightPvPTuoGuanLayer,
  { title: "战斗托管", size: [604, HEIGHT] },
  (_, body) => {
    label(body, { ...remark, text: "用以下卡组对战时，可以随时交给系统代打", y: HEIGHT / 2 - 76 });
    return {
      list: scrollArea(body, { y: -36, width: WIDTH, height: HEIGHT - 130, spacing: 10 }),
      template: readyMadeDeck,
    };
  },
);
