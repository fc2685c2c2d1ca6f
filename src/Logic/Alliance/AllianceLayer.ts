import { type Button, Component } from "@/engine";
import type { FriendPagePfb } from "@/Logic/Friend/FriendPagePfb";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { AllianceDataCacheManager, AllianceType } from "./AllianceDataCacheManager";
import type { SocietyListNode } from "./SocietyListNode";

/** The lobby's social page: a list of what it has, and one of these at a time in its place. */
export class AllianceLayer extends Component {
  node_society_list!: SocietyListNode;
  node_friend_page!: FriendPagePfb;
  btn_back!: Button;

  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyOpenAlliance, this.initData, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.localMsg_Society_SelectItem, this.selectItem, this);
    // The lobby may have opened with this page already.
    this.initData();
  }

  /** Shows what another screen has asked for, or else the list. */
  initData(): void {
    const cache = AllianceDataCacheManager.getInstance();
    const wanted = cache.allianceType;
    cache.allianceType = AllianceType.none;
    cache.setAllianceHotStatus(false);
    this.showFriends(false);
    if (wanted !== AllianceType.none) this.selectItem(wanted);
  }

  selectItem(item: AllianceType): void {
    // Its pages are still to come.
    if (item === AllianceType.alliance) ShowTips("FunctionClosedTip");
    else this.showFriends(true);
  }

  private showFriends(visible: boolean): void {
    const { node_friend_page: page } = this;
    if (page.node.active && !visible) page.destroyPageData();
    page.node.active = visible;
    if (visible) page.initData();
    this.node_society_list.node.active = !visible;
    this.btn_back.node.active = visible;
  }
}
