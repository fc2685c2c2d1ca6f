/*
 * Fills one friend's row and passes the player's taps on. The new mark, the delete mode and the
 * friends chosen for deletion live in ManagerNewFriend, so they don't depend on which friend the
 * row shows at the moment. A tap on the row sends a local message, and the friend page opens the
 * panel in reply.
 */
import type { Button, Label, Node, Sprite, Toggle } from "@/engine";
import { getAllianceTimeFormat } from "@/Logic/Alliance/AllianceCommonInterface";
import { farmManager } from "@/Logic/Farm/FarmManager";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { rankOf } from "@/Logic/PlayerInfo/rankOf";
import type { RankingPlayer } from "@/Logic/Ranking/RankingPlayer";
import {
  getServerUtcTime,
  openPopup,
  setGray,
  setTexture,
  setTitle,
} from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { ManagerNewFriend } from "./ManagerNewFriend";

const ONLINE = "#87e4ff";
const OFFLINE = "#9fa0a0";

/** A friend on the friend page. */
export class FriendInfoBarPfb extends InfiniteCell<proto.FriendInfoData> {
  player!: RankingPlayer;
  lbl_title!: Label;
  spr_grade!: Sprite;
  spr_grade_number!: Sprite;
  lbl_season_score!: Label;
  spr_score_flag!: Sprite;
  spr_new_friend!: Node;
  btn_private_chat!: Button;
  tog_delete!: Toggle;
  lbl_online_state!: Label;

  /**
   * An empty record and not null, because the button message can call showButtons before the row
   * has been given a friend.
   */
  private friend = new proto.FriendBaseInfo();
  private bOnline = false;

  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_FriendButtonChangeType, this.showButtons, this);
  }

  UpdateContent(entry?: proto.FriendInfoData): void {
    if (!entry) return;
    this.friend = entry.baseInfo;
    this.bOnline = entry.bOnline;
    const { roleID, title, seasonScore } = this.friend;
    this.player.initData(this.friend);
    setTitle(this.lbl_title, title);
    this.lbl_season_score.text = seasonScore;
    const grade = rankOf(seasonScore)?.row;
    if (grade) {
      setTexture(this.spr_grade, grade.GradeIcon);
      setTexture(this.spr_grade_number, grade.GradeNumberIcon);
    }
    this.spr_new_friend.active = ManagerNewFriend.getInstance().getIsNewFriend(roleID);
    this.showPresence();
    this.showButtons();
  }

  private showPresence(): void {
    const { bOnline, player } = this;
    // Grey is set or cleared on each update, as the row may have shown a friend in the other state
    // before.
    player.card_head.setGray(!bOnline);
    for (const part of [player.spr_badge, this.spr_grade, this.spr_grade_number])
      setGray(part, !bOnline);
    setGray(this.spr_score_flag, !bOnline);
    const { lastLoginTime } = this.friend;
    // A lastLoginTime of 0 gives the bare word for offline; otherwise the formatted time is
    // appended.
    const away = lastLoginTime === 0 ? "离线" : `离线${getAllianceTimeFormat(lastLoginTime)}`;
    this.lbl_online_state.text = bOnline ? "在线" : away;
    this.lbl_online_state.node.color = bOnline ? ONLINE : OFFLINE;
  }

  private showButtons(): void {
    const manager = ManagerNewFriend.getInstance();
    // The chat button and the delete toggle swap places, so exactly one of them is active.
    const isDeleting = manager.inDeleteType();
    this.btn_private_chat.node.active = !isDeleting;
    this.tog_delete.node.active = isDeleting;
    // Read back from the manager, so a friend chosen earlier is still ticked when a row shows them
    // again.
    this.tog_delete.checked = manager.isInDeleteArray(this.friend.roleID);
  }

  onClickOpenFriendInfo(): void {
    const manager = ManagerNewFriend.getInstance();
    // While friends are being chosen for deletion, a tap on the row opens nothing.
    if (manager.inDeleteType()) return;
    const { roleID: friendID, roleName: name } = this.friend;
    const { node: selfNode, bOnline } = this;
    const hasFarm = farmManager.hasFarm(this.friend);
    const friend = { friendID, selfNode, name, bOnline, hasFarm };
    // selfNode goes along because the page places its panel by this row.
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyOpenFriendInfo, friend);
    // The manager forgets the mark so that later updates leave it off; the line after hides it on
    // this row at once.
    manager.changeUnNewFriend(friendID);
    this.spr_new_friend.active = false;
  }

  onClickTog(): void {
    const manager = ManagerNewFriend.getInstance();
    // The tap has already changed the toggle, so checked is the new state: ticked adds the friend,
    // unticked takes them out.
    if (this.tog_delete.checked) manager.addDeleteRoleIDs(this.friend.roleID);
    else manager.removeDeleteRoleIDs(this.friend.roleID);
  }

  async onClickPrivateChat(): Promise<void> {
    const { roleID, roleName, allianceName, allianceIconIdx, headID, avatarFrame } = this.friend;
    // Gathered before the popup is awaited, since the row may be showing another friend by the
    // time the chat is open.
    const partner = {
      uuid: roleID,
      name: roleName,
      allianceName,
      allianceIconIdx,
      headID,
      avatar_frame: avatarFrame,
      timestamp: getServerUtcTime(),
      bOnline: this.bOnline,
      bNewMsg: false,
    };
    const chat = await openPopup("prefab/ChatMainPage");
    chat?.initPrivateObj(partner);
  }
}
