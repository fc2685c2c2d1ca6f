import { after, Button, isValid } from "@/engine";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import type { FightScene } from "../FightScene";

/** Seconds that a video has at least. */
const SHORTEST = 4;

/** Where the host records: the video can be shared from the fight's result. */
export const recording = {
  onClickBeginRecoredVideo(this: FightScene): void {
    const stop = this.endRecoredVideo.get(Button);
    this.beginRecoredVideo.active = false;
    this.endRecoredVideo.active = true;
    SdkManager.Instance.BeginRecoreVideo();
    this.recoredFightingTime = 0;
    if (!stop) return;
    stop.interactable = false;
    // A new board ends the scene's own timers.
    after(SHORTEST, () => {
      if (isValid(this)) stop.interactable = true;
    });
  },

  onClickEndRecoredVideo(this: FightScene): void {
    this.endRecoredVideo.active = false;
    this.stopRecording();
  },

  stopRecording(this: FightScene): void {
    SdkManager.Instance.StopRecoreVideo();
  },
};
