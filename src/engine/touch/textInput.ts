import type { Rect } from "../geometry";
import type { Color } from "../Pen";

/** What an edit box asks of the host's keyboard. */
export interface TextRequest {
  readonly text: string;
  readonly maxLength: number;
  readonly multiline: boolean;
  readonly password: boolean;
  /** The whole text, for the first key to replace it. */
  readonly selected: boolean;
  /** Where the text stands, in the scene's space. */
  readonly box: Rect;
  readonly fontSize: number;
  readonly color: Color;
  /**
   * Returns the text that the box now holds, for the host to show if it differs.
   * Not to be called while an input method is still composing.
   */
  changed(text: string): string;
  /** The return key, in a box of a single line; the box ends the editing by itself. */
  returned(): void;
  /** The host ended the editing. */
  closed(): void;
}

/** Returns what ends the editing from the client's side. */
type TextInput = (request: TextRequest) => () => void;

let input: TextInput = () => () => {};

/** The view opens the host's own input; a test types by itself. */
export function useTextInput(other: TextInput): void {
  input = other;
}

export const openTextInput: TextInput = (request) => input(request);
