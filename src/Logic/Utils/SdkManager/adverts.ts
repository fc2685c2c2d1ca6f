import {
  askHost,
  douyin,
  type HostError,
  type RewardedVideo,
  runningScene,
  wechat,
} from "@/engine";
import { ofDevice } from "@/Logic/Common/account/account";
import { tab } from "@/Table/table_gen";
import { Analytics, CAEvtID, CAEvtName } from "@/Update/Analytics";
import { operator } from "@/Update/operator";
import { ShowTipsOfCustomString } from "../GameUtils/tips";
import { Sound } from "../Sound";
import { Waiting } from "../Waiting";
import { isTiKTok, isWechat } from "./channel";
import { reportTikTok } from "./hooks";

const WAITING = "showad";
const ADVERT_CLOSED = 25;

/** What the player is told, by the host's number of the error. */
const tips = new Map([
  [1004, "无适合的广告"],
  [120002, "今日看广告次数已到上限"],
]);

interface Adverts {
  /** One object of the host's serves them all. */
  video?: RewardedVideo;
  /** Both are for the caller who asked last, and are called once. */
  _onAdShow?: (error?: Error) => void;
  _onAdClosed?: (watched: boolean) => void;
}

const adverts = ofDevice((): Adverts => ({}));

/** Gets the host's adverts ready. */
export function InitAd(): void {
  if (adverts().video) return;
  const { bytedanceADvertPosID } = tab.Data.GetKeyValue_ConfigTable();
  const video = askHost(() => {
    if (isWechat()) return wechat()?.createRewardedVideoAd?.({ adUnitId: operator.wechatAdvert });
    if (isTiKTok()) return douyin()?.createRewardedVideoAd?.({ adUnitId: bytedanceADvertPosID });
  });
  video?.onClose(closed);
  video?.onError(failed);
  adverts().video = video;
}

/** `onShown` gets an error if no advert can be shown, `onClosed` whether it was watched to its end. */
export function ShowAd(
  _position: tab.AdvertPosType,
  onShown: (error?: Error) => void,
  onClosed: (watched: boolean) => void,
): void {
  InitAd();
  const { video } = adverts();
  if (!video) {
    onShown(new Error("ad not supported"));
    return;
  }
  Object.assign(adverts(), { _onAdShow: onShown, _onAdClosed: onClosed });
  report(CAEvtName.AdShow);
  const showing = isWechat() ? showOrLoad(video) : showBehindSpinner(video);
  showing.then(
    () => tellShown(),
    (error) => console.log("advert: ", error),
  );
}

async function showOrLoad(advert: RewardedVideo): Promise<void> {
  const scene = runningScene();
  try {
    await advert.show();
  } catch {
    await advert.load();
    // Nothing has kept the player from beginning a fight meanwhile.
    if (runningScene() !== scene) throw new Error("nobody waits for it any more");
    await advert.show();
  }
}

async function showBehindSpinner(advert: RewardedVideo): Promise<void> {
  Waiting.Show(WAITING);
  try {
    await advert.show();
  } finally {
    Waiting.Hide(WAITING);
  }
}

function tellShown(error?: Error): void {
  const { _onAdShow } = adverts();
  adverts()._onAdShow = undefined;
  _onAdShow?.(error);
}

/** Hosts that don't tell whether it was watched to its end get the benefit of the doubt. */
function closed(result?: { readonly isEnded: boolean }): void {
  if (isWechat()) Sound.Instance.replayMusic();
  const { _onAdClosed } = adverts();
  adverts()._onAdClosed = undefined;
  _onAdClosed?.(result?.isEnded ?? true);
  if (isTiKTok()) reportTikTok(ADVERT_CLOSED);
  report(CAEvtName.AdEnd);
}

function failed({ errCode = 0 }: HostError): void {
  // Left up, the spinner would take the connection for dead.
  Waiting.Hide(WAITING);
  tellShown(new Error("ad error"));
  const tip = tips.get(errCode);
  if (tip) ShowTipsOfCustomString(tip);
}

function report(event: CAEvtName): void {
  Analytics.Instance.EventStart(CAEvtID.EventTracking, event);
}
