/*
 * Expands a compact list of chapters into two linked tables, one with a row a chapter and one with
 * a row a pass. Both take their pass ids from `idOf`, so the set in a chapter's row matches the
 * rows of its passes. `passRow` tells the two kinds of pass apart by whether a boss follows the
 * walkers, and picks type, level and rewards by that. A pass's place in its chapter sets its id,
 * level and hero, so moving one changes them.
 */
import { ChapterPassType, HelpTitleName, RewardType } from "@/Table/enums";
import type { Rows } from ".";

const { ChapterPassType_NormalPassType, ChapterPassType_BossPassType } = ChapterPassType;
const { RewardType_ItemType } = RewardType;

/**
 * Item ids, since the rewards that use them are all given the item type.
 */
const [GOLD, DIAMOND] = [1, 2];

/** `walkers` come in waves, and `boss` ends the last; or a deck, its lord last, waits to fight. */
type Pass = readonly [name: string, story: string, ...enemies: Enemies];
/**
 * Only the length tells the two apart: a deck stands alone, so the second element reads as
 * undefined. A wave pass without its boss would be taken for a deck.
 */
type Enemies =
  readonly [walkers: readonly number[], boss: number] | readonly [deck: readonly number[]];

interface Chapter {
  /**
   * Must run from 1 without gaps, because BeforeID is simply `id - 1`, which gives the first
   * chapter 0.
   */
  readonly id: number;
  readonly title: string;
  readonly teller: string;
  /** Cups that open it. */
  readonly from: number;
  /** Of its first pass, and of the last deck that waits there, as players see them. */
  readonly levels: readonly [first: number, last: number];
  /** Copies of these come with the boss passes. */
  readonly heroes: readonly [number, number];
  /**
   * At least two, as the level divides by the length less one; a single pass would give NaN.
   */
  readonly passes: readonly Pass[];
}

// biome-ignore format: a line a pass
const chapters: readonly Chapter[] = [
  {
    id: 1,
    title: "积木森林",
    teller: "木偶爷爷",
    from: 0,
    levels: [1, 3],
    heroes: [11010, 12010],
    passes: [
      ["林间小路", "孩子，森林里的玩具突然都醒了，还到处乱跑。去小路上看看吧。", [1, 5], 101],
      ["蘑菇空地", "发条小怪把蘑菇踩得东倒西歪，快拦住它们！", [1, 4], 101],
      ["树屋吊桥", "它们跑得好快，小心别让任何一个过桥。", [2, 1], 102],
      ["松果仓库", "胖胖怪在偷松果。它皮厚，要多派几个伙伴。", [3, 1], 103],
      ["木匠的挑战", "木匠说，先赢过他的玩具，他才肯让路。", [11000, 11001, 11020, 12000, 11002, 20001]],
      ["回音山谷", "听，齿轮的声音越来越响了。", [5, 8], 104],
      ["藤蔓迷宫", "树藤守卫会把伙伴变成树桩，可别慌。", [8, 4], 105],
      ["风车山丘", "风车停了，准是有谁卡住了它。", [9, 2], 102],
      ["老橡树", "橡树底下藏着它们的大本营。", [6, 3], 101],
      ["森林守护者", "守护者想知道，你配不配得上这片森林。", [12010, 12020, 12070, 11001, 12000, 20002]],
    ],
  },
  {
    id: 2,
    title: "发条矿山",
    teller: "矿灯小妹",
    from: 320,
    levels: [5, 11],
    heroes: [12030, 13010],
    passes: [
      ["矿山入口", "欢迎来到矿山！机器全都失控了，帮帮我们吧。", [5, 6], 101],
      ["旧矿洞", "洞里黑，跟着我的灯走。", [10, 5], 102],
      ["矿车轨道", "闪电怪抢了矿车，它们冲得飞快！", [7, 2], 106],
      ["地下湖", "湖水结冰了，冰龙一定就在附近。", [8, 9], 106],
      ["工头的考验", "工头不信外人，赢了他的队伍再说。", [12041, 12030, 12070, 12100, 13010, 20003]],
      ["齿轮工坊", "工坊里的齿轮怪还在不停地造同伴。", [5, 10], 102],
      ["熔炉大厅", "好热！火炉元帅越走越快，快让它慢下来。", [6, 9], 104],
      ["水晶长廊", "水晶会晃眼，看准了再合成。", [7, 8], 103],
      ["升降机井", "最后一段路了，抓紧我！", [10, 3], 107],
      ["矿山之心", "矿山之心在等你，拿出全部本事吧。", [13040, 13000, 12090, 12070, 13060, 20004]],
    ],
  },
  {
    id: 3,
    title: "糖果海岸",
    teller: "贝壳船长",
    from: 950,
    levels: [8, 13],
    heroes: [13050, 14020],
    passes: [
      ["薄荷沙滩", "水手，看见那座糖果岛了吗？我们从沙滩上岸。", [9, 4], 108],
      ["焦糖泥潭", "黏黏博士把泥潭弄得一团糟，当心脚下。", [3, 10], 108],
      ["棒棒糖林", "摇摆公爵爱把别人变来变去，别只靠一名伙伴。", [8, 7], 103],
      ["汽水瀑布", "顺着水流来的敌人，一个比一个快。", [7, 2], 106],
      ["大副的赌局", "大副输了就带路，赢了嘛，你得刷一年甲板！", [13050, 13080, 12080, 13020, 14020, 20005]],
      ["饼干栈桥", "栈桥撑不了多久，速战速决。", [6, 10], 107],
      ["奶油暗礁", "收割者专挑高等级的伙伴下手，护盾能挡住它。", [9, 2], 107],
      ["果冻灯塔", "灯塔一亮，整座岛都会醒来。", [10, 7], 105],
      ["糖霜王宫", "王宫大门开了，陛下可不好惹。", [9, 4], 106],
      ["糖果女王", "女王只尊敬强者。水手，看你的了！", [14010, 14050, 13090, 13110, 14130, 20007]],
    ],
  },
];

/** By so many levels the waves of a chapter get stronger, from its first pass to its last. */
const RISE = 1.5;

/**
 * `place` counts from 0: the fifth pass of chapter 2 gets 100 * 2 + 4 + 1 = 205. With more than
 * 100 passes, a chapter's ids would run into those of the next.
 */
const idOf = ({ id }: Chapter, place: number): number => 100 * id + place + 1;

function passRow(chapter: Chapter, [name, story, ...enemies]: Pass, place: number) {
  const { levels, heroes, id, passes } = chapter;
  const [walkers, boss] = enemies;
  const rise = boss === undefined ? levels[1] - levels[0] : RISE;
  // A straight line from the first place to the last, rounded. In chapter 2 the deck at place 4
  // gets 5 + 6 * 4 / 9 = 7.67, so 8, while the waves right after it get 5 + 1.5 * 5 / 9 = 5.83, so
  // 6. The deck at place 9 gets exactly 11.
  const level = Math.round(levels[0] + (rise * place) / (passes.length - 1));
  // The boss goes last, where a deck already has its lord.
  const ids = boss === undefined ? [...walkers] : [...walkers, boss];
  // Of ten passes, places 0 to 4 take the first hero and 5 to 9 the second. Only deck passes give
  // it, so those at 4 and 9 bring one hero each.
  const hero = heroes[place < passes.length / 2 ? 0 : 1];
  const rewards: readonly (readonly [number, number])[] =
    boss === undefined
      ? [
          [DIAMOND, 30],
          [GOLD, 500],
          [hero, 3],
        ]
      : [
          [DIAMOND, 5],
          [GOLD, 250],
        ];
  // The columns for enemies and awards are parallel lists, matched by index. Each enemy needs its
  // own level, so walkers [1, 5] with boss 101 get three equal ones; the award columns all come
  // from `rewards`, which keeps them the same length.
  return {
    ChapterPassID: idOf(chapter, place),
    ChapterPassTitle: name,
    ChapterPassTitle2: `${id}-${place + 1}`,
    ChapterPassDesc: story,
    ChapterPassBelongType:
      boss === undefined ? ChapterPassType_BossPassType : ChapterPassType_NormalPassType,
    ChapterPassEnemyIDs: ids,
    RobotLevel: ids.map(() => level),
    ChapterPassAwardID: rewards.map(([reward]) => reward),
    ChapterPassAwardType: rewards.map(() => RewardType_ItemType),
    ChapterPassAwardCnt: rewards.map(([, count]) => count),
  };
}

/**
 * Art paths are built from the chapter's id, so a new chapter needs its own images under that
 * number. The help text states ten passes in plain words and has to be edited by hand if that
 * number changes.
 */
export default {
  ChapterTable: chapters.map((chapter) => ({
    ChapterID: chapter.id,
    BeforeID: chapter.id - 1,
    ChapterTitle: chapter.title,
    ChapterPassName: chapter.teller,
    ChapterPassSet: chapter.passes.map((_, place) => idOf(chapter, place)),
    RankScore: chapter.from,
    ChapterShortIcon: `chapter/${chapter.id}/short`,
    ChapterMapPrefabUrl: "prefab/ChapterMap",
    ChapterMapUrl: `chapter/${chapter.id}/map`,
    ChapterTitleUrl: `chapter/${chapter.id}/title`,
    ChapterSayUrl: `chapter/${chapter.id}/teller`,
  })),
  ChapterPassTable: chapters.flatMap((chapter) =>
    chapter.passes.map((pass, place) => passRow(chapter, pass, place)),
  ),
  HelpTextTable: [
    {
      ID: HelpTitleName.HelpTitleName_Chapter,
      Title: "冒险章节",
      Content: [
        "1. 每个章节有十个关卡，赢下前一关才能挑战后一关",
        "2. 普通关卡只有一颗红心，打倒最后的首领就能通关",
        "3. 首领关卡是一场对决，对手的阵容在关卡详情里",
        "4. 首次通关可以获得奖励",
        "5. 赢过的章节在新赛季依然开放",
      ],
    },
  ],
} satisfies Rows;
