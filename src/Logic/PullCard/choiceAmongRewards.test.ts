/*
 * Checks against a server inside the test that the choice of a hero waits for the reveal of the
 * rewards, and that it doesn't appear after a return to the login. `typeCode` and `buy` are two
 * ways to get such a choice, and `isOffered` looks for its popup.
 */
import { beforeAll, expect, test } from "vitest";
import { LoadScene, openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { prepareClient } from "@/testing/client";
import { enterLobby } from "@/testing/enterLobby";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap, typeText } from "@/testing/stage";
import type { Player } from "../../../server/players/Player";
import { now } from "../../../server/time";

beforeAll(prepareClient);

const buy = async ({ data }: Player) => {
  // The chain is put into the server's own data before paying, with an end that still lies ahead.
  Object.assign(data, { giftChains: [{ id: 1, end: now() + 3600, taken: 3 }] });
  SdkManager.Instance.sendPayStartMsg(9713);
};

const typeCode = async () => {
  await openPopup("prefab/ExchangeCode");
  await run(0.3);
  typeText("edit_exchange_code", "叠塔666");
  tap("btn_receive");
};

const isOffered = () => openedPopup("prefab/UnpackRebateSelectCardLayer") !== null;

test.each([
  ["a code's gifts", typeCode],
  ["a bought gift", buy],
])("the hero of choice in %s can be chosen once all has been seen", async (name, get) => {
  const player = await enterLobby(new ServerInside(), name, 10);
  await get(player);
  await run(2);
  const reveal = openedPopup("prefab/PullCardResult");
  expect([reveal !== null, isOffered()]).toEqual([true, false]);
  reveal?.hide();
  await run(2);
  expect(isOffered()).toBe(true);
});

test("but not at the login", async () => {
  const player = await enterLobby(new ServerInside(), "leaver", 10);
  await buy(player);
  await run(2);
  // The reveal isn't closed by hand here, so the choice is still waiting when the scene changes.
  LoadScene("LoginScene");
  await run(3);
  expect(isOffered()).toBe(false);
});
