import { Role } from "@/Logic/Common/Role";
import { tab } from "@/Table/table_gen";

/** The cards that the player can get at present. */
class CardPool {
  getCardPoolByQuality(quality: tab.ItemQuality): number[] {
    const season = Role.Instance.RoleData.rankData.fightId;
    return tab.Data.BoxCardWeightTable.filter(
      (row) =>
        row.CardPoolType === tab.CardPoolType.CardPoolType_Normal &&
        row.UnlockSeasonID <= season &&
        tab.Data.ItemTableByID.getValue(row.CardId)?.Quality === quality,
    ).map((row) => row.CardId);
  }
}

export const cardpool = new CardPool();
