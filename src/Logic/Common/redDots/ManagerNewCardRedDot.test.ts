/*
 * Checks how marks of new cards pass between memory, storage and the red dot, and that leftover
 * talents are looked up by deck. Each test logs in a new player first, because the marks and their
 * storage keys belong to an account.
 */
import { beforeEach, expect, test } from "vitest";
import { storage } from "@/engine";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { noteEvents } from "@/testing/events";
import { logIn } from "@/testing/player";
import { useRows } from "@/testing/tables";
import { ManagerNewCardRedDot } from "./ManagerNewCardRedDot";
import { RedDotType, ReddotManager } from "./ReddotManager";

/**
 * Goes into the player's id and so into the storage keys, which keeps the marks of one test out of
 * the next.
 */
let logins = 0;
let marks: ManagerNewCardRedDot;

/** A new account each time: nothing of it is stored yet. */
beforeEach(() => {
  useRows();
  logIn({ id: `player${++logins}` });
  marks = ManagerNewCardRedDot.getInstance();
});

test.each([
  ["", true],
  ["true", true],
  ["false", false],
  ["seen", false],
])("a card whose stored mark is '%s'", (stored, isNew) => {
  storage.set(`player${logins}_11000`, stored);
  expect(marks.checkIsNewCard(11000)).toBe(isNew);
});

test("a card that nobody ever asked about is new, until it is marked as seen", () => {
  expect(marks.checkIsNewCard(11000)).toBe(true);
  // Asking also writes: the answer goes through signCardState, which stores it.
  expect(storage.get(`player${logins}_11000`)).toBe("true");
  marks.signCardState(11000, false);
  expect(marks.checkIsNewCard(11000)).toBe(false);
  expect(storage.get(`player${logins}_11000`)).toBe("false");
});

test("the dot is told with the first new card and with the last one seen", () => {
  const events = noteEvents(LOCAL_MESSAGE.LocalMsg_NewCard);
  const mark = (id: number, isNew: boolean) => {
    marks.signCardState(id, isNew);
    const isShown = ReddotManager.getInstance().GetRedDotVisible(RedDotType.HasNewCard);
    // splice(0) empties the list, so each call counts just the events of its own mark.
    return [events.splice(0).length, isShown];
  };
  // The event follows a change of "any card is new", not each mark: card 1 turns it on, card 2
  // changes nothing, and it goes off when both are seen.
  expect(mark(1, true)).toEqual([1, true]);
  expect(mark(2, true)).toEqual([0, true]);
  expect(mark(1, false)).toEqual([0, true]);
  expect(mark(2, false)).toEqual([1, false]);
  expect(mark(3, false)).toEqual([0, false]);
});

test("talents left over count for the current deck alone", () => {
  marks.saveTeamTalent(1, true);
  expect(marks.findHasLeftTalent()).toBe(false);
  marks.saveTeamTalent(0, true);
  expect(marks.findHasLeftTalent()).toBe(true);
});
