import { runningScene } from "@/engine";
import { Role } from "@/Logic/Common/Role";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { GuideStep, THIRD_FIGHT_LESSON } from "../GuideConfig";
import type { GuideTask } from "../GuideTask";
import { act, click, hideDialogue, remark, together } from "../scripting";
import {
  DisableTouchMask,
  EnableTouchMask,
  SkipCommand,
  SkipIfNotScene,
  WaitEnterScene,
  WaitLocalMsg,
  waitAnswer,
  waitClosed,
} from "../waits";

/** What shows a reward: one, or several. */
const reveals = ["prefab_GetOneItem", "prefab_PullCardResult"];

function record(): void {
  Role.Instance.FinishGuide(GuideStep.GuideTrunkDone);
  Role.Instance.FinishGuide(THIRD_FIGHT_LESSON);
}

/** The first reward on the season's road. With it the player is no newcomer any more. */
export const task: GuideTask = {
  name: "领取赛季奖励",
  finish: false,
  skip: SkipIfNotScene("MainScene"),
  steps: [
    {
      desc: "点击竞技场等级按钮",
      onStart: (done) => WaitEnterScene("MainScene", done),
      command: together(remark(700), click("starsbg")),
      onEnd: act(hideDialogue),
    },
    {
      onStart(done) {
        EnableTouchMask();
        WaitLocalMsg(LOCAL_MESSAGE.OpenSeasonPageLayer, () => done());
      },
      command: click("node_guide"),
      onEnd: act(record),
    },
    {
      desc: "点击领取拉克",
      onStart(done) {
        DisableTouchMask();
        waitAnswer(Ptl.GetRankScoreRewardRsp, ({ result }) => {
          if (result === proto.Msg_GetRankScoreRewardRsp.ErrorCode.Succeed)
            waitClosed(reveals, () => done());
          else done();
        });
        // With a connection both the request and the record may be lost.
        WaitLocalMsg(LOCAL_MESSAGE.LocalMsg_Reconnect, () => done());
      },
      onEnd: act(record),
    },
    {
      desc: "点击竞技场关闭按钮",
      onStart(done) {
        const isClosed = !runningScene()?.find("btn_closed", true);
        if (isClosed) SkipCommand(this);
        done();
      },
      command: click("btn_closed"),
    },
  ],
};
