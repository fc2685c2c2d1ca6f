import { Component, type Label, type Node, type Prefab, spread, type Toggle } from "@/engine";
import type { Decklayer_MusicList } from "@/Logic/BattleMusic/Decklayer_MusicList";
import { Role } from "@/Logic/Common/account/Role";
import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface";
import type { RedDot } from "@/Logic/Common/redDots/RedDot";
import { RedDotType } from "@/Logic/Common/redDots/RedDotType";
import type { EmotionStoreLayer } from "@/Logic/EmotionStore/EmotionStoreLayer";
import { ShowTips, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { textRule } from "@/Logic/Utils/TextRule";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { BattleMapSmallNode } from "./BattleMapSmallNode";
import { battleMapBonus } from "./battleMapBonus.rules";

const { Equipment, AlreadyHold, NonHold } = proto.BattleMapState;
const Change = proto.Msg_ReplaceBattleMapRsp.ErrorCode;
const Purchase = proto.Msg_BuyBattleMapRsp.ErrorCode;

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
    Net.listen(Ptl.ReplaceBattleMapRsp, this.onUsed, this);
    Net.listen(
      Ptl.BuyBattleMapRsp,
      ({ result, mapId }) => {
        if (result === Purchase.Succeed) this.gain(mapId);
      },
      this,
    );
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_GetNewBattleMap,
      ({ extraParam }) => this.gain(extraParam),
      this,
    );
  }

  /** Each time that the server has told which maps the player owns. */
  initData(owned: readonly number[]): void {
    this.battle_skin.checked = true;
    this.onTogEvent();
    this.states.clear();
    this.states.set(Role.Instance.RoleData.usedBattleMapID, Equipment);
    const missing = tab.Data.BattleMapTable.filter(isObtainable).map(({ ID }) => ID);
    for (const [ids, state] of [
      [owned, AlreadyHold],
      [missing, NonHold],
    ] as const) {
      for (const id of ids) if (!this.states.has(id)) this.states.set(id, state);
    }
    this.showTotal();
    spread(this, [...this.states.keys()], (id) => this.draw(id));
  }

  onTogEvent(): void {
    this.skin_node.active = this.battle_skin.checked;
    this.music_node.active = this.battle_music.checked;
    this.emotion_node.active = this.battle_Emotion.checked;
    if (this.battle_music.checked) this.musicList.initView();
    if (this.battle_Emotion.checked) this.emotions.initData();
  }

  onClickBattleMapHelp(): void {
    textRule.showRule(tab.HelpTitleName.HelpTitleName_BattleMapList);
  }

  private showTotal(): void {
    const owned = [...this.states].filter(([, state]) => state !== NonHold).map(([id]) => id);
    this.node_map_attr_total.text = `+${battleMapBonus(owned)}%`;
  }

  /** As the map stands now, which may have changed since its turn was planned. */
  private draw(id: number): void {
    const state = this.states.get(id);
    if (state === undefined) return;
    const tile = this._map_node_group_dict.get(id) ?? this.pfb_map_group.instantiate();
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
    if (result === Change.NonBattleMapID) ShowTips("NonBattleMap");
    if (result === Change.BattleMapAlreadyUsed) ShowTips("BattleMapAlreadyUsed");
    if (result !== Change.Succeed) return;
    const { RoleData } = Role.Instance;
    const before = RoleData.usedBattleMapID;
    RoleData.usedBattleMapID = curUsedMapID;
    this.states.set(before, AlreadyHold);
    this.states.set(curUsedMapID, Equipment);
    this.draw(before);
    this.draw(curUsedMapID);
    ShowTipsOfCustomString("替换成功！");
  }

  private gain(id: number): void {
    // The first build will have it.
    if (this.states.size === 0) return;
    if (this.states.get(id) !== Equipment) this.states.set(id, AlreadyHold);
    this.draw(id);
    this.showTotal();
  }
}

/** Maps of earlier seasons; that of the running one is in the shop. */
function isObtainable({ SeasonID, OpenFunctionLimit }: tab.BattleMapTable): boolean {
  const isPast = SeasonID < Role.Instance.RoleData.rankData.fightId;
  return isPast && (OpenFunctionLimit <= 0 || checkFunctionIsOpen(OpenFunctionLimit));
}
