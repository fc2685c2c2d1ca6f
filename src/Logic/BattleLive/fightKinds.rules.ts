/*
 * Sorts fight types into groups by fixed lists and picks the scene for watching from them. The
 * predicates are plain lookups without state, so a new fight type belongs to no group until it is
 * added to a list here.
 */
import { isLesson } from "@/Logic/AiGuide/lessons.rules";
import { proto } from "@/Protocol/client_protocol";

const { FightType, BattleLiveFightType } = proto;

/** Two players against the waves. */
const cooperative: readonly proto.FightType[] = [
  FightType.PvE,
  FightType.AlliancePvE,
  FightType.FriendPve,
  FightType.WorldChannelPvE,
];

/** Two players against a single boss. */
const raids: readonly proto.FightType[] = [
  FightType.RaidPveBoss,
  FightType.FriendRaidPveBoss,
  FightType.WorldChannelRaidPveBoss,
  FightType.AllianceChannelRaidPveBoss,
];

/** They bring and cost nothing. */
const practice: readonly proto.FightType[] = [
  FightType.Training,
  FightType.FriendPvp,
  FightType.WorldChannelPvP,
  FightType.AlliancePvP,
];

export const isDuel = (type: proto.FightType): boolean => type === FightType.PvP;
export const isCooperative = (type: proto.FightType): boolean => cooperative.includes(type);
/**
 * Lessons count as practice too, though they are recognised by their own rule and not by the list.
 */
export const isPractice = (type: proto.FightType): boolean =>
  practice.includes(type) || isLesson(type);
export const isRaid = (type: proto.FightType): boolean => raids.includes(type);

/** Which scene shows the fight to those who watch it. */
export function liveKindOf(type: proto.FightType): proto.BattleLiveFightType {
  // MultiplePvp shares the duel scene although isDuel is false for it. Whatever is neither this
  // nor a raid falls through to FigthLivePVE.
  if (isDuel(type) || type === FightType.MultiplePvp) return BattleLiveFightType.FigthLivePVP;
  return isRaid(type)
    ? BattleLiveFightType.FigthLivePVERaidPveBoss
    : BattleLiveFightType.FigthLivePVE;
}
