/*
 * Walks the player through putting a new hero into the deck: open the deck page, pick the hero,
 * press use, pick the one to replace. The lesson is recorded right after that replacement, so the
 * two closing steps, back to the battle page and on to the fight button, no longer matter for it.
 */
import { Role } from "@/Logic/Common/account/Role";
import { Command } from "../Command";
import type { GuideTask } from "../GuideTask";
import { untilFree } from "../lobbySteps";
import { act, allowPaging, click, hideDialogue, remark, together } from "../scripting";
import { DisableTouchMask, SkipIfNotScene, WaitPopLayer } from "../waits";

const LESSON = 10004;

/** The deck's own cards, the lord, and one to choose. */
const ENOUGH = 6;

const isElsewhere = SkipIfNotScene("MainScene");

/** A new hero takes the place of another one. */
export const task: GuideTask = {
  name: "上阵",
  finish: false,
  // Five items skip the lesson, six let it run; outside the main scene the items aren't even
  // looked at.
  skip: () => isElsewhere() || Role.Instance.RoleData.items.length < ENOUGH,
  // Gives back the paging that the second step takes away, as no step does so itself.
  whenOver: () => allowPaging(true),
  steps: [
    untilFree,
    {
      desc: "点击英雄界面入口",
      onStart: act(() => allowPaging(false)),
      delayTime: 0.2,
      command: together(remark(701), click("toggleDeck")),
      onEnd: act(hideDialogue),
    },
    {
      desc: "点击拉克头像",
      command: together(remark(702), click("ChangeTeamGuideSrc")),
      onEnd: act(hideDialogue),
    },
    {
      desc: "点击使用按钮",
      onStart: (done) => WaitPopLayer("prefab_CardDetail", done),
      command: together(remark(703), click("btn_use")),
      onEnd: act(hideDialogue),
    },
    {
      desc: "点击替换艾比",
      command: click("ChangeTeamGuideDst"),
      onEnd: act(() => Role.Instance.FinishGuide(LESSON)),
    },
    {
      command: together(remark(705), click("toggleBattle")),
      onEnd: act(hideDialogue),
    },
    {
      desc: "点击战斗界面入口",
      onStart: act(DisableTouchMask),
      command: together(remark(707), { cmd: Command.ClickAppearFinger, args: "btnFight" }),
      onEnd: act(hideDialogue),
    },
  ],
};
