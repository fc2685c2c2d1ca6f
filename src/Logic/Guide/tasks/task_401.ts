/*
 * Asks the player for a name, once the lobby is free, and ends when the naming window closes.
 */
import { openPopup } from "@/Logic/Utils/GameUtils";
import type { GuideTask } from "../GuideTask";
import { untilFree } from "../lobbySteps";
import { say } from "../scripting";
import { DisableTouchMask, WaitEnterScene, waitClosed } from "../waits";

export const task: GuideTask = {
  name: "起名字",
  steps: [
    { onStart: (done) => WaitEnterScene("MainScene", done) },
    untilFree,
    { desc: "对话", command: say(420) },
    {
      desc: "起名",
      onStart(done) {
        // Watches for the closing before the window opens; if none opens, done gets a reason
        // instead.
        waitClosed(["prefab_changeName"], () => done());
        DisableTouchMask();
        openPopup("prefab/changeName").then((popup) => {
          if (popup) popup.hideCloseBtn();
          else done("no changeName");
        });
      },
    },
  ],
};
