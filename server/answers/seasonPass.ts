/*
 * Answers the requests about the season pass, sells it, and settles it when the season ends. What
 * a player may claim comes from dueTo, which turns the waiting levels into table rows; claim, hero
 * choice and season's end share it. After giving a reward the handlers note its level in the
 * player's pass, and that keeps it from falling due again. At login, energy still held as an item
 * is moved into the pass.
 */
import {
  freeReward,
  goldInBag,
  isHeroChoice,
  levelsOf,
  passReward,
  waitingLevels,
} from "@/Logic/BossBox/pass.rules";
import { PASS_WITH_LEVELS } from "@/Logic/BossBox/passGoods.rules";
import { cardsOfSeason, qualityOfPool } from "@/Logic/cardpool/cardsOfSeason.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { brings, worthOf } from "../economy";
import { login, seasonEnd } from "../occasions";
import { sell } from "../players/deliveries";
import { doubleEnergy, ENERGY } from "../players/doubleEnergy";
import type { Player } from "../players/Player";
import { itemReward, sumUp } from "../players/rewards";
import { currentSeason } from "../players/season";
import { addEnergy, passOf, recordOf, sendPass, topLevelOf } from "../players/seasonPass";
import { now } from "../time";

const { Succeed, Failed } = proto.CommonErrorCode;
const { CTI_Gold, CTI_Diamond, CTI_Lightning } = proto.ConstItemID;

const HOUR = 3600;

/** Days. */
const SEASON = 30;

brings("season pass", "season road and pass", ({ fights, hasPass }) => {
  const energy = (SEASON * ENERGY * fights) / 2;
  const { BossBoxEveryLvNeedSoul: need } = tab.Data.GetKeyValue_ConfigTable();
  // Level 0 has rewards too, hence the 1: with 10 energy a level, 95 energy give the ten rows 0 to
  // 9.
  const levels = levelsOf(currentSeason()).slice(0, 1 + Math.floor(energy / need));
  const rewards = [...levels.map(freeReward), ...(hasPass ? levels.map(passReward) : [])];
  return rewards.reduce((sum, reward) => sum + worthOf(reward) / SEASON, 0);
});

answer(Ptl.BossBoxInfoReq, (_message, player) => sendPass(player));

answer(Ptl.BossBoxGetLvRewardReq, (_message, player) => {
  const due = dueTo(player, recordOf(player));
  // The hero needs a card id, which this request doesn't carry. If that choice is the one thing
  // waiting, the claim fails.
  const paid = due.paid.filter((row) => !isHeroChoice(row));
  if (due.free.length + paid.length === 0) {
    player.send(Ptl.BossBoxGetLvRewardRsp, { result: Failed });
    return;
  }
  const reward = sumUp(player.give([...due.free.map(freeReward), ...paid.map(passReward)]));
  const pass = passOf(player);
  // The lists keep level numbers, which waitingLevels works with, while the reply names the IDs of
  // the rows.
  pass.free.push(...due.free.map(({ BossBoxLv }) => BossBoxLv));
  pass.paid.push(...paid.map(({ BossBoxLv }) => BossBoxLv));
  player.send(Ptl.BossBoxGetLvRewardRsp, {
    result: Succeed,
    reward,
    boxId: due.free.map(({ ID }) => ID),
    vipBoxId: paid.map(({ ID }) => ID),
  });
});

answer(Ptl.OpenPassOptionalBoxReq, ({ cardId }, player) => {
  const { PassCheckOptionalBoxPoolId } = tab.Data.GetKeyValue_ConfigTable();
  const quality = qualityOfPool(PassCheckOptionalBoxPoolId);
  // Found only while the choice is due, so a player without the pass, or one who has chosen, is
  // refused here. The card must also belong to the player's season and have the quality of the
  // configured pool.
  const row = dueTo(player, recordOf(player)).paid.find(isHeroChoice);
  if (!row || !cardsOfSeason(player.role.rankData.fightId, quality).includes(cardId)) {
    player.send(Ptl.OpenPassOptionalBoxRsp);
    return;
  }
  const rewards = player.give([itemReward(cardId, row.PassItemCnt)]);
  const pass = passOf(player);
  pass.paid.push(row.BossBoxLv);
  pass.hero = cardId;
  player.send(Ptl.OpenPassOptionalBoxRsp, { rewards });
});

answer(Ptl.BossBoxUnlockLvReq, ({ lv }, player) => {
  const pass = passOf(player);
  const lock = recordOf(player).nextDayUnLockLv;
  // The lock is the first closed level: at 2 the player can buy up to 1. A negative lock means
  // that nothing is closed, and the table's top is the limit.
  const highest = lock < 0 ? topLevelOf(player) : lock - 1;
  const price = tab.Data.GetKeyValue_ConfigTable().BossBoxUnlockLvCost * (lv - pass.level);
  // Paying comes last, so a request out of range costs nothing, and a price of zero or less
  // doesn't reach pay. From level 1 to 30 the price is 29 times the cost of one.
  const isUnlocked = lv > pass.level && lv <= highest && player.pay({ [CTI_Diamond]: price });
  if (isUnlocked) pass.level = lv;
  player.send(Ptl.BossBoxUnlockLvRsp, { result: isUnlocked ? Succeed : Failed, lv: pass.level });
});

answer(Ptl.SearchDoubleEnergyInfoReq, (_message, player) =>
  player.send(Ptl.SearchDoubleEnergyInfoRsp, doubleEnergy()),
);

sell(tab.RechargeGoodsType.RechargeGoodsType_DemonPass, {
  // One pass a season, whichever goods bring it: both set the same flag. The goods with levels are
  // held back until the season is about to end.
  left: ({ role }, { ID }) =>
    role.isDemonPass || (ID === PASS_WITH_LEVELS && !isSeasonEnding(role.rankData.fightId)) ? 0 : 1,

  deliver(player, { ID }) {
    player.role.isDemonPass = true;
    const pass = passOf(player);
    if (ID === PASS_WITH_LEVELS) pass.level = Math.max(pass.level, topLevelOf(player));
    player.send(Ptl.BuyDemonPassRsp);
  },
});

function isSeasonEnding(season: number): boolean {
  const { BuyVipDemonPassCountdown: hours } = tab.Data.GetKeyValue_ConfigTable();
  // In seconds, like now(). A season without a row counts as ending, since its end is taken as 0.
  const end = tab.Data.RankFightTableById.getValue(season)?.EndTime ?? 0;
  return end - now() <= hours * HOUR;
}

// Nothing that was earned is lost: neither what waited for its day, nor the hero to be chosen.
seasonEnd.on((player, rewards) => {
  const { role } = player;
  const record = recordOf(player);
  // Opens the levels whose day hasn't come. It has to precede dueTo, which reads the lock from
  // this record.
  record.nextDayUnLockLv = -1;
  const { free, paid } = dueTo(player, record);
  const gold = goldInBag(record, role.isDemonPass, topLevelOf(player));
  // Until the first cups nobody sees the pass.
  if (role.rankData.maxScore > 0) rewards.push(...free.map(freeReward), ...paid.map(passReward));
  if (gold > 0) rewards.push(itemReward(CTI_Gold, gold));
  // Comes last, because dueTo and goldInBag still need to know whether the player had the pass.
  role.isDemonPass = false;
});

// Once it was kept like any item.
login.on((player) => {
  const held = player.item(CTI_Lightning);
  if (!held) return;
  addEnergy(player, held.count);
  // Without this the same energy would be added again at the next login.
  held.count = 0;
  player.updateItems(held);
});

/**
 * Takes the record as an argument so that the season's end can pass one with the lock lifted.
 * Level numbers serve as indexes, so the rows must be in order from level 0; a number without a
 * row is dropped.
 */
function dueTo({ role }: Player, record: proto.Msg_BossBoxInfoRsp) {
  const levels = levelsOf(role.rankData.fightId);
  const { free, paid } = waitingLevels(record, role.isDemonPass);
  const rowsOf = (numbers: number[]) => numbers.flatMap((level) => levels[level] ?? []);
  return { free: rowsOf(free), paid: rowsOf(paid) };
}
