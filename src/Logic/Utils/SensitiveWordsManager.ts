import { Json, load, reportError } from "@/engine";
import { ofDevice } from "@/Logic/Common/account";
import { sensitive_tab } from "@/Table/sensitive_tab";
import { SensitiveWithStep } from "./SensitiveWithStep";

/**
 * Players hide words behind signs that no sentence needs. Blanks and punctuation stand between
 * words of honest chat, too, so a word isn't looked for across them.
 */
const HIDING_SIGNS = [..."*_|^#+=\\\u00ad\u200b\u200c\u200d\u2060\ufeff"];

/** Keeps what nobody should read out of names and chat. Until its list is there, all is clean. */
export class SensitiveWordsManager {
  private static readonly current = ofDevice(() => new SensitiveWordsManager());

  static get Instance(): SensitiveWordsManager {
    return SensitiveWordsManager.current();
  }

  private matcher: SensitiveWithStep | null = null;

  async Init(): Promise<void> {
    if (this.matcher) return;
    try {
      const asset = await load(Json, "sensitive_words_gen");
      sensitive_tab.InitData(asset.data);
      asset.decRef();
      const keywords = sensitive_tab.Data.SensitiveWordsTable.map((row) => row.SensitiveWords);
      this.matcher = new SensitiveWithStep({ keywords, step: 3 });
      this.matcher.neglectwords = HIDING_SIGNS;
    } catch (error) {
      reportError(error, "sensitive words");
    }
  }

  /** Whether a text is clean. */
  check(text: string): boolean {
    return this.matcher?.everySync(text) ?? true;
  }

  /** The text as it may be shown. */
  replace(text: string): string {
    return this.matcher?.filterSync(text).text ?? text;
  }
}
