/*
 * Runs the friend page: the list, the panel for a single friend, the delete mode and the card with
 * a fight invitation. Server messages and local messages both end in a few methods that change the
 * friends array and then refresh the view. The surrounding page has to call initData before lists
 * are requested, and destroyPageData empties the page again. Delete mode is shared with the rows
 * through ManagerNewFriend, while the current invitation is read from lobbyNews.
 */
import { type Button, Component, type Label, type Node, type Prefab, screen } from "@/engine";
import { sortFriendInfo } from "@/Logic/Common/CommonInterface";
import { ConfirmTips } from "@/Logic/Common/dialogs/ConfirmTips";
import type { RedDot } from "@/Logic/Common/redDots/RedDot";
import { RedDotType } from "@/Logic/Common/redDots/RedDotType";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { lobbyNews } from "@/Logic/Main/lobbyNews";
import {
  getPveMaxCount,
  openPopup,
  placeBubble,
  ShowTips,
  ShowTipsOfCustomString,
} from "@/Logic/Utils/GameUtils";
import { Waiting } from "@/Logic/Utils/Waiting";
import { WaitingTag } from "@/Logic/Utils/WaitingTag";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import type { PayloadOf } from "@/Protocol/LocalPayload";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { SignRequestPvEPath } from "../Chat/SignRequestPvEPath";
import type { FriendFightInvitation } from "./FriendFightInvitation";
import type { FriendInfoBarPfb } from "./FriendInfoBarPfb";
import type { FriendSetPanel } from "./FriendSetPanel";
import { FriendManagerType, ManagerNewFriend } from "./ManagerNewFriend";

const SCROLL_SECONDS = 0.1;

/** The player's friends. Here they also answer a friend who invites them to a fight. */
export class FriendPagePfb extends Component {
  btn_apply!: Button;
  spr_apply_reddot!: RedDot;
  lbl_friend_count!: Label;
  lbl_empty_tip!: Label;
  list_view!: InfiniteList;
  row!: Prefab<FriendInfoBarPfb>;
  node_fight_invitation!: FriendFightInvitation;
  node_set_panel!: FriendSetPanel;
  /** The page's usual buttons, and those that take their place while friends are chosen to delete. */
  node_buttons!: Node;
  node_delete_buttons!: Node;

  private friends: proto.FriendInfoData[] = [];
  /**
   * Set between initData and destroyPageData. The listeners exist from onLoad on, so this flag is
   * what holds back requests outside that time.
   */
  private isInitialised = false;
  /** Whom the player asked for help. */
  private invitedID = "";

  override onLoad(): void {
    this.lbl_empty_tip.node.active = false;
    this.spr_apply_reddot.watch(RedDotType.NewFriendApply);
    // A function, because the friends array is replaced on nearly every change and the list must
    // see the current one.
    this.list_view.InitRows(() => this.friends, this.row);
    this.list_view.node.on("scroll-began", this.hidePanel, this);
    this.node.on(
      "capture:touch-start",
      ({ target }) => {
        // A touch within the panel has to leave it open, or its buttons would vanish under the
        // finger. Touching a row closes the old panel first, and the tap then opens it for that
        // row.
        if (!target.isWithin(this.node_set_panel.node)) this.hidePanel();
      },
      this,
    );
    this.listen();
  }

  /** The player may have left the page from there. */
  override onEnable(): void {
    this.hidePanel();
  }

  private listen(): void {
    const local = LOCAL_MESSAGE;
    Net.listen(Ptl.GetFriendInfoListRsp, ({ friendList }) => this.showFriends(friendList), this);
    Net.listen(Ptl.DeleteFriendRsp, this.onDeleted, this);
    Net.listen(Ptl.OperatorFriendApplyRsp, this.onApplicationAnswered, this);
    Net.listen(
      Ptl.ChangeFriendInfo,
      ({ bDelete, friendInfo }) => {
        // One message serves both directions: bDelete tells whether the friend has gone or come.
        if (bDelete) this.deleteFriend([friendInfo.baseInfo.roleID]);
        else this.addNewFriend(friendInfo);
      },
      this,
    );
    Net.listen(Ptl.GetPveStatusRsp, this.onPveStatus, this);
    Net.listenLoaclMessage(local.LocalMsg_FriendButtonChangeType, this.hidePanel, this);
    Net.listenLoaclMessage(local.LocalMsg_NotifyOpenFriendInfo, this.openPanel, this);
    Net.listenLoaclMessage(
      local.LocalMsg_TransmitFriendRoleID,
      (roleID) => {
        // Kept until the response about the fight count arrives, as that response doesn't say whom
        // the player meant to invite.
        this.invitedID = roleID;
      },
      this,
    );
    // The arrival and the removal of an invitation share a handler, which looks at the current
    // state and not at the message.
    for (const news of [
      local.LocalMsg_NotifyNewFriendFightInvitation,
      local.LocalMsg_NotifyCleanFriendFightInvitation,
    ])
      Net.listenLoaclMessage(news, this.showInvitation, this);
    Net.keepUpToDate(this.askForFriends, this);
  }

  private askForFriends(): void {
    if (this.isInitialised) Net.request(Ptl.GetFriendInfoListReq);
  }

  // --- For the page around it ---

  initData(): void {
    // Set first, since askForFriends does nothing without it.
    this.isInitialised = true;
    this.askForFriends();
    // Brings the page back to its usual buttons if it was last left in delete mode.
    this.onDeleteCancel();
    // Picks up an invitation that came before the page was opened.
    this.showInvitation();
  }

  destroyPageData(): void {
    if (!this.isInitialised) return;
    this.isInitialised = false;
    // Emptied before the reload, because the list reads its rows from this field.
    this.friends = [];
    this.list_view.Reload(false, true);
    ManagerNewFriend.getInstance().destroy();
  }

  // --- The list ---

  showFriends(friends: proto.FriendInfoData[]): void {
    this.friends = friends;
    // Sorts in place, and this.friends is the same array, so the refresh sees the sorted order.
    sortFriendInfo(friends);
    this.refresh();
  }

  private refresh(): void {
    const { length } = this.friends;
    this.lbl_friend_count.text = `${length}/${tab.Data.GetKeyValue_ConfigTable().MaxFriendCount}`;
    this.lbl_empty_tip.node.active = length === 0;
    this.list_view.Reload(true, length === 0);
    if (length > 0) this.list_view.scrollToTop(SCROLL_SECONDS);
  }

  private addNewFriend(friend: proto.FriendInfoData): void {
    const { roleID } = friend.baseInfo;
    // The same friend can come both with the answered application and with ChangeFriendInfo. The
    // second arrival is dropped here.
    if (this.friends.some(({ baseInfo }) => baseInfo.roleID === roleID)) return;
    ManagerNewFriend.getInstance().insertNewFriend(roleID);
    this.showFriends([...this.friends, friend]);
  }

  private deleteFriend(roleIDs: readonly string[]): void {
    // Takes a list so that one friend and a whole selection go the same way. Ids that aren't in
    // the list change nothing.
    this.friends = this.friends.filter(({ baseInfo }) => !roleIDs.includes(baseInfo.roleID));
    this.refresh();
  }

  private onDeleted({ result, roleID }: proto.Msg_DeleteFriendRsp): void {
    if (result !== proto.Msg_DeleteFriendRsp.ErrorCode.Succeed) return;
    ShowTipsOfCustomString("删除成功");
    this.deleteFriend(roleID);
  }

  private onApplicationAnswered(answer: proto.Msg_OperatorFriendApplyRsp): void {
    const { result, bAgree, newFriendInfo } = answer;
    // A refusal also comes back as Succeed, so bAgree has to be checked too.
    const isAdded = result === proto.Msg_OperatorFriendApplyRsp.ErrorCode.Succeed && bAgree;
    if (isAdded && newFriendInfo) this.addNewFriend(newFriendInfo);
  }

  // --- What can be done with one of them ---

  private openPanel(friend: PayloadOf<LOCAL_MESSAGE.LocalMsg_NotifyOpenFriendInfo>): void {
    const { friendID, selfNode, name, bOnline, hasFarm } = friend;
    const panel = this.node_set_panel;
    panel.node.active = true;
    panel.initData(friendID, name, bOnline, hasFarm);
    // On a screen 1280 high the limit is 640, so a row at 500 counts as lower and one at 900
    // doesn't.
    const isInLowerHalf = selfNode.worldBox().y < screen.height / 2;
    placeBubble(panel.node, selfNode, isInLowerHalf);
  }

  private hidePanel(): void {
    this.node_set_panel.node.active = false;
  }

  private async onPveStatus({ pveCount }: proto.Msg_GetPveStatusRsp): Promise<void> {
    // The invitation card listens to the same response under another signature, and this check
    // keeps the two apart.
    if (!SignRequestPvEPath.getInstance().takeAnswer("friends")) return;
    // Comes before the visibility check, so the waiting sign goes even when the player has left
    // the page.
    Waiting.Hide(WaitingTag.GetPveStatus);
    if (!this.node.activeInTree) return;
    // With a maximum of 3, a count of 3 already stops here; the dialog needs at least one fight
    // left.
    if (getPveMaxCount() <= pveCount) {
      ShowTips("HeZuoCishubuzu");
      return;
    }
    const dialog = await openPopup("prefab/InvitationFightConfirm");
    dialog?.setFightType(proto.FightType.FriendPve, this.invitedID);
  }

  // --- A friend invites the player ---

  private showInvitation(): void {
    const invitation = lobbyNews.current_friend_fight_invitation;
    const { node } = this.node_fight_invitation;
    // Read before active changes. Afterwards it would be false whenever there is an invitation,
    // and the card would never be filled.
    const isNew = !node.active;
    node.active = invitation !== null;
    this.makeRoom(invitation ? node.height : 0);
    if (invitation && isNew) this.node_fight_invitation.setFriendInvitation(invitation);
  }

  /** The card lies over the list's top, where the friends stand who are there. */
  private makeRoom(height: number): void {
    // With the height unchanged, an open panel stays open and the list isn't reloaded.
    if (height === this.list_view.headPadding) return;
    // It hangs from a row that moves now.
    this.hidePanel();
    this.list_view.headPadding = height;
    this.list_view.Reload(true);
  }

  // --- Buttons ---

  async onClickAdd(): Promise<void> {
    await openPopup("prefab/AddFriendPopLayer");
  }

  async onClickApply(): Promise<void> {
    const applications = await openPopup("prefab/FriendApplyManagerPopLayer");
    // Run once the popup exists, as this is what makes it ask for its list.
    applications?.initData();
  }

  onClickDelete(): void {
    this.showDeleteButtons(true);
    // The rows take their mode from the manager, so it has to change together with the page's own
    // buttons.
    ManagerNewFriend.getInstance().setFriendManagerType(FriendManagerType.delete);
  }

  onDeleteConfirm(): void {
    const manager = ManagerNewFriend.getInstance();
    // With nobody chosen the question isn't even asked.
    if (manager.getDeleteArrayLength() === 0) {
      ShowTipsOfCustomString("未选中任何好友");
      return;
    }
    // The usual buttons return at once, without waiting for the server. The rows go later, when
    // onDeleted hears of success.
    const remove = () => {
      manager.onDelete();
      this.onDeleteCancel();
    };
    ConfirmTips.show("确定删除这些好友吗？", remove, undefined, true);
  }

  /**
   * Also run by initData and after a confirmed deletion, so it must do no harm when the page is
   * already in its normal mode.
   */
  onDeleteCancel(): void {
    this.showDeleteButtons(false);
    ManagerNewFriend.getInstance().setFriendManagerType(FriendManagerType.normal);
  }

  /**
   * Switches both groups together, so exactly one of them shows.
   */
  private showDeleteButtons(visible: boolean): void {
    this.node_delete_buttons.active = visible;
    this.node_buttons.active = !visible;
  }
}
