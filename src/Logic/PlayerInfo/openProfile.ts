import { openPopup, ShowTips } from "@/Logic/Utils/GameUtils";

/** Shows a player's public record, for whoever shows a player. An open one is filled anew. */
export async function openProfile(roleId: string): Promise<void> {
  const profile = await openPopup("prefab/PlayerInfo");
  if (profile) profile.initData(roleId);
  else ShowTips("FunctionClosedTip");
}
