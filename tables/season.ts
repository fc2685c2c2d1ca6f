import { RankFightType, RewardType } from "@/Table/enums";
import type { Rows } from ".";

const { RankFightType_Low, RankFightType_Hight } = RankFightType;
const { RewardType_ItemType, RewardType_BoxType, RewardType_Emotion } = RewardType;
const HOUR = 3600;

const item = (RewardID1: number, RewardCount1: number) => ({ RewardID1, RewardCount1 });
const gold = (count: number) => item(1, count);
const diamonds = (count: number) => item(2, count);
const box = (id: number) => ({ ...item(id, 1), RewardType1: RewardType_BoxType });
/** The player takes cards of one of two heroes. */
const cards = (count: number, one: number, other: number) => ({
  ...item(one, count),
  RewardID2: other,
  RewardCount2: count,
});

/** Every step lights a star. */
const step = (FightNum: number, Score: number, reward: object) => ({
  Score,
  FightNum,
  StarNum: 1,
  StarMaxNum: 3,
  StarIconUrl: "season/star",
  ...reward,
});

/** Every grade begins with a present besides. */
const newGrade = (FightNum: number, Score: number, reward: object) => ({
  ...step(FightNum, Score, reward),
  RewardType3: [RewardType_ItemType, RewardType_ItemType],
  RewardID3: [1, 2],
  RewardCount3: [200 * FightNum, 10 * FightNum],
});

const grades = ["新兵", "青铜", "白银", "黄金", "铂金", "钻石", "大师", "宗师", "传奇"];
const FIRST_HIGH_GRADE = 7;

/** Ten years of seasons, a quarter each; they end at midnight in Beijing. */
const seasons = Array.from({ length: 40 }, (_, i) => ({
  Id: i + 1,
  Name: `第${i + 1}赛季`,
  EndTime: Date.UTC(2027, 3 * (i + 1), 0, 16) / 1000,
  SeasonBG: "season/background",
}));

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
    /** What a ranked fight may win, from common to rare. */
    BoxIDList: [1, 2, 3, 4],
  })),
  RankScoreRewardTable: [
    { Score: 0, FightNum: 0 },
    newGrade(1, 30, box(2)),
    step(1, 60, diamonds(20)),
    step(1, 100, cards(10, 11000, 11001)),
    newGrade(2, 150, gold(400)),
    step(2, 200, diamonds(20)),
    step(2, 250, cards(10, 11002, 11010)),
    newGrade(3, 320, gold(600)),
    step(3, 400, diamonds(30)),
    step(3, 500, cards(20, 11000, 11002)),
    newGrade(4, 600, gold(900)),
    step(4, 700, diamonds(30)),
    step(4, 800, cards(20, 11001, 11010)),
    newGrade(5, 950, gold(1200)),
    step(5, 1100, diamonds(40)),
    step(5, 1250, cards(10, 12000, 11010)),
    newGrade(6, 1450, gold(1600)),
    step(6, 1650, diamonds(50)),
    step(6, 1850, cards(20, 12000, 11010)),
    newGrade(7, 2100, gold(2500)),
    step(7, 2400, diamonds(80)),
    step(7, 2700, cards(30, 12000, 11010)),
    newGrade(8, 3000, { StarMaxNum: 1 }),
  ],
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
  TipsTable: {
    Arenatxt: "竞技场",
    Msg_GetAchievementAwardRsp_Failed: "领取失败，请稍后再试",
  },
} satisfies Rows;
