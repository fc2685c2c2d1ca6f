/*
 * Holds the server's `isOpen` against the client's `checkFunctionIsOpen`: both get the same gate
 * and the same player, and must give the same answer.
 */
import { expect, test } from "vitest";
import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { logIn } from "@/testing/player";
import { useRows } from "@/testing/tables";
import { TestPlayer } from "../TestPlayer";
import { isOpen } from "./gates";

const { OpenFunctionType_SeasonLevel, OpenFunctionType_SeasonScore, OpenFunctionType_RoleLevel } =
  tab.OpenFunctionType;
const FunctionName = tab.OpenFunctionName.OpenFunctionName_TimeGift;

test.each([
  ["a grade", OpenFunctionType_SeasonLevel, 3, true],
  ["cups", OpenFunctionType_SeasonScore, 9999, true],
  ["an account's level", OpenFunctionType_RoleLevel, 3, false],
])("client and server agree on what %s opens", async (_, LimitType, OpenCondition, opens) => {
  await prepareClient();
  // The only gate for this feature, so its kind and condition alone decide.
  useRows({ OpenFunctionLimitTable: [{ FunctionName, LimitType, OpenCondition }] });
  // The lowest and a very high best score. The account's level is 10 both times, above the 3 that
  // the last case asks for, and still opens nothing.
  const seen = [0, 9999].map((historyMaxScore) => {
    const rankData = new proto.RankData({ historyMaxScore });
    logIn({ level: 10, rankData });
    const { player } = new TestPlayer({ level: 10, rankData });
    return [isOpen(player, FunctionName), checkFunctionIsOpen(FunctionName)];
  });
  expect(seen).toEqual([
    [false, false],
    [opens, opens],
  ]);
});
