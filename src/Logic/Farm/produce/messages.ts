import { ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { farmManager } from "../FarmManager";

/** Whether the alliance was asked, also for players who have closed the egg's screen by then. */
export default function listen(): void {
  Net.listen(Ptl.FarmSeekHelpRsp, ({ result, nextSeekHelpTime }) => {
    const isSent = result === proto.Msg_FarmSeekHelpRsp.ErrorCode.Succeed;
    ShowTipsOfCustomString(isSent ? "已发送求助信息至公会" : "求助失败");
    const farm = farmManager.getSelfFarmInfo();
    if (farm) farm.nextSeekHelpTime = nextSeekHelpTime;
  });
}
