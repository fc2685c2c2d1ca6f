/*
 * Once `listen` has run, an answer to a like on the PvP ranking pops up its reward or shows a tip.
 */
import { popRewardLayer_Ex, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

const { Succeed, Failed } = proto.CommonErrorCode;

export default function listen(): void {
  Net.listen(Ptl.PvpRankListLikesRsp, ({ result, reward }) => {
    if (result === Succeed) popRewardLayer_Ex(reward);
    else ShowTipsOfCustomString(`错误码:${Failed}`);
  });
}
