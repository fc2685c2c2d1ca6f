import { runningScene } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { GetPopLayer } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { GuideStep, THIRD_FIGHT_LESSON } from "../GuideConfig.rules";
import type { GuideTask } from "../GuideTask";
import {
  act,
  click,
  clickFreely,
  either,
  hideDialogue,
  remark,
  together,
  until,
} from "../scripting";
import {
  DisableTouchMask,
  EnableTouchMask,
  SkipCommand,
  SkipIfNotScene,
  WaitEnterScene,
  WaitLocalMsg,
  waitReward,
} from "../waits";

/** Closes the season road; by its path, since the reward's screen has such a button, too. */
const CLOSE = "prefab_PointsReward/btn_closed";

/** A curious player is there before the lesson. */
const isOnTheRoad = () => GetPopLayer("prefab/PointsReward") !== null;
const whenOnTheRoad = (done: () => void) =>
  WaitLocalMsg(LOCAL_MESSAGE.OpenSeasonPageLayer, () => done());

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
      onStart(done) {
        if (isOnTheRoad()) SkipCommand(this);
        WaitEnterScene("MainScene", done);
      },
      command: either(together(remark(700), click("starsbg")), until(whenOnTheRoad)),
      onEnd: act(hideDialogue),
    },
    {
      onStart(done) {
        EnableTouchMask();
        if (isOnTheRoad()) done();
        else whenOnTheRoad(done);
      },
      command: click("node_guide"),
      onEnd: act(record),
    },
    {
      desc: "点击领取拉克",
      onStart(done) {
        DisableTouchMask();
        const { Succeed } = proto.Msg_GetRankScoreRewardRsp.ErrorCode;
        waitReward(Ptl.GetRankScoreRewardRsp, ({ result }) => result === Succeed, done);
      },
      onEnd: act(record),
    },
    {
      desc: "点击竞技场关闭按钮",
      onStart(done) {
        const isClosed = !runningScene()?.find(CLOSE, true);
        if (isClosed) SkipCommand(this);
        done();
      },
      // More rewards may wait.
      command: clickFreely(CLOSE),
    },
  ],
};
