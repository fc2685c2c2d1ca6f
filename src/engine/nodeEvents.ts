import type { Touch } from "./touch/Touch";
import type { EditBox } from "./widget/EditBox";
import type { PageView } from "./widget/PageView";
import type { ScrollView } from "./widget/ScrollView";

type TouchEvents = {
  "touch-start": [touch: Touch];
  "touch-move": [touch: Touch];
  /** The finger left the screen inside the node. */
  "touch-end": [touch: Touch];
  /** It left outside, or something else took the touch over. */
  "touch-cancel": [touch: Touch];
};

/** The same touches, heard on their way down to the node that was touched, itself included. */
type CapturedTouchEvents = { [K in keyof TouchEvents as `capture:${K}`]: TouchEvents[K] };

export type TouchEvent = keyof TouchEvents;

/** A node that hears any of these takes the touches on it. */
export const TOUCH_EVENTS: readonly (keyof NodeEvents)[] = [
  "touch-start",
  "touch-move",
  "touch-end",
  "touch-cancel",
  "capture:touch-start",
  "capture:touch-move",
  "capture:touch-end",
  "capture:touch-cancel",
];

/** The events of a single node and what each brings. */
export interface NodeEvents extends TouchEvents, CapturedTouchEvents {
  /** Follows `touch-end` or `touch-cancel`, even where another node stopped that. */
  "touch-over": [touch: Touch];
  moved: [];
  /** Size or anchor. */
  resized: [];
  /** The player writes into an edit box. */
  "editing-began": [box: EditBox];
  "editing-changed": [box: EditBox];
  /** The return key; `editing-ended` follows. */
  "editing-returned": [box: EditBox];
  "editing-ended": [box: EditBox];
  /** The player drags it. */
  "scroll-began": [view: ScrollView];
  /** The content moved, whatever moved it. */
  scrolling: [view: ScrollView];
  "scroll-ended": [view: ScrollView];
  "page-turned": [view: PageView];
}
