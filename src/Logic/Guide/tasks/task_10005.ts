import { Role } from "@/Logic/Common/account/Role";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { GuideStep } from "../GuideConfig.rules";
import type { GuideTask } from "../GuideTask";
import { act, clickFreely } from "../scripting";
import { SkipIfNotScene } from "../waits";

const allowTurning = (on: boolean) => Net.pushLoaclMessage(LOCAL_MESSAGE.EnablePageViewTouch, on);
const isElsewhere = SkipIfNotScene("MainScene");

/** Points at the next lesson, which the player may leave for later. */
export const task: GuideTask = {
  name: "非强制引导训练",
  finish: false,
  // From the second fight on its button is gone.
  skip: () => Role.Instance.RoleData.guideTrunk >= GuideStep.Fight_2 || isElsewhere(),
  steps: [
    {
      onStart: act(() => allowTurning(true)),
      command: clickFreely("btnGuideFight"),
      onEnd: act(() => allowTurning(false)),
    },
  ],
};
