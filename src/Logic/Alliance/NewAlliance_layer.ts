import { Component, type Toggle } from "@/engine";
import type { RedDot } from "@/Logic/Common/RedDot";
import { RedDotType } from "@/Logic/Common/RedDotType";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { AllianceDataCacheManager, NewAllianceTog } from "./AllianceDataCacheManager";
import type { NewAlliance_chatNode } from "./NewAlliance_chatNode";
import type { NewAlliance_playersNode } from "./NewAlliance_playersNode";

/** The player's alliance. */
export class NewAlliance_layer extends Component {
  toggle_chat!: Toggle;
  toggle_players!: Toggle;
  chat!: NewAlliance_chatNode;
  players!: NewAlliance_playersNode;
  chatRed!: RedDot;

  private curType = NewAllianceTog.chat;

  override onLoad(): void {
    this.chatRed.watch(RedDotType.AllianceApplyInfo, RedDotType.NewAlliance_JuanXian_AD);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Refresh_ApplyInfo, this.refreshView, this);
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_UpdateAllianceBaseInfo,
      (baseInfo) => {
        const { allianceInfo } = AllianceDataCacheManager.getInstance();
        if (allianceInfo) allianceInfo.baseInfo = baseInfo;
        this.refreshView();
      },
      this,
    );
  }

  initData(): void {
    const cache = AllianceDataCacheManager.getInstance();
    const wanted = cache.showAllianceTog;
    cache.showAllianceTog = NewAllianceTog.chat;
    this.onSelectTog(wanted);
  }

  onSelectTog(type: NewAllianceTog): void {
    const isPlayers = type === NewAllianceTog.players;
    this.curType = isPlayers ? type : NewAllianceTog.chat;
    this.toggle_chat.checked = !isPlayers;
    this.toggle_players.checked = isPlayers;
    this.chat.node.active = !isPlayers;
    this.players.node.active = isPlayers;
    if (isPlayers) this.players.initInfo();
    else this.chat.initInfo();
  }

  /** After something has changed in the alliance. */
  refreshView(): void {
    if (this.node.active && this.curType === NewAllianceTog.chat) this.chat.refreshView();
  }
}
