/*
 * Leads the player to unlock the first box in the lobby. Before anything is shown, awaitBox
 * requests the boxes and lets the answer decide: with no box to unlock it ends with a reason, with
 * a pop-up open it asks afresh later, and otherwise the clicks on the box and on its unlock button
 * follow.
 */
import { isPopupOpen } from "@/Logic/Utils/GameUtils/popups";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import type { Done, GuideTask } from "../GuideTask";
import { FIRST_BOX, toBattlePage, untilFree } from "../lobbySteps";
import { act, click, hideDialogue, remark, together } from "../scripting";
import { failWithLine, SkipIfNotScene, WaitLocalMsg, WaitPopLayer, waitFree } from "../waits";

const { Lock, Unlocking } = proto.RankBoxData.BoxState;

/** While one unlocks, the others can't. */
function canUnlockFirst([first, ...others]: readonly proto.RankBoxData[]): boolean {
  // Entries with boxId 0 don't count: beside { boxId: 0, state: Unlocking } a locked first box
  // passes, beside { boxId: 7, state: Unlocking } it doesn't.
  const isUnlocking = others.some(({ boxId, state }) => boxId > 0 && state === Unlocking);
  return first !== undefined && first.boxId > 0 && first.state === Lock && !isUnlocking;
}

function awaitBox(done: Done): void {
  WaitLocalMsg(LOCAL_MESSAGE.OnPackageInfo, ({ rankBoxList }) => {
    if (!canUnlockFirst(rankBoxList)) done("no box");
    // Until the pop-up has gone, the player may have unlocked it.
    else if (isPopupOpen()) waitFree(() => awaitBox(done));
    else done();
  });
  // Sent once the listener is in place, so that the answer finds it.
  Net.request(Ptl.GetRankPackageInfoReq);
  failWithLine(done);
}

/** The first box that a fight has brought. */
export const task: GuideTask = {
  name: "解锁宝箱",
  skip: SkipIfNotScene("MainScene"),
  steps: [
    untilFree,
    { unseen: true, onStart: awaitBox },
    toBattlePage,
    {
      desc: "点击宝箱",
      delayTime: 0.5,
      command: together(remark(350), click(FIRST_BOX)),
      onEnd: act(hideDialogue),
    },
    {
      desc: "点击解锁按钮",
      onStart: (done) => WaitPopLayer("prefab_timeboxdetail", done),
      delayTime: 0.2,
      command: together(remark(351), click("openunlock")),
      onEnd: act(hideDialogue),
    },
  ],
};
