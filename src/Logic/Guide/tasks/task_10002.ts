/*
 * Teaches how to open the first box as soon as it is reported unlocked. awaitUnlocked listens for
 * the slot, asks for a check and sets a time limit; slot 0 leads on to the click, another slot
 * ends the wait with a reason. The last step waits for the server's answer, and only a success
 * records the lesson.
 */
import { after } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { isPopupOpen } from "@/Logic/Utils/GameUtils/popups";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { GuideController } from "../GuideController";
import type { Done, GuideTask } from "../GuideTask";
import { FIRST_BOX, toBattlePage, untilFree } from "../lobbySteps";
import { act, click, hideDialogue, remark, report, together } from "../scripting";
import { DisableTouchMask, SkipIfNotScene, WaitLocalMsg, waitFree, waitReward } from "../waits";

const LESSON = 10002;

/** Seconds in which the first box may still unlock. */
const PATIENCE = 8;

/**
 * Speaks through the same message as a real unlocking: -1 isn't slot 0, so the listener in
 * awaitUnlocked ends with "no unlocked".
 */
const giveUp = () => Net.pushLoaclMessage(LOCAL_MESSAGE.RankBoxUnlocked, -1);

function awaitUnlocked(done: Done): void {
  WaitLocalMsg(LOCAL_MESSAGE.RankBoxUnlocked, (slot) => {
    if (slot !== 0) done("no unlocked");
    // Until the pop-up has gone, the player may have opened it.
    else if (isPopupOpen()) waitFree(() => awaitUnlocked(done));
    else done();
  });
  // The listener above must be there first, or an immediate reply would be missed.
  Net.pushLoaclMessage(LOCAL_MESSAGE.CheckRankBoxUnlocked);
  GuideController.Instance?.scheduleOnce(giveUp, PATIENCE);
}

/** Once it can be opened, the first box is. */
export const task: GuideTask = {
  name: "开启宝箱",
  skip: SkipIfNotScene("MainScene"),
  steps: [
    untilFree,
    { unseen: true, onStart: awaitUnlocked },
    toBattlePage,
    {
      desc: "点击宝箱",
      command: together(remark(360), click(FIRST_BOX)),
      onEnd: act(hideDialogue),
    },
    {
      onStart(done) {
        DisableTouchMask();
        const { Succeed } = proto.CommonErrorCode;
        const isOpen = ({ result }: proto.Msg_OpenRankBoxRsp) => {
          // Recorded on the server's word, not on the click, so a refused opening leaves the
          // lesson unlearned.
          if (result === Succeed) Role.Instance.FinishGuide(LESSON);
          return result === Succeed;
        };
        waitReward(Ptl.OpenRankBoxRsp, isOpen, done);
      },
      command: report(`${LESSON}_点击关闭返回主界面`),
      onEnd: act(() => after(0, () => Net.pushLoaclMessage(LOCAL_MESSAGE.RefreshBattleLayerGuide))),
    },
  ],
};
