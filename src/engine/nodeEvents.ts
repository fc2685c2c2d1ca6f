import type { Touch } from "./touch/Touch";
import type { ScrollView } from "./widget/ScrollView";

type TouchEvents = {
  "touch-start": [touch: Touch];
  "touch-move": [touch: Touch];
  /** The touch left the screen inside the node. */
  "touch-end": [touch: Touch];
  /** It left outside, or something else took it over. */
  "touch-cancel": [touch: Touch];
};

/** The same touches, heard on their way down to the node that was touched. */
type CapturedTouchEvents = { [K in keyof TouchEvents as `capture:${K}`]: TouchEvents[K] };

/** The events of a single node and what each brings. */
export interface NodeEvents extends TouchEvents, CapturedTouchEvents {
  moved: [];
  /** Size or anchor. */
  resized: [];
  "scroll-began": [view: ScrollView];
  scrolling: [view: ScrollView];
  "scroll-ended": [view: ScrollView];
}
