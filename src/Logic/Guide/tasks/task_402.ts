/*
 * Points at the reward for the training, waits until it has been taken, and then has the battle
 * page refresh its guide.
 */
import { after, runningScene } from "@/engine";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import type { GuideTask } from "../GuideTask";
import { act, clickFreely } from "../scripting";
import { DisableTouchMask, failWithLine, WaitLocalMsg } from "../waits";

export const task: GuideTask = {
  name: "领取训练奖励",
  condition: () => runningScene()?.name === "MainScene",
  steps: [
    {
      desc: "点击领取奖励",
      onStart: act(() => Net.pushLoaclMessage(LOCAL_MESSAGE.EnablePageViewTouch, true)),
      command: clickFreely("btnGuideReward"),
    },
    {
      onStart(done) {
        DisableTouchMask();
        // The click alone doesn't end the task, this message does; failWithLine holds the same
        // done as another way out.
        WaitLocalMsg(LOCAL_MESSAGE.TakeGuideReward, () => done());
        failWithLine(done);
      },
      onEnd: act(() => after(0, () => Net.pushLoaclMessage(LOCAL_MESSAGE.RefreshBattleLayerGuide))),
    },
  ],
};
