/*
 * Builds the two card prefabs from one recipe. The outer call takes what differs, such as the
 * component, background and texts; the inner one adds the card to a parent. The recipe returns the
 * icons and labels that `MonthAndWeekItem` fills later.
 */
import { addNode, addPart, type Node, Sprite } from "@/engine";
import { button, caption, headline, label, picture, remark, row, strong } from "@/kit";
import { AdvertMonthCard } from "./AdvertMonthCard";
import { MonthAndWeekItem } from "./MonthAndWeekItem";

const [WIDTH, HEIGHT] = [572, 250];
/**
 * Positions count from the middle of the card: 24 - 572 / 2 = -262, which is 24 inside its left
 * edge.
 */
const LEFT = 24 - WIDTH / 2;

const card =
  (type: new () => MonthAndWeekItem, ground: string, name: string, days: string, promise = "") =>
  (parent: Node): MonthAndWeekItem =>
    addPart(parent, type, { width: WIDTH, height: HEIGHT }, (it, root) => {
      picture(root, ground, { width: WIDTH, height: HEIGHT, fit: "sliced" });
      label(root, { ...headline, text: name, x: LEFT, y: 90, align: "left" });
      label(root, { ...strong, text: promise, x: LEFT + 150, y: 88, align: "left" });
      const line = (text: string, y: number) => {
        const place = row(root, { x: LEFT, y, anchor: [0, 0.5], spacing: 8 });
        label(place, { ...strong, text });
        return place;
      };
      const reward = (place: Node) => ({
        icon: addNode(place, { width: 44, height: 44 }).add(Sprite),
        count: label(place, strong),
      });
      const atOnce = reward(line("购买立即获得", 36));
      const mail = line("每日邮件可领", -14);
      // Two places for daily rewards; a third one in the data would not be shown. Icons and counts
      // are split from this array below, so their indexes agree.
      const daily = [reward(mail), reward(mail)];
      const left = line(days, -62);
      label(root, { ...remark, text: "*购买天数可累计", x: LEFT, y: -98, align: "left" });
      const buy = button(root, "购买", {
        x: 196,
        y: -56,
        width: 150,
        click: () => it.onClickBuy(),
      });
      // A child of the button, so the price moves along with it.
      const price = row(buy.node, { y: 66, spacing: 2 });
      const yuan = label(price, headline);
      label(price, { ...caption, text: "元" });
      return {
        immIcon: atOnce.icon,
        immCount: atOnce.count,
        mailIcons: daily.map(({ icon }) => icon),
        mailCounts: daily.map(({ count }) => count),
        leftDays: label(left, strong),
        price: yuan,
      };
    });

export const monthCard = card(MonthAndWeekItem, "shop/bag_blue", "月卡", "月卡剩余天数：");
export const advertCard = card(
  AdvertMonthCard,
  "shop/bag_green",
  "广告卡",
  "周卡剩余天数：",
  "免看广告得奖励",
);
