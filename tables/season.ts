import { RankFightType, RechargeGoodsType, RewardType, SoundType } from "@/Table/enums";
import type { Rows } from ".";
import { CHERRY_VALLEY, STARRY_FOREST } from "./battleMaps";
import { heroes } from "./cards/heroes";

const { RankFightType_Low, RankFightType_Hight } = RankFightType;
const {
  RewardType_ItemType,
  RewardType_BoxType,
  RewardType_Emotion,
  RewardType_AvatarFrame,
  RewardType_BattleMap,
} = RewardType;
const HOUR = 3600;

/** With the grade added: the ids of its gift and of the gift's price. */
const FIRST_GIFT = 6000;

const item = (RewardID1: number, RewardCount1: number) => ({ RewardID1, RewardCount1 });
/** Technologies open with the sixth grade. */
const [REAGENT, SUMMON_CRYSTAL] = [66, 68];
/** From the second season on, there is pet food in its place, and in that of battle maps. */
const PET = 1002;
const gold = (count: number) => item(1, count);
const diamonds = (count: number) => item(2, count);
const box = (id: number) => ({ ...item(id, 1), RewardType1: RewardType_BoxType });
const battleMap = (id: number) => ({ ...item(id, 1), RewardType1: RewardType_BattleMap });
/** The player takes cards of one of two heroes. */
const cards = (count: number, one: number, other: number) => ({
  ...item(one, count),
  RewardID2: other,
  RewardCount2: count,
});

/** Two heroes whose time comes with a grade. */
const newHeroes = (grade: number) =>
  heroes.filter(({ unlock, shape }) => unlock === grade && !shape).slice(0, 2);

/** By quality: how many copies of a new hero a grade begins with. */
const NEW_COPIES = [5, 5, 2, 1];

/** A grade begins with presents. Its further steps light stars; at the top, which has none, the first does. */
function grade(FightNum: number, Score: number, steps: Readonly<Record<number, object>>) {
  const count = Object.keys(steps).length;
  const stars = { FightNum, StarMaxNum: count || 1, StarIconUrl: "season/star" };
  const cards = newHeroes(FightNum);
  const start = {
    Score,
    StarNum: count === 0 ? 1 : 0,
    ...stars,
    GiftBagID: FIRST_GIFT + FightNum,
    RewardType3: [1, 2, ...cards].map(() => RewardType_ItemType),
    RewardID3: [1, 2, ...cards.map(({ id }) => id)],
    RewardCount3: [
      200 * FightNum,
      10 * FightNum,
      ...cards.map(({ quality }) => NEW_COPIES[quality] ?? 1),
    ],
  };
  const further = Object.entries(steps).map(([score, reward]) => ({
    Score: Number(score),
    StarNum: 1,
    ...stars,
    ...reward,
  }));
  return [start, ...further];
}

/** What can be bought with a grade, once: the price is in yuan, and all bring four times theirs. */
const gifts = [
  { Price: 6, box: 2, boxes: 1, gold: 5000 },
  { Price: 12, box: 3, boxes: 1, gold: 3000 },
  { Price: 18, box: 3, boxes: 1, gold: 12_000 },
  { Price: 30, box: 4, boxes: 1, gold: 2500 },
  { Price: 45, box: 4, boxes: 1, gold: 25_000 },
  { Price: 68, box: 4, boxes: 2, gold: 17_000 },
  { Price: 98, box: 4, boxes: 3, gold: 19_000 },
  { Price: 128, box: 4, boxes: 4, gold: 22_000 },
].map((gift, i) => ({ ID: FIRST_GIFT + i + 1, diamonds: 10 * gift.Price, ...gift }));

const grades = ["新兵", "青铜", "白银", "黄金", "铂金", "钻石", "大师", "宗师", "传奇"];

/** Which boxes ranked fights win, from common to rare, and from which grade on. */
const wonBoxes = [
  { from: 0, boxes: [1] },
  { from: 1, boxes: [1, 2] },
  { from: 3, boxes: [1, 2, 7] },
  { from: 5, boxes: [1, 2, 3] },
  { from: 7, boxes: [1, 2, 3, 4] },
];
const FIRST_HIGH_GRADE = 7;

/** A month each; they end at midnight in Beijing. */
export const seasons = Array.from({ length: 36 }, (_, i) => ({
  Id: i + 1,
  Name: `第${i + 1}赛季`,
  EndTime: Date.UTC(2027, i + 1, 0, 16) / 1000,
  SeasonBG: "season/background",
}));

/** What the places on the season's board bring at its end. */
const endings: readonly {
  from: number;
  to: number;
  diamonds: number;
  frame?: number;
  cups?: number;
}[] = [
  { from: 1, to: 1, diamonds: 500, frame: 304 },
  { from: 2, to: 2, diamonds: 400, frame: 303 },
  { from: 3, to: 3, diamonds: 300, frame: 303 },
  { from: 4, to: 10, diamonds: 200, frame: 305 },
  { from: 11, to: 50, diamonds: 120, frame: 301 },
  { from: 51, to: 100, diamonds: 60, frame: 301 },
  { from: 101, to: 999_999, diamonds: 30, cups: 600 },
];

export default {
  RankFightTable: seasons,
  /** The top of the ladder gives an emote. */
  MaxSeasonRewardCycleTable: seasons.map(({ Id }) => ({
    SeasonID: Id,
    RewardType: RewardType_Emotion,
    RewardID: 5,
  })),
  EmojiTable: [
    { ID: 5, Name: "称王", SpineID: 22005, StaticIcon: "emote/proud", SoundKey: "Emote_proud" },
  ],
  SpineTable: [{ ID: 22005, Url: "spine/emote/proud", ScaleX: 1, ScaleY: 1 }],
  RankGradeTable: grades.map((Title, Grade) => ({
    Grade,
    Title,
    Type: Grade < FIRST_HIGH_GRADE ? RankFightType_Low : RankFightType_Hight,
    Icon: `season/badge/${Grade}`,
    GradeIcon: `season/grade/${Grade}`,
    GradeNumberIcon: `season/number/${Grade}`,
    BackDir: `season/ground/${Grade}`,
    /** Of a group of boxes, every other grade wins a better one. */
    BoxLevel: Math.min(3, Math.floor(Grade / 2)),
    BuffItem: Grade * HOUR,
    BoxIDList: wonBoxes.findLast(({ from }) => from <= Grade)?.boxes ?? [],
  })),
  RankScoreRewardTable: [
    { Score: 0, FightNum: 0 },
    ...grade(1, 10, {
      30: box(2),
      45: gold(200),
      60: diamonds(20),
      80: gold(300),
      100: cards(10, 11000, 11001),
    }),
    ...grade(2, 150, {
      170: gold(400),
      200: diamonds(20),
      225: box(2),
      250: gold(500),
      285: cards(10, 11002, 11010),
    }),
    ...grade(3, 320, {
      350: gold(600),
      400: diamonds(30),
      450: box(7),
      500: item(PET, 1),
      550: cards(20, 11000, 11002),
    }),
    ...grade(4, 600, {
      650: gold(900),
      700: diamonds(30),
      760: box(3),
      820: battleMap(CHERRY_VALLEY),
      880: cards(20, 11001, 11010),
    }),
    ...grade(5, 950, {
      1020: gold(1200),
      1100: diamonds(40),
      1180: box(3),
      1260: battleMap(STARRY_FOREST),
      1350: cards(10, 12000, 11010),
    }),
    ...grade(6, 1450, {
      1550: item(SUMMON_CRYSTAL, 10),
      1650: diamonds(50),
      1750: box(4),
      1850: item(REAGENT, 100),
      1970: cards(20, 12000, 11010),
    }),
    ...grade(7, 2100, {
      2300: box(4),
      2500: diamonds(100),
      2750: cards(30, 12000, 11010),
    }),
    ...grade(8, 3000, {}),
  ],
  GiftBagTable: gifts.map(({ ID, diamonds, gold, box, boxes }) => ({
    GiftBagID: ID,
    RechargeID: ID,
    LimitBuyTimes: 1,
    AwardIDSet: [2, 1, box],
    AwardCountSet: [diamonds, gold, boxes],
    AwardTypeSet: [RewardType_ItemType, RewardType_ItemType, RewardType_BoxType],
  })),
  RechargeTable: gifts.map(({ ID, Price }) => ({
    ID,
    Price,
    GoodsType: RechargeGoodsType.RechargeGoodsType_RankGift,
    GoodsDesc: "段位礼包",
  })),
  RankListEndingRewardTable: endings.map(({ from, to, diamonds, frame, cups = 0 }, i) => ({
    ID: i + 1,
    RankingTop: from,
    RankingBottom: to,
    Score: cups,
    RewardTypeSet: [RewardType_ItemType, RewardType_AvatarFrame],
    RewardIDSet: [2, frame ?? 0],
    RewardCountSet: [diamonds, frame ? 1 : 0],
  })),
  /** The first three of a ranking are set off; -1 stands for all behind them. */
  RankingIconTable: [1, 2, 3, -1].map((ID) => {
    const icon = ID > 0 ? `ranking/${ID}` : "";
    return { ID, RankingListIcon: icon, AllianceRankingIcon: icon };
  }),
  HelpHintTable: [
    {
      ID: 1,
      Content: "赢得对战就能获得<color=#ffe14d>奖杯</color>。奖杯越多，段位越高，奖励也越好。",
    },
  ],
  SoundTable: {
    GradeUp: { File: "sound/GradeUp", Type: SoundType.SoundType_SE },
    GradeDown: { File: "sound/GradeDown", Type: SoundType.SoundType_SE },
  },
  TipsTable: {
    Arenatxt: "竞技场",
    NotReachCurrentArenaLevel: "还没有达到这个段位",
    Msg_GetAchievementAwardRsp_Failed: "领取失败，请稍后再试",
  },
} satisfies Rows;
