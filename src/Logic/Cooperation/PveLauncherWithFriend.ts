/*
 * Opens a room for two, or leads to the page for joining one or to the list of friends. The kind
 * of fight set by setFightType decides the texts, the checks and the request; without that call
 * the page is about the plain fight. Creating runs in two halves: onClickCreate checks and asks,
 * and onCreated swaps this page for that of the new room when the answer comes.
 */
import type { Label, Node, Toggle } from "@/engine";
import { AllianceDataCacheManager, AllianceType } from "@/Logic/Alliance/AllianceDataCacheManager";
import { isRaid } from "@/Logic/BattleLive/fightKinds.rules";
import { Role } from "@/Logic/Common/account/Role";
import { lobby } from "@/Logic/Main/lobby";
import { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import {
  checkBanned,
  checkPveBeReported,
  openPopup,
  ShowTips,
  ShowTipsOfCustomString,
} from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { textRule } from "@/Logic/Utils/TextRule";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { fightsLeft } from "./fightsLeft";

const { WorldChannelPvE, WorldChannelRaidPveBoss } = proto.FightType;

/** Offers rooms for a fight with somebody whom the player knows. */
export class PveLauncherWithFriend extends PopLayer {
  lbl_tip!: Label;
  /** What only plain fights have. */
  node_senior!: Node;
  btn_select!: Toggle;
  btn_help!: Node;

  /**
   * Null until an opener sets a kind, and treated as a plain fight here as well as in RoomLayer.
   */
  private fightType: proto.FightType | null = null;
  private raidId = 0;

  override onLoad(): void {
    // Openers that set no kind get the plain page from this; setFightType draws it again for the
    // others.
    this.showKind();
    Net.listen(Ptl.CreatePveRoomRsp, this.onCreated, this);
  }

  /** `raidId`: the difficulty, for a raid. */
  setFightType(type: proto.FightType, raidId = 0): void {
    Object.assign(this, { fightType: type, raidId });
    this.showKind();
  }

  private get isRaid(): boolean {
    return this.fightType !== null && isRaid(this.fightType);
  }

  private showKind(): void {
    const kind = this.isRaid ? "恶魔战役" : "合作模式";
    this.lbl_tip.text = `创建房间与你的召唤师伙伴一起进行 ${kind}，赢取丰厚的奖励！`;
    this.node_senior.active = !this.isRaid;
    this.btn_help.active = !this.isRaid;
  }

  onClickCreate(): void {
    // With 3 of 5 power a raid is refused. Before any boss info has arrived both are 0, and as 0 <
    // 0 is false the press passes this check.
    const { ownPower = 0, costPowerOnecTime = 0 } = Role.Instance.RaidPveBossInfo ?? {};
    const channel = proto.ChatChannelType.WorldChannel;
    if (this.isRaid && ownPower < costPowerOnecTime) ShowTipsOfCustomString("能量不足");
    else if (!this.isRaid && fightsLeft() <= 0) ShowTips("HeZuoCishubuzu");
    else if (!checkBanned()) ShowTips("PveBanned");
    else if (checkPveBeReported()) return;
    else if (this.isRaid) {
      const raidID = this.raidId;
      // A raid names its difficulty, a plain fight whether it is senior; neither request carries
      // the other's field.
      Net.request(Ptl.CreatePveRoomReq, { type: WorldChannelRaidPveBoss, channel, raidID });
    } else {
      const bSenior = this.btn_select.checked;
      Net.request(Ptl.CreatePveRoomReq, { type: WorldChannelPvE, channel, bSenior });
    }
  }

  private async onCreated({ type, roomID, bSenior }: proto.Msg_CreatePveRoomRsp): Promise<void> {
    // The answer may come after the player has begun to close this page, and then no room page
    // should pop up.
    if (this.isClosing) return;
    this.setVisible(false);
    const room = await openPopup("prefab/PveLauncherCreateRoom");
    // Kind, number and mode come from the answer, but the difficulty from this page, whose fields
    // can still be read after hiding. The room page may fail to open, hence the question mark.
    room?.setFightTypeAndRoomId(type, roomID, this.raidId, bSenior);
  }

  async onClickJoin(): Promise<void> {
    // Read before the wait, so the join page gets the kind that was set at the press.
    const { fightType } = this;
    const entrance = await openPopup("prefab/PveLauncherJoinRoom");
    entrance?.setFightType(fightType);
  }

  onFriendList(): void {
    // Set before the page is shown, so that it opens on the friends.
    AllianceDataCacheManager.getInstance().allianceType = AllianceType.friend;
    lobby()?.showNodeLayer(NodeLayerName.Alliance);
    // Tells open pop-ups to close, this one included, as they would cover the lobby's page.
    Net.pushLoaclMessage(LOCAL_MESSAGE.Localmsg_Close_Pop);
  }

  onClickHelp(): void {
    textRule.showRule(tab.HelpTitleName.HelpTitleName_PVEGaoJI);
  }
}
