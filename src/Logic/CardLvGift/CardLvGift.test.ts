/*
 * Drives the gift manager through the messages a server would send and checks two of its outputs:
 * whether the button is shown and whether the red dot is lit. Each test logs in with comeBack,
 * which sets the hero's level, then calls tell, which delivers an info and reads both. What was
 * seen outlives a login in the storage, under a key made of the player's ID, so "trainer" has to
 * stay the same throughout.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive } from "@/testing/client";
import { logIn } from "@/testing/player";
import { clock, emptyScene } from "@/testing/stage";
import { cardlvManager } from "./CardLvGiftManager";

const DAY = 24 * 3600;

beforeAll(prepareClient);
beforeEach(() => {
  emptyScene();
  connect();
});

const isRed = () => ReddotManager.getInstance().GetRedDotVisible(RedDotType.CardLvGift_Red);

/** Whether there is a button, and news. */
function tell(info: Partial<proto.Msg_CardLvGiftInfoRsp> = {}): [shown: boolean, red: boolean] {
  let isShown = false;
  // The listener has to stand before receive, since setInfo pushes the button's state while it
  // handles the info.
  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_CardLvGift_ShowButton, (shown) => {
    isShown = shown;
  });
  receive(Ptl.CardLvGiftInfoRsp, { TermId: 1, endTimeStamp: getServerUtcTime() + DAY, ...info });
  return [isShown, isRed()];
}

/**
 * Term 1 matches the TermId that tell sends; with another hero the manager would not find the
 * level given at login.
 */
const hero = () => tab.Data.NewHeroSummonTermTableByTermID.getValue(1)!.CardId;

/** As after a new start of the client. */
function comeBack(level: number): void {
  logIn({ id: "somebody else" });
  logIn({ id: "trainer", items: [{ staticId: hero(), level }] });
}

test("what was seen is no news that day, also after a new start", () => {
  comeBack(1);
  expect(tell()).toEqual([true, true]);
  // Stores the ready levels under today's date. The next info reads them back, so at level 1
  // nothing is left as news, while level 2 adds a gift that is not in the list.
  cardlvManager.setLevelsCache();
  expect(isRed()).toBe(false);
  comeBack(1);
  expect(tell()).toEqual([true, false]);
  comeBack(2);
  expect(tell()).toEqual([true, true]);
  cardlvManager.setLevelsCache();
  // The wall clock counts in milliseconds, DAY in seconds. On the new day the stored date no
  // longer matches, so the seen levels are dropped and the same gifts are news again.
  clock.startOfWallClock += DAY * 1000;
  expect(tell()).toEqual([true, true]);
  comeBack(2);
  expect(tell()).toEqual([true, true]);
});

test("without an untaken gift, or after the end, there is no button", () => {
  comeBack(6);
  const rows = tab.Data.CardLvGiftTable.filter((row) => row.NewHeroSummonTerm === 1);
  // Repeats each level as often as its gift can be taken: a row with Lv 2 and MaxBuyCnt 2 gives 2,
  // 2. This is the form of buyLv, one entry a purchase.
  const all = rows.flatMap(({ Lv, MaxBuyCnt }) => Array.from({ length: MaxBuyCnt }, () => Lv));
  // An end equal to the present second already counts as over.
  expect(tell({ endTimeStamp: getServerUtcTime() })[0]).toBe(false);
  expect(tell({ buyLv: all })[0]).toBe(false);
  // Leaves out one purchase of the first row, enough for the button and the red dot to return.
  expect(tell({ buyLv: all.slice(1) })).toEqual([true, true]);
  const { Failed } = proto.CommonErrorCode;
  // A failed answer must leave the count at 0; the next one, without a result, counts as success
  // and takes the last gift.
  receive(Ptl.GetCardLvGiftRsp, { result: Failed, lv: 1 });
  expect(cardlvManager.getBuyCnt(1)).toBe(0);
  receive(Ptl.GetCardLvGiftRsp, { lv: 1 });
  expect([cardlvManager.hasGetAll(), cardlvManager.getBuyCnt(1)]).toEqual([true, 1]);
});
