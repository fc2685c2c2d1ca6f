/*
 * Lists the places with adverts in a window. The places are worked out once at the start, so the
 * list stays the same while the window is open. A local message, sent when a row leads elsewhere,
 * closes it.
 */
import type { Prefab } from "@/engine";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { SevenADData } from "./SevenADData";
import type { SevenADetailCell } from "./SevenADetailCell";

/** Where adverts can be watched, and how many were today. */
export class SevenADDetail extends PopLayer {
  list!: InfiniteList;
  m_cell_prefab!: Prefab<SevenADetailCell>;

  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_CloseSevenADDetailLayer, () => this.hide(), this);
  }

  override start(): void {
    const places = SevenADData.getInstance().getADPos2Times();
    this.list.InitRows(() => places, this.m_cell_prefab);
  }
}
