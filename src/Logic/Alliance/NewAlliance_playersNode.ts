import { Component, type Label, type Prefab } from "@/engine";
import { Role } from "@/Logic/Common/Role";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { AllianceDataCacheManager } from "./AllianceDataCacheManager";
import type { AllianceMemberInfoBarPfb } from "./AllianceMemberInfoBarPfb";

type Member = proto.AllianceMemberInfo;

/** The orders in which members can stand, one after the other. */
const orders: readonly { name: string; compare: (one: Member, other: Member) => number }[] = [
  { name: "积分排序", compare: (one, other) => other.rankScore - one.rankScore },
  { name: "职位排序", compare: (one, other) => one.postRank - other.postRank },
  {
    name: "当前在线",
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
    this.m_sv_list.InitRows(() => this.members, this.itemCell);
    Net.listen(
      Ptl.QueryAllianceInfoRsp,
      ({ result }) => {
        if (result === proto.CommonErrorCode.Succeed) this.show();
        else ShowTips("AllianceInfoError");
      },
      this,
    );
    Net.listenLoaclMessage(LOCAL_MESSAGE.AllianceDetailUpdateMembers, () => this.show(true), this);
  }

  initInfo(): void {
    const cache = AllianceDataCacheManager.getInstance();
    cache.listing = Role.Instance.RoleData.allianceData.allianceID;
    this.order = 0;
    this.show();
    cache.query();
  }

  onBtnSort(): void {
    this.order = (this.order + 1) % orders.length;
    this.show();
  }

  private show(keepPosition = false): void {
    const { allianceInfo } = AllianceDataCacheManager.getInstance();
    const { name, compare } = orders[this.order]!;
    this.members = allianceInfo?.memberInfo.toSorted(compare) ?? [];
    this.lbsort.text = name;
    this.lbAllScore.text = this.members.reduce((sum, { rankScore }) => sum + rankScore, 0);
    this.m_sv_list.Reload(keepPosition);
  }
}
