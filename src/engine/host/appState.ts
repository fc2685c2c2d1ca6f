import { events } from "../Dispatcher";

/** The player left the client, perhaps for good: only what listeners do at once is sure to happen. */
export const APP_HIDDEN = "app-hidden";
/** The player is back. */
export const APP_SHOWN = "app-shown";

let hidden = false;

/** For the host to call, as often as it likes. */
export function setAppHidden(value: boolean): void {
  if (value === hidden) return;
  hidden = value;
  events.emit(hidden ? APP_HIDDEN : APP_SHOWN);
}
