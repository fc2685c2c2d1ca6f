/*
 * Asks whether to stop watching a fight and passes the answer on.
 */
import { SurrenderWatchLive } from "@/Logic/Fight/SurrenderWatchLive";
import { question } from "./kit/question";

export default question(SurrenderWatchLive, "离开观战", "确定不再观看这场战斗了吗？", {
  no: (it) => it.onClickCancel(),
  yes: (it) => it.onClickConfirm(),
});
