import { type Button, Component, type Node, type Sprite } from "@/engine";
import { openPopup, ShowTips, setGray } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { AllianceDataCacheManager } from "./AllianceDataCacheManager";

/** Members are asked before somebody joins. */
const ON_CONFIRMATION = 1;

/** What only the leader and the deputies see. */
export class NewAlliance_managerBtn extends Component {
  btn_set!: Button;
  btn_apply!: Button;
  spr_btn_apply_bg!: Sprite;
  spr_apply_reddot!: Node;

  override onLoad(): void {
    const { LocalMsg_UpdateAllianceBtnReddot, LocalMsg_Refresh_ApplyInfo } = LOCAL_MESSAGE;
    for (const event of [LocalMsg_UpdateAllianceBtnReddot, LocalMsg_Refresh_ApplyInfo] as const)
      Net.listenLoaclMessage(
        event,
        () => this.UpdateContent(AllianceDataCacheManager.getInstance().allianceInfo),
        this,
      );
    this.UpdateContent(null);
  }

  UpdateContent(info: proto.AllianceInfo | null): void {
    const cache = AllianceDataCacheManager.getInstance();
    const decides = info !== null && cache.checkIsLeaderOrDeputyLeader();
    this.btn_set.node.active = decides;
    this.btn_apply.node.active = decides && info.baseInfo.joinType === ON_CONFIRMATION;
    setGray(this.spr_btn_apply_bg, !cache.JoinRed());
    this.spr_apply_reddot.active = cache.JoinRed();
  }

  async onClickSet(): Promise<void> {
    const { allianceInfo } = AllianceDataCacheManager.getInstance();
    const settings = allianceInfo && (await openPopup("prefab/ManagerAlliancePopLayer"));
    if (settings) settings.setData(allianceInfo.baseInfo);
  }

  onClickApply(): void {
    if (AllianceDataCacheManager.getInstance().JoinRed())
      openPopup("prefab/ManagerAllianceJoinMsgPopLayer");
    else ShowTips("NoHaveApplyInfo");
  }
}
