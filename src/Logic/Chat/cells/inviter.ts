import { proto } from "@/Protocol/client_protocol";
import type { Speaker } from "./MessageCell";

/** Who has invited to a fight, restored from a message. */
export const inviterOf = (
  player: Partial<proto.AllianceFightPlayerInfo>,
): proto.AllianceFightPlayerInfo => new proto.AllianceFightPlayerInfo(player);

export const speakerOf = ({
  roleID,
  roleName: name,
  indexCard: headID,
  avatarFrame,
  allianceName,
}: proto.AllianceFightPlayerInfo): Speaker => ({
  roleID,
  name,
  headID,
  avatarFrame,
  allianceName,
});

/** The five cards and the lord. */
export const deckOf = ({
  pvpCardInfo,
  devilInfo,
}: proto.AllianceFightPlayerInfo): proto.FightCardData[] => [...pvpCardInfo.cardLists, devilInfo];
