/*
 * Offers to raise, lower or expel one chosen member, depending on the player's own post and on the
 * member's. `initData` has to run first, as it stores the member whom both click handlers act
 * upon. Raising and expelling go through a confirmation popup, while lowering is sent at once.
 */
import { type Button, Component, changedByTap, type Label } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

const {
  AlliancePositionType_Leader,
  AlliancePositionType_DeputyLeader,
  AlliancePositionType_Member,
} = tab.AlliancePositionType;

/** What the player can do with a member below them. */
export class PlayerAlliancePersonel extends Component {
  btn_appoint!: Button;
  lbl_appoint!: Label;
  btn_cancel!: Button;
  lbl_cancel!: Label;

  private position = 0;
  private roleID = "";
  private memberName = "";

  initData(position: number, roleID: string, name: string): void {
    Object.assign(this, { position, roleID, memberName: name });
    const own = Role.Instance.RoleData.allianceData.PostRank;
    const isLeader = own === AlliancePositionType_Leader;
    const isDeputy = own === AlliancePositionType_DeputyLeader;
    // A leader may raise anyone shown here, a deputy just plain members, and others see no button.
    this.btn_appoint.node.active =
      isLeader || (isDeputy && position === AlliancePositionType_Member);
    // Above a deputy there is just the leader's post, so the button then speaks of handing it
    // over.
    this.lbl_appoint.text = position === AlliancePositionType_DeputyLeader ? "移交" : "升职";
    this.lbl_cancel.text = this.isLowest ? "驱逐" : "降职";
  }

  private get isLowest(): boolean {
    return this.position === AlliancePositionType_Member;
  }

  async onClickAppoint(): Promise<void> {
    // Copied before the wait, so that another `initData` meanwhile can't change whom the
    // confirmation is about.
    const { position, roleID, memberName } = this;
    const confirmation = await openPopup("prefab/AlliancePromoteConfirmPfb");
    confirmation?.initData(position, roleID, memberName);
  }

  async onClickCancel(): Promise<void> {
    const { position, roleID, memberName } = this;
    if (!this.isLowest) {
      // A second tap would send the member down by another rank.
      changedByTap();
      // Posts count downwards: a larger number is a lower post, so adding 1 lowers by one step.
      Net.requestOnce(Ptl.AllianceSetPostRankReq, { postRank: position + 1, roleID });
      return;
    }
    const confirmation = await openPopup("prefab/AllianceExpelConfirmPfb");
    confirmation?.initData(roleID, memberName);
  }
}
