/*
 * Hands the browser's services to the engine; the language additions are imported first, so that
 * the modules after them find the methods in place.
 */
import "./language";

export { offerRestart } from "./offerRestart";

import { usePictureOpener } from "../resource/resources";
import { startAudio } from "./audio";
import { useBrowser } from "./browserHost";
import { openCanvas } from "./canvas";
import { offerKeyboard } from "./keyboard";
import { runFrames } from "./loop";
import { openPictureFile } from "./pictureFiles";
import { listenToTouches } from "./touches";

/** Gives the client the browser: its page, fingers, keyboard, speakers and services. */
export async function startView(): Promise<void> {
  useBrowser();
  startAudio();
  usePictureOpener(openPictureFile);
  // Touches and keyboard need the finished canvas; if opening it fails, nothing below runs.
  const canvas = await openCanvas();
  listenToTouches(canvas);
  offerKeyboard(canvas);
  runFrames();
}
