/*
 * Turns a map's row and the player's state into one active button, then acts on that button when
 * it is tapped. setMap stores the map and the state and switches the nodes; onClick reads the
 * choice back from the nodes themselves. Until setMap has found a row, a tap merely closes the
 * popup.
 */
import type { Label, Node, Sprite } from "@/engine";
import { jumpByRow } from "@/Logic/shop/jumpByRow";
import { getFormatPrice, setTexture } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

const { Equipment, AlreadyHold, NonHold } = proto.BattleMapState;

/** Where a map comes from that only events bring. */
const FROM_EVENTS = "活动获得";

/** Puts on a battle map, or leads to where the player gets it. */
export class BattleMapUseOrBuyLayer extends PopLayer {
  title!: Label;
  mapIcon!: Sprite;
  buyPrice!: Label;
  exchangeNodetxtSureTips!: Node;
  okNode!: Node;
  gotobuyNode!: Node;
  buyNode!: Node;

  private map: tab.BattleMapTable | undefined;
  private mapStatue = Equipment;

  setMap(mapId: number, state: proto.BattleMapState): void {
    this.exchangeNodetxtSureTips.active = state === AlreadyHold;
    const map = tab.Data.BattleMapTableByID.getValue(mapId);
    if (!map) return;
    this.map = map;
    this.mapStatue = state;
    this.title.text = map.Name;
    setTexture(this.mapIcon, map.BigIcon);
    // An event map that the player lacks doesn't count as missing: it gets okNode, as an owned one
    // does. For the missing rest the two tests of FromWhere below are opposites, so one button
    // shows.
    const isMissing = state === NonHold && map.FromWhere !== FROM_EVENTS;
    this.okNode.active = !isMissing;
    this.gotobuyNode.active = isMissing && map.FromWhere !== "";
    this.buyNode.active = isMissing && map.FromWhere === "";
    const goods = tab.Data.RechargeTableByID.getValue(map.ForeverRechargeID);
    this.buyPrice.node.active = this.buyNode.active && goods !== undefined;
    if (goods) this.buyPrice.text = `${getFormatPrice(goods.Price)}元`;
  }

  onClick(): void {
    // A tap while the popup closes must not send or pay twice.
    if (this.isClosing) return;
    if (this.map) this.useOrGet(this.map);
    this.hide();
  }

  private useOrGet(map: tab.BattleMapTable): void {
    if (this.okNode.active) {
      // For an equipped map or an event map nothing is sent, and onClick just closes the popup.
      if (this.mapStatue === AlreadyHold)
        Net.requestOnce(Ptl.ReplaceBattleMapReq, { mapID: map.ID });
    } else if (this.gotobuyNode.active) jumpByRow({ ...map, offsetY: 100 });
    else if (tab.Data.RechargeTableByID.containsKey(map.ForeverRechargeID))
      SdkManager.Instance.sendPayStartMsg(map.ForeverRechargeID);
  }
}
