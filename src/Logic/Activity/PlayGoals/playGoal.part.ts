/*
 * Makes the goal cell from the common reward row, for pages to repeat in lists.
 */
import { prefab } from "@/engine";
import { ROW, rewardRow } from "@/Logic/Activity/window/activityPage.part";
import { ActivityInvitefriendcell } from "./ActivityInvitefriendcell";

export const playGoal = prefab(ActivityInvitefriendcell, ROW, (it, root) => rewardRow(it, root));
