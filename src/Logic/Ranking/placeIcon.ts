import type { Sprite } from "@/engine";
import { setTexture } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";

/** The badge of a place in a ranking. Those behind the first ones have none. */
export function showPlaceIcon(sprite: Sprite, place: number): void {
  const { RankingIconTable, RankingIconTableByID } = tab.Data;
  const row = RankingIconTableByID.getValue(place > RankingIconTable.length ? -1 : place);
  sprite.picture = null;
  setTexture(sprite, row?.RankingListIcon);
}
