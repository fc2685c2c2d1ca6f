/*
 * Checks one ranking row, built anew before each test, with small icon tables whose paths the
 * expectations can name. The first test hands the same row four players in turn, so that whatever
 * one of them leaves behind would show up in the next. The second goes straight to `initData`,
 * without the list's index.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { proto } from "@/Protocol/client_protocol";
import { prepareClient } from "@/testing/client";
import { emptyScene, run, tap, textOf } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { type CommonRankItem, KNIFE_THROWING } from "./CommonRankItem";
import { commonRankItem } from "./CommonRankItem.part";

beforeAll(prepareClient);

let row: CommonRankItem;
beforeEach(() => {
  useRows({
    AllianceIconTable: [{ ID: 0, IconPath: "alliance/badge/0" }],
    RankingIconTable: [
      { ID: 1, RankingListIcon: "ranking/1" },
      { ID: -1, RankingListIcon: "ranking/3" },
    ],
  });
  row = commonRankItem().instantiate();
  row.node.setPosition(320, 600);
  emptyScene().addChild(row.node);
});

const player = (fields: Partial<proto.RankingBaseRoleData> = {}) =>
  new proto.RankingBaseRoleData({ roleUUID: "u1", roleName: "小明", headID: 11010, ...fields });

test("a recycled row shows another player", async () => {
  const seen = [];
  for (const [index, allianceName] of [
    [0, "高塔"],
    [1, ""],
    [999, "高塔"],
    [1000, "高塔"],
  ] as const) {
    // The index comes first, because `UpdateContent` reads it to work out the place: 999 gives
    // rank 1000.
    row.dataIndex = index;
    row.UpdateContent({ roleData: player({ allianceName }), score: 70 });
    await run();
    seen.push([
      row.lbl_ranking_lv.text,
      row.spr_rank_bg.picture?.path,
      row.lbl_alliance_name.text,
      row.spr_alliance_badge.node.active,
    ]);
  }
  // Rank 1001, from index 1000, is told in words instead of a number, yet keeps the picture of
  // rank 1000.
  expect(seen).toEqual([
    ["1", "ranking/1", "高塔", true],
    ["2", undefined, "暂无公会", false],
    ["1000", "ranking/3", "高塔", true],
    ["未上榜", "ranking/3", "高塔", true],
  ]);
});

test("knife throwers have a score of their own; a robot has nothing to show", async () => {
  // The empty id is what makes this player a robot.
  row.initData(player({ roleUUID: "" }), 12, KNIFE_THROWING);
  expect(textOf(row.node)).toContain("飞刀：\n12");
  tap(row.node);
  await run();
  expect(textOf("BlackTips")).toBe("这是机器人无法查看");
});
