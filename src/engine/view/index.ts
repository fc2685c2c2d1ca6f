import { usePictureOpener } from "../resource/resources";
import { startAudio } from "./audio";
import { useBrowser } from "./browserHost";
import { openCanvas } from "./canvas";
import { runFrames } from "./loop";
import { openPictureFile } from "./pictureFiles";

/** Shows the client on the page: from now on frames are stepped and drawn. */
export async function startView(): Promise<void> {
  useBrowser();
  usePictureOpener(openPictureFile);
  startAudio();
  await openCanvas();
  runFrames();
}
