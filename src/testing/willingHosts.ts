import { after, type HostButton, type MiniGame, type NativeApp } from "@/engine";
import { setAppHidden } from "@/engine/host/appState";
import { FakeVideo, fakeApp } from "./hosts";

/* Hosts with all that the game asks of any, and players who go through with it. */

/** Seconds that it takes to agree, and to share something, which leads out of the game. */
const MOMENT = 0.1;
const SHARING = 4;

const questions = [
  "addColorSign",
  "checkSession",
  "openCustomerServiceConversation",
  "openGroupProfile",
  "requestGamePayment",
  "requestMidasPayment",
  "requestSubscribeSystemMessage",
  "saveAppToDesktop",
  "subscribeAppMsg",
] as const;

/** Drawn by the host, so that no tap of `stage.ts` reaches it. */
class FakeButton implements HostButton {
  isShown = false;
  private listener = () => {};

  show(): void {
    this.isShown = true;
  }

  hide(): void {
    this.isShown = false;
  }

  destroy(): void {
    this.isShown = false;
  }

  onTap(listener: () => void): void {
    this.listener = listener;
  }

  tap(): void {
    if (!this.isShown) throw new Error("The host's button is not on the screen");
    this.listener();
  }
}

/** A mini-game host. It notes what the player was asked; `query` is that of the card they came by. */
export function willingHost(account: string, query: Readonly<Record<string, string>> = {}) {
  const asked: [question: string, options: object][] = [];
  const clubButton = new FakeButton();
  const answer = (question: string) => (options: { success?(result: object): void }) => {
    asked.push([question, options]);
    after(MOMENT, () => options.success?.({}));
  };
  let stopped = (_video: { videoPath: string }) => {};
  const idle = () => {};
  const size = { screenHeight: 0, windowWidth: 320, windowHeight: 568 };
  const host: MiniGame = {
    ...Object.fromEntries(questions.map((question) => [question, answer(question)])),
    getSystemInfoSync: () => ({ platform: "android", ...size }),
    getLaunchOptionsSync: () => ({ query }),
    login: ({ success }) => after(MOMENT, () => success?.({ code: account })),
    shareAppMessage(card) {
      asked.push(["shareAppMessage", card]);
      setAppHidden(true);
      after(SHARING, () => {
        setAppHidden(false);
        card.success?.({});
      });
    },
    createRewardedVideoAd() {
      const video = new FakeVideo();
      video.show = async () => {
        asked.push(["video", {}]);
        after(MOMENT, () => video.end({ isEnded: true }));
      };
      return video;
    },
    getGameRecorderManager: () => ({
      start: idle,
      stop: () => stopped({ videoPath: "video" }),
      pause: idle,
      resume: idle,
      onStop(listener) {
        stopped = listener;
      },
      onError: idle,
      onInterruptionBegin: idle,
      onInterruptionEnd: idle,
    }),
    createContactButton: () => new FakeButton(),
    createGameClubButton: () => clubButton,
  };
  return { host, asked, clubButton };
}

/** A publisher's app. */
export function willingApp(account: string): ReturnType<typeof fakeApp> {
  const app = fakeApp("android");
  const answers: Readonly<Record<string, () => void>> = {
    TarnSDKLogin: () => native_to_js.TarnLoginBack(account, "", "token"),
    TarnLogout: () => native_to_js.TarnLogoutBack(),
    WatchAD() {
      native_to_js.executeStarFunc();
      native_to_js.executeCompleteFunc();
    },
  };
  const call: NativeApp["call"] = (className, method, ...rest) => {
    app.call(className, method, ...rest);
    after(MOMENT, () => answers[method]?.());
  };
  return { ...app, call };
}
