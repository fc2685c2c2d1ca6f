import type { Label } from "@/engine";
import { getColorByQuality } from "@/Logic/Utils/GameUtils/items";
import { tab } from "@/Table/table_gen";

export { isChEngNumber } from "@/Logic/PlayerInfo/name.rules";

/** False for nothing and for an empty text; 0 and false are something. */
export function isValidObj(value: unknown): boolean {
  return value !== undefined && value !== null && value !== "";
}

/** A text of digits is none. */
export function isInteger(value: unknown): boolean {
  return Number.isInteger(value);
}

/** Whether a text has any Chinese character in it. */
export function isChineseString(value: unknown): boolean {
  return typeof value === "string" && /[\u4e00-\u9fa5]/.test(value);
}

/** Fills a field in wherever it is missing, 0, false or empty. */
export function initUndefinedVarOfObj<T, K extends keyof T>(
  records: readonly T[] | null | undefined,
  field: K,
  value: T[K],
): void {
  for (const record of records ?? []) record[field] ||= value;
}

/** Mails arrive with their line breaks written as "\n". */
export function transMailText(text: string): string {
  return text.replaceAll("\\n", "\n");
}

/** Colors a text by the quality of an item. */
export function SetItemNameColor(label: Label | null | undefined, itemId: number): void {
  const quality = tab.Data.ItemTableByID.getValue(itemId)?.Quality;
  if (!label || quality === undefined) return;
  if (tab.Data.QualityTableByQuality.containsKey(quality))
    label.node.color = getColorByQuality(quality);
}
