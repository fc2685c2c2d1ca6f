/* What both client and server ask of a player's name. */

export const LONGEST_NAME = 7;

/** What a name may be made of: Chinese characters, letters and digits. */
export function isChEngNumber(text: string): boolean {
  return /^[\u4e00-\u9fa5A-Za-z0-9]+$/.test(text);
}
