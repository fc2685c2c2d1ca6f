/*
 * Answers the client's arena messages: home page, ranking, fight log, defence deck, attacks and
 * the arena shop. Most handlers are registered through a wrapper that refuses players for whom the
 * arena is closed off and brings the arena and the player's standing up to date before the handler
 * runs. Two records carry the state between messages: the standing, with offers, refresh time and
 * permanent purchases, and the day's record, with fights, bought fights and shop goods. An attack
 * needs an opponent from the stored offers, so the home page or its list has to fill them first.
 */
import { getBuyCost } from "@/Logic/Arena/arena.rules";
import { rewardOf } from "@/Logic/Common/items/rewardsOf.rules";
import { type MessageId, type MessageOf, Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { rewardsFor } from "../arena/Arena";
import { ArenaFight, defenderOf } from "../arena/ArenaFight";
import { arenaToday, logOf, standingOf } from "../arena/standing";
import { brings, worthOf } from "../economy";
import { isOpen } from "../players/gates";
import type { Player } from "../players/Player";
import { now, startOf, today } from "../time";
import type { World } from "../World";

const { Succeed, Failed } = proto.CommonErrorCode;
const Bought = proto.Msg_BuyArenaContestFightCntRsp.ErrorCode;
const Listed = proto.Msg_ArenaContestGetFightListRsp.ErrorCode;
const { CTI_Diamond, CTI_ArenaCoin } = proto.ConstItemID;
const { CardType_Hero, CardType_Lord } = tab.CardType;

/** Seconds until others are offered. */
const NEXT_OFFERS = 30;
/** Rows of the ranking. */
const LISTED = 100;
/** Where somebody stands who attacks every day. */
const USUAL_PLACE = 60;

brings("arena", "challenges and arena", () => {
  const { ArenaContestDailyRankReward, ArenaContestWeeklyRankReward } = tab.Data;
  const worth = (rows: readonly tab.ArenaContestDailyRankReward[]) =>
    rewardsFor(rows, USUAL_PLACE).reduce((sum, reward) => sum + worthOf(reward), 0);
  // The result is worth per day, so the weekly reward counts for a seventh. If the daily rows were
  // worth 70 and the weekly ones 140, this gives 70 + 140 / 7 = 90.
  return worth(ArenaContestDailyRankReward) + worth(ArenaContestWeeklyRankReward) / 7;
});

/** For whom the arena is open. Whoever asks for the first time gets a place in it. */
function answerInArena<Id extends MessageId>(
  id: Id,
  handler: (message: MessageOf<Id>, player: Player, world: World) => void,
): void {
  // The throw comes before the arena is touched: a player without access gets no standing, and the
  // handler never runs.
  answer(id, (message, player, world) => {
    if (!isOpen(player, tab.OpenFunctionName.OpenFunctionName_Arenacontest))
      throw new Error("The arena isn't open for this player");
    // The handlers read places, points and whether the arena is closed without refreshing any of
    // it themselves, so these calls have to stay ahead of the handler.
    world.arena.catchUp();
    standingOf(player);
    world.arena.update(player);
    handler(message, player, world);
  });
}

/**
 * Bought fights add to the free ones of the same day. With 5 free, 2 bought and 4 fought, 5 + 2 -
 * 4 = 3 are left.
 */
function fightsLeft(player: Player): number {
  const { fights, fightsBought } = arenaToday(player).arenaToday;
  return tab.Data.GetKeyValue_ConfigTable().ArenaContestDailyFreeCnt + fightsBought - fights;
}

// --- Home ---

function itemOf(id: string, { arena }: World): proto.ArenaContestHomeItem[] {
  // An id that the arena doesn't find gives an empty array, which flatMap in offersFor drops. The
  // list then gets shorter instead of holding a gap.
  const who = arena.find(id);
  if (!who) return [];
  const {
    name,
    headId: headIcon,
    titleID: title,
    avatarFrame,
    allianceName,
    allianceIcon,
    deckData,
    lordData,
  } = defenderOf(who);
  const face = { name, headIcon, title, avatarFrame, allianceName, allianceIcon };
  // Place and points come from the arena at the moment of the answer, while name, icons and decks
  // come from the defender's data.
  const [curRank, curScore] = [arena.placeOf(id), arena.pointsOf(id)];
  return [
    new proto.ArenaContestHomeItem({ roleId: id, curRank, curScore, ...face, deckData, lordData }),
  ];
}

/**
 * Draws offers only when none are stored, so opening the page again shows the same opponents. The
 * player's own item comes first in the list, ahead of the offers.
 */
function offersFor(player: Player, world: World): proto.ArenaContestHomeItem[] {
  const standing = standingOf(player);
  if (standing.offers.length === 0) standing.offers = world.arena.drawOffers(player);
  return [player.role.id, ...standing.offers].flatMap((id) => itemOf(id, world));
}

answerInArena(Ptl.ArenaContestHomeReq, (_message, player, world) => {
  // Filling an empty offer list for this answer doesn't set nextOffers: only an explicit refresh
  // in the list request starts the wait.
  const { nextOffers: refreshTime, lastRank, hasFallen } = standingOf(player);
  player.send(Ptl.ArenaContestHomeRsp, {
    result: Succeed,
    list: offersFor(player, world),
    refreshTime,
    availCnt: fightsLeft(player),
    buyCnt: arenaToday(player).arenaToday.fightsBought,
    lastRank,
  });
  // Most attacks come while the player is away.
  if (hasFallen) player.send(Ptl.ArenaContestNoticeRankDown);
});

answerInArena(Ptl.ArenaContestHomeListReq, ({ showRefreshTip }, player, world) => {
  const standing = standingOf(player);
  // Only a refresh that the player asked for is held back. The comparison is strict, so with
  // nextOffers at 1030 a request at 1029 fails and one at 1030 goes through.
  if (showRefreshTip && now() < standing.nextOffers) {
    player.send(Ptl.ArenaContestHomeListRsp, { result: Failed, showRefreshTip });
    return;
  }
  // Without the tip the client asks by itself: where they stand now. One of them is being attacked.
  if (showRefreshTip) {
    // The new offers have to be stored before the reply is built, because offersFor reads them
    // from the standing. They are also what a later attack is checked against.
    standing.offers = world.arena.drawOffers(player);
    standing.nextOffers = now() + NEXT_OFFERS;
  }
  player.send(Ptl.ArenaContestHomeListRsp, {
    result: Succeed,
    list: offersFor(player, world),
    refreshTime: standing.nextOffers,
    showRefreshTip,
  });
});

answerInArena(Ptl.ArenaContestRankReq, (_message, player, { arena, boards }) => {
  const list = arena
    .top(LISTED)
    .map(
      ({ id, score }) =>
        new proto.ArenaContestRankingOfRoleData({ roleData: boards.summaryOf(id), score }),
    );
  // The player's own place is sent apart from the list, since it may lie below the last row shown.
  const rankNum = arena.placeOf(player.role.id);
  player.send(Ptl.ArenaContestRankRsp, { result: Succeed, list, rankNum });
});

answerInArena(Ptl.ArenaContestFightLogReq, (_message, player) => {
  // Opening the log is what ends the notice: until then each visit to the home page sends it
  // again.
  standingOf(player).hasFallen = false;
  player.send(Ptl.ArenaContestFightLogRsp, { result: Succeed, list: logOf(player) });
});

// --- Defence ---

answerInArena(Ptl.ChangeDefendDecksReq, ({ data }, player, { robotAttacks }) => {
  // Turns one item into card data, or into an empty array if its type in the card table isn't the
  // wanted one. A lord among the deck items is dropped this way, as is a hero in the lord's place.
  const cardOf = (uuid: string | undefined, type: tab.CardType): proto.FightCardData[] => {
    const item = player.itemById(uuid);
    const isFitting = tab.Data.CardTableByID.getValue(item?.staticId ?? 0)?.Type === type;
    const { staticId = 0, level = 1 } = item ?? {};
    return isFitting ? [new proto.FightCardData({ staticId, level })] : [];
  };
  // Without the Set, one hero sent five times would pass as a full deck. A missing list becomes an
  // empty one and fails the count below.
  const ids = [...new Set(data?.deckItems)];
  const deckData = ids.flatMap((uuid) => cardOf(uuid, CardType_Hero));
  const [lordData] = cardOf(data?.lord, CardType_Lord);
  // The count is taken after unfitting cards have been dropped. Five heroes and one lord among the
  // deck items still make 5, while four heroes and a lord make 4 and fail. Nothing is stored on
  // failure, so the former defence stays.
  if (deckData.length !== 5 || !lordData) {
    player.send(Ptl.ChangeDefendDecksRsp, { result: Failed });
    return;
  }
  // What is stored are static ids and levels as read now, not links to the items themselves.
  Object.assign(player.role, { defendDeckData: deckData, defendLordData: lordData });
  // Changing the deck again must not register the player a second time.
  if (!robotAttacks.isWatching(player.role.id)) robotAttacks.watch(player.role.id);
  player.send(Ptl.ChangeDefendDecksRsp, { result: Succeed, deckData, lordData });
});

// --- Attack ---

answerInArena(Ptl.BuyArenaContestFightCntReq, (_message, player, { arena }) => {
  const { arenaToday: day } = arenaToday(player);
  // A function rather than a ready message, so that both counts are read when the reply goes out
  // and include a fight bought just before.
  const reply = (result: proto.Msg_BuyArenaContestFightCntRsp.ErrorCode) =>
    player.send(Ptl.BuyArenaContestFightCntRsp, {
      result,
      availCnt: fightsLeft(player),
      buyCnt: day.fightsBought,
    });
  if (arena.isClosed) return reply(Bought.OutTime);
  const { ArenaContestDailyFreeCnt: most } = tab.Data.GetKeyValue_ConfigTable();
  // Fights can be bought only while fewer than the free number are left. With 5 free and 1 fought,
  // 4 < 5 allows one purchase; then 5 are left and the next is refused until another fight. The
  // limit is checked before paying, so a refusal for it costs no diamonds. The price follows from
  // the purchases already made today, which is why the counter rises only afterwards.
  const isBought =
    fightsLeft(player) < most && player.pay({ [CTI_Diamond]: getBuyCost(day.fightsBought) });
  if (isBought) day.fightsBought++;
  reply(isBought ? Bought.Succeed : Bought.Failed);
});

answerInArena(Ptl.ArenaContestGetFightListReq, (request, player, { arena, matches, boards }) => {
  const { roleID, robotID, rank } = request;
  const opponent = arena.find(roleID);
  if (!opponent || arena.isClosed) {
    // An unknown opponent is reported as a failure even while the arena is closed; a known one
    // then gets OutTime.
    const result = opponent ? Listed.OutTime : Listed.Failed;
    player.send(Ptl.ArenaContestGetFightListRsp, { result });
    return;
  }
  const list = matches.attackersOf(roleID).map(
    (id) =>
      new proto.ArenaContestFightItem({
        rank: arena.placeOf(id),
        roleInfo: boards.summaryOf(id),
        score: arena.pointsOf(id),
      }),
  );
  // The rank in the request is the one the client had. If the opponent has moved since, refresh
  // tells it that its page is out of date.
  player.send(Ptl.ArenaContestGetFightListRsp, {
    result: Listed.Succeed,
    roleID,
    robotID,
    rank,
    list,
    roleName: boards.summaryOf(roleID).roleName,
    refresh: arena.placeOf(roleID) !== rank,
  });
});

// Nothing else than a refusal leads out of the loading screen.
answer(Ptl.ArenaContestCreatRoomReq, ({ roleID }, player, { arena, matches }) => {
  // This handler isn't registered through answerInArena, so it has to bring the arena up to date
  // itself before looking at offers or at the closing time.
  arena.catchUp();
  const { role } = player;
  // Only somebody from the player's current offers can be attacked. An id that was offered earlier
  // but has since been replaced is refused.
  const isOffered = standingOf(player).offers.includes(roleID);
  const opponent = isOffered ? arena.find(roleID) : null;
  // Attacking needs a stored defence deck as well, so a player who has never set one can't start.
  const isReady = role.defendDeckData.length > 0 && fightsLeft(player) > 0 && !arena.isClosed;
  if (!opponent || !isReady) {
    // The refusal goes out as a StartMatchFightRsp with that message's own error code, which hides
    // the outer Failed inside this block.
    const { Failed } = proto.Msg_StartMatchFightRsp.ErrorCode;
    player.send(Ptl.StartMatchFightRsp, { result: Failed });
    return;
  }
  // The fight is used up when it starts, whatever its outcome. Only the attacker is passed as a
  // player of the match; the opponent goes to the fight itself.
  arenaToday(player).arenaToday.fights++;
  matches.start([player], (id) => new ArenaFight(id, player, opponent, arena));
});

// --- Shop ---

function boughtOf(player: Player, { ID, OnlyOnce }: tab.ArenaContestShop): number {
  // Permanent purchases are kept as a list with one entry for each, so a row with a maximum above
  // one is counted by its repeated ids. Other goods have a counter in the day's record, where a
  // missing entry means none yet.
  if (OnlyOnce) return standingOf(player).boughtForGood.filter((id) => id === ID).length;
  return arenaToday(player).arenaToday.goods[ID] ?? 0;
}

answerInArena(Ptl.ArenaContestShopInfoReq, (_message, player) => {
  const list = tab.Data.ArenaContestShop.map(
    (row) =>
      new proto.ArenaContestShopInfo({
        id: row.ID,
        rewards: [rewardOf(row)],
        price: row.Price,
        curCnt: boughtOf(player, row),
        maxCnt: row.MaxCount,
        onlyonce: row.OnlyOnce,
      }),
  );
  // The daily counters are shown as running until the start of the next day; permanent purchases
  // don't depend on it.
  const refreshTime = startOf(today() + 1);
  player.send(Ptl.ArenaContestShopInfoRsp, { result: Succeed, list, refreshTime });
});

answerInArena(Ptl.BuyArenaContestShopReq, ({ id }, player) => {
  const row = tab.Data.ArenaContestShopByID.getValue(id);
  // Checked before the payment, so an unknown or sold out row takes no coins.
  const isLeft = row !== undefined && boughtOf(player, row) < row.MaxCount;
  if (!isLeft || !player.pay({ [CTI_ArenaCoin]: row.Price })) {
    player.send(Ptl.BuyArenaContestShopRsp, { result: Failed, id });
    return;
  }
  const { goods } = arenaToday(player).arenaToday;
  // This has to write to the same place that boughtOf reads for this kind of row, or the maximum
  // would never be reached.
  if (row.OnlyOnce) standingOf(player).boughtForGood.push(id);
  else goods[id] = boughtOf(player, row) + 1;
  const rewards = player.give([rewardOf(row)]);
  // Read again after the purchase was recorded, so the client gets the count including this one.
  const curCnt = boughtOf(player, row);
  player.send(Ptl.BuyArenaContestShopRsp, { result: Succeed, rewards, id, curCnt });
});
