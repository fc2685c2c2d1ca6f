import { expect, test } from "vitest";
import { openPage } from "./openPage";

test("moving nodes costs little more than the renderer's own sprites", async () => {
  const page = await openPage("/browser/pages/speed.html", {
    viewport: { width: 320, height: 568 },
  });
  const { nodes, plain } = await page.evaluate<{ nodes: number; plain: number }>("measure(200)");
  // The aim is 1.2; a busy machine gets some room. Copying each place would cost more than this.
  expect(nodes / plain).toBeLessThan(1.5);
});
