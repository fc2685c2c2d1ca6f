/*
 * Answers which cards can be won now, by quality or by pool number. The season is read from the
 * role's data at each call, so the results follow it without any reset; the choice of rows is left
 * to cardsOfSeason.rules.
 */
import { Role } from "@/Logic/Common/account/Role";
import { tab } from "@/Table/table_gen";
import { cardsOfSeason, qualityOfPool, rowsOfSeason } from "./cardsOfSeason.rules";

const season = (): number => Role.Instance.RoleData.rankData.fightId;

/** The cards that the player can get at present. */
class CardPool {
  getCardPoolByQuality(quality: tab.ItemQuality): number[] {
    return cardsOfSeason(season(), quality);
  }

  getCardPoolByID(poolId: number): number[] {
    return this.getCardPoolByQuality(qualityOfPool(poolId));
  }

  /** Those first that this season has brought. */
  getGoldPool_Sort(): number[] {
    const rows = rowsOfSeason(season(), tab.ItemQuality.ItemQuality_Golden);
    const isNew = ({ UnlockSeasonID }: tab.BoxCardWeightTable) => UnlockSeasonID === season();
    // Two filters keep the table's order within each group.
    return [...rows.filter(isNew), ...rows.filter((row) => !isNew(row))].map(
      ({ CardId }) => CardId,
    );
  }
}

export const cardpool = new CardPool();
