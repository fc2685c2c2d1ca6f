import { chosenDeck } from "@/Logic/Common/account/chosenDeck";
import { Role } from "@/Logic/Common/account/Role";
import { tab } from "@/Table/table_gen";
import { openPopup } from "./popups";
import { getServerUtcTime, serverDate } from "./time";

/* Who may play which kind of fight, and when. Days and hours are those of the device. */

// --- Two players against the waves ---

/** Fights a day. */
export function getPveMaxCount(): number {
  const { PveMaxCount, LifelongPassPrivilegePveExtraTimes } = tab.Data.GetKeyValue_ConfigTable();
  const { isLifelongPrivilegePass } = Role.Instance.RoleData;
  return PveMaxCount + (isLifelongPrivilegePass ? LifelongPassPrivilegePveExtraTimes : 0);
}

/** True when the player's deck is allowed: no card in it may be banned, nor the lord. */
export function checkBanned(): boolean {
  const deck = chosenDeck();
  const lord = Role.Instance.getCurrentLord(deck);
  const cards = Role.Instance.getCurrentDeck(deck).map(({ staticId }) => staticId);
  const isBanned = (id: number) => tab.Data.PveBannedCardTableByCardID.containsKey(id);
  return !cards.includes(lord) && ![lord, ...cards].some(isBanned);
}

/** True while the player is kept out for being reported too often; a pop-up then says so. */
export function checkPveBeReported(): boolean {
  const isKeptOut = Role.Instance.beReportedEndUTC >= getServerUtcTime();
  if (isKeptOut) openPopup("prefab/ReportTips");
  return isKeptOut;
}

// --- The last one standing, the raid boss ---

interface OpenTime {
  opentimecfg: tab.TaoshaOpenTimeTable;
  bopen: boolean;
}

/** The hours that run now, or else the next ones. */
export function getTaoShaOpenTime(): OpenTime | undefined {
  const now = serverDate();
  const hour = now.getHours() + now.getMinutes() / 60 + now.getSeconds() / 3600;
  const windows = tab.Data.TaoshaOpenTimeTable;
  const next = windows.find(({ EndHour }) => hour <= EndHour);
  const opentimecfg = next ?? windows[0];
  return opentimecfg && { opentimecfg, bopen: next !== undefined && hour >= next.StartHour };
}

/** The first and the last weekday of the raid boss, from 0 for Sunday. */
function evilFightDays(): readonly [first: number, last: number] {
  const [first = 0, last = 0] = tab.Data.GetKeyValue_ConfigTable().RaidPveBossOpenTime;
  return [first, last];
}

export function getEvilFightOpentime(): boolean {
  const [first, last] = evilFightDays();
  const day = serverDate().getDay();
  return first <= day && day <= last;
}

/** For who comes on another day. */
export function getEvilFightDaysText(): string {
  const [first, last] = evilFightDays().map((day) => `周${"日一二三四五六"[day]}`);
  return `每${first}到${last}开启`;
}
