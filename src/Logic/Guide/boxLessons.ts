import { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import type { GuideStepRecord } from "./GuideTask";
import { click } from "./scripting";
import { SkipCommand, WaitLocalMsg } from "./waits";

/* What the lessons about the boxes of fights have in common. */

export const FIRST_BOX = "timeboxsnode0/emptynode/background";

/** The boxes are there; the player may be elsewhere. */
export const toBattlePage: GuideStepRecord = {
  onStart(done) {
    WaitLocalMsg(LOCAL_MESSAGE.MainScenePage, (page) => {
      if (page === NodeLayerName.BattleLayer) SkipCommand(this);
      done();
    });
    Net.pushLoaclMessage(LOCAL_MESSAGE.CheckMainScenePage);
  },
  command: click("toggleBattle"),
};
