import { runningScene } from "@/engine";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { closePopups } from "./lobby";
import { run } from "./stage";

/** Closes what the lobby opens by itself, one after the other, until nothing more comes. */
export async function closeNews(): Promise<void> {
  for (let quiet = 0; quiet < 3; quiet++) {
    await run(2);
    if (runningScene()?.getBelow(PopLayer)) quiet = -1;
    closePopups();
  }
}
