/*
 * Names the heroes that a summon can bring, in one coloured text for each quality. `start` takes
 * the ids of each pool from `cardpool`, and `heroesText` turns them into names. The percentages
 * are no concern of this class: they stand in the layout.
 */
import { qualityColors } from "@/art/style";
import type { RichText } from "@/engine";
import { cardpool } from "@/Logic/cardpool/CardPoolTables";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { tab } from "@/Table/table_gen";

const { ItemQuality_Violet, ItemQuality_Blue, ItemQuality_White } = tab.ItemQuality;

/** How likely a summon brings which heroes. */
export class RateDetailPopLayer extends PopLayer {
  lbGolden!: RichText;
  lbViolet!: RichText;
  lbBlue!: RichText;
  lbWhite!: RichText;

  override start(): void {
    const { golden, violet, blue, white } = qualityColors;
    this.lbGolden.text = heroesText(cardpool.getGoldPool_Sort(), golden);
    this.lbViolet.text = heroesText(cardpool.getCardPoolByQuality(ItemQuality_Violet), violet);
    this.lbBlue.text = heroesText(cardpool.getCardPoolByQuality(ItemQuality_Blue), blue);
    this.lbWhite.text = heroesText(cardpool.getCardPoolByQuality(ItemQuality_White), white);
  }
}

function heroesText(cardIds: readonly number[], color: string): string {
  // An id without a row gives an empty name, so the others are still listed.
  const names = cardIds.map((id) => tab.Data.CardTableByID.getValue(id)?.Name ?? "");
  return `包含英雄:     <color=${color}>${names.join("   ")}</c>`;
}
