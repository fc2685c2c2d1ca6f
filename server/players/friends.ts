/*
 * Keeps each player's friends and the applications of those who want to be one, and builds what
 * clients are shown about them. A friendship is stored as an id in both players' lists, so
 * `befriend` and `unfriend` go through both sides and then tell the other one. Neither touches
 * applications or checks for room: callers see to that, with `hasRoom` for each side.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { isRobot } from "../robots";
import { now } from "../time";
import type { World } from "../World";
import { countDeed } from "./deeds";
import type { Player } from "./Player";
import { keep } from "./PlayerData";

/** Role ids. Robots are always there, and glad of every friend. */
export const friendsOf = keep<{ friends: string[] }>({ friends: [] });

interface Application {
  readonly id: string;
  readonly time: number;
}

export const applicationsOf = keep<{ applications: Application[] }>({ applications: [] });

/** The client forgets its dot with each login. */
export const tellApplications = (player: Player): void =>
  player.send(Ptl.PushNewFriendApplyInfo, {
    bNewFriendApply: applicationsOf(player).applications.length > 0,
  });

/** Somebody asks the player, who hears of it. */
export function applyTo(player: Player, id: string): void {
  const { applications } = applicationsOf(player);
  // A second application from the same role keeps the first one's time, but the player is told
  // again.
  if (!applications.some((one) => one.id === id)) applications.push({ id, time: now() });
  tellApplications(player);
}

export const isFriend = (player: Player, id: string): boolean =>
  friendsOf(player).friends.includes(id);

export const isOnline = ({ online }: World, id: string): boolean =>
  isRobot(id) || Boolean(online.get(id)?.player);

export function baseInfoOf({ people }: World, id: string): proto.FriendBaseInfo {
  // An id that isn't found still gets an answer, with the defaults of an empty summary and zeros
  // for cups and login.
  const person = people.find(id);
  const { roleName, headID, avatarFrame, titleID, allianceName, allianceIconIdx } =
    person?.summary ?? new proto.RankingBaseRoleData();
  return new proto.FriendBaseInfo({
    roleID: id,
    roleName,
    headID,
    avatarFrame,
    title: titleID,
    allianceName,
    allianceIconIdx,
    seasonScore: person?.cups ?? 0,
    historyMaxScore: person?.bestCups ?? 0,
    lastLoginTime: person?.lastLogin ?? 0,
  });
}

export const friendInfoOf = (world: World, id: string): proto.FriendInfoData =>
  new proto.FriendInfoData({ baseInfo: baseInfoOf(world, id), bOnline: isOnline(world, id) });

export const hasRoom = (player: Player): boolean =>
  friendsOf(player).friends.length < tab.Data.GetKeyValue_ConfigTable().MaxFriendCount;

/** Both have room for it. The one who didn't ask just now hears of it. */
export function befriend(world: World, player: Player, id: string): void {
  const other = world.players.find(id);
  for (const [one, friend] of [[player, id] as const, [other, player.role.id] as const]) {
    // Each side is looked at by itself: one that wasn't found is passed over, and one that has the
    // friend already gets neither a second entry nor another deed.
    if (!one || isFriend(one, friend)) continue;
    friendsOf(one).friends.push(friend);
    countDeed(one, tab.TaskFinishType.TaskFinishType_AddGameFriendCount);
  }
  other?.send(Ptl.ChangeFriendInfo, { friendInfo: friendInfoOf(world, player.role.id) });
}

export function unfriend(world: World, player: Player, id: string): void {
  const other = world.players.find(id);
  for (const [one, friend] of [[player, id] as const, [other, player.role.id] as const]) {
    // If the other one isn't found, an empty list stands in, and nothing is removed from it.
    const { friends } = one ? friendsOf(one) : { friends: [] };
    const place = friends.indexOf(friend);
    // Without the check, a place of -1 would make `splice` remove the last friend instead.
    if (place >= 0) friends.splice(place, 1);
  }
  other?.send(Ptl.ChangeFriendInfo, {
    bDelete: true,
    friendInfo: friendInfoOf(world, player.role.id),
  });
}
