import type { Page } from "playwright-core";

/** On this stage the places below are right. */
export const STAGE = { width: 640, height: 1136 };

const places = {
  account: [370, 644],
  logIn: [320, 834],
  agreement: [84, 976],
  enter: [320, 909],
  battlePage: [320, 1080],
  fight: [420, 777],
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

/** Goes from the title to a lobby that obeys, as whoever logged in here before. */
export async function enterLobby(page: Page, address: string, newAccount?: string): Promise<void> {
  let isKnown = false;
  let isConnected = false;
  let opensWindow = false;
  page.on("response", (response) => {
    isKnown ||= /\/login\?/.test(response.url());
  });
  page.on("websocket", () => {
    isConnected = true;
  });
  page.on("console", (message) => {
    opensWindow ||= message.text().endsWith("prefab/PvpLauncher");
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
  await tapUntil(page, "enter", () => isConnected);
  await tapUntil(page, "fight", async () => {
    // Beside the notice board, which may lie over the button: that closes it.
    await page.mouse.click(...places.battlePage);
    return opensWindow;
  });
}
