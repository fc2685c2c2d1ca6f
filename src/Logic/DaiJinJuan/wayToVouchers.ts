import { wallClock } from "@/engine";
import { getLocalData, jumpDJQView, openPopup, setLocalData } from "@/Logic/Utils/GameUtils";
import { DaiJinJuanPreviewLayerkey } from "./DaiJinJuanPreviewLayer";

const seenKey = (): string => `${new Date(wallClock()).getDate()}daijinjuanredshow`;

/** The player has been to the voucher shop today. */
export function markVouchersSeen(): void {
  setLocalData(seenKey(), "true");
}

/** By way of the introduction, until the player has had enough of it for today. */
export function goToVouchers(): void {
  const isKnown = [seenKey(), DaiJinJuanPreviewLayerkey].every(
    (key) => getLocalData(key) === "true",
  );
  if (isKnown) jumpDJQView();
  else openPopup("prefab/DaiJinJuanPreviewLayer");
}
