import { getLocalData, setLocalData } from "@/Logic/Utils/GameUtils/localData";

/* What each player of this device wants to see. Everything is on until it is switched off. */

const PVP_CARD_INFO = "pvp_card_self_info_key";
const FIGHT_CARD_INFO = "fight_card_info_key";
const FIGHT_TEXT_TIPS = "FightTxtTips_key";
const FIGHT_DAMAGE = "FightDamgeInfo_key";
const WATCH_LIVE = "watch_live_info_key";

const load = (key: string): boolean => getLocalData(key, "true", true) === "true";
const save = (key: string, on: boolean): void => setLocalData(key, String(on), true);

/** The player's own cards beside a fight. */
export const loadPvpCardInfoState = (): boolean => load(PVP_CARD_INFO);
export const savePvpCardInfoState = (on: boolean): void => save(PVP_CARD_INFO, on);

/** What a tower's card can do, on a touch. */
export const loadFightCardInfoState = (): boolean =>
  getLocalData(FIGHT_CARD_INFO, "open", true) === "open";
export const saveFightCardInfoState = (on: boolean): void =>
  setLocalData(FIGHT_CARD_INFO, on ? "open" : "close", true);

/** Words on towers that tell of their effects. */
export const loadFightTxtTipsState = (): boolean => load(FIGHT_TEXT_TIPS);
export const saveFightTxtTips = (on: boolean): void => save(FIGHT_TEXT_TIPS, on);

/** Numbers on enemies that are hit. */
export const loadFightDamgeInfoState = (): boolean => load(FIGHT_DAMAGE);
export const saveFightDamgeInfo = (on: boolean): void => save(FIGHT_DAMAGE, on);

export const loadWatchLiveState = (): boolean => load(WATCH_LIVE);
export const saveWatchLiveState = (on: boolean): void => save(WATCH_LIVE, on);
