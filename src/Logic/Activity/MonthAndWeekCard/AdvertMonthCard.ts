import { MonthAndWeekItem } from "./MonthAndWeekItem";

/** Whoever has it gets the rewards of adverts without watching them. */
export class AdvertMonthCard extends MonthAndWeekItem {}
