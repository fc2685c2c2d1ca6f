import { ReddotManager } from "@/Logic/Common/ReddotManager";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { clearSelfAllianceInfo } from "./AllianceCommonInterface";

/** Asks before the player leaves their alliance. */
export class ExitAllianceConfirmPopLayer extends PopLayer {
  override onLoad(): void {
    Net.listen(
      Ptl.QuitAllianceRsp,
      ({ result }) => {
        if (result !== proto.CommonErrorCode.Succeed) return;
        ShowTips("ExitAllianceSuccess");
        ReddotManager.getInstance().CleanAllianceRedTip();
        clearSelfAllianceInfo();
        Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyExitAllianceInfo);
        Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateMainPageAllianceName);
        this.hide();
      },
      this,
    );
  }

  onClickConfirm(): void {
    Net.requestOnce(Ptl.QuitAllianceReq);
  }
}
