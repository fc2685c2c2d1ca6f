/*
 * Shows one alliance by its id and keeps the window in step with what happens to it. initData
 * notes the id and asks the server; the answer goes through fill, which chooses and sorts the
 * members and passes the rest to the header. Later answers shorten the list or close the window.
 * While it is open, the shared cache's listing names this alliance.
 */
import type { Prefab } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { AllianceDataCacheManager } from "./AllianceDataCacheManager";
import type { AllianceDetailTop } from "./AllianceDetailTop";
import type { AllianceMemberInfoBarPfb } from "./AllianceMemberInfoBarPfb";

/**
 * Posts count downwards in importance: a smaller number is a higher post, and this one is the
 * plain member.
 */
const { AlliancePositionType_Member } = tab.AlliancePositionType;

/** An alliance, the player's own or any other, and who leads it. */
export class AllianceDetailPopLayer extends PopLayer {
  top!: AllianceDetailTop;
  list!: InfiniteList;
  memberRow!: Prefab<AllianceMemberInfoBarPfb>;

  private allianceID = "";
  private members: readonly proto.AllianceMemberInfo[] = [];
  /** The alliance that the screen beneath has asked about; it is put back at the end. */
  private readonly former = AllianceDataCacheManager.getInstance().listing;

  override onLoad(): void {
    // The list gets a function, not the array, so members may be replaced as a whole and a Reload
    // then shows the new ones.
    this.list.InitRows(() => this.members, this.memberRow);
    Net.listen(
      Ptl.QueryAllianceInfoRsp,
      ({ allianceInfo }) => {
        // Other screens ask with the same request, so answers about another alliance are passed
        // over.
        if (allianceInfo?.baseInfo.allianceID === this.allianceID) this.fill(allianceInfo);
      },
      this,
    );
    Net.listen(
      Ptl.ExpelMemberRsp,
      ({ result, memberUUID }) => {
        if (result !== proto.Msg_ExpelMemberRsp.ErrorCode.Succeed) return;
        // The row goes at once, without asking for the whole alliance again.
        this.members = this.members.filter(({ roleID }) => roleID !== memberUUID);
        this.list.Reload(true);
      },
      this,
    );
    Net.listen(
      Ptl.JoinAllianceRsp,
      ({ result }) => {
        // After a refusal the window stays, and the header sets its buttons anew through its own
        // listener.
        if (result === proto.Msg_JoinAllianceRsp.ErrorCode.Succeed) this.hide();
      },
      this,
    );
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_CloseAllianceDetailLayer,
      () => this.hide(),
      this,
    );
  }

  override onDestroy(): void {
    // Without this, isOwnListed would go on judging by the alliance of a closed window.
    AllianceDataCacheManager.getInstance().listing = this.former;
  }

  initData(allianceID: string): void {
    this.allianceID = allianceID;
    AllianceDataCacheManager.getInstance().listing = allianceID;
    Net.keepUpToDate(() => Net.request(Ptl.QueryAllianceInfoReq, { allianceID }), this);
  }

  /** Of other alliances it lists only members with a post. */
  fill(info: proto.AllianceInfo): void {
    const isOwn = info.baseInfo.allianceID === Role.Instance.RoleData.allianceData.allianceID;
    // The filter makes a new array, so sorting by score, highest first, leaves the order in the
    // received info as it was.
    this.members = info.memberInfo
      .filter(({ postRank }) => isOwn || postRank < AlliancePositionType_Member)
      .sort((one, other) => other.rankScore - one.rankScore);
    this.top.UpdateContent(info);
    this.list.Reload(true);
  }
}
