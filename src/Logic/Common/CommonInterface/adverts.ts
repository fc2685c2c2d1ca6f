import { miniGame, type Node, nativeApp, reportError, runningScene } from "@/engine";
import { ActivityController } from "@/Logic/Activity/ActivityController";
import { Native2JsInterface } from "@/Logic/Common/account/Native2JsInterface";
import { Role } from "@/Logic/Common/account/Role";
import { openPopup } from "@/Logic/Utils/GameUtils/popups";
import { ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils/tips";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { isPublish } from "@/Update/wechat_ver";
import { ANDROID_PACKAGE_NAME, IOS_CLASS_NAME } from "./constants.rules";
import { PaidSkips } from "./PaidSkips";
import { sendAdvertPos } from "./reports";

const { BuyAVDType } = proto;
const { ChannelType } = tab;

interface Advert {
  position: tab.AdvertPosType;
  /** Where it was asked for. */
  scene: Node | null;
  /** Comes first, with an error if there was none to show. */
  onShown: (error?: Error) => void;
  /** With true the player has earned what the advert is for. */
  onDone: (watched: boolean) => void;
}

/**
 * Gets the player past an advert, in one of three ways: whoever has the advert card is through at
 * once, a ticket or diamonds pay for a skip, and all others watch the video.
 */
export function WatchAdvert(
  onShown: Advert["onShown"],
  onDone: Advert["onDone"],
  position: tab.AdvertPosType,
): void {
  const advert = { position, scene: runningScene(), onShown, onDone };
  if (ActivityController.getInstance().isBuyAdvertCard()) grant(advert);
  else if (hasTicket()) offerTicketSkip(advert);
  else if (isDiamondChannel()) offerDiamondSkip(advert);
  else watchVideo(advert);
}

/** The same for what an advert earns, with both reports that the server wants of it. */
export function earnByAdvert(position: tab.AdvertPosType, earn: () => void): void {
  // Before the last skip or claim is answered, another one would be paid for in vain.
  if (PaidSkips.getInstance().isPaying || Net.awaitsAnswer) return;
  WatchAdvert(
    (error) => {
      if (!error) sendAdvertPos(position, 0);
    },
    (watched) => {
      if (!watched) return;
      sendAdvertPos(position, 1);
      earn();
    },
    position,
  );
}

function grant({ onShown, onDone }: Advert): void {
  onShown();
  onDone(true);
}

// --- The paid skip ---

const hasTicket = (): boolean =>
  Role.Instance.RoleItemAtrr.getItemCount(proto.ConstItemID.CTI_AdvertTicket) > 0;

/** Through these channels no videos come. */
const isDiamondChannel = (): boolean =>
  [
    ChannelType.ChannelType_None,
    ChannelType.ChannelType_Velk,
    ChannelType.ChannelType_TarnGeneral,
  ].includes(SdkManager.Instance.getChannelType());

async function offerTicketSkip(advert: Advert): Promise<void> {
  const question = await openPopup("prefab/ConfirmAVDCostItems");
  question?.setOKCallback(() => paySkip(advert, BuyAVDType.BuyAVDItem));
  question?.setCancleCallback(() => playVideo(advert));
}

async function offerDiamondSkip(advert: Advert): Promise<void> {
  const question = await openPopup("prefab/ConfirmAVDCostDiamond");
  question?.setOKCallback(() => {
    const price = tab.Data.GetKeyValue_ConfigTable().H5AdvertisingDiamondConsumption;
    if (Role.Instance.Diamond < price) ShowTipsOfCustomString("钻石不足!");
    else paySkip(advert, BuyAVDType.BuyADVDiamond);
  });
}

/** Where there is no video to watch. By the time the host says so, a fight may have begun. */
async function offerGoldSkip(advert: Advert): Promise<void> {
  if (runningScene() !== advert.scene) return;
  const question = await openPopup("prefab/ConfirmAVDBuy");
  question?.setOKCallback(() => paySkip(advert, BuyAVDType.BuyAVDGold));
}

function paySkip(advert: Advert, payment: proto.BuyAVDType): void {
  PaidSkips.getInstance().pay(payment, advert.position, () => grant(advert));
}

// --- The video ---

/** Developers needn't watch it. */
function watchVideo(advert: Advert): void {
  if (!isPublish) {
    advert.onShown();
    finishVideo(advert, true);
  } else if (canPlayVideo()) playVideo(advert);
  else offerGoldSkip(advert);
}

/** Not in a browser, for instance. */
export const canPlayVideo = (): boolean => Boolean(nativeApp() ?? miniGame());

function playVideo(advert: Advert): void {
  if (nativeApp()) playInApp(advert);
  else if (miniGame()) playInMiniGame(advert);
}

function playInApp(advert: Advert): void {
  Native2JsInterface.getInstance().saveAdvertCBEvent(
    () => advert.onShown(),
    (watched) => finishVideo(advert, watched),
    () => offerGoldSkip(advert),
  );
  const app = nativeApp();
  const className = app?.system === "ios" ? IOS_CLASS_NAME : ANDROID_PACKAGE_NAME;
  app?.call(className, "WatchAD", "()V");
}

function playInMiniGame(advert: Advert): void {
  const onShown = (error?: Error) => {
    if (error) offerGoldSkip(advert);
    advert.onShown(error);
  };
  try {
    SdkManager.Instance.ShowAd(advert.position, onShown, (watched) => finishVideo(advert, watched));
  } catch (error) {
    reportError(error, "showing an advert");
    offerGoldSkip(advert);
  }
}

function finishVideo(advert: Advert, watched: boolean): void {
  advert.onDone(watched);
  if (watched) Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_TodayAD_Count_Add);
}

// --- How many a player may watch ---

/** `watched`: how many were watched at this position today. */
export function checkCanWatchAdvert(position: tab.AdvertPosType, watched: number): boolean {
  const most = tab.Data.AdvertPosTableByAdvertPos.getValue(position)?.EveryDayAdvertCount ?? -1;
  return most === -1 || most > watched;
}
