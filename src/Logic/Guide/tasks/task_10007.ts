import type { Node } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import type { GuideTask } from "../GuideTask";
import { toDeckPage } from "../lobbySteps";
import { act, allowPaging, click, hideDialogue, remark, say, together } from "../scripting";
import { SkipIfNotScene, WaitLocalMsg, WaitPopLayer, waitFree } from "../waits";

const LESSON = 10007;

/** All cards that can be levelled up answer; the first one counts. */
function askForCard(answer: (card: Node) => void): void {
  WaitLocalMsg(LOCAL_MESSAGE.CanCardLvUp, answer);
  Net.pushLoaclMessage(LOCAL_MESSAGE.CheckCardLvUp);
}

/** Once a card can be levelled up, and the player comes to the deck. */
export const task: GuideTask = {
  name: "升级卡牌引导",
  skip: SkipIfNotScene("MainScene"),
  whenOver: () => allowPaging(true),
  steps: [
    {
      desc: "检测卡牌是否可升级",
      unseen: true,
      onStart: (done) => askForCard(() => done()),
    },
    {
      unseen: true,
      onStart: (done) =>
        WaitLocalMsg(LOCAL_MESSAGE.LocalMsg_ResetDeckLayer, () => waitFree(() => done())),
    },
    // The player may have gone on to another page by then.
    toDeckPage,
    { desc: "升级说明引导", onStart: act(() => allowPaging(false)), command: say(370) },
    {
      desc: "点击可升级英雄",
      onStart(done) {
        let target: Node | undefined;
        askForCard((card) => {
          target ??= card;
        });
        // The copies or the gold for it may be gone.
        if (!target) return done("No Card Can LvUp");
        target.name = "CardLvUpTarget";
        done();
      },
      command: together(remark(371), click("CardLvUpTarget")),
      onEnd: act(hideDialogue),
    },
    {
      desc: "点击升级",
      onStart: (done) => WaitPopLayer("prefab_CardDetail", done),
      command: together(remark(372), click("btn_uplv")),
      onEnd: act(() => {
        hideDialogue();
        Role.Instance.FinishGuide(LESSON);
      }),
    },
    { desc: "点击任意位置关闭引导", delayTime: 0.5, command: say(706) },
  ],
};
