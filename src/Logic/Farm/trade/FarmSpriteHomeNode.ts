/*
 * Runs the sprites' home: it shows the sprite count, lists the player's cards of the chosen
 * quality, and animates the sprites. A tab press changes the quality, and showCards then rebuilds
 * the rows and reloads the list. The count follows item changes by a local message, while the
 * cards are read anew just on start and on a change of tab.
 */
import type { Label, Node, Prefab, Skeleton } from "@/engine";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { inRows } from "@/Logic/InfiniteList/inRows";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { FarmSpriteSkinType, farmManager } from "../FarmManager";
import type { FarmSpriteHomeItemGroup } from "./FarmSpriteHomeItem";
import { cardsToSwap, countSprites } from "./swaps";

const { ItemQuality_Golden } = tab.ItemQuality;

/** Where sprites live, and are swapped for copies of the player's own cards. */
export class FarmSpriteHomeNode extends PopLayer {
  sprites!: Skeleton;
  lbhave!: Label;
  list!: InfiniteList;
  rowPrefab!: Prefab<FarmSpriteHomeItemGroup>;
  /** The player has no such card. */
  lb1!: Node;

  /**
   * Has to agree with the tab that the layout checks at first, since onSelectTog ignores the
   * quality already held here.
   */
  private curQuailty = ItemQuality_Golden;
  private data: number[][] = [];

  override onLoad(): void {
    // showCards replaces the array, so the list gets a function that reads the field instead of
    // the first, empty array.
    this.list.InitRows(() => this.data, this.rowPrefab);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Refresh_ItemAttr, this.showSprites, this);
    this.sprites.setData(farmManager.getSpritePath(FarmSpriteSkinType.duo_ge));
    // Brings the sprites back to their looping idle after the single "idle2" that a touch plays.
    this.sprites.whenEnded = () => this.sprites.play("idle", true);
    this.sprites.play("idle", true);
  }

  override start(): void {
    this.showCards();
    this.showSprites();
  }

  private showSprites(): void {
    this.lbhave.text = countSprites();
  }

  onSelectTog(quality: tab.ItemQuality): void {
    if (quality === this.curQuailty) return;
    this.curQuailty = quality;
    this.showCards();
  }

  private showCards(): void {
    // Seven cards become rows of three, three and one.
    this.data = inRows(cardsToSwap(this.curQuailty), 3);
    this.list.Reload();
    this.lb1.active = this.data.length === 0;
  }

  onTouchSprites(): void {
    this.sprites.play("idle2");
  }
}
