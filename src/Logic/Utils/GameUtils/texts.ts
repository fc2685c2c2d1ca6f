import type { TipKey } from "@/generated/tips";
import { Role } from "@/Logic/Common/account/Role";
import { tab } from "@/Table/table_gen";

/**
 * Puts values in the places that a text leaves for them: `%s` takes one as it is, `%d` too, `%3d`
 * fills up with zeros, `%.2f` shows two decimals; `%%` is a percent sign.
 */
export function getFormatString(format: string, ...values: readonly unknown[]): string {
  let next = 0;
  return format.replace(/%\.?\d*[dfs%]/g, (place) => {
    if (place === "%%") return "%";
    const text = String(values[next++] ?? "");
    const length = Number(/[1-9]+/.exec(place)?.[0] ?? 0);
    if (place.endsWith("f")) return withDecimals(text, length);
    return place.endsWith("d") ? text.padStart(length, "0") : text;
  });
}

/** Cuts off what is too much: a player must never see more than there is. */
function withDecimals(text: string, count: number): string {
  const [whole = "", decimals = ""] = text.split(".");
  return count > 0 ? `${whole}.${decimals.slice(0, count).padEnd(count, "0")}` : whole;
}

/** "x3": how many of an item there are. */
export function getCountText(count: number | string): string {
  return `${tab.Data.GetKeyValue_ConfigTable().MultiFlag}${count}`;
}

/** What stands where a player's alliance is told. */
export function getAllianceText(allianceName: string): string {
  return allianceName || tab.Data.GetKeyValue_ConfigTable().NotHaveAllianceTip;
}

export function getFormatPrice(price: number): string {
  return String(price);
}

/** For 0 to 10; empty for all others. */
export function changeNumberToChinaese(value: number): string {
  return "零一二三四五六七八九十"[value] ?? "";
}

/** Writes a number in letters, as spreadsheets name their columns: 26 is "AA". */
export function exchangePlayerSimulatorUUID(id: number | string): string {
  const value = Math.trunc(Number(id));
  const rest = value % 26;
  const high = (value - rest) / 26;
  return (high < 26 ? letter(high - 1) : exchangePlayerSimulatorUUID(high)) + letter(rest);
}

const letter = (index: number): string => "ABCDEFGHIJKLMNOPQRSTUVWXYZ".charAt(index);

/** A text of the tips table that stands on a screen. */
export function getTip(key: TipKey): string {
  return tab.Data.TipsTableByKey.getValue(key)?.Value ?? "";
}

/** "竞技场3": a grade of the season ladder. */
export function getArenaName(grade: number): string {
  return `${getTip("Arenatxt")}${grade}`;
}

/** The arena that the player has reached. */
export function getRoleGradeLvStr(): string {
  return getArenaName(Role.Instance.RoleGrade);
}
