import { Role } from "@/Logic/Common/account/Role";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { ShowTips, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

/** What others know a player by: a hero's head, or the frame around it. */
export interface FaceKind {
  ids(): number[];
  show(item: SimpleItem, id: number): void;
  /** How one gets it, by its name. */
  source(name: string): string;
  tellMissing(): void;
}

export const heads: FaceKind = {
  ids: () =>
    tab.Data.CardTable.filter(({ Type }) => Type === tab.CardType.CardType_Hero)
      .map(({ ID }) => ID)
      .filter((id) => tab.Data.ItemTableByID.containsKey(id)),
  show: (item, id) => item.setViewByID(id, 0),
  source: () => "获取英雄时获得",
  tellMissing: () => ShowTips("NoUnownCard"),
};

export const frames: FaceKind = {
  ids: () =>
    tab.Data.ItemTable.filter(({ Type }) => Type === tab.ItemType.ItemType_HeadFrame).map(
      ({ ID }) => ID,
    ),
  show(item, rewardId) {
    const rewardType = tab.RewardType.RewardType_AvatarFrame;
    item.setView(new proto.RewardSimpleInfo({ rewardId, rewardCount: 1, rewardType }));
    // A head shown before leaves its own.
    item.ItemsBG.setTexture("quality/white/ground");
  },
  source: (name) => `${name}获得`,
  tellMissing: () => ShowTipsOfCustomString("未获得该头像框"),
};

export const isOwned = (id: number): boolean =>
  Role.Instance.RoleItemAtrr.getItemByStaticID(id) !== undefined;

/** The player's own first, and of these the rarest. */
export function inOrder(ids: readonly number[]): number[] {
  const quality = (id: number) => tab.Data.ItemTableByID.getValue(id)?.Quality ?? 0;
  return [...ids].sort(
    (a, b) => Number(isOwned(b)) - Number(isOwned(a)) || quality(b) - quality(a),
  );
}
