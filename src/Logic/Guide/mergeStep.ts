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
import { Occurrence } from "./waits";

/** The fight waits until the player has dragged the tower of one cell onto that of another. */
export function mergeStep(
  source: number,
  target: number,
  text: number,
  { desc, whenMerged }: { desc?: string; whenMerged?: () => void } = {},
): GuideStepRecord {
  const merge = new Occurrence(LOCAL_MESSAGE.CompoundEnemy);
  return {
    ...(desc && { desc }),
    onStart(done) {
      merge.watch();
      showFightTips(false);
      directNow((fight) => {
        pause(fight);
        fight.EnableCompound(true);
        fight.setCompountSrcDstIndex(source, target);
      });
      const [from, to] = [source, target].map((cell) =>
        FightInstance?.getbottomGridBoundingbox(cell),
      );
      if (!from || !to) return done("no board");
      GuideController.Instance?.touchMask.open(from);
      GuideSlide.show(from, to).then(() => done());
    },
    command: either(
      remark(text),
      until((done) => merge.await(done)),
    ),
    onEnd: (done) =>
      merge.await(() => {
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
