/*
 * Fills the header of an alliance's window and decides which button the player gets. UpdateContent
 * keeps the info and writes the labels; showButtons then compares it with the player's own
 * membership, and runs again whenever an answer may have changed that. A tap on join leads to a
 * hint, a question or a request, depending on whom the player is already waiting for. Until the
 * first info is there, no button shows and a join does nothing.
 */
import { type Button, Component, type Label, type Node, type Sprite } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { openPopup, ShowTips, setGray } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { memberCountText, setAllianceBadge } from "./AllianceCommonInterface";
import { AllianceDataCacheManager } from "./AllianceDataCacheManager";
import { JoinType } from "./alliance.rules";

/** What an alliance says of itself, and the way into it. */
export class AllianceDetailTop extends Component {
  spr_badge!: Sprite;
  lbl_name!: Label;
  lbl_instruction!: Label;
  lbl_score!: Label;
  lbl_support!: Label;
  lbl_join_type!: Label;
  lbl_min_score!: Label;
  lbl_member_count!: Label;
  btn_join!: Button;
  lbl_join!: Node;
  lbl_waiting!: Node;
  btn_apply!: Button;
  spr_apply!: Sprite;
  spr_apply_reddot!: Node;

  /**
   * Null until the first UpdateContent; showButtons and onClickJoin give up without it.
   */
  private info: proto.AllianceInfo | null = null;

  override onLoad(): void {
    // Until the server has told whose it is.
    for (const { node } of [this.btn_join, this.btn_apply]) node.active = false;
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_UpdateAllianceBaseInfo,
      (baseInfo) => {
        // The message brings only the base data, so members, applications and scores are carried
        // over from the last full info.
        if (this.info) this.UpdateContent(new proto.AllianceInfo({ ...this.info, baseInfo }));
      },
      this,
    );
    // Officers may refuse the player, or the server does at once.
    for (const answer of [Ptl.JoinAllianceRsp, Ptl.SyncRoleAllianceData] as const)
      Net.listen(answer, this.showButtons, this);
  }

  UpdateContent(info: proto.AllianceInfo): void {
    this.info = info;
    const { baseInfo, memberInfo, score, totalSupport } = info;
    const { icon, name, instruction, joinType, joinMinScore, level } = baseInfo;
    setAllianceBadge(this.spr_badge, icon);
    this.lbl_name.text = name;
    this.lbl_instruction.text = instruction;
    this.lbl_score.text = score;
    this.lbl_support.text = totalSupport;
    // With a join type that the table lacks, the label keeps its former text.
    const condition = tab.Data.AllianceJoinConditonTableByID.getValue(joinType);
    if (condition) this.lbl_join_type.text = condition.JoinConditionDes;
    this.lbl_min_score.text = joinMinScore;
    // The level decides the second number: 12 members at a level that holds 30 read "12/30".
    this.lbl_member_count.text = memberCountText(memberInfo.length, level);
    this.showButtons();
  }

  /**
   * Reads the membership afresh on each call, since requests and answers change it while the info
   * here stays the same.
   */
  private showButtons(): void {
    if (!this.info) return;
    const { applyInfo, baseInfo } = this.info;
    const { allianceID, applyingAllianceID } = Role.Instance.RoleData.allianceData;
    this.btn_join.node.active = allianceID === "";
    // Also true in the player's own alliance, because joining sets both ids alike, but the join
    // button is hidden there.
    const isWaiting = applyingAllianceID === baseInfo.allianceID;
    this.lbl_join.active = !isWaiting;
    this.lbl_waiting.active = isWaiting;

    const isOwn = allianceID === baseInfo.allianceID;
    const decides = isOwn && AllianceDataCacheManager.getInstance().checkIsLeaderOrDeputyLeader();
    // Applications come up only where officers confirm them, so with other join types even the
    // leader gets no button.
    this.btn_apply.node.active = decides && baseInfo.joinType === JoinType.OnConfirmation;
    // Grey is only a look here: a tap still arrives, and onClickApplications answers it with a
    // hint.
    setGray(this.spr_apply, applyInfo.length === 0);
    this.spr_apply_reddot.active = applyInfo.length > 0;
  }

  async onClickJoin(): Promise<void> {
    if (!this.info) return;
    const { baseInfo } = this.info;
    const { applyingAllianceID } = Role.Instance.RoleData.allianceData;
    // Three cases. Waiting for this alliance already gives a hint. Waiting for A and tapping B,
    // which takes players without confirmation, opens a question first. Everything else is sent at
    // once, also when B confirms its players: B then replaces A as the one waited for.
    if (applyingAllianceID === baseInfo.allianceID) ShowTips("AlreadySendJoinAlliance");
    else if (applyingAllianceID !== "" && baseInfo.joinType !== JoinType.OnConfirmation) {
      const question = await openPopup("prefab/JoinAllianceTipPfb");
      question?.initData(baseInfo);
    } else {
      AllianceDataCacheManager.getInstance().askToJoin(baseInfo);
      // Where officers confirm, askToJoin has already noted the new id, so the button turns to
      // waiting before the server answers.
      this.showButtons();
    }
  }

  async onClickApplications(): Promise<void> {
    // Covers both missing info and an empty list.
    if (!this.info?.applyInfo.length) {
      ShowTips("NoHaveApplyInfo");
      return;
    }
    await openPopup("prefab/ManagerAllianceJoinMsgPopLayer");
    // Sent once the applications have opened; AllianceDetailPopLayer hears it and hides.
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_CloseAllianceDetailLayer);
  }
}
