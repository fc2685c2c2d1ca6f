import { runningScene } from "@/engine";
import { run, tap } from "./stage";

/** From a fight's result back to where it began. */
export async function leaveFight(): Promise<void> {
  for (const button of ["btn_exit_uplv", "btn_yes"]) {
    // How long the end of a fight takes depends on what still stands on the board.
    for (let seconds = 0; seconds < 30 && !runningScene()?.find(button, true); seconds++)
      await run(1);
    await run(1.5);
    tap(button);
  }
}
