import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { DAILY_FRIENDS } from "@/Logic/InviteFriends/dailyFriends.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { today } from "../time";
import type { World } from "../World";
import { isOpen } from "./gates";
import type { Player } from "./Player";
import { keep } from "./PlayerData";
import { itemReward } from "./rewards";
import { keepRound } from "./rounds";
import { currentSeason } from "./season";

/* Whom a player has brought into the game, by the cards that they share. */

interface OnWechat {
  readonly wechatName: string;
  readonly wechatHead: string;
}

interface Friend extends OnWechat {
  readonly id: string;
  /** Whether the friend has come far enough. */
  counts: boolean;
  isPaid: boolean;
}

interface Visitor {
  readonly id: string;
  readonly wechatHead: string;
}

/** Longer lists would only hold accounts that nobody plays. */
const MOST_FRIENDS = 50;
const MOST_VISITORS = 10;
const LONGEST_NAME = 32;
const LONGEST_ADDRESS = 300;

const kept = keep({ invitedFriends: [] as Friend[] });

export const friendsOf = (player: Player): Friend[] => kept(player).invitedFriends;

// --- Each day ---

interface Visits {
  /** Who came by the player's card. */
  readonly visitors: Visitor[];
  isClaimed: boolean;
}

export const dailyReward = itemReward(proto.ConstItemID.CTI_Diamond, 30);

export const isDailyRewardDue = (player: Player, { visitors, isClaimed }: Visits): boolean =>
  !isClaimed &&
  visitors.length >= DAILY_FRIENDS &&
  isOpen(player, tab.OpenFunctionName.OpenFunctionName_EveryDayInviteFriend);

export const visitsToday = keepRound<Visits>(
  "cardVisits",
  { visitors: [], isClaimed: false },
  {
    title: "每日邀请",
    now: today,
    left: (player, visits) => (isDailyRewardDue(player, visits) ? [dailyReward] : []),
  },
);

const inviterOf = (world: World, id: string, { role }: Player): Player | null =>
  id && id !== role.id ? world.players.find(id) : null;

export function noteVisit(world: World, inviterId: string, guest: Player, wechatHead = ""): void {
  const inviter = inviterOf(world, inviterId, guest);
  if (!inviter) return;
  const { visitors } = visitsToday(inviter);
  const { id } = guest.role;
  if (visitors.length >= MOST_VISITORS || visitors.some((visitor) => visitor.id === id)) return;
  visitors.push({ id, wechatHead });
  inviter.send(Ptl.PushDailyShareInviteTips, { bHave: true });
}

/** What others give as the address of a picture is loaded by the inviter's client. */
const safeAddress = (address: string): string =>
  address.startsWith("https://") && address.length <= LONGEST_ADDRESS ? address : "";

/** Far enough to count, whatever the friend has lost since. */
function hasCups({ people }: World, { id }: Friend): boolean {
  const { InviteFriendsRewardReceiveCondition: cups } = tab.Data.GetKeyValue_ConfigTable();
  return (people.find(id)?.bestCups ?? 0) >= cups;
}

/** Of an account that is new. */
export function noteInvitation(
  world: World,
  inviterId: string,
  guest: Player,
  onWechat: OnWechat,
): void {
  const inviter = inviterOf(world, inviterId, guest);
  if (!inviter) return;
  const wechatHead = safeAddress(onWechat.wechatHead);
  const wechatName = onWechat.wechatName.slice(0, LONGEST_NAME);
  const friends = friendsOf(inviter);
  if (friends.length >= MOST_FRIENDS) {
    // Who may still bring something stays.
    const spare = friends.findIndex((friend) => friend.isPaid || !hasCups(world, friend));
    if (spare >= 0) friends.splice(spare, 1);
  }
  if (friends.length < MOST_FRIENDS)
    friends.push({ id: guest.role.id, wechatName, wechatHead, counts: false, isPaid: false });
  noteVisit(world, inviterId, guest, wechatHead);
}

// --- Stages, which begin anew with each season ---

interface Season {
  /** How many friends have counted, and of how many stages the reward was taken. */
  friends: number;
  stages: number;
}

const rewardsOfStage = ({ AwardID, AwardCount, AwardType }: tab.SharedAwardTable) =>
  rewardsOf(AwardID, AwardCount, AwardType);

/** The stage that the player is in, if any is left, and how many friends count for it. */
export function stageOf({ friends, stages }: Season) {
  const rows = tab.Data.SharedAwardTable;
  const spent = rows
    .slice(0, stages)
    .reduce((sum, { SharedFriendsCn }) => sum + SharedFriendsCn, 0);
  return { row: rows[stages], count: friends - spent };
}

/** What the stage has due; it counts as taken then. */
export function takeStage(season: Season): proto.RewardSimpleInfo[] {
  const { row, count } = stageOf(season);
  if (!row || count < row.SharedFriendsCn) return [];
  season.stages++;
  return rewardsOfStage(row);
}

function takeAllStages(season: Season): proto.RewardSimpleInfo[] {
  const rewards = takeStage(season);
  return rewards.length > 0 ? [...rewards, ...takeAllStages(season)] : [];
}

const seasonOf = keepRound<Season>(
  "invitationStages",
  { friends: 0, stages: 0 },
  { title: "邀请好友", now: currentSeason, left: (_player, season) => takeAllStages(season) },
);

/** Friends count once they have the cups, and only so many a season. */
export function invitationsOf(player: Player, world: World): Season {
  const season = seasonOf(player);
  const { InviteFriendsSeasonMaxCount: most } = tab.Data.GetKeyValue_ConfigTable();
  for (const friend of friendsOf(player)) {
    if (friend.counts || season.friends >= most || !hasCups(world, friend)) continue;
    friend.counts = true;
    season.friends++;
  }
  return season;
}
