import type { Page } from "playwright-core";
import { Ptl } from "@/Protocol/client_protocol";

/** On this stage the places below are right. */
export const STAGE = { width: 640, height: 1136 };

const places = {
  account: [370, 616],
  logIn: [320, 806],
  agreement: [58, 976],
  enter: [320, 909],
} as const;

/** Taps a place until something has happened: the screen may still be on its way. */
async function tapUntil(
  page: Page,
  place: keyof typeof places,
  hasHappened: () => boolean | Promise<boolean>,
): Promise<void> {
  const [x, y] = places[place];
  while (!(await hasHappened())) {
    await page.mouse.click(x, y);
    await page.waitForTimeout(200);
  }
}

/** Goes from the title to the lobby's first question, as whoever logged in here before. */
export async function enterLobby(page: Page, address: string, newAccount?: string): Promise<void> {
  let isKnown = false;
  let isThere = false;
  page.on("response", (response) => {
    isKnown ||= /\/login\?/.test(response.url());
  });
  page.on("websocket", (socket) => {
    socket.on("framesent", ({ payload }) => {
      isThere ||= typeof payload !== "string" && payload.readUInt16LE() === Ptl.ScrollNoticeReq;
    });
  });
  await page.goto(address);
  if (newAccount) {
    await tapUntil(page, "account", async () => (await page.locator("input").count()) > 0);
    await page.keyboard.type(newAccount);
    await page.keyboard.press("Enter");
  }
  await tapUntil(page, "logIn", () => isKnown);
  if (newAccount) {
    await page.waitForTimeout(1000);
    await page.mouse.click(...places.agreement);
  }
  await tapUntil(page, "enter", () => isThere);
}
