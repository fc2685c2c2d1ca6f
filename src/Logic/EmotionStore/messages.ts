/*
 * Takes the server's answer to a switch of emotes. Two refusals show a tip, and whatever isn't a
 * success ends there, with the player's emotes untouched.
 */
import { Role } from "@/Logic/Common/account/Role";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

const { Succeed, NonEmotion, AlreadyReplace } = proto.Msg_SwitchEmotionRsp.ErrorCode;

export default function listen(): void {
  Net.listen(Ptl.SwitchEmotionRsp, ({ result, originalIdx, replaceIdx }) => {
    if (result === NonEmotion) ShowTips("NonEmotion");
    if (result === AlreadyReplace) ShowTips("AlreadyReplaceEmotion");
    if (result !== Succeed) return;
    const { emotions } = Role.Instance.RoleData;
    // A missing entry counts as -1, like an empty place. With [5, 7] and the places 0 and 1, the
    // result is [7, 5].
    const [before = -1, chosen = -1] = [emotions[originalIdx], emotions[replaceIdx]];
    if (before !== -1) emotions[originalIdx] = chosen;
    if (chosen !== -1) emotions[replaceIdx] = before;
    // Sent after the swap, so that listeners read the new order.
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_RefreshEmotionStore);
  });
}
