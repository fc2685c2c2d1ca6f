import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

const { BuffShowType, BuffType } = tab;

/** What buffs can change of a tower's blows, in percent. */
export interface BuffSums {
  attack: number;
  speed: number;
  criticalDamage: number;
  criticalRate: number;
}

const shownAs: Readonly<Partial<Record<tab.BuffShowType, keyof BuffSums>>> = {
  [BuffShowType.BuffShowType_ShowBuffAtc]: "attack",
  [BuffShowType.BuffShowType_ShowBuffSpeed]: "speed",
  [BuffShowType.BuffShowType_ShowBuffCrit]: "criticalDamage",
  [BuffShowType.BuffShowType_ShowBuffCritrate]: "criticalRate",
};

const lowering: readonly tab.BuffType[] = [
  BuffType.BuffType_AtkDown,
  BuffType.BuffType_AtkSpeedDownV2,
  BuffType.BuffType_AtkDownV4,
];

/** Those of one kind add up, for the client that tells of a rise and the server that reckons with it. */
export function buffSums(
  buffs: readonly Pick<proto.SingleBuffData, "buffID" | "buffValue">[],
): BuffSums {
  const sums: BuffSums = { attack: 0, speed: 0, criticalDamage: 0, criticalRate: 0 };
  for (const { buffID, buffValue } of buffs) {
    const row = tab.Data.BuffTableByID.getValue(buffID);
    const kind = row && shownAs[row.ShowBuffType];
    if (kind) sums[kind] += lowering.includes(row.Type) ? -buffValue : buffValue;
  }
  return sums;
}
