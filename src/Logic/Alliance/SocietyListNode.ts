/*
 * Arranges the entries of the social page and passes taps on, mostly as local messages that name
 * the chosen page. The game club's entry depends on whether it is open at loading, and the farm's
 * can join later. Whenever the farm appears or the page is resized, `arrange` shares the height
 * among the visible entries anew. Red dots follow their watched types, except for the friend
 * entry's additional flag for a fight invitation.
 */
import { Component } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { RedDotType } from "@/Logic/Common/redDots/RedDotType";
import { farmManager } from "@/Logic/Farm/FarmManager";
import { gameclub } from "@/Logic/GameClub/GameClubManager";
import { lobbyNews } from "@/Logic/Main/lobbyNews";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { AllianceType } from "./AllianceDataCacheManager";
import type { SocietyItem } from "./SocietyItem";

const GAP = 14;

/** What the lobby's social page has to offer. */
export class SocietyListNode extends Component {
  allianceItem!: SocietyItem;
  friendItem!: SocietyItem;
  farmItem!: SocietyItem;
  gameClubItem!: SocietyItem;

  override onLoad(): void {
    this.gameClubItem.node.active = gameclub.isOpen();
    // Has to be hidden before `checkFarm` runs, since that takes a visible entry for one already
    // dealt with and returns.
    this.farmItem.node.active = false;
    Net.listenLoaclMessage(LOCAL_MESSAGE.localMsg_CheckFarm, this.checkFarm, this);
    this.checkFarm();
    this.watchRedDots();
    this.node.on("resized", this.arrange, this);
    this.arrange();
  }

  private watchRedDots(): void {
    this.allianceItem.reddot.watch(
      RedDotType.AllianceApplyInfo,
      RedDotType.NewAllianceInnerMsg,
      RedDotType.NewAlliance_JuanXian_AD,
      RedDotType.AllianceShop_Free_Red,
      RedDotType.Hotspring_Free_Red,
      RedDotType.AllianceStudyRed,
    );
    this.farmItem.reddot.watch(
      RedDotType.Farm_Red,
      RedDotType.FarmBlackMarketRed,
      RedDotType.FarmStoreRed,
      RedDotType.FarmLvGiftRed,
    );
    this.gameClubItem.reddot.watch(RedDotType.GameClub_Red);
    this.friendItem.reddot.watch(RedDotType.NewFriendApply);
    for (const news of [
      LOCAL_MESSAGE.LocalMsg_NotifyNewFriendFightInvitation,
      LOCAL_MESSAGE.LocalMsg_NotifyCleanFriendFightInvitation,
    ])
      Net.listenLoaclMessage(news, this.markInvitation, this);
    // An invitation may have come before these listeners were there, so the present state is read
    // once as well.
    this.markInvitation();
  }

  private markInvitation(): void {
    const isInvited = lobbyNews.current_friend_fight_invitation !== null;
    // A flag of its own, as an invitation is not among the red dot types watched above.
    this.friendItem.reddot.setFlag("invitation", isInvited);
  }

  /** Once it has opened, the farm stays. */
  private checkFarm(): void {
    if (this.farmItem.node.active || !farmManager.selfIsOpenFarm()) return;
    this.farmItem.node.active = true;
    // One more entry makes the others lower, so all are placed again.
    this.arrange();
    farmManager.askForOwnFarm();
  }

  /** However many there are, they fill the page. */
  private arrange(): void {
    const all = [this.allianceItem, this.friendItem, this.farmItem, this.gameClubItem];
    const items = all.filter(({ node }) => node.active);
    const { y, height: room } = this.node.box;
    // One gap is added to the room because n entries have n - 1 gaps. With a room of 946 and four
    // entries: 960 / 4 - 14 = 226, and 4 * 226 + 3 * 14 is 946 again.
    const height = (room + GAP) / items.length - GAP;
    // The first entry's centre lies half its height below the upper edge, and each next one a
    // height and a gap lower.
    for (const [i, item] of items.entries())
      item.place(y + room - height / 2 - i * (height + GAP), height);
  }

  onClickAlliance(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_Society_SelectItem, AllianceType.alliance);
  }

  onClickFriend(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_Society_SelectItem, AllianceType.friend);
  }

  async onClickFarm(): Promise<void> {
    // Set before the popup opens, so that the view finds the player's own farm chosen.
    farmManager.setFarmer(Role.Instance.ID);
    await openPopup("prefab/FarmViewNode");
  }

  onWXGameClub(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_WX_GameClub);
  }
}
