/*
 * Builds finished fights and opens the pop-ups that report them, one entry for each state worth
 * looking at. Entries for the two result screens go through `end`, which logs in, puts both
 * fighters into the shared session and returns the record that `setFightEndData` takes. What an
 * entry passes as `changes` replaces the defaults of that record. Those with "then" in their names
 * also call `onOK`, to show what follows the first view. The remaining entries feed a pop-up or
 * single parts directly.
 */
import type { Samples } from "@/dev/samples";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import { ItemStatus } from "@/Logic/FightLaunch/PveLauncherNew_RewardItem";
import { PvpLauncherNew_rewardNode } from "@/Logic/FightLaunch/PvpLauncherNew_rewardNode";
import { pvpLauncherRewardManager } from "@/Logic/FightLaunch/pvpLauncherRewardManager";
import { rewardStep } from "@/Logic/FightLaunch/rewardStep.part";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { fighter, openFight, opponent } from "@/testing/fight";
import { logIn } from "@/testing/player";
import type { NewFightEndAfterGuide } from "./NewFightEndAfterGuide";
import { teamPlayer } from "./results.part";

const { RewardType_ItemType, RewardType_BoxType } = tab.RewardType;

/**
 * The count may be left out: `reward(RewardType_BoxType, 2)` is one box with id 2.
 */
const reward = (rewardType: tab.RewardType, rewardId: number, rewardCount = 1) =>
  new proto.RewardSimpleInfo({ rewardType, rewardId, rewardCount });

/** What each card of the first deck did. */
const damages = (...values: number[]) =>
  new proto.PlayerFightDamageRecord({
    damageRecord: new Map(fighter().deckData.map(({ staticId }, i) => [staticId, values[i] ?? 0])),
  });

/** The fight is over, and both fighters are known still. */
function end(changes: Partial<proto.Msg_FightEnd>): proto.Msg_FightEnd {
  logIn();
  // Clearing comes before the fighters are set, since it could otherwise take them away again.
  FightMsgManager.Clear();
  const session = FightMsgManager.Instance;
  session.myFightData = fighter({ pvpCount: 19, pvpWinCount: 11 });
  session.otherFightData = opponent();
  // `changes` is spread last, so it wins over the defaults: `{ changeCup: 15 }` turns 20 into 15
  // and leaves the 7 waves and both damage records. A lost fight simply doesn't set `isWin`.
  return new proto.Msg_FightEnd({
    changeCup: 20,
    otherChangeCup: 18,
    waveNum: 7,
    myDamage: damages(5200, 1800, 9400, 3300, 600),
    otherDamage: damages(2100, 7700, 400, 3900, 5000),
    ...changes,
  });
}

/**
 * Several entries share this list. Those that need a box in front spread it into a new array, so
 * it stays the same for the others.
 */
const prizes = [reward(RewardType_ItemType, 1, 50), reward(RewardType_ItemType, 3, 10)];

async function result(changes: Partial<proto.Msg_FightEnd>): Promise<NewFightEndAfterGuide | null> {
  // The session is filled before the pop-up opens, so the fighters are there for whatever it reads
  // while loading. If no pop-up comes back, nothing more happens.
  const record = end(changes);
  const screen = await openPopup("prefab/NewFightEndAfterGuide");
  screen?.setFightEndData(record, () => screen.hide());
  return screen;
}

async function firstResult(changes: Partial<proto.Msg_FightEnd>): Promise<void> {
  const record = end(changes);
  const screen = await openPopup("prefab/NewFightEnd");
  screen?.setFightEndData(record, () => screen.hide());
}

async function statistics(isPvp: boolean): Promise<void> {
  // Called only for the login and the session; the record is dropped, as the pop-up gets its lists
  // directly.
  end({});
  const popup = await openPopup("prefab/FightDataStatistics");
  const list = (...values: number[]) =>
    fighter().deckData.flatMap(({ staticId }, i) => {
      // A card without a value is left out, while one with 0 stays. With a deck of five, the first
      // list has five entries, the last of them 0, and the second has three.
      const damageVal = values[i];
      return damageVal === undefined ? [] : { cardID: staticId, damageVal };
    });
  popup?.initData(list(5200, 1800, 9400, 3300, 0), list(2100, 7700, 400), 7, true, isPvp);
}

const bonuses = {
  continuousWinCount: 3,
  continuousWinReward: new proto.FightExtraReward({ gold: 10, rankScore: 5 }),
  dailyFirstWinReward: new proto.FightExtraReward({ gold: 20, soul: 5, rankScore: 2 }),
  lifelongPrivilegeWinReward: new proto.FightExtraReward({ gold: 15 }),
};

export default {
  won: () => result({ isWin: true, rewards: prizes }),
  "won, then": async () => (await result({ isWin: true, rewards: prizes }))?.onOK(),
  lost: () => result({ changeCup: 15 }),
  "won with bonuses": async () => {
    // The box goes before the two items, which makes three rewards.
    const rewards = [reward(RewardType_BoxType, 2), ...prizes];
    const screen = await result({ isWin: true, rewards, doubleScoreBuff: true, ...bonuses });
    screen?.onOK();
  },
  "a training won, then": async () =>
    (await result({ isWin: true, changeCup: 0, fightType: proto.FightType.Training }))?.onOK(),
  "a challenge won, then": async () =>
    (await result({ isWin: true, changeCup: 0, fightType: proto.FightType.Challenge }))?.onOK(),
  "lost, then": async () => (await result({ changeCup: 15 }))?.onOK(),
  "lost with silver left": async () => {
    // A fight has to be open first, as its scene supplies the silver. Here `end` runs only after
    // the pop-up has opened, and the login and the clearing run with it.
    const scene = await openFight({ mana: 150 });
    scene.lastThief = 101;
    const screen = await openPopup("prefab/NewFightEndAfterGuide");
    screen?.setFightEndData(end({ changeCup: 15 }), () => screen.hide());
    screen?.onOK();
  },
  "first fights won": () =>
    firstResult({ isWin: true, rewards: [reward(RewardType_BoxType, 1), ...prizes] }),
  "first fights lost": () => firstResult({ changeCup: 12 }),
  statistics: () => statistics(true),
  "statistics of a fight in company": () => statistics(false),
  // This pop-up takes just the outcome, so neither a login nor a session is prepared.
  plain: async () => {
    const popup = await openPopup("prefab/FightEnd");
    popup?.setFightEndData(true);
  },
  parts(scene) {
    logIn();
    const player = teamPlayer(scene, { x: 170, y: 900 });
    player.setData(11010, "小明", "61.50%", 301);
    const ally = teamPlayer(scene, { x: 470, y: 900 });
    ally.setData(11020, "阿强", "38.50%", 301);
    ally.setAllicanceInfo(1, "星星公会");
    for (const status of [ItemStatus.cannt, ItemStatus.can, ItemStatus.got]) {
      const [step] = tab.Data.PvpContinuousWinBoxRewardTable ?? [];
      const row = rewardStep.instantiate();
      // The status doubles as the column: 0, 1 and 2 give x = 150, 320 and 490.
      row.node.setPosition(150 + 170 * status, 700);
      scene.addChild(row.node);
      if (step) row.setStatusPvp(step, status);
    }
  },
  launch: async () => {
    logIn({ rankData: { continuousWin: 3 } });
    // The manager gets its answer before the pop-up opens, and `refresh` then draws the track from
    // three wins in a row with reward 1 already claimed.
    pvpLauncherRewardManager.getInstance().Pvp_rewardData =
      new proto.Msg_GetContinuousWinBoxRewardStatusRsp({ maxContinueWin: 3, clearRewards: [1] });
    const launch = await openPopup("prefab/PvpLauncher");
    launch?.node.getBelow(PvpLauncherNew_rewardNode)?.refresh();
  },
} satisfies Samples;
