import type { LimitActivityID } from "@/Table/enums";

/** An activity with a page in their window. `emblem`: on its tab. */
export const activityPage = (ID: LimitActivityID, screen: string, emblem: string) => ({
  ID,
  ActPrefab: `prefab/${screen}`,
  Icon: `Activity/tab/${emblem}`,
  SelectIcon: `Activity/tab/${emblem}`,
});
