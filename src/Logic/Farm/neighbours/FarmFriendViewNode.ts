import type { Label, Toggle } from "@/engine";
import { openPopup } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { FriendFollow, farmManager } from "../FarmManager";
import { NeighbourList } from "./NeighbourList";

const texts = {
  [FriendFollow.Friend]: {
    about: "捡精灵时记得帮他“翻一翻”",
    count: "好友数量：",
    empty: "您还没有好友",
  },
  [FriendFollow.Follow]: {
    about: "关注需要经常光顾的其他玩家孵化基地",
    count: "关注数量：",
    empty: "您还没有关注的孵化基地",
  },
} as const;

/** Friends' farms and those that the player follows, with the way to each. */
export class FarmFriendViewNode extends NeighbourList<proto.FarmFriendInfoData> {
  /** How often the player picked up sprites today, and how often they may. */
  lbcount0!: Label;
  lbcount1!: Label;
  /** Friends, and whom the player follows. */
  tog1!: Toggle;
  tog2!: Toggle;
  lbpagedes!: Label;
  lbType!: Label;
  lbpagetype!: Label;
  lbcur!: Label;
  lbtotal!: Label;

  /** Or only those where there is something to pick up. */
  private isAll = true;
  /** The page's list has come. */
  private isTold = false;

  override onLoad(): void {
    super.onLoad();
    const { LocalMsg_Farm_FriendList_Succeed, LocalMsg_Farm_Refresh_Follow_status } = LOCAL_MESSAGE;
    for (const [event, page] of [
      [LocalMsg_Farm_FriendList_Succeed, FriendFollow.Friend],
      [LocalMsg_Farm_Refresh_Follow_status, FriendFollow.Follow],
    ] as const)
      Net.listenLoaclMessage(event, () => this.onTold(page), this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_FarmInfo_Back, this.showPickUps, this);
    this.showPickUps();
    Net.keepUpToDate(this.onToggle, this);
  }

  private showPickUps(): void {
    const { stealCurTimes = 0, stealMaxTimes = 0 } = farmManager.getSelfFarmInfo() ?? {};
    this.lbcount0.text = stealCurTimes;
    this.lbcount1.text = `/${stealMaxTimes}`;
  }

  private get isFriends(): boolean {
    return this.tog1.checked;
  }

  private get page(): FriendFollow {
    return this.isFriends ? FriendFollow.Friend : FriendFollow.Follow;
  }

  onToggle(): void {
    const { MaxFriendCount, MaxFollowCount } = tab.Data.GetKeyValue_ConfigTable();
    if (this.isFriends) farmManager.req_Msg_FarmFriendListReq();
    else farmManager.req_Msg_FarmFollowListReq();
    this.isTold = false;
    this.showRows(null);
    this.lbpagedes.text = texts[this.page].about;
    this.lbpagetype.text = texts[this.page].count;
    this.lbcur.text = "";
    this.lbtotal.text = `/${this.isFriends ? MaxFriendCount : MaxFollowCount}`;
  }

  private onTold(page: FriendFollow): void {
    if (page !== this.page) return;
    this.isTold = true;
    this.showList();
  }

  private showList(): void {
    const { isFriends, isAll, page } = this;
    farmManager.setNextArr(page);
    this.lbempty.text = texts[page].empty;
    this.lbcur.text = isFriends ? farmManager.getFriendNums() : farmManager.getFollowNums();
    this.showRows(isFriends ? farmManager.getFriendList(isAll) : farmManager.getFollowList(isAll));
  }

  /** The filter. */
  onClick(): void {
    this.isAll = !this.isAll;
    this.lbType.text = this.isAll ? "全部" : "可捡";
    if (this.isTold) this.showList();
  }

  onPickUps(): void {
    openPopup("prefab/FarmPickUpPopNode");
  }

  /** Who leaves it for one of its farms is led on through the list by the arrows. */
  override hide(): void {
    if (this.isClosing) return;
    super.hide();
    if (!farmManager.keepList) farmManager.clearNextArr();
    farmManager.keepList = false;
  }
}
