/*
 * Ends the running scene, then empties the listeners, queues and caches that the engine's modules
 * share between tests.
 */
import { useClock } from "./clock";
import { events } from "./Dispatcher";
import { forgetDrawing } from "./frame";
import { setAppHidden } from "./host/appState";
import { useHttp } from "./host/http";
import { forgetStore } from "./host/storage";
import { forgetPreloading } from "./resource/preload";
import { forgetResources, useWidgetLoader } from "./resource/resources";
import { endScenes } from "./scenes";
import { DESIGN_SIZE, fitScreen } from "./screen";

/** Everything as after a start, for tests. */
export function resetEngine(): void {
  useClock();
  useHttp();
  // Goes before the clearing below: destroy hooks run in here, and what they still listen to or
  // load is then forgotten too.
  endScenes();
  events.clear();
  forgetDrawing();
  forgetPreloading();
  forgetResources();
  useWidgetLoader();
  forgetStore();
  setAppHidden(false);
  fitScreen(DESIGN_SIZE.width, DESIGN_SIZE.height);
}
