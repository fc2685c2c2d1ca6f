/*
 * Lays out the page: a banner with its title, and below it a column with the month card above the
 * advert card, both handed to the layer.
 */
import { prefab } from "@/engine";
import { column, headline, label } from "@/kit";
import { banner, PAGE } from "@/Logic/Activity/window/activityPage.part";
import { advertCard, monthCard } from "./cards.part";
import { MonthAndWeekLayer } from "./MonthAndWeekLayer";

export default prefab(MonthAndWeekLayer, PAGE, (_, root) => {
  const top = banner(root, "Activity/paidCards");
  label(top, { ...headline, text: "特权卡", x: 50 });
  const cards = column(root, { y: -20, spacing: 16 });
  return { monthCard: monthCard(cards), advertCard: advertCard(cards) };
});
