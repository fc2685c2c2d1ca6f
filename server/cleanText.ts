/** They would fill a channel with one line. */
const BREAKS = /[\t\n\v\f\r\x85\u2028\u2029]+/g;
/** What turns the text around it, or isn't seen: control and format characters, blank letters. */
const UNSEEN = /[\p{Cc}\p{Cf}\p{Cs}\u115f\u1160\u3164\uffa0]/gu;
/** No script needs more marks on a letter: piled up, they cover the lines around. */
const PILES = /(\p{M}{3})\p{M}+/gu;

/** What players write, as others may be shown it. */
export const cleanText = (text: string): string =>
  text.replace(BREAKS, " ").replace(UNSEEN, "").replace(PILES, "$1");

/** All texts of a message, however deep. */
export function cleanTexts(message: object): void {
  for (const [name, value] of message instanceof Map ? message : Object.entries(message))
    if (typeof value === "string") {
      if (message instanceof Map) message.set(name, cleanText(value));
      else Reflect.set(message, name, cleanText(value));
    } else if (typeof value === "object" && value !== null && !(value instanceof Uint8Array))
      cleanTexts(value);
}
