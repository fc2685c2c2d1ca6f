import { showMainScene } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { ignoreHaste } from "./ignoreHaste";

/** Two haven't held out long enough to get anything. */
export class PvEFightEndFail extends PopLayer {
  override notCloseWhenClickEmpty = 1;

  override onLoad(): void {
    ignoreHaste(this);
  }

  onCloseClick(): void {
    showMainScene();
  }
}
