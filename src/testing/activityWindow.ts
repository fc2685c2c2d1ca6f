/*
 * Opens an activity and lets one second of test time pass before resolving.
 */
import { showActivity as leadTo } from "@/Logic/Activity/showActivity";
import type { tab } from "@/Table/table_gen";
import { run } from "./stage";

export async function showActivity(id: tab.LimitActivityID): Promise<void> {
  leadTo(id);
  await run(1);
}
