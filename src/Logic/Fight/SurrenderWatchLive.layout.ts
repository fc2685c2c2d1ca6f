/*
 * Asks a spectator before leaving; a yes goes to `SurrenderWatchLive`.
 */
import { question } from "./question.part";
import { SurrenderWatchLive } from "./SurrenderWatchLive";

export default question(SurrenderWatchLive, "离开观战", "确定不再观看这场战斗了吗？", {
  no: (it) => it.onClickCancel(),
  yes: (it) => it.onClickConfirm(),
});
