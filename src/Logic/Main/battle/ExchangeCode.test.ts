/*
 * Checks the gift code popup in both directions: what it sends for a typed text, and what is shown
 * for the server's answers. Each test starts from an empty scene, a connected and logged in player
 * and a popup that has had time to open.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { GetPopLayer, openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap, textOf, typeText } from "@/testing/stage";

const { AlreadyExchange, Invalid } = proto.Msg_ExchangeCodeRsp.ErrorCode;
const { RewardType_ItemType } = tab.RewardType;

beforeAll(prepareClient);
beforeEach(async () => {
  emptyScene();
  connect();
  logIn();
  await openPopup("prefab/ExchangeCode");
  await run(0.3);
});

/**
 * Takes the wording from the table by its key, so that a reworded tip doesn't break the tests.
 */
const tip = (key: string) => tab.Data.TipsTableByKey.getValue(key)!.Value;

test("a code goes to the server as it was typed, but never an empty one", async () => {
  for (const text of ["", "   "]) {
    typeText("edit_exchange_code", text);
    tap("btn_receive");
  }
  await run(0.1);
  expect(unread()).toEqual([]);
  expect(textOf("BlackTips")).toContain(tip("StringIsEmpty"));
  // The leading space has to survive, as only a text of nothing but spaces is refused.
  typeText("edit_exchange_code", " AB");
  tap("btn_receive");
  expect(sent(Ptl.ExchangeCodeReq).code).toBe(" AB");
  tap("btn_clean");
  tap("btn_receive");
  // The request with the code was already taken by sent, so an empty list means the cleaned box
  // has sent nothing more.
  expect(unread()).toEqual([]);
});

test("a refusal says why; a gift shows in place of the question", async () => {
  receive(Ptl.ExchangeCodeRsp, { result: Invalid });
  receive(Ptl.ExchangeCodeRsp, { result: AlreadyExchange });
  await run(0.1);
  expect(textOf("BlackTips")).toBe(
    `${tip("ExchangeCodeInvalid")}\n${tip("AlreadyUsedExchangeCode")}`,
  );
  const diamonds = { rewardType: RewardType_ItemType, rewardId: 2, rewardCount: 50 };
  // No result is given, and the answer still has to count as Succeed, or the popup would stay
  // open.
  receive(Ptl.ExchangeCodeRsp, { rewards: [new proto.RewardSimpleInfo(diamonds)] });
  await run(0.5);
  expect(GetPopLayer("prefab/ExchangeCode")).toBeNull();
  expect(textOf("prefab_GetOneItem")).toContain("x50");
});

test("a gift that comes after its window was closed is shown all the same", async () => {
  openedPopup("prefab/ExchangeCode")!.hide();
  await run(0.5);
  const gold = new proto.RewardSimpleInfo({ rewardId: 1, rewardCount: 100 });
  // ExchangeCode itself only hides on success. The reward has to be shown without its help.
  receive(Ptl.ExchangeCodeRsp, { rewards: [gold] });
  await run(0.5);
  expect(textOf("prefab_GetOneItem")).toContain("x100");
});
