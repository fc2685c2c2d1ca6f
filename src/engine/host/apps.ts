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
export interface DownloadedFile {
  readonly path: string;
  readonly size: number;
  readonly hash: string;
  readonly expected: { readonly size: number; readonly hash: string };
}

/** Takes errors of players' clients to the developers. */
export interface ErrorReporter {
  init(options: { endpoint: string; environment: string; release: string }): void;
  setUser(user: { rid: string; name: string; server_id: number }): void;
  capture(error: { name: string; message: string; stack?: string }): void;
}

/** A mini-game host. Whoever calls more of it adds it here; any of it may be missing. */
export interface MiniGame {
  setKeepScreenOn?(options: { keepScreenOn: boolean }): void;
  getSetting?(options: {
    success(result: { readonly authSetting: Readonly<Record<string, boolean>> }): void;
  }): void;
  authorize?(options: { scope: string; success(): void; fail(): void }): void;
  /** An invisible button of the host's: only a touch on one lets it tell who the player is. */
  createUserInfoButton?(options: object): {
    onTap(listener: (result: { readonly userInfo?: object }) => void): void;
    destroy(): void;
  };
  triggerGC?(): void;
  getSystemInfoSync?(): { readonly platform: string; readonly screenHeight: number };
  getMenuButtonBoundingClientRect?(): { readonly top: number; readonly height: number };
}

declare global {
  var errorClient: ErrorReporter | undefined;
  var nativeBridge: NativeApp | undefined;
  var wx: MiniGame | undefined;
  var tt: MiniGame | undefined;
}

export const nativeApp = (): NativeApp | null => globalThis.nativeBridge ?? null;
export const errorReporter = (): ErrorReporter | null => globalThis.errorClient ?? null;
export const wechat = (): MiniGame | null => globalThis.wx ?? null;
export const douyin = (): MiniGame | null => globalThis.tt ?? null;

/** What the device runs, "ios" or "android" for instance, as the program around the client tells. */
export const hostSystem = (): string =>
  nativeApp()?.system ?? (wechat() ?? douyin())?.getSystemInfoSync?.().platform ?? "";
