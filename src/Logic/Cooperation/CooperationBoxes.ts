/*
 * Shows a button with the number of cooperation boxes the player owns, and hides it at zero. The
 * count is read from the player's items on loading and after each item update.
 */
import { type Button, Component, type Label } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { COOPERATION_BOX } from "@/Logic/Fight/cooperationReward.rules";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** The boxes that fights for two have brought. It shows while there are any. */
export class CooperationBoxes extends Component {
  button!: Button;
  count!: Label;

  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateItemData, this.refresh, this);
    this.refresh();
  }

  private refresh(): void {
    const count = Role.Instance.RoleItemAtrr.getItemCount(COOPERATION_BOX);
    this.count.text = count;
    this.button.node.active = count > 0;
  }

  onClickHeZuoBox(): void {
    // Changes nothing here; the count follows with the next item update.
    Net.requestOnce(Ptl.GetCooperateBoxRewardReq);
  }
}
