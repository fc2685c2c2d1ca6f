/*
 * Shows the invitation button while the player's current stage exists in the table, and lights its
 * dot for two separate reasons. The requests form a chain: SharedGameReq is kept up to date, its
 * answer asks for the list, and the list's answer redraws the button and asks which friends still
 * owe a reward. The stage flag comes from Role's data, the friend flag straight from the last
 * message.
 */
import { Role } from "@/Logic/Common/account/Role";
import { TimedButton } from "@/Logic/Main/battle/buttons/TimedButton";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** Leads players on WeChat to what they get for bringing friends into the game. */
export class InviteButton extends TimedButton {
  override onLoad(): void {
    super.onLoad();
    Net.listen(Ptl.SharedGameRsp, () => Net.request(Ptl.SharedListReq), this);
    Net.listen(
      Ptl.SharedListRsp,
      () => {
        this.refresh();
        Net.request(Ptl.AleadySharedListReq);
      },
      this,
    );
    Net.listen(
      Ptl.AleadySharedListRsp,
      ({ sharedFriends }) =>
        this.dot.setFlag(
          "friend",
          sharedFriends.some(({ aleadyGetAward }) => !aleadyGetAward),
        ),
      this,
    );
    Net.keepUpToDate(() => Net.request(Ptl.SharedGameReq), this);
  }

  protected override isAllowed(): boolean {
    return SdkManager.Instance.isWechat() && super.isAllowed();
  }

  private refresh(): void {
    const { CurIndex = 0, SharedFriendsCnt = 0 } = Role.Instance.sharedData ?? {};
    // Without a row for CurIndex the button is hidden and the stage flag is cleared. Missing
    // shared data counts as index 0 with no friends.
    const stage = tab.Data.SharedAwardTableByID.getValue(CurIndex);
    this.show(stage !== undefined);
    this.dot.setFlag("stage", stage !== undefined && stage.SharedFriendsCn <= SharedFriendsCnt);
  }
}
