import { expect, test } from "vitest";
import { Ptl } from "@/Protocol/client_protocol";
import { openPage } from "./openPage";

/** Where the player taps, on a stage of 640 by 1136. */
const places = {
  account: [370, 616],
  logIn: [320, 806],
  agreement: [58, 976],
  enter: [320, 909],
} as const;

test("a newcomer logs in with mouse and keyboard, and stands in the lobby", async () => {
  const page = await openPage("/");
  const click = (place: keyof typeof places) => {
    const [x, y] = places[place];
    return page.mouse.click(x, y);
  };
  const sent: number[] = [];
  page.on("websocket", (socket) => {
    socket.on("framesent", ({ payload }) => {
      if (typeof payload !== "string") sent.push(payload.readUInt16LE());
    });
  });
  const form = async () => {
    await click("account");
    return page.locator("input").count();
  };
  await expect.poll(form, { timeout: 50_000 }).toBe(1);
  await page.keyboard.type(`newcomer-${Date.now()}`);
  await page.keyboard.press("Enter");
  const answered = page.waitForResponse(/\/login\?/);
  await click("logIn");
  await answered;
  await page.waitForTimeout(1000);
  await click("agreement");
  await click("enter");
  // The lobby's first question.
  await expect.poll(() => sent, { timeout: 50_000 }).toContain(Ptl.ScrollNoticeReq);
});
