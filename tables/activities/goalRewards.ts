import { RewardType } from "@/Table/enums";
import { countFor, DIAMOND, GOLD } from "./worth";

const { RewardType_ItemType } = RewardType;

/** For a list of goals: together they are worth so many diamonds, the later ones more. */
export function goalRewards(goals: number, diamonds: number) {
  const parts = Array.from({ length: goals }, (_, i) => i + 2);
  const sum = parts.reduce((total, part) => total + part, 0);
  return parts.map((part) => {
    const half = (diamonds * part) / sum / 2;
    return {
      RewardId: [DIAMOND, GOLD],
      RewardCount: [countFor(half, DIAMOND), countFor(half, GOLD)],
      RewardType: [RewardType_ItemType, RewardType_ItemType],
    };
  });
}

/** For places up to those, the best first: so many diamonds, and as much again in an item. */
export const placeRewards = (
  rows: readonly (readonly [lastPlace: number, diamonds: number])[],
  item: number,
) =>
  rows.map(([EndRank, diamonds], i) => ({
    ID: i + 1,
    FromRank: (rows[i - 1]?.[0] ?? 0) + 1,
    EndRank,
    RewardIDArr: [DIAMOND, item],
    RewardCountArr: [diamonds, countFor(diamonds, item)],
    RewardTypeArr: [RewardType_ItemType, RewardType_ItemType],
  }));
