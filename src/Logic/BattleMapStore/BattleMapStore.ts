/*
 * Switches the deck page between three tabs and fills the one with battle maps. Opening the page
 * asks the server which maps are owned; the answer rebuilds the table of states, and from that
 * table the total bonus and the tiles are drawn, one planned turn per map. When the player changes
 * maps, the equipped state moves from one entry to another and just these tiles are drawn again.
 * Tiles are kept by map id, so a new list reuses them.
 */
import { Component, type Label, type Node, type Prefab, spread, type Toggle } from "@/engine";
import type { Decklayer_MusicList } from "@/Logic/BattleMusic/Decklayer_MusicList";
import { Role } from "@/Logic/Common/account/Role";
import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface";
import type { RedDot } from "@/Logic/Common/redDots/RedDot";
import { RedDotType } from "@/Logic/Common/redDots/RedDotType";
import type { EmotionStoreLayer } from "@/Logic/EmotionStore/EmotionStoreLayer";
import { textRule } from "@/Logic/Utils/TextRule";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { BattleMapSmallNode } from "./BattleMapSmallNode";
import { battleMapBonus } from "./battleMapBonus.rules";
import { ManagerNewBattleMap } from "./ManagerNewBattleMap";

const { Equipment, AlreadyHold, NonHold } = proto.BattleMapState;

/** How fights look and sound: battle maps, battle music and emotes, on the deck page. */
export class BattleMapStore extends Component {
  battle_skin!: Toggle;
  battle_music!: Toggle;
  battle_Emotion!: Toggle;
  EmotionRed!: RedDot;
  skin_node!: Node;
  music_node!: Node;
  emotion_node!: Node;
  musicList!: Decklayer_MusicList;
  emotions!: EmotionStoreLayer;

  node_have_map_container!: Node;
  node_not_have_map_container!: Node;
  /** What all owned maps do. */
  node_map_attr_total!: Label;
  pfb_map_group!: Prefab<BattleMapSmallNode>;

  /** By the maps' ids, in the order of their tiles. */
  private readonly states = new Map<number, proto.BattleMapState>();
  private readonly _map_node_group_dict = new Map<number, BattleMapSmallNode>();

  override onLoad(): void {
    this.EmotionRed.watch(RedDotType.HasNewEmotion);
    Net.listen(Ptl.GetBattleMapRsp, ({ alreadyHoldMaps }) => this.initData(alreadyHoldMaps), this);
    Net.listen(Ptl.ReplaceBattleMapRsp, this.onUsed, this);
  }

  /** The player comes here. */
  open(): void {
    this.battle_skin.checked = true;
    // Brings the three pages in line with the toggles, whichever tab was open before.
    this.onTogEvent();
    ManagerNewBattleMap.getInstance().refreshNewBattleMapInfo();
  }

  /** Each time that the server has told which maps the player owns. */
  initData(owned: readonly number[]): void {
    this.states.clear();
    // The map in use goes in first: it gets the first tile, and the check in the loop below keeps
    // it from being overwritten as merely owned. With 6 in use and [1, 6, 3] owned the order is 6,
    // 1, 3, then the missing ones.
    this.states.set(Role.Instance.RoleData.usedBattleMapID, Equipment);
    const missing = tab.Data.BattleMapTable.filter(isObtainable).map(({ ID }) => ID);
    for (const [ids, state] of [
      [owned, AlreadyHold],
      [missing, NonHold],
    ] as const) {
      // The first state given to an id stays. Owned ids are handled before missing ones, so an
      // owned map of an earlier season, which is in both lists, doesn't end up as missing.
      for (const id of ids) if (!this.states.has(id)) this.states.set(id, state);
    }
    this.showTotal();
    spread(this, [...this.states.keys()], (id) => this.draw(id));
  }

  onTogEvent(): void {
    this.skin_node.active = this.battle_skin.checked;
    this.music_node.active = this.battle_music.checked;
    this.emotion_node.active = this.battle_Emotion.checked;
    // Music and emotes are filled when their tab is shown. The maps need no call here, as the
    // server's answer fills them.
    if (this.battle_music.checked) this.musicList.initView();
    if (this.battle_Emotion.checked) this.emotions.initData();
  }

  onClickBattleMapHelp(): void {
    textRule.showRule(tab.HelpTitleName.HelpTitleName_BattleMapList);
  }

  private showTotal(): void {
    // The equipped map counts as owned, so its bonus is in the total.
    const owned = [...this.states].filter(([, state]) => state !== NonHold).map(([id]) => id);
    this.node_map_attr_total.text = `+${battleMapBonus(owned)}%`;
  }

  /** As the map stands now, which may have changed since its turn was planned. */
  private draw(id: number): void {
    const state = this.states.get(id);
    // A newer list may have dropped the id before its turn came.
    if (state === undefined) return;
    const tile = this._map_node_group_dict.get(id) ?? this.pfb_map_group.instantiate();
    // Has to be asked before the tile is stored below, or no tile would count as new and none
    // would get a container.
    const isNew = !this._map_node_group_dict.has(id);
    this._map_node_group_dict.set(id, tile);
    // Others stay where they are, so that none jumps away from under a finger.
    if (isNew || (tile.state === NonHold && state !== NonHold)) this.place(tile, state);
    tile.initData(id, state);
  }

  private place(tile: BattleMapSmallNode, state: proto.BattleMapState): void {
    const isMissing = state === NonHold;
    const container = isMissing ? this.node_not_have_map_container : this.node_have_map_container;
    container.addChild(tile.node);
  }

  private onUsed({ result, curUsedMapID }: proto.Msg_ReplaceBattleMapRsp): void {
    if (result !== proto.Msg_ReplaceBattleMapRsp.ErrorCode.Succeed) return;
    // Taken from the states and not from the role, because another listener to the same answer
    // writes the new id there and may have run first.
    const before = [...this.states].find(([, state]) => state === Equipment)?.[0];
    // The old map is set before the new one. If both ids were the same, the second write would win
    // and the map would stay equipped.
    if (before !== undefined) this.states.set(before, AlreadyHold);
    this.states.set(curUsedMapID, Equipment);
    // Without an equipped entry, as before the first list has come, there is just the new map to
    // draw.
    for (const id of [before, curUsedMapID]) if (id !== undefined) this.draw(id);
  }
}

/** Maps of earlier seasons; that of the running one is in the shop. */
function isObtainable({ SeasonID, OpenFunctionLimit }: tab.BattleMapTable): boolean {
  // The running season itself is left out: with a fightId of 2, a map of season 1 passes and one
  // of season 2 doesn't.
  const isPast = SeasonID < Role.Instance.RoleData.rankData.fightId;
  // A limit of 0 or less means that the map waits for no function to open.
  return isPast && (OpenFunctionLimit <= 0 || checkFunctionIsOpen(OpenFunctionLimit));
}
