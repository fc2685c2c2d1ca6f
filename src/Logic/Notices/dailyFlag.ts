import { storage } from "@/engine";
import { LoginData } from "@/Logic/Login/LoginData";
import { serverDate } from "@/Logic/Utils/GameUtils/time";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/* A mark of each account and day. The notice board and the questionnaire share it. */

function keyOfToday(): string {
  const today = serverDate();
  const date = [today.getFullYear(), today.getMonth() + 1, today.getDate()].join("-");
  return `${LoginData.Instance.uid}_notice_pop_${date}`;
}

/** It is set until somebody takes it away. */
export const getDailyFlag = (): boolean => (storage.get(keyOfToday()) || "true") === "true";

export function saveDailyFlag(flag: boolean): void {
  storage.set(keyOfToday(), String(flag));
  if (!flag) Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyClosedQuestionRedDot);
}
