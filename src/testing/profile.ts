/*
 * Builds a profile message in which the caller's fields for the player override the defaults one
 * by one, while the cards and the lord are those of the default fighter.
 */
import { proto } from "@/Protocol/client_protocol";
import { fighter } from "./fight";

interface Profile {
  player?: Partial<proto.PlayerBaseInfo>;
  season?: Partial<proto.PlayerSeasonInfo>;
  fights?: Partial<proto.PlayerInfoFightRecord>;
  /**
   * Left out, the message is built without `allianceInfo`; an empty object is enough to include
   * one, since it is truthy.
   */
  alliance?: Partial<proto.PlayerAllianceInfo>;
}

/** A player's public record, as the server sends it. */
export function profileOf({
  player,
  season,
  fights,
  alliance,
}: Profile = {}): proto.Msg_PlayerInfoRsp {
  const { deckData, lordData } = fighter();
  return new proto.Msg_PlayerInfoRsp({
    playerBaseInfo: new proto.PlayerBaseInfo({
      roleId: "other",
      roleName: "小红",
      roleLevel: 12,
      indexCard: 11010,
      avatarFrame: 302,
      group: "1",
      groupName: "本地服",
      ...player,
    }),
    pvpCardInfo: new proto.PlayerPvpCardInfo({ cardLists: deckData }),
    playerDevilInfo: new proto.PlayerDevilInfo({ devilCardData: lordData }),
    seasonInfo: new proto.PlayerSeasonInfo(season),
    fightRecordInfo: new proto.PlayerInfoFightRecord(fights),
    ...(alliance && { allianceInfo: new proto.PlayerAllianceInfo(alliance) }),
  });
}
