/*
 * Answers requests for a player's profile and for changes of what it shows: the index card, the
 * avatar frame and the title. A profile request looks for a player with the id first and falls
 * back to a robot, and either way the same kind of message is filled. The change requests write to
 * `player.role` only after a check that the player has the thing, and they answer with the value
 * that is then in force. `profileOf` reads the same fields of the role, so a change shows at the
 * next look. Before all that, a login hands the starting frame to whoever lacks it.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { fighterOf } from "../matches/fighters";
import { fightsOf } from "../matches/result";
import { login } from "../occasions";
import { timesDone } from "../players/deeds";
import type { Player } from "../players/Player";
import { lastSeasonOf, seasonsEnd } from "../players/season";
import { start } from "../players/start";
import { titlesOf } from "../players/titles";
import { type Robot, robotOf } from "../robots";

const { Succeed, Failed } = proto.CommonErrorCode;
const { ItemType_HeadFrame } = tab.ItemType;
const { TaskFinishType_BossKillCount } = tab.TaskFinishType;
const { CardType_Hero, CardType_Lord } = tab.CardType;

/** The server's only group, as the login offers it. */
const GROUP = { group: "1", groupName: "本地服" };

// Players from before there were frames.
login.on((player) => {
  // Owning the frame ends it here, so a later login doesn't take off another frame that the player
  // has put on since. Without this check each login would add one more and reset `avatarFrame`.
  if (player.item(start.frame)) return;
  player.add({ [start.frame]: 1 });
  player.role.avatarFrame = start.frame;
});

answer(Ptl.PlayerInfoReq, ({ roleId }, player, { alliances, players }) => {
  const other = players.find(roleId);
  // Robots are asked only if no player has the id. If there is no robot either, `profile` is falsy
  // and spreading it adds no fields, but the answer still goes out, so the client isn't left
  // waiting.
  const robot = other ? null : robotOf(roleId);
  const profile = other ? profileOf(other) : robot && profileOfRobot(robot);
  // The alliance is looked up by the bare id, apart from the profile. Without one, `allianceInfo`
  // is left out of the message.
  const alliance = alliances.of(roleId);
  player.send(Ptl.PlayerInfoRsp, {
    ...profile,
    ...(alliance && {
      allianceInfo: new proto.PlayerAllianceInfo({
        allianceUUID: alliance.id,
        allianceName: alliance.name,
        allianceScore: alliances.scoreOf(alliance),
        allianceLevel: alliance.level,
        allianceIconIdx: alliance.icon,
      }),
    }),
  });
});

/** How a deck stands in a profile. */
const deckOf = ({ deckData, lordData, talent }: proto.FightData) => ({
  pvpCardInfo: new proto.PlayerPvpCardInfo({
    cardLists: deckData,
    talentItems: talent?.talentItems ?? [],
  }),
  playerDevilInfo: new proto.PlayerDevilInfo({ devilCardData: lordData }),
});

/**
 * An id that isn't in the card table has no type and so is no card. That lets `profileOf` put all
 * of a player's items through this test, whatever they are.
 */
const isCard = (id: number): boolean => {
  const type = tab.Data.CardTableByID.getValue(id)?.Type;
  return type === CardType_Hero || type === CardType_Lord;
};

/**
 * `ownCardCount` counts entries of `role.items`, not copies: an entry with 30 copies of a hero
 * adds 1. It uses the same `isCard` as `cardCount`, so that the owned and the total number speak
 * of the same kinds of card.
 */
function profileOf(player: Player): Partial<proto.Msg_PlayerInfoRsp> {
  const { role } = player;
  const { score, maxScore, historyMaxScore, continuousWin } = role.rankData;
  const { fights } = fightsOf(player);
  return {
    playerBaseInfo: new proto.PlayerBaseInfo({
      roleId: role.id,
      roleName: role.name,
      roleLevel: role.level,
      indexCard: role.indexCard,
      avatarFrame: role.avatarFrame,
      title: role.titleID,
      titles: titlesOf(player).titles,
      ...GROUP,
    }),
    ...deckOf(fighterOf(player)),
    seasonInfo: new proto.PlayerSeasonInfo({
      curScore: score,
      curMaxScore: maxScore,
      overTimesUTC: seasonsEnd(),
      historyScore: lastSeasonOf(player).lastSeason.score,
      historyMaxScore,
    }),
    fightRecordInfo: new proto.PlayerInfoFightRecord({
      fightCount: fights.fought,
      fightWinCount: fights.won,
      infiniteDefendMaxCnt: role.maxWaveNum,
      continuousWinCount: continuousWin,
      ownCardCount: role.items.filter(({ staticId }) => isCard(staticId)).length,
      totalCardCount: cardCount(),
    }),
    worldBossInfo: new proto.PlayerWorldBossInfo({
      totalKillBossNum: timesDone(player, TaskFinishType_BossKillCount),
    }),
  };
}

/**
 * A robot keeps no score history, so its cups serve as current, highest and past score alike. The
 * other figures are worked out from its numbers and not rolled, so they are the same at each look
 * while the robot is. With 1000 cups it has survived 20 waves and owns half of all cards; from
 * 2000 cups on, `Math.min` holds it at all of them. With 30 wins its streak is 30 % 7 = 2.
 */
function profileOfRobot(robot: Robot): Partial<proto.Msg_PlayerInfoRsp> {
  const { id, name, cups, won, fought, titles, title, frame, level, headId, fighter } = robot;
  return {
    playerBaseInfo: new proto.PlayerBaseInfo({
      roleId: id,
      roleName: name,
      roleLevel: level,
      indexCard: headId,
      avatarFrame: frame,
      title,
      titles: [...titles],
      ...GROUP,
    }),
    ...deckOf(fighter),
    seasonInfo: new proto.PlayerSeasonInfo({
      curScore: cups,
      curMaxScore: cups,
      overTimesUTC: seasonsEnd(),
      historyScore: cups,
      historyMaxScore: cups,
    }),
    fightRecordInfo: new proto.PlayerInfoFightRecord({
      fightCount: fought,
      fightWinCount: won,
      infiniteDefendMaxCnt: Math.round(cups / 50),
      continuousWinCount: won % 7,
      ownCardCount: Math.round(cardCount() * Math.min(1, cups / 2000)),
      totalCardCount: cardCount(),
    }),
  };
}

/**
 * A const arrow has no value until the module has run this far. The functions above may still name
 * it, since they are called only later, for a request.
 */
const cardCount = (): number => tab.Data.CardTable.filter(({ ID }) => isCard(ID)).length;

answer(Ptl.ChangeIndexCardReq, ({ indexCardId }, player) => {
  // This response has an error enum of its own, so these two names hide the common codes from the
  // top of the module within this handler.
  const { Succeed, Failed } = proto.Msg_ChangeIndexCardRsp.ErrorCode;
  const isHero = tab.Data.CardTableByID.getValue(indexCardId)?.Type === CardType_Hero;
  // The type is checked as well as the ownership: a lord is a card to `isCard`, but it is refused
  // here even if the player owns it.
  const isOwned = isHero && player.item(indexCardId) !== undefined;
  if (isOwned) player.role.indexCard = indexCardId;
  // On a refusal `indexCardId` is the old card, not the one asked for, so the client can fall back
  // to what really stands.
  player.send(Ptl.ChangeIndexCardRsp, {
    result: isOwned ? Succeed : Failed,
    indexCardId: player.role.indexCard,
  });
});

answer(Ptl.ChangeAvatarFrameReq, ({ avatarFrame }, player) => {
  const isFrame = tab.Data.ItemTableByID.getValue(avatarFrame)?.Type === ItemType_HeadFrame;
  // Frames are ordinary items, so the item type has to be checked too; otherwise any owned item
  // could be worn as a frame.
  const isOwned = isFrame && player.item(avatarFrame) !== undefined;
  if (isOwned) player.role.avatarFrame = avatarFrame;
  player.send(Ptl.ChangeAvatarFrameRsp, {
    result: isOwned ? Succeed : Failed,
    avatarFrame: player.role.avatarFrame,
  });
});

answer(Ptl.GetRoleTitleReq, (_message, player) => {
  player.send(Ptl.GetRoleTitleRsp, { titles: titlesOf(player).titles });
});

// There is no room for a refusal: it answers the title that stays on.
answer(Ptl.SetRoleTitleReq, ({ roleTitleID }, player) => {
  // The list is worked out anew for this check, so a title counts only if the player has it at
  // this moment.
  if (titlesOf(player).titles.includes(roleTitleID)) player.role.titleID = roleTitleID;
  player.send(Ptl.SetRoleTitleRsp, { roleTitleID: player.role.titleID });
});
