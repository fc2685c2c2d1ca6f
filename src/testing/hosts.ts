import type { AnalyticsClient, MiniGame, NativeApp, RewardedVideo } from "@/engine";
import type { ChannelType } from "@/Table/enums";
import { useBuild } from "@/Update/wechat_ver";
import { runner } from "./eachFile";

/** What the programs that carry the client put into the global scope. */
interface Surroundings {
  wx?: MiniGame;
  tt?: MiniGame;
  qq?: MiniGame;
  analyticsClient?: AnalyticsClient;
  errorClient?: typeof globalThis.errorClient;
  nativeBridge?: NativeApp;
}

/** Runs the client inside other programs, as a build for a channel, until the test ends. */
export function runInside(programs: Surroundings, channel?: ChannelType, published = false): void {
  const { wx, tt, qq, analyticsClient, errorClient, nativeBridge } = programs;
  Object.assign(globalThis, { wx, tt, qq, analyticsClient, errorClient, nativeBridge });
  useBuild({ channel, published });
}

runner.afterTest.push(() => runInside({}));

/** An installed app that notes what it is asked: class, method, signature, values. */
export function fakeApp(system: NativeApp["system"]): NativeApp & { calls: unknown[][] } {
  const calls: unknown[][] = [];
  return { system, calls, call: (...call) => calls.push(call), pathOf: (file) => file };
}

/** Shows no advert; the test says how it ends. */
export class FakeVideo implements RewardedVideo {
  isLoaded = true;
  end: Parameters<RewardedVideo["onClose"]>[0] = () => {};
  fail: Parameters<RewardedVideo["onError"]>[0] = () => {};

  async load(): Promise<void> {
    this.isLoaded = true;
  }

  async show(): Promise<void> {
    if (!this.isLoaded) throw new Error("nothing to show");
  }

  onClose(listener: typeof this.end): void {
    this.end = listener;
  }

  onError(listener: typeof this.fail): void {
    this.fail = listener;
  }
}
