/*
 * Lists the cards of one energy box quality in a scrolling popup, four to a row. The quality is
 * the manager's boxQuality, read once in start, so it must be set before the popup starts.
 */
import type { Prefab } from "@/engine";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { inRows } from "@/Logic/InfiniteList/inRows";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import type { tab } from "@/Table/table_gen";
import type { HeroGiftEnergyBoxCardGroup } from "./HeroGiftEnergyBoxCardGroup";
import { heroIllustrateManager } from "./HeroIllustrateManager";

const CARDS_IN_A_ROW = 4;

/** What an energy box holds. */
export class HeroGiftEnergyBoxInfoNode extends PopLayer {
  scrollView!: InfiniteList;
  cardGroup!: Prefab<HeroGiftEnergyBoxCardGroup>;

  private data: tab.HeroGiftEnergyBoxTable[][] = [];

  override onLoad(): void {
    // A function rather than the array itself: start puts a new array into data, and a captured
    // old one would stay empty.
    this.scrollView.InitRows(() => this.data, this.cardGroup);
  }

  override start(): void {
    const cards = heroIllustrateManager.getCardArrayByQuality(heroIllustrateManager.boxQuality);
    this.data = inRows(cards, CARDS_IN_A_ROW);
    this.scrollView.Reload();
  }
}
