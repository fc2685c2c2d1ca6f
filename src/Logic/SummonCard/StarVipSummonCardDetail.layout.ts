/*
 * Lays out the pop-up that explains the star summon: two lines of rules, then two blocks of rates.
 * The texts and percentages that depend on a hero are left for StarPoolRates to fill in.
 */
import { palette, qualityColors } from "@/art/style";
import { addPart, type Node } from "@/engine";
import { column, heading, inset, label, popup, strong } from "@/kit";
import { StarPoolRates } from "./StarPoolRates";
import { StarVipSummonCardDetail } from "./StarVipSummonCardDetail";

const WIDTH = 520;

const rules = [
  "1. 每次召唤消耗召唤星辰，可通过豪华会员活动获得。",
  "2. 累计召唤25次获得1个紫卡自选宝箱，累计50次获得1个金卡自选宝箱。",
];

export default popup(
  StarVipSummonCardDetail,
  { title: "概率说明", size: [580, 900] },
  (_, body) => {
    const lines = column(body, { y: -26, spacing: 14 });
    for (const text of rules) label(lines, { text, width: WIDTH - 16, align: "left" });
    // Two blocks are built regardless of how many heroes are featured; the pop-up hides those it
    // has no hero for. poolRates is a constant assigned further down, so this builder must not run
    // while the module is still loading.
    return { pools: [poolRates(lines), poolRates(lines)] };
  },
);

const poolRates = (parent: Node): StarPoolRates =>
  addPart(parent, StarPoolRates, { width: WIDTH, height: 300 }, (_, root) => {
    const lines = column(root, { spacing: 6 });
    const titlePool = label(lines, { ...heading, color: palette.highlight });
    // One bar with the text at its left and the rate at its right, 20 from either edge.
    const line = (text: string, color: string) => {
      const bar = inset(lines, { width: WIDTH, height: 46 });
      return {
        text: label(bar, { ...strong, text, color, x: -240, align: "left" }),
        rate: label(bar, { ...strong, x: 240, align: "right", color: palette.highlight }),
      };
    };
    // The only line whose text changes as well, since it names the hero; of the others just the
    // rate is handed on.
    const featured = line("", qualityColors.golden);
    return {
      titlePool,
      lbRateDes: featured.text,
      lb_rate: featured.rate,
      lb_gold: line("其他传说级概率", qualityColors.golden).rate,
      lb_violet: line("史诗级概率", qualityColors.violet).rate,
      lb_blue: line("稀有级概率", qualityColors.blue).rate,
      lb_white: line("普通级概率", qualityColors.white).rate,
    };
  });
