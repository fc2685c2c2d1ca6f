/*
 * Builds two sections for cards bought with money: one holds the lifelong card, the other the
 * month and advert cards side by side in a shared panel. The cards come from builders elsewhere;
 * here they get a titled panel and are tied to their section's fields.
 */
import { addPart, type Node } from "@/engine";
import { advertCard, monthCard } from "@/Logic/Activity/MonthAndWeekCard/cards.part";
import { longLifeCardPfb } from "../offers/offers.part";
import { LifelongCard } from "./LifelongCard";
import { PaidCards } from "./PaidCards";
import { sectionPanel, sectionPlace } from "./section.part";

export const lifelongCard = (page: Node): LifelongCard =>
  addPart(page, LifelongCard, sectionPlace("longLiftNode"), (_, root) => ({
    card: longLifeCardPfb(sectionPanel(root, "终身卡")),
  }));

export const paidCards = (page: Node): PaidCards =>
  addPart(page, PaidCards, sectionPlace("monthCardNode"), (_, root) => {
    const panel = sectionPanel(root, "特权卡");
    return { monthCard: monthCard(panel), advertCard: advertCard(panel) };
  });
