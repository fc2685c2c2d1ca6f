/*
 * Gathers the help text of a feature from the table and shows it in a pop-up. `showRule` gets
 * title and lines from `getStrings` and opens nothing when the table has no row. For the alliance,
 * today's experience goes in front of the table's lines and the member limits behind them.
 */
import { AllianceDataCacheManager } from "@/Logic/Alliance/AllianceDataCacheManager";
import { HelpTitleName } from "@/Table/enums";
import { tab } from "@/Table/table_gen";
import { openPopup } from "./GameUtils";

const LEVELS_IN_A_LINE = 4;

/** Shows the rules of a feature. */
export const textRule = {
  async showRule(id: HelpTitleName): Promise<void> {
    const rule = textRule.getStrings(id);
    if (!rule) return;
    const pop = await openPopup("prefab/NewAlliance_CommonRulePop");
    pop?.setTitle(rule.title);
    pop?.setView(rule.strings);
  },

  getStrings(id: HelpTitleName): { title: string; strings: string[] } | null {
    const row = tab.Data.HelpTextTableByID.getValue(id);
    if (!row) return null;
    const strings =
      id === HelpTitleName.HelpTitleName_AllianceHelp
        ? [todayExp(), ...row.Content, ...allianceLevels()]
        : [...row.Content];
    return { title: row.Title, strings };
  },
};

function todayExp(): string {
  const contribution = AllianceDataCacheManager.getInstance().allianceInfo?.contributeInfo;
  // Without alliance data both numbers are 0 and the line ends in "0/0".
  const { todayExp = 0, todayExpTopLimit = 0 } = contribution ?? {};
  return `  公会每日经验进度：${todayExp}/${todayExpTopLimit}`;
}

function allianceLevels(): string[] {
  const levels = tab.Data.AllianceLevelTable.map(
    ({ Level, MemberCount }) => `${Level}级 ${MemberCount}人  `,
  );
  const lines: string[] = [];
  // `slice` stops at the end of the list, so ten levels give lines of 4, 4 and 2.
  for (let i = 0; i < levels.length; i += LEVELS_IN_A_LINE) {
    lines.push(`    ${levels.slice(i, i + LEVELS_IN_A_LINE).join("")}`);
  }
  return lines;
}
