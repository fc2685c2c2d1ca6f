/*
 * Connects the game's logic to hooks that the engine and lower modules offer, and re-exports the
 * art lookups. Importing it runs none of this: the hooks are set when startScripts is called. Most
 * of them are callbacks, so the managers behind them are looked up when an event arrives.
 */
import { type Asset, onButtonReleased } from "@/engine";
import { type AssetType, useWidgetLoader } from "@/engine/resource/resources";
import { MainMessage } from "@/Logic/Common/account/MainMessage";
import { Native2JsInterface } from "@/Logic/Common/account/Native2JsInterface";
import { useRoleListener } from "@/Logic/Common/account/Role";
import { useWornSkins } from "@/Logic/Common/CardAttrClass/wornSkin.rules";
import { ManagerNewCardRedDot } from "@/Logic/Common/redDots/ManagerNewCardRedDot";
import { enterLobby } from "@/Logic/Loading/enterLobby";
import { leaveGame } from "@/Logic/Login/leaveGame";
import { getCardSkinTab } from "@/Logic/Utils/GameUtils/items";
import { useLobbyEntrance } from "@/Logic/Utils/GameUtils/popups";
import { LoadResAsync } from "@/Logic/Utils/GameUtils/resources";
import { PlaySound } from "@/Logic/Utils/Sound";
import { Waiting } from "@/Logic/Utils/Waiting";

export { pictureAt } from "@/art/pictures";
export { skeletonAt } from "@/art/skeletons";
export { soundAt } from "@/art/sounds";

/**
 * The game itself, which the first scene loads: hooks the toolkit into the engine layer.
 * No module does such a thing by being imported.
 */
export function startScripts(): void {
  useWidgetLoader(<T extends Asset>(type: AssetType<T>, path: string) => LoadResAsync(path, type));
  onButtonReleased(() => PlaySound("Button"));
  // A card without a skin entry counts as wearing skin 0, so callers get a number in every case.
  useWornSkins((cardId) => getCardSkinTab(cardId)?.ID ?? 0);
  useRoleListener({
    loggedIn: () => MainMessage.Instance.init(),
    cardSkinMarked: (skinId, isNew) =>
      ManagerNewCardRedDot.getInstance().setCardSkinRed(skinId, isNew),
  });
  useLobbyEntrance(enterLobby);
  Waiting.init();
  // Set before the interface becomes global, so that whoever calls through `native_to_js` finds
  // the handler in place.
  Native2JsInterface.leaveGame = leaveGame;
  globalThis.native_to_js = Native2JsInterface.getInstance();
}
