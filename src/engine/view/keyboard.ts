import { screen } from "../screen";
import { type TextRequest, useTextInput } from "../touch/textInput";
import { FONTS } from "./fonts";

/** Whether a keyboard on the screen takes room, as far as a page can tell. */
export const isKeyboardOpen = (): boolean =>
  document.activeElement?.matches("input, textarea") === true &&
  matchMedia("(pointer: coarse)").matches;

/** Lets the player write: lays an input of the browser's own over the text on the canvas. */
export function offerKeyboard(canvas: HTMLCanvasElement): void {
  useTextInput((request) => {
    const input = document.createElement(request.multiline ? "textarea" : "input");
    if (input instanceof HTMLInputElement && request.password) input.type = "password";
    input.value = request.text;
    placeOver(canvas, input, request);

    let known = request.text;
    const take = () => {
      if (input.value === known) return;
      known = request.changed(input.value);
      if (known !== input.value) input.value = known;
    };
    input.addEventListener("input", (event) => {
      if (!(event as InputEvent).isComposing) take();
    });
    input.addEventListener("compositionend", take);
    const close = () => request.closed();
    input.addEventListener("blur", close);
    input.addEventListener("keydown", (event) => {
      const { key, isComposing, keyCode } = event as KeyboardEvent;
      // 229: some browsers end the composing before they tell of the key that ended it.
      if (isComposing || keyCode === 229) return;
      if (key === "Escape") input.blur();
      if (key === "Enter" && !request.multiline) request.returned();
    });
    // Touches on the text move the cursor, and reach nothing beneath.
    input.addEventListener("pointerdown", (event) => event.stopPropagation());

    document.body.append(input);
    input.focus();
    if (request.selected) input.select();
    return () => {
      input.removeEventListener("blur", close);
      // What is still being composed counts as written.
      take();
      // Firefox doesn't tell of a focus that goes with its element.
      input.blur();
      input.remove();
    };
  });
}

function placeOver(canvas: HTMLCanvasElement, input: HTMLElement, request: TextRequest): void {
  const { left, bottom, width } = canvas.getBoundingClientRect();
  // Not `scrollY`: browsers differ in what it counts while a keyboard is open.
  const { top } = document.body.getBoundingClientRect();
  const scale = width / screen.width;
  const { box, fontSize, color } = request;
  Object.assign(input.style, {
    position: "absolute",
    left: `${left + box.x * scale}px`,
    top: `${bottom - top - (box.y + box.height) * scale}px`,
    width: `${box.width * scale}px`,
    height: `${box.height * scale}px`,
    font: `${fontSize * scale}px ${FONTS}`,
    color,
    boxSizing: "border-box",
    padding: "0",
    border: "none",
    outline: "none",
    background: "transparent",
    resize: "none",
  });
}
