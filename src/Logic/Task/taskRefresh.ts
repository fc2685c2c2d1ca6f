import { Role } from "@/Logic/Common/account/Role";
import { earnByAdvert } from "@/Logic/Common/CommonInterface";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import type { tab } from "@/Table/table_gen";

/*
 * A task can be replaced, or another one added. What that costs is known only once the last such
 * request is answered, so until then the buttons wait.
 */

type Wish = Partial<proto.Msg_TaskRefreshReq>;

/** The tasks with what is left for today; null while the buttons wait, as after a lost connection. */
export const settledTasks = (): proto.Msg_TaskInfoRsp | null =>
  Net.isAwaited(Ptl.TaskRefreshRsp) ? null : Role.Instance.taskData;

export function refreshTask(wish: Wish): void {
  Net.requestOnce(Ptl.TaskRefreshReq, wish);
}

/** Whoever has too few diamonds is shown the way to the shop. */
export function refreshForDiamonds(price: number, wish: Wish): void {
  if (Role.Instance.Diamond < price) openPopup("prefab/gotoshoplayer");
  else refreshTask(wish);
}

export function refreshForAdvert(position: tab.AdvertPosType, wish: Wish): void {
  earnByAdvert(position, () => refreshTask(wish));
}
