/*
 * Lists the alliance's members in one of four orders and shows the sum of their scores. Opening
 * draws what the cache holds at that moment and then queries for more, while a refresh reads the
 * cache again and keeps the list's position. Both, like the sort button, end in `setMembers`,
 * which sorts a copy, writes the labels and reloads the rows.
 */
import { Component, type Label, type Prefab } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import type { proto } from "@/Protocol/client_protocol";
import { AllianceDataCacheManager } from "./AllianceDataCacheManager";
import type { AllianceMemberInfoBarPfb } from "./AllianceMemberInfoBarPfb";

type Member = proto.AllianceMemberInfo;

/** The orders in which members can stand, one after the other. */
const orders: readonly { name: string; compare: (one: Member, other: Member) => number }[] = [
  { name: "积分排序", compare: (one, other) => other.rankScore - one.rankScore },
  { name: "职位排序", compare: (one, other) => one.postRank - other.postRank },
  {
    name: "当前在线",
    // A difference of 0, for two who are both online or both offline, is falsy and lets the score
    // decide. Online with 10 points still stands before offline with 900.
    compare: (one, other) =>
      Number(other.isOnline) - Number(one.isOnline) || other.rankScore - one.rankScore,
  },
  { name: "勋章总数", compare: (one, other) => other.todayMedal - one.todayMedal },
];

/** The members of the player's alliance. */
export class NewAlliance_playersNode extends Component {
  m_sv_list!: InfiniteList;
  itemCell!: Prefab<AllianceMemberInfoBarPfb>;
  lbsort!: Label;
  lbAllScore!: Label;

  private members: readonly Member[] = [];
  private order = 0;

  override onLoad(): void {
    // A function and not the array itself, since each sorting puts a new array into `members`.
    this.m_sv_list.InitRows(() => this.members, this.itemCell);
  }

  initInfo(): void {
    const cache = AllianceDataCacheManager.getInstance();
    cache.listing = Role.Instance.RoleData.allianceData.allianceID;
    this.order = 0;
    this.setMembers(cache.allianceInfo?.memberInfo ?? []);
    cache.query();
  }

  refreshView(): void {
    this.setMembers(AllianceDataCacheManager.getInstance().allianceInfo?.memberInfo ?? [], true);
  }

  onBtnSort(): void {
    // Wraps around: with four orders, index 3 is followed by 0.
    this.order = (this.order + 1) % orders.length;
    this.setMembers(this.members);
  }

  /** Equals stay in the order that they had. */
  private setMembers(members: readonly Member[], keepPosition = false): void {
    const { name, compare } = orders[this.order]!;
    // `toSorted` copies, so the cache's own array keeps its order.
    this.members = members.toSorted(compare);
    this.lbsort.text = name;
    this.lbAllScore.text = this.members.reduce((sum, { rankScore }) => sum + rankScore, 0);
    this.m_sv_list.Reload(keepPosition);
  }
}
