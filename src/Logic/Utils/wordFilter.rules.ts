import { SensitiveWithStep } from "./SensitiveWithStep.rules";

/**
 * Players hide words behind signs that no sentence needs. Blanks and punctuation stand between
 * words of honest chat, too, so a word isn't looked for across them.
 */
const HIDING_SIGNS = [..."*_|^#+=\\\u00ad\u200b\u200c\u200d\u2060\ufeff"];

/** Finds words that nobody should read: client and server ask the same. */
export function wordFilter(keywords: readonly string[]): SensitiveWithStep {
  const filter = new SensitiveWithStep({ keywords, step: 3 });
  filter.neglectwords = HIDING_SIGNS;
  return filter;
}
