/*
 * Shows the black market's goods in rows of three. The list is bound to farmManager's goods on
 * load, and start asks the server for them. When the answer has been stored, a local message makes
 * the list reload.
 */
import type { Prefab } from "@/engine";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { inRows } from "@/Logic/InfiniteList/inRows";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { farmManager } from "../FarmManager";
import type { FarmBlackMarketItemGroup } from "./FarmBlackMarketItem";

/** Sells what eggs and farms can use. */
export class FarmBlackMarketViewNode extends PopLayer {
  list!: InfiniteList;
  rowPrefab!: Prefab<FarmBlackMarketItemGroup>;

  override onLoad(): void {
    // Takes a function rather than an array, so that rows can be cut from the goods of the moment.
    this.list.InitRows(() => inRows(farmManager.goodsList, 3), this.rowPrefab);
    const { LocalMsg_Msg_FarmBlackMarketInfoRsp } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_Msg_FarmBlackMarketInfoRsp, () => this.list.Reload(), this);
  }

  override start(): void {
    farmManager.req_Msg_FarmBlackMarketInfoReq();
  }
}
