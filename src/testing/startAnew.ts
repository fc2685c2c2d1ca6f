import { resetEngine } from "@/engine/reset";
import { endScenes } from "@/engine/scenes";
import { forgetEverything } from "@/Logic/Common/account/account";
import { startFile } from "./eachFile";

/** The client as after a start, on another device. */
export function startAnew(): void {
  // Screens end while what they read is still there.
  endScenes();
  forgetEverything();
  resetEngine();
  startFile();
}
