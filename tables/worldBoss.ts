/*
 * Supplies the rows of the world boss tables, its help page and its messages as one object,
 * checked against Rows. Rewards are written as short tuples, and two helpers spread them into
 * columns: parallel arrays for a summons or a box, single fields for the wheel. The ranking rows
 * are computed from a list of last places and diamonds.
 */
import { HelpTitleName, RewardType } from "@/Table/enums";
import type { Rows } from ".";

const { RewardType_ItemType, RewardType_BoxType } = RewardType;

const [GOLD, DIAMOND, SUMMON, CHALLENGE, SOURCE_STONE, COMPASS] = [1, 2, 12, 13, 16, 101];

type Reward = readonly [id: number, count: number, type?: RewardType];

/**
 * Index i of the three arrays belongs to one reward: [GOLD, 200], [COMPASS, 1] gives ids [1, 101],
 * counts [200, 1] and the item type twice, since neither tuple names a type.
 */
const rewards = (...list: readonly Reward[]) => ({
  RewardID: list.map(([id]) => id),
  RewardCount: list.map(([, count]) => count),
  RewardType: list.map(([, , type]) => type ?? RewardType_ItemType),
});

/** Up to which place of the damage ranking, and how many diamonds. */
const places = [
  [1, 20],
  [2, 15],
  [3, 12],
  [10, 8],
  [50, 5],
  [1000, 2],
] as const;

const slot = (ID: number, RewardId: number, RewardCount: number, type = RewardType_ItemType) => ({
  ID,
  RewardId,
  RewardCount,
  RewardType: type,
});

/**
 * A ranking row starts one place after the row before it ends, so the places must stay in rising
 * order. The first has none before it and starts at 0 + 1; the fourth runs from 3 + 1 = 4 to 10.
 */
export default {
  WorldBossSummonRewardTable: [{ ID: 1, ...rewards([GOLD, 200], [COMPASS, 1]) }],
  /** The free box, and the one for a kill. */
  WorldBossDropBoxRewardTable: [
    { ID: 1, ...rewards([GOLD, 100]) },
    { ID: 2, ...rewards([SOURCE_STONE, 3], [COMPASS, 1]) },
  ],
  WorldBossDamageRankRewardTable: places.map(([EndRank, diamonds], i) => ({
    ID: i + 1,
    FromRank: (places[i - 1]?.[0] ?? 0) + 1,
    EndRank,
    RewardIDArr: [DIAMOND],
    RewardCountArr: [diamonds],
    RewardTypeArr: [RewardType_ItemType],
  })),
  /** Its order is that on the wheel. */
  WorldBossCompassTable: [
    slot(1, GOLD, 300),
    slot(2, CHALLENGE, 1),
    slot(3, DIAMOND, 5),
    slot(4, GOLD, 800),
    slot(5, 16, 10),
    slot(6, CHALLENGE, 2),
    slot(7, 1, 1, RewardType_BoxType),
    slot(8, SUMMON, 1),
  ],
  HelpTextTable: [
    {
      ID: HelpTitleName.HelpTitleName_WorldBoss,
      Title: "世界首领",
      Content: [
        "1. 使用首领召唤券可以召唤世界首领，所有玩家都能挑战它",
        "2. 每个首领可以免费挑战三次，之后需要首领挑战券",
        "3. 首领停留一小时，按总伤害发放排行奖励",
        "4. 挑战结束后的一小时内可以领取掉落宝箱和击杀宝箱",
        "5. 宝箱里的罗盘券可以转动首领罗盘",
      ],
    },
  ],
  TipsTable: {
    World_Boss_SummonError_Exist: "已经有人召唤了首领",
    World_Boss_SummonError_fail: "召唤失败",
    World_Boss_GetBossBox_fail: "领取失败",
    World_Boss_SummonTicket_Less: "首领召唤券不足",
    World_Boss_ChallengeTicket_Less: "挑战次数不足",
    World_Boss_Wait_End: "首领离开后才能领取宝箱",
    World_Boss_IsRewardDropBox: "宝箱已经领取",
    World_Boss_Lock: "现在不能召唤首领",
    Msg_WorldBossCompassLotteryRsp_NotEnough: "罗盘券不足",
    Msg_WorldBossCompassLotteryRsp_Failed: "转动罗盘失败",
    WorldBossCompassLottery_Wait: "罗盘还在转动",
  },
} satisfies Rows;
