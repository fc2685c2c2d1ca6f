/*
 * Checks which cards a season offers and in what order, with a table of six rows and a season set
 * by logIn.
 */
import { expect, test } from "vitest";
import { CardPoolType } from "@/Table/enums";
import { logIn } from "@/testing/player";
import { useRows } from "@/testing/tables";
import { cardpool } from "./CardPoolTables";

const [WHITE, VIOLET, OLD, NEW, NEXT, RARE] = [11010, 13040, 14040, 14130, 14070, 14010];

test("a season has its own cards and those of the seasons before", () => {
  const card = (CardId: number, UnlockSeasonID = 0) => ({ CardId, UnlockSeasonID });
  // In season 2 NEXT falls out for its season 3, and RARE for its pool type.
  useRows({
    BoxCardWeightTable: [
      ...[card(OLD), card(WHITE), card(NEXT, 3), card(NEW, 2), card(VIOLET)],
      { ...card(RARE), CardPoolType: CardPoolType.CardPoolType_Legend },
    ],
  });
  logIn({ rankData: { fightId: 2 } });
  expect(cardpool.getCardPoolByQuality(0)).toEqual([WHITE]);
  expect([1, 2, 0].map((id) => cardpool.getCardPoolByID(id))).toEqual([
    [VIOLET],
    [OLD, NEW],
    [OLD, NEW],
  ]);
  expect(cardpool.getGoldPool_Sort()).toEqual([NEW, OLD]);
  // Season 3 makes NEXT the new card; OLD and NEW follow in table order.
  logIn({ rankData: { fightId: 3 } });
  expect(cardpool.getGoldPool_Sort()).toEqual([NEXT, OLD, NEW]);
});
