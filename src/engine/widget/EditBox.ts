import { runningScene } from "../scenes";
import { openTextInput } from "../touch/textInput";
import { InputBlocker } from "./InputBlocker";
import type { Label } from "./Label";

/**
 * Takes a text from the player: a tap opens the host's keyboard, any touch outside closes it.
 * Its node tells of it by the `editing-...` events, never of a text set by code.
 */
export class EditBox extends InputBlocker {
  label!: Label;
  /** Shows while the box is empty. */
  placeholder?: Label;
  /** What the player writes beyond it is dropped. */
  maxLength = 1000;
  multiline = false;
  password = false;
  /** What stands there is a proposal: writing replaces it. */
  replaces = false;

  private _text = "";
  private stopEditing: (() => void) | null = null;

  get text(): string {
    return this._text;
  }
  set text(text: string) {
    this._text = text;
    this.show();
  }

  override _arrange(): void {
    this.show();
  }

  override onEnable(): void {
    this.node.on("touch-end", this.begin, this);
  }

  override onDisable(): void {
    this.node.offOwner(this);
    this.closeKeyboard();
  }

  private begin(): void {
    this.node.emit("editing-began", this);
    const scene = runningScene();
    const close = openTextInput({
      text: this._text,
      maxLength: this.maxLength,
      multiline: this.multiline,
      password: this.password,
      selected: this.replaces,
      box: this.label.node.worldBox(),
      fontSize: this.label.style.fontSize,
      color: this.label.node.color,
      changed: (text) => this.take(text),
      returned: () => {
        this.node.emit("editing-returned", this);
        this.end();
      },
      closed: () => this.end(),
    });
    this.stopEditing = () => {
      scene?.off("capture:touch-start", this.end, this);
      close();
    };
    scene?.on("capture:touch-start", this.end, this);
    this.show();
  }

  /** Whole characters only: half an emoji is none. */
  private take(text: string): string {
    this.text = [...text].slice(0, this.maxLength).join("");
    this.node.emit("editing-changed", this);
    return this._text;
  }

  private end(): void {
    if (!this.stopEditing) return;
    this.closeKeyboard();
    this.node.emit("editing-ended", this);
  }

  private closeKeyboard(): void {
    const stop = this.stopEditing;
    this.stopEditing = null;
    stop?.();
    this.show();
  }

  private show(): void {
    const { label, placeholder } = this;
    // A layout may set the text before it has made the label.
    if (!label) return;
    label.text = this.password ? "•".repeat([...this._text].length) : this._text;
    // The host shows what is being written.
    label.node.active = !this.stopEditing;
    if (placeholder) placeholder.node.active = this._text === "";
  }
}
