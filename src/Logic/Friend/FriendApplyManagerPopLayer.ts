/*
 * Shows who has asked to be friends and keeps the rows, count, empty tip and red dot in step, all
 * from one array. A full list from the server is sorted and replaces that array, while an answered
 * request is merely cut out of it. The caller has to run initData after opening, as that asks for
 * the first list.
 */
import type { Label, Prefab } from "@/engine";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { getTip, ShowTips, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { FriendApplyInfoPfb } from "./FriendApplyInfoPfb";

const { Succeed, ReachUpperLimit } = proto.Msg_OperatorFriendApplyRsp.ErrorCode;

/** Who wants to be the player's friend. */
export class FriendApplyManagerPopLayer extends PopLayer {
  lbl_apply_count!: Label;
  lbl_empty_tip!: Label;
  list_view!: InfiniteList;
  row!: Prefab<FriendApplyInfoPfb>;

  private applications: proto.FriendApplyData[] = [];

  override onLoad(): void {
    // Hidden until a list has arrived, so the window doesn't claim to be empty while it waits.
    this.lbl_empty_tip.node.active = false;
    // A function, because showApplications replaces the array and the list must read the current
    // one.
    this.list_view.InitRows(() => this.applications, this.row);
    Net.listen(Ptl.OperatorFriendApplyRsp, this.onAnswered, this);
    const { GetFriendApplyListRsp } = Ptl;
    Net.listen(
      GetFriendApplyListRsp,
      (answer) => this.showApplications(answer.friendApplyList),
      this,
    );
  }

  initData(): void {
    const ask = () => Net.request(Ptl.GetFriendApplyListReq);
    Net.keepUpToDate(ask, this);
    // What the push carries isn't used; it only causes the whole list to be asked for again.
    Net.listen(Ptl.PushNewFriendApplyInfo, ask, this);
  }

  /** The latest first. */
  showApplications(applications: proto.FriendApplyData[]): void {
    // Equal times give 0, which falls through to the season score: of two requests made at the
    // same second with 900 and 1200, the 1200 comes first.
    this.applications = applications.sort(
      (one, other) =>
        other.applyTime - one.applyTime || other.baseInfo.seasonScore - one.baseInfo.seasonScore,
    );
    this.refresh();
  }

  private refresh(): void {
    const { length } = this.applications;
    const { MaxFriendApplyCount } = tab.Data.GetKeyValue_ConfigTable();
    ReddotManager.getInstance().UpdateRedDot(RedDotType.NewFriendApply, length > 0);
    this.lbl_apply_count.text = `${length}/${MaxFriendApplyCount}`;
    this.lbl_empty_tip.node.active = length === 0;
    this.list_view.Reload(true, length === 0);
  }

  private onAnswered({ result, bAgree, newFriendInfo }: proto.Msg_OperatorFriendApplyRsp): void {
    if (result === ReachUpperLimit) ShowTips("FriendCountMaxLimit");
    if (result !== Succeed || !newFriendInfo) return;
    const { roleID, roleName } = newFriendInfo.baseInfo;
    // The request may be gone from the list by now. An agreement is still announced, with the name
    // from the answer, but a refusal then passes silently.
    const application = this.applications.find(({ baseInfo }) => baseInfo.roleID === roleID);
    if (bAgree) tell("AlreadyLetPlayer", roleName, "AlreadyAddFriends");
    else if (application)
      tell("AlreadyRefusePlayer", application.baseInfo.roleName, "OfFriendRequest");
    if (!application) return;
    this.applications.splice(this.applications.indexOf(application), 1);
    this.refresh();
  }
}

/**
 * The name goes between two texts from the table. Both keys take their type from getTip's own
 * parameter.
 */
function tell(before: Parameters<typeof getTip>[0], name: string, after: typeof before): void {
  ShowTipsOfCustomString(getTip(before) + name + getTip(after));
}
