/*
 * Builds the tables of the alliance's weekly study from a few short lists. `materials` feeds the
 * items, the bosses and the tasks, `STAGES` sizes both the levels and the card pools, and `kinds`
 * is crossed with the materials to make the tasks. An entry added to a list therefore reaches all
 * tables that use it, and may move the IDs computed from positions.
 */
import { HelpTitleName, ItemQuality, ItemType, RewardType, TaskFinishType } from "@/Table/enums";
import type { Rows } from ".";

const { RewardType_ItemType } = RewardType;

const [GOLD, DIAMOND, ADVERT_TICKET, SWEEP_TICKET] = [1, 2, 5, 8];
/**
 * The items themselves are defined in `alliance.ts`. The boss materials below take 211 to 218, so
 * the two ranges stay apart.
 */
const [NOTES, SCROLL, BOOK] = [201, 202, 203];

/** What each boss leaves behind, which its student needs. */
const materials = [
  { boss: 101, name: "大王的牙齿", icon: "tooth" },
  { boss: 102, name: "上校的徽章", icon: "badge" },
  { boss: 103, name: "公爵的钟摆", icon: "pendulum" },
  { boss: 104, name: "元帅的炭火", icon: "ember" },
  { boss: 105, name: "守卫的嫩芽", icon: "sprout" },
  { boss: 106, name: "冰龙的鳞片", icon: "scale" },
  { boss: 107, name: "收割者的镰刀", icon: "sickle" },
  { boss: 108, name: "博士的黏液", icon: "slime" },
].map((material, i) => ({ ...material, id: 211 + i }));

/**
 * A type may stand here twice with different counts, as 3 and 6 fights do, so it does not identify
 * a task. The position does: it sets the task's ID and its common material.
 */
const kinds = [
  { type: TaskFinishType.TaskFinishType_FightCount, count: 3, text: "进行3场对战" },
  { type: TaskFinishType.TaskFinishType_FightWinCount, count: 1, text: "赢得1场对战" },
  { type: TaskFinishType.TaskFinishType_CallCardCount, count: 40, text: "召唤40名英雄上场" },
  { type: TaskFinishType.TaskFinishType_TeamworkCount, count: 1, text: "进行1场合作模式" },
  { type: TaskFinishType.TaskFinishType_FightCount, count: 6, text: "进行6场对战" },
  { type: TaskFinishType.TaskFinishType_TeamworkWave, count: 20, text: "合作模式累计坚持20波" },
  { type: TaskFinishType.TaskFinishType_FightWinCount, count: 3, text: "赢得3场对战" },
  { type: TaskFinishType.TaskFinishType_AllianceDonateTimes, count: 1, text: "进行1次公会捐献" },
  { type: TaskFinishType.TaskFinishType_AllianceHotspringAction, count: 1, text: "泡1次公会温泉" },
];

/** Common materials for 12 points, whichever they are. */
const common = [
  { id: SCROLL, count: 4 },
  { id: NOTES, count: 12 },
];

/**
 * Gives 13 levels, counting level 0, but 12 card pools. Level 1 points to pool 0 and level 12 to
 * pool 11, hence the `stage - 1` below.
 */
const STAGES = 12;

/** What the cards of a stage can hold: on average worth 7 diamonds a stage. */
const cards = [
  { id: DIAMOND, count: 8 },
  { id: DIAMOND, count: 2 },
  { id: GOLD, count: 400 },
  { id: GOLD, count: 100 },
  { id: ADVERT_TICKET, count: 1 },
  { id: SWEEP_TICKET, count: 1 },
];

/**
 * The first place doubles as the ID, so no two rows may start at the same place. Each row has to
 * begin right after the last place of the one before, or the places between get no reward.
 */
const rankReward = (FromRank: number, EndRank: number, diamonds: number, gold: number) => ({
  ID: FromRank,
  FromRank,
  EndRank,
  RewardIDArr: [DIAMOND, GOLD],
  RewardCountArr: [diamonds, gold],
  RewardTypeArr: [RewardType_ItemType, RewardType_ItemType],
});

/**
 * Level 0 has no reward columns, because spreading `false` adds nothing. Each pool holds the same
 * six cards with their counts multiplied: the first card gives 8 diamonds in pool 0 and 96 in pool
 * 11. Card IDs run on through the pools, 1 to 6 and then 7 to 12, so a seventh card would renumber
 * all but the first pool.
 */
export default {
  ItemTable: materials.map(({ id, name, icon }) => ({
    ID: id,
    Name: name,
    Icon: `ItemIcon/study_${icon}`,
    Desc: "研究首领时使用，可以与公会成员交换",
    Type: ItemType.ItemType_AllianceStudyBoss,
    Quality: ItemQuality.ItemQuality_Golden,
  })),
  AllianceStudyBossTable: materials.map(({ boss, id }, i) => ({
    ID: i + 1,
    EnemyID: boss,
    NeedItem: id,
    Value: 10,
  })),
  /** A week begins before the first stage. */
  AllianceStudyLevelTable: Array.from({ length: STAGES + 1 }, (_, stage) => ({
    Level: stage,
    Exp: 100 * stage,
    StudyRewardIcon: `alliance/study/${stage}`,
    ...(stage > 0 && {
      StudyLotteryType: stage - 1,
      RewardID: [DIAMOND, GOLD],
      RewardCount: [2 * stage, 50 * stage],
      RewardType: [RewardType_ItemType, RewardType_ItemType],
    }),
  })),
  AllianceStudyAwardTable: Array.from({ length: STAGES }, (_, i) =>
    cards.map(({ id, count }, card) => ({
      ID: 1 + cards.length * i + card,
      StudyLotteryType: i,
      RewardID: id,
      RewardCount: count * (i + 1),
      RewardType: RewardType_ItemType,
    })),
  ).flat(),
  AllianceStudyRankTable: [
    rankReward(1, 1, 60, 3000),
    rankReward(2, 3, 45, 2000),
    rankReward(4, 10, 30, 1500),
    rankReward(11, 30, 20, 1000),
    rankReward(31, 100, 10, 500),
  ],
  /** Each kind stands here with the material of every boss, and once with another common one. */
  AllianceStudyTaskTable: kinds.flatMap(({ type, count, text }, kind) =>
    [null, ...materials].map((material, i) => {
      // Kinds take turns with the common materials: the first gives 4 scrolls, the second 12
      // notes. The leading `null` makes the row without a boss, which gives a book and 2 notes
      // instead. Each kind has ten IDs to itself and uses nine, 10 to 18 and then 20 to 28, so
      // there is room for one more boss before the IDs of two kinds collide.
      const { id, count: most } = common[kind % common.length]!;
      return {
        ID: 10 * (kind + 1) + i,
        Desc: text,
        TaskType: type,
        TaskValue: count,
        RewardId: material ? [material.id, id] : [BOOK, NOTES],
        RewardCountAc: material ? [1, most] : [1, 2],
        RewardTypeAc: [RewardType_ItemType, RewardType_ItemType],
      };
    }),
  ),
  HelpTextTable: [
    {
      ID: HelpTitleName.HelpTitleName_AllianceStudy,
      Title: "公会研究",
      Content: [
        "1. 研究每周一开始，周日结束，所有成员提交的材料都会推进公会的研究阶段",
        "2. 每名成员每天研究一名首领，可以提交该首领的材料和通用材料",
        "3. 每天提交满100点可以领取当日奖励，未领取的奖励会通过邮件发放",
        "4. 完成每日任务可以获得材料，用不上的首领材料可以与公会成员交换",
        "5. 上周提交过材料的成员可以在奖池中翻开一张卡牌，阶段越高，奖励越好",
      ],
    },
  ],
} satisfies Rows;
