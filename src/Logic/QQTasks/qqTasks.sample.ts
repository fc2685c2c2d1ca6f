/*
 * Opens the task popup with made-up info for a look at its states: task 1 claimed, task 2 ready to
 * claim, the others still to do.
 */
import type { Samples } from "@/dev/samples";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { logIn } from "@/testing/player";

export default {
  "one claimed, one done": async () => {
    logIn();
    const window = await openPopup("prefab/QQGameClientTask");
    const compeleteIDSet = [1, 2];
    window?.setData(new proto.Msg_GetQQClientTaskInfoRsp({ compeleteIDSet, awardIDSet: [1] }));
  },
} satisfies Samples;
