/*
 * Opens the log with made-up fights for viewing, without asking a server for them. Each sample
 * builds its fights from common defaults and hands them straight to showFights. As that turns the
 * order round, the fight written last stands on top.
 */
import type { Samples } from "@/dev/samples";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { fighter, opponent } from "@/testing/fight";
import { logIn } from "@/testing/player";

const { PvP, PvE, WorldChannelRaidPveBoss } = proto.FightType;

const friend = {
  name: "不爱吃香菜的猫",
  allianceName: "星光学院",
  allianceIcon: 3,
  rankScore: 2103,
};

/**
 * Every field can be overridden, FightDatas included. By default the fight is 4000 seconds old, a
 * little over an hour.
 */
const fight = (Type: proto.FightType, fields: Partial<proto.FightLogData> = {}) =>
  new proto.FightLogData({
    Type,
    UTC: getServerUtcTime() - 4000,
    FightDatas: [fighter(), Object.assign(opponent(), friend)],
    ...fields,
  });

/**
 * Gives the opponent a deck of other cards, to show a row whose deck differs from the sample
 * player's.
 */
const strangeCards = (): proto.FightData[] => {
  const deckData = [14010, 14020, 13050, 13040, 12010].map(
    (staticId) => new proto.FightCardData({ staticId, level: 3 }),
  );
  return [fighter(), Object.assign(opponent(), { name: "陪练海棠1234", deckData })];
};

async function open(...fights: proto.FightLogData[]): Promise<void> {
  logIn({ items: [{ staticId: 20002 }] });
  // Opened without its animation, so the popup is filled as soon as it is there.
  const log = await openPopup("prefab/BattleLog", { showAction: false });
  log?.showFights(fights);
}

export default {
  "together and won": () =>
    open(
      fight(PvP, { ChangeScore: 25, WinRoleId: "player", WaveNum: 7 }),
      fight(PvE, { WaveNum: 38 }),
    ),
  "lost and reported": () =>
    open(
      fight(WorldChannelRaidPveBoss, { raidStage: 1, isReport: true }),
      fight(PvP, { ChangeScore: -15, WaveNum: 12, FightDatas: strangeCards() }),
    ),
  "no fight yet": () => open(),
} satisfies Samples;
