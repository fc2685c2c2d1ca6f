import { attempt } from "../errors";
import type { MiniGame } from "./MiniGame";

/*
 * The programs that may carry the client. Each puts an object in the global scope, which is
 * looked up at every call. In a browser there is none: `nativeApp()?.call(...)` does nothing.
 */

/** The app on a phone. */
export interface NativeApp {
  readonly system: "android" | "ios";
  /** Nothing comes back; the app answers by calling the client's global `native_to_js`. */
  call(className: string, method: string, signature: string, ...values: unknown[]): void;
  /** Where a file that came with the app lies on the device. */
  pathOf(file: string): string;
  /** Brings the installed files up to date. `manifest` lists them, `folder` takes new ones. */
  openUpdater?(manifest: string, folder: string): HotUpdater;
  searchPaths?: string[];
  restart?(): void;
}

export type UpdateEvent =
  | { readonly kind: "up to date" | "new version" | "asset updated" | "finished" }
  | { readonly kind: "progress"; readonly done: number; readonly total: number }
  | { readonly kind: "failed"; readonly reason: string };

/** The app's own: it downloads and stores, the client decides. */
export interface HotUpdater {
  /** Of the installed files; absent when their manifest can't be read. */
  readonly version?: string;
  /** Where the files of the new version lie. */
  readonly searchPaths: readonly string[];
  /** A file that it refuses is not taken over. Set before the update begins. */
  verify: (file: DownloadedFile) => boolean;
  onEvent: (event: UpdateEvent) => void;
  check(): void;
  update(): void;
}

/** What arrived, beside what the manifest says of it. */
interface DownloadedFile {
  readonly path: string;
  readonly size: number;
  readonly hash: string;
  readonly expected: { readonly size: number; readonly hash: string };
}

/** Takes errors of players' clients to the developers. */
interface ErrorReporter {
  init(options: { endpoint: string; environment: string; release: string }): void;
  setUser(user: { rid: string; name: string; server_id: number }): void;
  capture(error: { name: string; message: string; stack?: string }): void;
}

/** Takes what players do to the operator's analytics. */
export interface AnalyticsClient {
  init(options: { appID: string; version: string; storeID: string; engine: string }): void;
  eventStarted: EventReport;
  eventSucceeded: EventReport;
  eventFailed: EventReport;
  eventCancelled: EventReport;
  loginStarted(data: object): void;
  loginSucceeded(data: object): void;
  loginFailed(data: object): void;
}

/** Only a failure has a reason. */
type EventReport = (id: string, data: object, ...reason: string[]) => void;

/** A publisher's, for hosts: ties an account to a phone number. */
interface PhoneBinder {
  getPhoneSms(data: { phone: string }, ...answers: PhoneAnswers): void;
  bindUserPhone(
    data: { phone: string; sms_code: string; user_account: string },
    ...answers: PhoneAnswers
  ): void;
  unbindUserPhone(data: { user_account: string }, ...answers: PhoneAnswers): void;
}

type PhoneAnswers = [success: (result: unknown) => void, fail: (error: unknown) => void];

declare global {
  var analyticsClient: AnalyticsClient | undefined;
  var errorClient: ErrorReporter | undefined;
  var nativeBridge: NativeApp | undefined;
  var wx: MiniGame | undefined;
  var tt: MiniGame | undefined;
  var qq: MiniGame | undefined;
  var zuZavezavovid: PhoneBinder | undefined;
}

export const nativeApp = (): NativeApp | null => globalThis.nativeBridge ?? null;
export const errorReporter = (): ErrorReporter | null => globalThis.errorClient ?? null;
export const wechat = (): MiniGame | null => globalThis.wx ?? null;
export const douyin = (): MiniGame | null => globalThis.tt ?? null;
export const mobileQQ = (): MiniGame | null => globalThis.qq ?? null;
export const miniGame = (): MiniGame | null => wechat() ?? douyin();
export const analytics = (): AnalyticsClient | null => globalThis.analyticsClient ?? null;
export const phoneBinder = (): PhoneBinder | null => globalThis.zuZavezavovid ?? null;

/** For calls into any of them: `askHost(() => wechat()?.checkSession?.({ success }))`. */
export const askHost = <T>(call: () => T): T | undefined => attempt(call, undefined, "host");

/** What the device runs, "ios" or "android" for instance, as the program around the client tells. */
export const hostSystem = (): string =>
  nativeApp()?.system ?? miniGame()?.getSystemInfoSync?.().platform ?? "";
