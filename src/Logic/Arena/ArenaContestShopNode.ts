/*
 * Shows the goods of the arena shop, the coins held and the time until the goods change. Opening
 * sends a request; the answer comes back as a local message whose payload goes to setGoods, which
 * rebuilds the grid and restarts the countdown. The coin label is filled separately, at the start
 * and again on each item message.
 */
import type { Label, Node, Prefab, ScrollView } from "@/engine";
import { Countdown } from "@/Logic/Utils/Countdown";
import { getCountById, setTimeTXT } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import type { ArenaContestShopItem } from "./ArenaContestShopItem";
import { arenaContestManager } from "./arenaContestManager";

/** What arena coins buy today. */
export class ArenaContestShopNode extends PopLayer {
  lbCoin!: Label;
  lbtime!: Label;
  itemNode!: ScrollView & { readonly content: Node };
  itemPrefab!: Prefab<ArenaContestShopItem>;

  private readonly countdown = new Countdown(
    this,
    (left) => setTimeTXT(this.lbtime, left),
    () => {},
  );

  /**
   * The listeners are in place before start sends the request, so the answer can't arrive unheard.
   */
  override onLoad(): void {
    const { LocalMsg_ArenaContest_ShopInfo_Back, LocalMsg_Refresh_ItemAttr } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_ArenaContest_ShopInfo_Back, this.setGoods, this);
    Net.listenLoaclMessage(LocalMsg_Refresh_ItemAttr, this.setCoin, this);
  }

  override start(): void {
    arenaContestManager.req_Msg_ArenaContestShopInfoReq();
    this.setCoin();
  }

  private setCoin(): void {
    this.lbCoin.text = getCountById(proto.ConstItemID.CTI_ArenaCoin);
  }

  setGoods({ list, refreshTime }: proto.Msg_ArenaContestShopInfoRsp): void {
    // Old cells go first, or a repeated answer would show its goods twice.
    this.itemNode.content.destroyAllChildren();
    for (const good of list) {
      const cell = this.itemPrefab.instantiate();
      this.itemNode.content.addChild(cell.node);
      cell.setInfo(good, refreshTime);
    }
    this.countdown.start(refreshTime);
  }
}
