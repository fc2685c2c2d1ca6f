/** The words that names and chat must not hold: `sensitive_tab.Data.SensitiveWordsTable`. */
export * as sensitive_tab from "./sensitiveWords";
