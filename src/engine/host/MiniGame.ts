import type { HostCanvas } from "../resource/Picture";

/** How a host answers: by one of the two. */
interface Answers<Result = unknown> {
  success?(result: Result): void;
  fail?(error: HostError): void;
}

export interface HostError {
  readonly errCode?: number;
  readonly errMsg?: string;
}

/** A mini-game host. Whoever calls more of it adds it here; any of it may be missing. */
export interface MiniGame {
  // --- The device and the program ---

  getSystemInfoSync?(): {
    readonly platform: string;
    readonly screenHeight: number;
    readonly windowWidth?: number;
    readonly windowHeight?: number;
  };
  getMenuButtonBoundingClientRect?(): { readonly top: number; readonly height: number };
  setKeepScreenOn?(options: { keepScreenOn: boolean }): void;
  triggerGC?(): void;
  /** `query` comes from the link or card that the player opened. */
  getLaunchOptionsSync?(): { readonly query?: Readonly<Record<string, string>> };
  /** WeChat's word for the kind of version that runs: "develop", "trial" or "release". */
  getAccountInfoSync?(): { readonly miniProgram: { readonly envVersion: string } };
  /** The same by Douyin: "development", "preview" or "production". */
  getEnvInfoSync?(): { readonly microapp: { readonly envType: string } };
  getUpdateManager?(): UpdateManager;
  showModal?(options: {
    title: string;
    content: string;
    showCancel: boolean;
    success(): void;
  }): void;
  /** Puts a picture of the game beside the phone's apps; only mobile QQ can. */
  saveAppToDesktop?(options: Answers): void;
  subscribeAppMsg?(options: Answers & { subscribe: boolean }): void;
  requestSubscribeSystemMessage?(options: Answers & { msgTypeList: readonly string[] }): void;
  addColorSign?(options: Answers): void;
  openGroupProfile?(options: Answers & { groupId: string }): void;
  clearStorageSync?(): void;
  exitMiniProgram?(options: object): void;

  // --- The player ---

  /** WeChat answers with a code, Douyin with both. */
  login?(
    options: { force?: boolean } & Answers<{
      readonly code?: string;
      readonly anonymousCode?: string;
    }>,
  ): void;
  /** Whether the last login still counts. */
  checkSession?(options: Answers): void;
  getSetting?(options: {
    success(result: { readonly authSetting: Readonly<Record<string, boolean>> }): void;
  }): void;
  authorize?(options: { scope: string; success(): void; fail(): void }): void;
  getUserInfo?(options: Answers<{ readonly userInfo: UserInfo }>): void;
  /** An invisible button of the host's: only a touch on one lets it tell who the player is. */
  createUserInfoButton?(options: object): {
    onTap(listener: (result: { readonly userInfo?: UserInfo }) => void): void;
    destroy(): void;
  };
  /** What the host's own ranking of the player's friends shows. */
  setUserCloudStorage?(
    options: { KVDataList: readonly { key: string; value: string }[] } & Answers,
  ): void;
  /** The part of the host that knows the player's friends; it draws them itself. */
  getOpenDataContext?(): { readonly canvas: HostCanvas };
  createContactButton?(options: object): { show(): void; hide(): void };
  /** Leads to the game's community page at WeChat, or to a link there. */
  createGameClubButton?(options: object): HostButton;

  // --- Payment ---

  /** WeChat's, except on iOS. */
  requestMidasPayment?(payment: HostPayment & { offerId: string } & Answers): void;
  /** Douyin's. */
  requestGamePayment?(
    payment: HostPayment & { customId: string; extraInfo: string } & Answers,
  ): void;
  openCustomerServiceConversation?(
    options: { sessionFrom: string; showMessageCard: boolean; sendMessageImg: string } & Answers,
  ): void;

  // --- Sharing ---

  showShareMenu?(options: { withShareTicket?: boolean; menus?: readonly string[] }): void;
  /** The player shares through the host's own menu. */
  onShareAppMessage?(card: () => ShareCard): void;
  onShareTimeline?(card: () => ShareCard): void;
  shareAppMessage?(card: ShareCard & Answers): void;
  getGameRecorderManager?(): GameRecorder;

  // --- Adverts ---

  createRewardedVideoAd?(options: { adUnitId: string }): RewardedVideo;
}

/** Drawn by the host, above the game. */
export interface HostButton {
  show(): void;
  hide(): void;
  onTap(listener: () => void): void;
  destroy(): void;
}

interface UserInfo {
  readonly nickName: string;
  readonly avatarUrl: string;
}

export interface HostPayment {
  readonly mode: "game";
  /** 0: real money. */
  readonly env: 0;
  readonly currencyType: "CNY";
  readonly platform: "android";
  readonly buyQuantity: number;
  readonly zoneId: string;
}

interface ShareCard {
  readonly title?: string;
  readonly imageUrl?: string;
  /** Comes back in the launch options of whoever opens the card. */
  readonly query?: string;
  readonly desc?: string;
  /** For anything but a card with a picture: "video". */
  readonly channel?: string;
  readonly templateId?: string;
  readonly extra?: Readonly<Record<string, unknown>>;
}

/** Records the screen. */
interface GameRecorder {
  /** `duration`: seconds, after which it stops by itself. */
  start(options: { duration: number }): void;
  stop(): void;
  pause(): void;
  resume(): void;
  onStop(listener: (result: { readonly videoPath: string }) => void): void;
  onError(listener: (error: HostError) => void): void;
  onInterruptionBegin(listener: () => void): void;
  onInterruptionEnd(listener: () => void): void;
}

/** An advert that earns the player something. */
export interface RewardedVideo {
  load(): Promise<unknown>;
  show(): Promise<unknown>;
  /** Old hosts don't tell whether it was watched to its end. */
  onClose(listener: (result?: { readonly isEnded: boolean }) => void): void;
  onError(listener: (error: HostError) => void): void;
}

/** The host downloads new versions by itself. */
interface UpdateManager {
  onCheckForUpdate(listener: (result: { readonly hasUpdate: boolean }) => void): void;
  onUpdateReady(listener: () => void): void;
  onUpdateFailed(listener: (error?: HostError) => void): void;
  /** Starts the client anew. */
  applyUpdate(): void;
}
