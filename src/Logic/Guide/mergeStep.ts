/*
 * Builds a step that halts the directed fight, names the two cells, slides a hint from one to the
 * other and then shows a remark until the merge is through. The fight goes on only in onEnd, after
 * the merge has been confirmed.
 */
import { FightInstance } from "@/Logic/Fight/FightScene";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { GuideController } from "./GuideController";
import { GuideSlide } from "./GuideSlide";
import type { GuideStepRecord } from "./GuideTask";
import {
  directNow,
  either,
  hideDialogue,
  pause,
  remark,
  resume,
  showFightTips,
  until,
} from "./scripting";
import { waitMerged } from "./waits";

/** The fight waits until the player has dragged the tower of one cell onto that of another. */
export function mergeStep(
  source: number,
  target: number,
  text: number,
  { desc, whenMerged }: { desc?: string; whenMerged?: () => void } = {},
): GuideStepRecord {
  const merged = (done: () => void) => waitMerged(source, target, done);
  return {
    ...(desc && { desc }),
    onStart(done) {
      showFightTips(false);
      directNow((fight) => {
        pause(fight);
        fight.EnableCompound(true);
        fight.setCompountSrcDstIndex(source, target);
      });
      const [from, to] = [source, target].map((cell) =>
        FightInstance?.getbottomGridBoundingbox(cell),
      );
      // Without both boxes there is nothing to point at, so the step reports a failure, which ends
      // a series.
      if (!from || !to) return done("no board");
      GuideController.Instance?.touchMask.open(from);
      GuideSlide.show(from, to).then(() => done());
    },
    command: either(remark(text), until(merged)),
    // The command ends with whichever part is done first, so the merge is awaited once more before
    // anything resumes.
    onEnd: (done) =>
      merged(() => {
        Net.pushLoaclMessage(LOCAL_MESSAGE.HideGuideSlide);
        hideDialogue();
        directNow((fight) => {
          fight.setCompountSrcDstIndex(-1, -1);
          resume(fight);
        });
        whenMerged?.();
        done();
      }),
  };
}
