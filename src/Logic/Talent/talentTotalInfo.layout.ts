/*
 * Lays out the popup for the summed talents, with the totals as its body.
 */
import { popup } from "@/kit";
import { talentTotalInfo } from "./talentTotalInfo";
import { talentTotals } from "./talentTotals.part";

export default popup(talentTotalInfo, { title: "天赋加成", size: [590] }, (_, body) => ({
  totals: talentTotals(body),
}));
