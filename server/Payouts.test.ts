/*
 * Checks that Payouts still delivers the second letter after sending the first has thrown.
 */
import { expect, test, vi } from "vitest";
import { mailsOf } from "./players/mails";
import { testWorld } from "./TestClient";
import { TestPlayer } from "./TestPlayer";

test("a letter that can't be delivered loses none of the others", () => {
  const [first, second] = [new TestPlayer(), new TestPlayer()];
  for (const { player } of [first, second])
    testWorld.payouts.owe(player.role.id, { title: "owed", content: "" });
  vi.spyOn(first.player, "send").mockImplementationOnce(() => {
    throw new Error("damaged");
  });
  // A payout leaves the list before its letter is sent, so the throw ends this tick with the
  // second one still in the list.
  expect(() => testWorld.payouts.tick()).toThrow("damaged");
  testWorld.payouts.tick();
  expect(mailsOf(second.player).map(({ letter }) => letter.title)).toContain("owed");
});
