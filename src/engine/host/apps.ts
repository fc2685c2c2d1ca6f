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
}

/** A mini-game host. Whoever calls more of it adds it here; any of it may be missing. */
export interface MiniGame {
  triggerGC?(): void;
  getSystemInfoSync?(): { readonly platform: string; readonly screenHeight: number };
  getMenuButtonBoundingClientRect?(): { readonly top: number; readonly height: number };
}

declare global {
  var nativeBridge: NativeApp | undefined;
  var wx: MiniGame | undefined;
  var tt: MiniGame | undefined;
}

export const nativeApp = (): NativeApp | null => globalThis.nativeBridge ?? null;
export const wechat = (): MiniGame | null => globalThis.wx ?? null;
export const douyin = (): MiniGame | null => globalThis.tt ?? null;

/** What the device runs, "ios" or "android" for instance, as the program around the client tells. */
export const hostSystem = (): string =>
  nativeApp()?.system ?? (wechat() ?? douyin())?.getSystemInfoSync?.().platform ?? "";
