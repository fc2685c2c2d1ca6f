import { Json, load, reportError } from "@/engine";
import { ofDevice } from "@/Logic/Common/account/account";
import { sensitive_tab } from "@/Table/sensitive_tab";
import type { SensitiveWithStep } from "./SensitiveWithStep.rules";
import { wordFilter } from "./wordFilter.rules";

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
      this.matcher = wordFilter(keywords);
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
