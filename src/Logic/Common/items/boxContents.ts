import type { Label, Node } from "@/engine";
import { proto } from "@/Protocol/client_protocol";
import type { tab } from "@/Table/table_gen";

const { CTI_Gold, CTI_Diamond } = proto.ConstItemID;

export type AnyBox = tab.BoxTable | tab.CoreBoxTable;

/** Cards, or the cores of a core box. */
export interface BoxCards {
  readonly quality: number;
  readonly count: number;
  /** Others may be missing. */
  readonly isSure: boolean;
}

export function getBoxCards(box: AnyBox): BoxCards[] {
  const qualities = "CoreQuality" in box ? box.CoreQuality : box.CardType;
  return box.CardCount.map((count, i) => ({
    count,
    quality: qualities[i] ?? 0,
    isSure: isSure(box.CardWeight[i] ?? 0),
  })).filter(({ count }) => count > 0);
}

/** Whether a box holds cards of this weight at any rate. */
export const isSure = (weight: number): boolean => weight >= 1000;

/** Shows a row for each quality that is in the box; one that may be missing counts from 0. */
export function fillQualityRows(
  rows: readonly Node[],
  numbers: readonly Label[],
  box: AnyBox,
): void {
  for (const row of rows) row.active = false;
  // A quality that is in the box both for sure and perhaps shows the latter.
  const cards = getBoxCards(box).sort((a, b) => Number(b.isSure) - Number(a.isSure));
  for (const { quality, count, isSure } of cards) {
    const [row, number] = [rows[quality], numbers[quality]];
    if (!row || !number) continue;
    row.active = true;
    const coreMark = row.child("tb_core");
    if (coreMark) coreMark.active = "CoreQuality" in box;
    number.text = isSure ? count : `0~${count}`;
  }
}

/** Of a box that always holds the same. */
export function getFixedContents(box: tab.BoxTable): proto.RewardSimpleInfo[] {
  const goods = [
    [CTI_Gold, box.GoldCount],
    [CTI_Diamond, box.MinDiamond],
    ...box.ExtraItemID.map((id, i) => [id, box.ExtraItemCount[i] ?? 0] as const),
  ] as const;
  return goods
    .filter(([, count]) => count > 0)
    .map(([rewardId, rewardCount]) => new proto.RewardSimpleInfo({ rewardId, rewardCount }));
}

/** "5", or "5~8" where there may be more. */
export const rangeText = (least: number, most: number): string =>
  most > least ? `${least}~${most}` : `${least}`;
