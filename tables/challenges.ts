import { ChallengeType, ItemQuality, RewardType } from "@/Table/enums";
import type { Rows } from ".";

const {
  ChallengeType_ManaLimit: Purse,
  ChallengeType_ForbidSpecifiedQualityCard: Forbidden,
  ChallengeType_OutSpecifiedCard: GivenHero,
  ChallengeType_ManaDouble: Riches,
  ChallengeType_OutSpecifiedLord: GivenLord,
} = ChallengeType;
const { ItemQuality_Blue, ItemQuality_Violet, ItemQuality_Golden } = ItemQuality;
const { RewardType_ItemType, RewardType_BoxType } = RewardType;

interface Challenge {
  readonly title: string;
  readonly text: string;
  readonly rules: readonly ChallengeType[];
  /** Qualities that are forbidden, or the card that is given. */
  readonly params?: readonly number[];
  /** Of all cards, as players see it: golden ones begin there. */
  readonly level: number;
}

// biome-ignore format: a line a challenge
const challenges: readonly Challenge[] = [
  { title: "精打细算", text: "钱袋里最多装200银币", rules: [Purse], level: 9 },
  { title: "平民英雄", text: "不能使用传说卡牌", rules: [Forbidden], params: [ItemQuality_Golden], level: 10 },
  { title: "银币如雨", text: "敌人带来双倍银币", rules: [Riches], level: 11 },
  { title: "虎王亲征", text: "领主只能是虎王", rules: [GivenLord], params: [20001], level: 10 },
  { title: "伊芙的舞台", text: "伊芙占据第一个位置", rules: [GivenHero], params: [13040], level: 9 },
  { title: "回到起点", text: "只能使用普通和稀有卡牌", rules: [Forbidden], params: [ItemQuality_Violet, ItemQuality_Golden], level: 12 },
  { title: "穷而不乏", text: "双倍银币，却最多装200", rules: [Purse, Riches], level: 11 },
  { title: "稀有禁令", text: "不能使用稀有卡牌，敌人带来双倍银币", rules: [Forbidden, Riches], params: [ItemQuality_Blue], level: 12 },
];

const rules: Readonly<Record<ChallengeType, string>> = {
  [Purse]: "每人最多持有200银币，除非下一次召唤更贵",
  [Forbidden]: "部分品质的卡牌不能上阵",
  [GivenHero]: "第一个位置的英雄已经指定，不能更换",
  [Riches]: "每个敌人带来双倍的银币",
  [GivenLord]: "领主已经指定，不能更换",
};

/** For each victory in turn. Together they are worth a hundred diamonds and a magic box. */
const rewards: readonly (readonly [type: RewardType, id: number, count: number])[] = [
  [RewardType_ItemType, 1, 200],
  [RewardType_ItemType, 2, 5],
  [RewardType_ItemType, 1, 300],
  [RewardType_ItemType, 2, 5],
  [RewardType_ItemType, 16, 5],
  [RewardType_ItemType, 2, 10],
  [RewardType_ItemType, 1, 500],
  [RewardType_ItemType, 2, 10],
  [RewardType_ItemType, 16, 5],
  [RewardType_ItemType, 2, 15],
  [RewardType_ItemType, 2, 25],
  [RewardType_BoxType, 3, 1],
];

/** What the first tiers of talents take: all of it has to be placed. */
const POINTS = [8, 9, 14];

export default {
  ChallengeTable: challenges.map(({ title, text, rules: Type, params = [], level }, i) => ({
    ID: i + 1,
    Type: [...Type],
    TypeParam: [...params],
    HeroLv: level,
    TalentPoint: POINTS.find((points) => points >= level - 1) ?? 0,
    ChalAward: rewards.map((reward) => reward.join(",")),
    ChalTitle: title,
    ChalDesc: text,
    ChalGetInDesc: `${text}。所有卡牌都是${level}级，赢得越多，奖励越好！`,
    ChalIcon: `challenge/${i + 1}`,
    ChalBg: `challenge/ground_${(i % 4) + 1}`,
    ChallengeInfoDesc: [
      ...Type.map((rule) => rules[rule]),
      `所有卡牌和领主都是${level}级`,
      "每赢一场，就能领取下一份奖励",
      "输满三场后，需要重置次数才能继续",
      "没有领取的奖励会在挑战结束时发放",
    ]
      .map((line, place) => `${place + 1}. ${line}`)
      .join("\n"),
  })),
  TipsTable: {
    ChallengeLockCard: "这个位置的英雄已经指定",
    ChallengeActiveEnds: "本次挑战已经结束",
    ChallengeActiveTeamCntNotEnough: "请先选满五名英雄",
    ChallengeActiveTeamCntNotLord: "请先选择领主",
    NotSetEvilMan: "请先选择领主",
    HasTalentPointLeft: "还有天赋点没有分配",
  },
} satisfies Rows;
