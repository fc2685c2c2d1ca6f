import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

/** Shows a music; a tap does what the place of it is for. */
export function showMusicIcon(icon: SimpleItem, rewardId: number, click: () => void): void {
  const rewardType = tab.RewardType.RewardType_Music;
  icon.setView(new proto.RewardSimpleInfo({ rewardType, rewardId, rewardCount: 1 }));
  icon.setClickCallback(click);
}
