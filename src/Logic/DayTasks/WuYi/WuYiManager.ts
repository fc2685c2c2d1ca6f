/*
 * Ties the shared day task state to the May Day tables. Messages, window and lobby button all
 * reach it through getInstance.
 */
import { ofAccount } from "@/Logic/Common/account/account";
import type { proto } from "@/Protocol/client_protocol";
import { DayTaskManager } from "../DayTaskManager";
import { mayDay } from "../dayTaskEvents.rules";

/** The tasks around the first of May. */
export class WuYiManager extends DayTaskManager<proto.Msg_WuYiTaskListRsp> {
  static readonly getInstance = ofAccount(() => new WuYiManager());
  readonly event = mayDay;
}
