import { expect, test } from "vitest";
import { colorsAt } from "./colors";
import { openPage } from "./openPage";

test("the client opens under the server's security policy and shows its first scene", async () => {
  const page = await openPage("/");
  const top = [20, 1100] as const;
  const bottom = [20, 20] as const;
  const differs = async () => new Set(await colorsAt(page, [top, bottom])).size > 1;
  await expect.poll(differs, { timeout: 10_000 }).toBe(true);
});
