/*
 * Holds the gain from a full collection between bounds at two role levels: above 10 percent on
 * average, below 30 for any hero.
 */
import { beforeAll, expect, test } from "vitest";
import { tab } from "@/Table/table_gen";
import { tableDocument } from "../../tables";
import { fullAdvantage } from "./fullCollection";

beforeAll(() => tab.InitData(tableDocument()));

test("what players collect shows in fights, but never decides them", () => {
  for (const roleLevel of [31, 60]) {
    const { mean, most } = fullAdvantage(roleLevel);
    expect(mean).toBeGreaterThan(10);
    expect(most).toBeLessThan(30);
  }
});
