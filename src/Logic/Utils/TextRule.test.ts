import { beforeAll, expect, test } from "vitest";
import { prefab } from "@/engine";
import { AllianceDataCacheManager } from "@/Logic/Alliance/AllianceDataCacheManager";
import { NewAlliance_CommonRulePop } from "@/Logic/Alliance/NewAlliance_CommonRulePop";
import { proto } from "@/Protocol/client_protocol";
import { HelpTitleName } from "@/Table/enums";
import { tab } from "@/Table/table_gen";
import { addPrefab, prepareClient } from "@/testing/client";
import { emptyScene } from "@/testing/stage";
import { textRule } from "./TextRule";

beforeAll(prepareClient);

const { HelpTitleName_AllianceHelp } = HelpTitleName;

class RulePop extends NewAlliance_CommonRulePop {
  static readonly shown: unknown[] = [];

  override setTitle(title: string): void {
    RulePop.shown.push(title);
  }
  override setView(lines: readonly string[]): void {
    RulePop.shown.push(lines.length);
  }
}

test("the alliance's rules tell today's experience and how many members each level may have", () => {
  const contributeInfo = new proto.AllianceContributeInfo({ todayExp: 120, todayExpTopLimit: 300 });
  AllianceDataCacheManager.getInstance().allianceInfo = new proto.AllianceInfo({ contributeInfo });
  const lines = textRule.getStrings(HelpTitleName_AllianceHelp)!.strings;
  expect(lines[0]).toBe("  公会每日经验进度：120/300");
  expect(lines.slice(-3)).toEqual([
    "    1级 12人  2级 14人  3级 16人  4级 18人  ",
    "    5级 20人  6级 22人  7级 24人  8级 26人  ",
    "    9级 28人  10级 30人  ",
  ]);
});

test("a feature's rules open in a pop-up; without any, nothing opens", async () => {
  addPrefab(
    "prefab/NewAlliance_CommonRulePop",
    prefab(RulePop, {}, () => ({})),
  );
  emptyScene();
  const { title, strings } = textRule.getStrings(HelpTitleName_AllianceHelp)!;
  await textRule.showRule(HelpTitleName_AllianceHelp);
  expect(RulePop.shown).toEqual([title, strings.length]);

  const scene = emptyScene();
  tab.Data.HelpTextTableByID.remove(HelpTitleName_AllianceHelp);
  await textRule.showRule(HelpTitleName_AllianceHelp);
  expect(scene.children).toEqual([]);
});
