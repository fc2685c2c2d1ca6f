import { execFileSync } from "node:child_process";
import { type Browser, chromium } from "playwright-core";

const NAMES = ["chromium", "chromium-browser", "google-chrome", "google-chrome-stable"];

/** The browser named in the setting CHROMIUM, or the first one on the PATH. */
function findChromium(): string {
  const named = process.env.CHROMIUM;
  if (named) return named;
  for (const name of NAMES) {
    try {
      return execFileSync("which", [name], { encoding: "utf8", stdio: "pipe" }).trim();
    } catch {}
  }
  throw new Error(
    "No Chromium found on the PATH. Install it (Debian: apt-get install chromium) " +
      "or name the program in the setting CHROMIUM.",
  );
}

export async function openBrowser(): Promise<Browser> {
  return chromium.launch({
    executablePath: findChromium(),
    // Without a graphics chip Chromium draws by software, which it has to be allowed to.
    args: ["--no-sandbox", "--enable-unsafe-swiftshader"],
  });
}
