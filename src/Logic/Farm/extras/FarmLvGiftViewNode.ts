/*
 * Fills the popup's list with the level gifts from farmManager, and reloads it when a local
 * message says that they have changed.
 */
import type { Prefab } from "@/engine";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { farmManager } from "../FarmManager";
import type { FarmLvGiftItem } from "./FarmLvGiftItem";

/** What each level of the player's farm brings. */
export class FarmLvGiftViewNode extends PopLayer {
  list!: InfiniteList;
  itemPrefab!: Prefab<FarmLvGiftItem>;

  private dataArr = farmManager.getFarmlvGiftList();

  override onLoad(): void {
    // The rows are asked for through a function, because refresh replaces the whole array; a plain
    // reference would go on showing the old one.
    this.list.InitRows(() => this.dataArr, this.itemPrefab);
    Net.listenLoaclMessage(LOCAL_MESSAGE.localMsg_FarmLvGift_RefreshItem, this.refresh, this);
  }

  private refresh(): void {
    this.dataArr = farmManager.getFarmlvGiftList();
    this.list.Reload(true);
  }
}
