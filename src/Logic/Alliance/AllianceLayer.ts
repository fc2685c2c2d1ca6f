/*
 * Switches the social screen between the list, the friends and the alliance, where membership
 * decides between the alliance's window and the page for players without one. Every change goes
 * through show, which sets what is visible; the chosen page is then filled by its own initData.
 * Other screens leave their wish in the shared cache and send a message, while news of joining or
 * leaving leads back to showAlliance.
 */
import { type Button, Component } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import type { FriendPagePfb } from "@/Logic/Friend/FriendPagePfb";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { AllianceDataCacheManager, AllianceType } from "./AllianceDataCacheManager";
import type { NewAlliance_layer } from "./NewAlliance_layer";
import type { NoneAlliancePagePfb } from "./NoneAlliancePagePfb";
import type { SocietyListNode } from "./SocietyListNode";

/** The lobby's social page: a list of what it has, and one of these at a time in its place. */
export class AllianceLayer extends Component {
  node_society_list!: SocietyListNode;
  node_none_alliance_page!: NoneAlliancePagePfb;
  node_alliance_layer!: NewAlliance_layer;
  node_friend_page!: FriendPagePfb;
  btn_back!: Button;

  override onLoad(): void {
    const { LocalMsg_NotifyOpenAlliance, localMsg_Society_SelectItem } = LOCAL_MESSAGE;
    // The sender has to set allianceType beforehand; without it the list comes up.
    Net.listenLoaclMessage(LocalMsg_NotifyOpenAlliance, this.initData, this);
    Net.listenLoaclMessage(localMsg_Society_SelectItem, this.selectItem, this);
    this.followMembership();
    // The lobby may have opened with this page already.
    this.initData();
  }

  private followMembership(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyExitAllianceInfo, this.change, this);
    Net.listen(
      Ptl.CreateAllianceRsp,
      ({ result }) => {
        if (result === proto.Msg_CreateAllianceRsp.ErrorCode.Succeed) this.change();
      },
      this,
    );
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Join_Alliance_Success, this.change, this);
    // Whatever has happened meanwhile was told to nobody.
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_Reconnect,
      () => {
        // The open tab is noted as the one to start with, because showAlliance sets the window up
        // again and it would otherwise fall back to the chat.
        const { node, current } = this.node_alliance_layer;
        if (node.active && current)
          AllianceDataCacheManager.getInstance().showAllianceTog = current.type;
        // Membership may have changed while the connection was gone, so the choice between the two
        // pages is made again. The list and the friends are left alone.
        if (this.showsAlliance) this.showAlliance();
      },
      this,
    );
  }

  private get showsAlliance(): boolean {
    return this.node_none_alliance_page.node.active || this.node_alliance_layer.node.active;
  }

  /** Whoever is busy with friends stays there. */
  private change(): void {
    // From the list, too, this leads straight to the alliance.
    if (!this.node_friend_page.node.active) this.showAlliance();
  }

  /** Shows what another screen has asked for, or else the list. */
  initData(): void {
    const cache = AllianceDataCacheManager.getInstance();
    const wanted = cache.allianceType;
    // Used up before anything is shown, so the wish counts once and the next call leads to the
    // list.
    cache.allianceType = AllianceType.none;
    if (wanted === AllianceType.none) this.show(AllianceType.none);
    else this.selectItem(wanted);
  }

  /**
   * Takes everything but the alliance for friends, so initData deals with none itself before
   * coming here.
   */
  selectItem(item: AllianceType): void {
    if (item === AllianceType.alliance) this.showAlliance();
    else {
      this.show(AllianceType.friend);
      this.node_friend_page.initData();
    }
  }

  private showAlliance(): void {
    this.show(AllianceType.alliance);
    // Sends nothing for a player without an alliance.
    AllianceDataCacheManager.getInstance().query();
    // Must judge by the same membership as show, or the page that is filled would be the hidden
    // one.
    const page = Role.Instance.isInAlliance
      ? this.node_alliance_layer
      : this.node_none_alliance_page;
    page.initData();
  }

  /**
   * Leaves exactly one of the four pages active, since the two for alliances exclude each other by
   * membership.
   */
  private show(item: AllianceType): void {
    const { node_friend_page: friends } = this;
    const { isInAlliance } = Role.Instance;
    // Clears the friends even when they are about to be shown again; selectItem fills them afresh
    // afterwards.
    if (friends.node.active) friends.destroyPageData();
    const isAlliance = item === AllianceType.alliance;
    friends.node.active = item === AllianceType.friend;
    this.node_none_alliance_page.node.active = isAlliance && !isInAlliance;
    this.node_alliance_layer.node.active = isAlliance && isInAlliance;
    this.node_society_list.node.active = item === AllianceType.none;
    this.btn_back.node.active = item !== AllianceType.none;
  }
}
