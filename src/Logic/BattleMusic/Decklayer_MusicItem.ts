import { Component, type Node } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import type { tab } from "@/Table/table_gen";
import { BattleMusicViewName } from "./BattleMusicViewName";
import { musicMessage, QV_BattleMusicStatus } from "./MusicMessage";
import { showMusicIcon } from "./musicIcon";

const { unown, own, using } = QV_BattleMusicStatus;

/** A battle music on the deck page. */
export class Decklayer_MusicItem extends Component {
  icon!: SimpleItem;
  /** It plays in fights, it is the player's, or it isn't. */
  zcpf_zasy!: Node;
  zcpf_yyy!: Node;
  zcyy_weiyongyou!: Node;

  private qv_table: tab.MusicTable | null = null;

  override onLoad(): void {
    const { LocalMsg_OwnMusicList_Change_Success, LocalMsg_Reconnect } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_OwnMusicList_Change_Success, this.setMusicStatus, this);
    // An answer may have got lost with the line.
    Net.listenLoaclMessage(LocalMsg_Reconnect, this.setMusicStatus, this);
  }

  setInfo(music: tab.MusicTable): void {
    this.qv_table = music;
    showMusicIcon(this.icon, music.MusicID, () => this.onCheckMusic());
  }

  setMusicStatus(): void {
    if (!this.qv_table) return;
    const status = musicMessage.getMusicStatus(this.qv_table.MusicID);
    this.zcpf_zasy.active = status === using;
    this.zcpf_yyy.active = status === own;
    this.zcyy_weiyongyou.active = status === unown;
  }

  async onCheckMusic(): Promise<void> {
    const { qv_table: music } = this;
    if (!music) return;
    const isPreview = musicMessage.getMusicStatus(music.MusicID) === unown;
    const detail = await openPopup("prefab/BattleMusicInfoViewNode");
    detail?.setView(music, isPreview, BattleMusicViewName.hero);
  }
}
