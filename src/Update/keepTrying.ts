import { after } from "@/engine";

/** Seconds. */
const PAUSE = 5;

/** Shown meanwhile. */
export const RETRYING = "加载失败，正在重试…";

/** For what the game can't start without. `failed` runs after each attempt in vain. */
export async function keepTrying<T>(attempt: () => Promise<T>, failed?: () => void): Promise<T> {
  for (;;) {
    try {
      return await attempt();
    } catch (error) {
      console.log("load error: ", error);
      failed?.();
    }
    await new Promise<void>((resolve) => after(PAUSE, resolve));
  }
}
