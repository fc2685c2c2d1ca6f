/*
 * Draws one map tile from its table row and the player's hold on it, and opens the use-or-buy
 * popup on a click. initData may be called again on the same tile when the map is bought or put
 * on; it stores id and state, which describe and the click handler then rely on. The mark for a
 * new map is kept by ManagerNewBattleMap, and the tile only mirrors it.
 */
import { Component, type Label, type Node, type Sprite } from "@/engine";
import { getFormatPrice, openPopup, setTexture } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { ManagerNewBattleMap } from "./ManagerNewBattleMap";

const { Equipment, AlreadyHold, NonHold } = proto.BattleMapState;

/** A battle map with what it does for its owner. */
export class BattleMapSmallNode extends Component {
  spr_map!: Sprite;
  lbl_name!: Label;
  node_blacktips!: Node;
  lbl_attr_desc!: Label;
  lbl_attr_value!: Label;
  lbl_price!: Label;
  /** Where it is won. */
  node_map_fromwhere!: Node;
  lbl_fromwhere!: Label;
  /** It stays for good. */
  node_map_longlong!: Node;
  node_using!: Node;
  node_aleady_had!: Node;
  /** Lies over what the player doesn't have. */
  node_mengban!: Node;
  node_red_dot!: Node;

  state = NonHold;
  private mapId = 0;

  initData(mapId: number, state: proto.BattleMapState): void {
    this.mapId = mapId;
    // Set before describe, which reads it to decide whether price and origin are shown.
    this.state = state;
    const map = tab.Data.BattleMapTableByID.getValue(mapId);
    if (map) this.describe(map);
    // Depends on describe having set the origin node: a tile shows either where the map is won or
    // that it stays for good.
    this.node_map_longlong.active = !this.node_map_fromwhere.active;
    this.node_using.active = state === Equipment;
    this.node_aleady_had.active = state === AlreadyHold;
    this.node_mengban.active = state === NonHold;
    if (state === AlreadyHold)
      this.node_red_dot.active = ManagerNewBattleMap.getInstance().checkIsNewMap(mapId);
  }

  private describe(map: tab.BattleMapTable): void {
    setTexture(this.spr_map, map.RectIcon);
    this.lbl_name.text = map.Name;
    this.lbl_attr_desc.text = map.AttrDescrip;
    this.lbl_attr_value.text = `+${map.OtherEnemyHpUpPercent}%`;
    // A map without a bonus hides the box instead of showing "+0%".
    this.node_blacktips.active = map.OtherEnemyHpUpPercent > 0;
    const isMissing = this.state === NonHold;
    const goods = tab.Data.RechargeTableByID.getValue(map.ForeverRechargeID);
    if (goods) this.lbl_price.text = `${getFormatPrice(goods.Price)}元`;
    // The price appears only on maps the player lacks and that are linked to an offer.
    this.lbl_price.node.active = isMissing && map.ForeverRechargeID > 0;
    this.lbl_fromwhere.text = map.FromWhere;
    // An owned map no longer tells where it is won, even if the table has a text for it.
    this.node_map_fromwhere.active = isMissing && map.FromWhere !== "";
  }

  async onClickMap(): Promise<void> {
    // Copied before the wait, so the popup gets the map and state that were clicked even if the
    // tile is redrawn meanwhile.
    const { mapId, state } = this;
    if (state === AlreadyHold && this.node_red_dot.active) {
      // The first click on a new map counts as having seen it: the shared mark is cleared along
      // with the tile's own dot.
      ManagerNewBattleMap.getInstance().signMapState(mapId, false);
      this.node_red_dot.active = false;
    }
    const question = await openPopup("prefab/BattleMapUseOrBuyLayer");
    question?.setMap(mapId, state);
  }
}
