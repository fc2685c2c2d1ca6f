/*
 * Words how long ago a server time in seconds was: 90 seconds back reads 1分30秒前.
 */
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";
import { farmManager } from "../FarmManager";

export const timeAgo = (time: number): string =>
  `${farmManager.setTimeTXTString(getServerUtcTime() - time)}前`;
