import { storage } from "@/engine";
import { LoginData } from "@/Logic/Login/LoginData";
import { getTime } from "@/Logic/Main/dayMarks";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/* A mark of each account and day. The notice board and the questionnaire share it. */

const keyOfToday = (): string =>
  `${LoginData.Instance.uid}_notice_pop_${getTime().replaceAll("_", "-")}`;

/** It is set until somebody takes it away. */
export const getDailyFlag = (): boolean => (storage.get(keyOfToday()) || "true") === "true";

export function saveDailyFlag(flag: boolean): void {
  storage.set(keyOfToday(), String(flag));
  if (!flag) Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyClosedQuestionRedDot);
}
