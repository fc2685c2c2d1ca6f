import { expect, test } from "vitest";
import { proto } from "@/Protocol/client_protocol";
import { levelAt, worthOf } from "./economy";
import { boxReward, itemReward } from "./players/rewards";
import "./TestClient";

const { CTI_Gold, CTI_SummonXingshi } = proto.ConstItemID;

test("boxes are worth what players are told that they cost", () => {
  const prices = [30, 80, 300, 850];
  for (const [i, price] of prices.entries()) {
    const worth = worthOf(boxReward(i + 1));
    expect(worth).toBeGreaterThan(0.9 * price);
    expect(worth).toBeLessThan(1.1 * price);
  }
  expect(worthOf(itemReward(CTI_Gold, 500)) + worthOf(itemReward(CTI_SummonXingshi, 2))).toBe(210);
});

test("a deck grows with the cups, within a grade, too", () => {
  expect([0, 10, 150, 700, 1700, 2700, 3000, 9000].map(levelAt)).toEqual([
    1, 2, 4, 8, 11, 13, 14, 14,
  ]);
});
