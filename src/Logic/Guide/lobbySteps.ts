import { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import type { GuideStepRecord } from "./GuideTask";
import { click } from "./scripting";
import { SkipCommand, WaitLocalMsg, waitFree } from "./waits";

/* What the lessons about the lobby's features have in common. */

/** Whatever opens with the lobby comes first. */
export const untilFree: GuideStepRecord = { unseen: true, onStart: (done) => waitFree(done) };

/** Unless the player is there: then what the lesson is about comes to the front. */
const toPage = (page: NodeLayerName, tab: string, arriveAgain = () => {}): GuideStepRecord => ({
  onStart(done) {
    WaitLocalMsg(LOCAL_MESSAGE.MainScenePage, (current) => {
      if (current === page) {
        SkipCommand(this);
        arriveAgain();
      }
      done();
    });
    Net.pushLoaclMessage(LOCAL_MESSAGE.CheckMainScenePage);
  },
  command: click(tab),
});

export const toBattlePage = toPage(NodeLayerName.BattleLayer, "toggleBattle");
export const toDeckPage = toPage(NodeLayerName.DeckLayer, "toggleDeck", () =>
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ResetDeckLayer),
);

/** Of the boxes that fights bring. */
export const FIRST_BOX = "timeboxsnode0/emptynode/background";
