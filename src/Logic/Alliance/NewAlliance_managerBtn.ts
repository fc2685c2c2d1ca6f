/*
 * Decides whether the settings and applications buttons are seen, and opens their popups.
 * UpdateContent keeps the alliance that is being looked at, and showButtons compares it with the
 * player's own and asks the cache about their position. Messages about applications run it again,
 * so buttons and red dot follow the cache.
 */
import { type Button, Component, type Node, type Sprite } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { openPopup, ShowTips, setGray } from "@/Logic/Utils/GameUtils";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { AllianceDataCacheManager } from "./AllianceDataCacheManager";
import { JoinType } from "./alliance.rules";

/** What only the leader and the deputies see. */
export class NewAlliance_managerBtn extends Component {
  btn_set!: Button;
  btn_apply!: Button;
  spr_btn_apply_bg!: Sprite;
  spr_apply_reddot!: Node;

  /**
   * The alliance in view, which need not be the player's own; null hides both buttons.
   */
  private baseInfo: proto.AllianceBaseInfo | null = null;

  override onLoad(): void {
    const { LocalMsg_UpdateAllianceBtnReddot, LocalMsg_Refresh_ApplyInfo } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_UpdateAllianceBtnReddot, this.showButtons, this);
    Net.listenLoaclMessage(
      LocalMsg_Refresh_ApplyInfo,
      () => this.UpdateContent(AllianceDataCacheManager.getInstance().allianceInfo),
      this,
    );
    // Who looks at another alliance has nothing to lead there: the chat's tab brings the buttons back.
    Net.listen(
      Ptl.QueryAllianceInfoRsp,
      ({ allianceInfo }) => {
        if (allianceInfo) this.UpdateContent(allianceInfo);
      },
      this,
    );
    // No alliance is known yet, so this hides the buttons until UpdateContent brings one.
    this.showButtons();
  }

  UpdateContent(info: proto.AllianceInfo | null): void {
    this.baseInfo = info?.baseInfo ?? null;
    this.showButtons();
  }

  private showButtons(): void {
    const { allianceID } = Role.Instance.RoleData.allianceData;
    const cache = AllianceDataCacheManager.getInstance();
    const isOwn = allianceID !== "" && this.baseInfo?.allianceID === allianceID;
    const decides = isOwn && cache.checkIsLeaderOrDeputyLeader();
    this.btn_set.node.active = decides;
    // Where joining needs no confirmation there is nothing to decide, so even the leader doesn't
    // see this button.
    this.btn_apply.node.active = decides && this.baseInfo?.joinType === JoinType.OnConfirmation;
    // Gray and without a dot when nobody waits; onClickApply then answers with a tip instead of an
    // empty list.
    setGray(this.spr_btn_apply_bg, !cache.JoinRed());
    this.spr_apply_reddot.active = cache.JoinRed();
  }

  async onClickSet(): Promise<void> {
    const { allianceInfo } = AllianceDataCacheManager.getInstance();
    // Without alliance data the popup isn't even opened, and setData is skipped if opening yields
    // nothing.
    const settings = allianceInfo && (await openPopup("prefab/ManagerAlliancePopLayer"));
    if (settings) settings.setData(allianceInfo.baseInfo);
  }

  onClickApply(): void {
    if (AllianceDataCacheManager.getInstance().JoinRed())
      openPopup("prefab/ManagerAllianceJoinMsgPopLayer");
    else ShowTips("NoHaveApplyInfo");
  }
}
