/*
 * Introduces talents and has the player spend a first point. From the deck page a click opens the
 * talent window, two texts with frames explain the team and the level, and a last click goes to a
 * talent. Scrolling is locked before that click and given back when the task is over.
 */
import { Role } from "@/Logic/Common/account/Role";
import { checkSeasonLevel } from "@/Logic/Common/CommonInterface/gates";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { Command } from "../Command";
import type { CommandRecord, GuideTask } from "../GuideTask";
import { toDeckPage, untilFree } from "../lobbySteps";
import { act, click, frame, hideDialogue, hideFrames, say, together } from "../scripting";
import { SkipIfNotScene, WaitPopLayer } from "../waits";

/**
 * Used the other way round here: the condition needs the main scene, so it negates this skip.
 */
const isElsewhere = SkipIfNotScene("MainScene");

const allowScrolling = (on: boolean) =>
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_EnableTalentScroll, on);

/** Stays while the next text comes. */
const explain = (id: number): CommandRecord => ({
  cmd: Command.Dialogue,
  args: { id, autoHide: false },
});

/** The first point goes into a talent. */
export const task: GuideTask = {
  name: "天赋引导",
  // Before the first grade there are no talents.
  condition: () => !isElsewhere() && Role.Instance.RoleData.level >= 2 && checkSeasonLevel(1),
  // The only place that unlocks scrolling again, so it must run however the task ends.
  whenOver: () => allowScrolling(true),
  steps: [
    untilFree,
    toDeckPage,
    { desc: "对话", command: say(600) },
    {
      desc: "点击天赋入口",
      command: click("btn_learn_skill"),
      // Holds the step open until the talent window is there, so that no text or frame comes
      // before it.
      onEnd: (done) => WaitPopLayer("prefab_Talent", done),
    },
    {
      desc: "卡组说明",
      delayTime: 0.5,
      command: together(explain(601), frame("guideTeam")),
      onEnd: act(hideFrames),
    },
    {
      desc: "等级说明",
      command: together(say(602), frame("guideExp")),
      onEnd: act(() => {
        hideFrames();
        // From here the list stands still, and the talent cell can't move away from under the
        // finger.
        allowScrolling(false);
      }),
    },
    {
      desc: "点击天赋加点",
      delayTime: 0.2,
      command: together(
        { cmd: Command.DialogueNonmodal, args: { id: 603, autoHide: false } },
        click("Node02/TalentCell/bt_click"),
      ),
      onEnd: act(hideDialogue),
    },
  ],
};
