/*
 * Ties the shared day task state to the hero road's tables. Messages, window and lobby button all
 * reach it through getInstance.
 */
import { ofAccount } from "@/Logic/Common/account/account";
import type { proto } from "@/Protocol/client_protocol";
import { DayTaskManager } from "../DayTaskManager";
import { heroRoad } from "../dayTaskEvents.rules";

/** The tasks of a player's first days. */
export class HeroLoadManager extends DayTaskManager<proto.Msg_HeroLoadTaskListRsp> {
  static readonly getInstance = ofAccount(() => new HeroLoadManager());
  readonly event = heroRoad;
}
