/*
 * Checks the rule texts that `getStrings` puts together and the pop-up that `showRule` opens with
 * them. The client is prepared once for all tests, so changes to the shared alliance data and to
 * the help table last from one test to the next.
 */
import { beforeAll, expect, test } from "vitest";
import { runningScene } from "@/engine";
import { AllianceDataCacheManager } from "@/Logic/Alliance/AllianceDataCacheManager";
import { proto } from "@/Protocol/client_protocol";
import { HelpTitleName } from "@/Table/enums";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { emptyScene, run, textOf } from "@/testing/stage";
import { textRule } from "./TextRule";

beforeAll(prepareClient);

const { HelpTitleName_AllianceHelp } = HelpTitleName;

test("the alliance's rules tell today's experience and how many members each level may have", () => {
  const contributeInfo = new proto.AllianceContributeInfo({ todayExp: 120, todayExpTopLimit: 300 });
  AllianceDataCacheManager.getInstance().allianceInfo = new proto.AllianceInfo({ contributeInfo });
  const lines = textRule.getStrings(HelpTitleName_AllianceHelp)!.strings;
  expect(lines[0]).toBe("  公会每日经验进度：120/300");
  // Ten levels, four to a line, leave two for the last.
  expect(lines.slice(-3)).toEqual([
    "    1级 12人  2级 14人  3级 16人  4级 18人  ",
    "    5级 20人  6级 22人  7级 24人  8级 26人  ",
    "    9级 28人  10级 30人  ",
  ]);
});

test("a feature's rules open in a pop-up, in place of those before; without any, nothing opens", async () => {
  emptyScene();
  await textRule.showRule(HelpTitleName_AllianceHelp);
  await textRule.showRule(HelpTitleName_AllianceHelp);
  const { title, strings } = textRule.getStrings(HelpTitleName_AllianceHelp)!;
  await run();
  // White space is dropped on both sides, so that only the words and their order count.
  const shown = textOf("prefab_NewAlliance_CommonRulePop").replaceAll(/\s/g, "");
  expect(shown).toBe([title, ...strings].join("").replaceAll(/\s/g, ""));

  emptyScene();
  // The row isn't put back, so this has to stay behind whatever needs it.
  tab.Data.HelpTextTableByID.remove(HelpTitleName_AllianceHelp);
  await textRule.showRule(HelpTitleName_AllianceHelp);
  expect(runningScene()?.children).toEqual([]);
});
