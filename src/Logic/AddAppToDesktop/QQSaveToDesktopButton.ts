/*
 * Shows the lobby button as long as the reward isn't taken, with a red dot while it waits to be
 * fetched. It asks for nothing here and follows the same three answers as the popup.
 */
import { TimedButton } from "@/Logic/Main/battle/buttons/TimedButton";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

/** Leads to the reward for putting the game among one's apps. */
export class QQSaveToDesktopButton extends TimedButton {
  override onLoad(): void {
    super.onLoad();
    Net.listen(
      Ptl.GetDoQQSaveAppRsp,
      ({ aleadyGetQQSaveAward }) => {
        // 0 shows the button without a dot, 1 shows it with one, 2 hides it.
        this.show(aleadyGetQQSaveAward < 2);
        this.setRed(aleadyGetQQSaveAward === 1);
      },
      this,
    );
    Net.listen(Ptl.DoQQSaveAppRsp, () => this.setRed(true), this);
    Net.listen(
      Ptl.ReceiveQQSaveAppRsp,
      ({ result }) => {
        if (result === proto.CommonErrorCode.Succeed) this.show(false);
      },
      this,
    );
  }

  private setRed(red: boolean): void {
    this.dot.setFlag("reward", red);
  }
}
