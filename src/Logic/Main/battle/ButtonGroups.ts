import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/* What the home page tells the two columns at its sides, into which its small buttons fold. */

export enum ButtonName_Left {
  recharge = "recharge",
  task = "task",
  SeasonSign = "SeasonSign",
  Activity = "Activity",
  heroload = "heroload",
  Rainbow = "Rainbow",
  Achievement = "Achievement",
}

export enum ButtonName_Right {
  HeroIllustrate = "HeroIllustrate",
  CollectCore = "CollectCore",
  WorldBoss = "WorldBoss",
  mail = "mail",
  BattleLive = "BattleLive",
}

/** Which buttons have something new: a folded column shows it in their place. */
export const QV_ButtonRedMap = new Map<string, boolean>();

export function updateLeftRed(name: ButtonName_Left, red: boolean): void {
  QV_ButtonRedMap.set(name, red);
  Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_ButtonGroups_LeftRed);
}

export function updateRightRed(name: ButtonName_Right, red: boolean): void {
  QV_ButtonRedMap.set(name, red);
  Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_ButtonGroups_RightRed);
}

/** For whoever has shown or hidden a button of that column. */
export function refreshLeftList(): void {
  Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_ButtonGroups_RefreshLeftContent);
}

export function refreshRightList(): void {
  Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_ButtonGroups_RefreshRightContent);
}
