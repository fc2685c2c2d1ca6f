import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

const { PvP, FriendPvp, RookiePvP, WorldChannelPvP, AlliancePvP } = proto.FightType;
const duels: readonly (proto.FightType | null)[] = [
  PvP,
  FriendPvp,
  RookiePvP,
  WorldChannelPvP,
  AlliancePvP,
];

/** One player against another, by the usual rules. */
export const isDuel = (type: proto.FightType | null): boolean => duels.includes(type);

/** Whether the server can play in the player's place: it knows but some decks. */
export function canDelegate(type: proto.FightType | null, fighter: proto.FightData): boolean {
  const { deckData, lordData } = fighter;
  return (
    isDuel(type) &&
    (tab.Data.DelegateRobot ?? []).some(
      ({ CardID, LordID }) =>
        LordID === lordData?.staticId &&
        deckData.length === 5 &&
        deckData.every(({ staticId }) => CardID.includes(staticId)),
    )
  );
}
