import type { Component, Node } from "@/engine";
import { ChallengeMain } from "@/Logic/Challenge/ChallengeMain";
import { Role } from "@/Logic/Common/account/Role";
import { addFriend } from "@/Logic/Common/CommonInterface";
import { openPopup, ShowTips, setLocalData } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { PlaySound } from "@/Logic/Utils/Sound";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { CardDamage } from "./FightDataStatistics";

/* What the result screens have in common. */

const { FightType } = proto;

/** The icon of what a tournament's fight counts. */
export const TOURNAMENT_SCORE = "ItemIcon/icon_dfjfda";

export function playOutcome(isWin: boolean): void {
  PlaySound(isWin ? "PvPWin" : "PvPLose");
  PlaySound(isWin ? "CrowdWin" : "CrowdLose");
}

// --- Damage ---

/** By rising card ids. */
export const damagesOf = ({ damageRecord }: proto.PlayerFightDamageRecord): CardDamage[] =>
  [...damageRecord]
    .map(([cardID, damageVal]) => ({ cardID, damageVal }))
    .sort((one, other) => one.cardID - other.cardID);

/** The card that did most, the first of equal ones; 0 when none did any. */
export function bestCardOf(record: proto.PlayerFightDamageRecord): number {
  const best = { cardID: 0, damageVal: 0 };
  return damagesOf(record).reduce((a, b) => (b.damageVal > a.damageVal ? b : a), best).cardID;
}

export async function openStatistics(end: proto.Msg_FightEnd, isPvp: boolean): Promise<void> {
  const popup = await openPopup("prefab/FightDataStatistics");
  const { myDamage, otherDamage, waveNum, isWin } = end;
  popup?.initData(damagesOf(myDamage), damagesOf(otherDamage), waveNum, isWin, isPvp);
}

// --- Friends ---

export function befriend(fighter: proto.FightData | null): void {
  const { roleId = "", name = "" } = fighter ?? {};
  addFriend(roleId, roleId && name);
}

/** A fighter, and the button that makes them a friend. */
type Stranger = readonly [fighter: proto.FightData | null, button: Node];

/** Hides the buttons of friends. One is asked after the other: no answer says whom it is about. */
export function checkFriends(screen: Component, ...strangers: readonly Stranger[]): void {
  const [next, ...others] = strangers;
  Net.unlistenProtocol(Ptl.CheckPlayerIsMyFriendRsp);
  if (!next) return;
  const [fighter, button] = next;
  const take = ({ bMyFriend }: proto.Msg_CheckPlayerIsMyFriendRsp) => {
    if (bMyFriend) button.active = false;
    checkFriends(screen, ...others);
  };
  Net.listen(Ptl.CheckPlayerIsMyFriendRsp, take, screen);
  Net.request(Ptl.CheckPlayerIsMyFriendReq, { playerUUID: fighter?.roleId ?? "" });
}

// --- The video of the fight ---

/** `isWorth`: the fight was long enough. */
export function canShareVideo(isWorth: boolean): boolean {
  const sdk = SdkManager.Instance;
  const isTikTok = sdk.getChannelType() === tab.ChannelType.ChannelType_TikTok;
  const isRecorded = sdk.getRecoreVideoFlag() > 0;
  return isTikTok && Role.Instance.IsGuideFinished() && isRecorded && isWorth;
}

export function shareVideo(isWorth: boolean): void {
  if (!isWorth) {
    ShowTips("RecoredGameTooShortTime");
    return;
  }
  SdkManager.Instance.ShareVideo(
    () => ShowTips("ShareGameSuccess"),
    () => ShowTips("ShareGameFail"),
  );
}

// --- The way back ---

/** What the lobby shows of the fight once it is open. */
export function leaveToLobby(type: proto.FightType, cups: number, lightning: number): void {
  Object.assign(Role.Instance, { FightType: type, AddCup: cups, AddShanDian: lightning });
  if (type === FightType.Challenge) ChallengeMain.cancleFight = true;
}

/** The loading screen needn't explain any more why the first time takes long. */
export function rememberFirstFight(): void {
  setLocalData(`${Role.Instance.ID}_new_player_first`, "false");
}
