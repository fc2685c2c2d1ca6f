/*
 * Checks the rules on who may fight and when: opening hours, boss days, banned cards, fights a day
 * and the lock after reports. Time comes from a test clock, and the rows and the player are set
 * afresh before each test.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { chooseDeck } from "@/Logic/Common/account/chosenDeck";
import { Role } from "@/Logic/Common/account/Role";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { logIn } from "@/testing/player";
import { clock } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import {
  checkBanned,
  checkPveBeReported,
  getEvilFightOpentime,
  getPveMaxCount,
  getServerUtcTime,
  getTaoShaOpenTime,
} from ".";

beforeAll(prepareClient);
beforeEach(() => {
  useRows();
  logIn();
});

/** The clock on the player's wall. `day`: of January 2030, which began on a Tuesday. */
function setTime(hour: number, minute = 0, second = 0, day = 1): void {
  clock.startOfWallClock = new Date(2030, 0, day, hour, minute, second).getTime();
  clock.moveTo(1000);
}

// The end of a window still belongs to it: 14:00:00 is open, while one second later the second
// window is next and still closed. At 23:00 no window is left, so the first one is given, closed.
test.each([
  [[11, 59], 1, false],
  [[12], 1, true],
  [[14], 1, true],
  [[14, 0, 1], 2, false],
  [[21], 2, true],
  [[23], 1, false],
])("at %j the hours %i count, open: %s", (time, ID, bopen) => {
  useRows({
    TaoshaOpenTimeTable: [
      { ID: 1, StartHour: 12, EndHour: 14 },
      { ID: 2, StartHour: 20, EndHour: 22 },
    ],
  });
  setTime(...(time as [number]));
  expect(getTaoShaOpenTime()).toMatchObject({ opentimecfg: { ID }, bopen });
});

test("the raid boss comes on its days", () => {
  const config = tab.Data.GetKeyValue_ConfigTable();
  useRows({ ConfigTable: { ...config, RaidPveBossOpenTime: [5, 6] } });
  const open = [3, 4, 5, 6].map((day) => {
    // The 3rd is a Thursday, so the four days are weekdays 4, 5, 6 and 0, of which 5 and 6 lie
    // within the range.
    setTime(0, 0, 0, day);
    return getEvilFightOpentime();
  });
  expect(open).toEqual([false, true, true, false]);
});

test("neither the cards nor the lord of a deck may be banned", () => {
  expect(checkBanned()).toBe(true);
  // Each call replaces the banned list, so only the last card given is banned.
  const banned = (CardID: number) => {
    useRows({ PveBannedCardTable: [{ CardID }] });
    return !checkBanned();
  };
  const [card] = Role.Instance.getCurrentDeck();
  expect([banned(card!.staticId), banned(Role.Instance.getCurrentLord()), banned(1)]).toEqual([
    true,
    true,
    false,
  ]);
  // The ban on the first deck's card is put back, since the call with 1 replaced it. Only the
  // switch to the emptied deck 1 can then make the check pass.
  banned(card!.staticId);
  Role.Instance.RoleData.decks[1]!.deckItems = [];
  // The server hasn't agreed yet.
  chooseDeck(1);
  expect(checkBanned()).toBe(true);
});

test("a lifelong pass gives more fights a day", () => {
  const usual = getPveMaxCount();
  logIn({ isLifelongPrivilegePass: true });
  const { LifelongPassPrivilegePveExtraTimes } = tab.Data.GetKeyValue_ConfigTable();
  expect(getPveMaxCount() - usual).toBe(LifelongPassPrivilegePveExtraTimes);
});

test("who was reported is kept out to the last second", () => {
  expect(checkPveBeReported()).toBe(false);
  // An end equal to the present moment still counts as kept out.
  Role.Instance.beReportedEndUTC = getServerUtcTime();
  expect(checkPveBeReported()).toBe(true);
});
