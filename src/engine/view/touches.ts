import type { Vec2 } from "../geometry";
import { screen } from "../screen";
import { touchCancel, touchEnd, touchMove, touchStart } from "../touch/dispatch";
import { endTap, isStrayTap } from "../touch/doubleTap";
import { turnWheel } from "../touch/wheel";

/** Hands fingers and the mouse to the client, wherever on the page they are. */
export function listenToTouches(canvas: HTMLCanvasElement): void {
  /** Without these, a mouse that merely passes by would count. */
  const down = new Set<number>();

  const scale = () => screen.width / canvas.getBoundingClientRect().width;
  const pointOf = ({ clientX, clientY }: MouseEvent): Vec2 => {
    const { left, bottom } = canvas.getBoundingClientRect();
    return { x: (clientX - left) * scale(), y: (bottom - clientY) * scale() };
  };
  const tell = (touch: typeof touchStart, event: PointerEvent) => {
    const { x, y } = pointOf(event);
    touch(event.pointerId, x, y);
  };
  const cancel = (pointerId: number) => {
    if (down.delete(pointerId)) touchCancel(pointerId);
  };

  // The browser's own gestures would take fingers away to scroll or zoom.
  document.body.style.touchAction = "none";
  addEventListener("pointerdown", (event) => {
    if (event.button !== 0) return;
    // Else the browser goes on to select things, or takes the focus away from an input.
    event.preventDefault();
    if (isStrayTap(pointOf(event), event.timeStamp / 1000)) return;
    down.add(event.pointerId);
    tell(touchStart, event);
  });
  addEventListener("pointermove", (event) => {
    if (down.has(event.pointerId)) tell(touchMove, event);
  });
  addEventListener("pointerup", (event) => {
    if (!down.delete(event.pointerId)) return;
    tell(touchEnd, event);
    endTap(pointOf(event));
  });
  addEventListener("pointercancel", (event) => cancel(event.pointerId));
  document.documentElement.addEventListener("pointerleave", (event) => cancel(event.pointerId));
  addEventListener("blur", () => [...down].forEach(cancel));
  addEventListener("wheel", (event) => turnWheel(pointOf(event), event.deltaY * scale()));
  addEventListener("contextmenu", (event) => event.preventDefault());
}
