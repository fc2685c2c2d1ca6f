/*
 * Joins two hand-written lists of decks, five for duels and five for playing side by side, into
 * one table of rows. The duels come first, and a row's place in the joined list gives both its ID
 * and its Pvp flag. The order of the lists is therefore data: moving a deck changes its ID.
 */
import type { Rows } from ".";

interface Deck {
  readonly name: string;
  readonly fits: string;
  readonly intro: string;
  /**
   * Five ids in each deck here, though the type doesn't enforce it. The first duel deck repeats
   * InitialCards of tables/settings.ts, and nothing ties the two together.
   */
  readonly heroes: readonly number[];
  readonly lord: number;
}

/** Against another player. */
const duels: readonly Deck[] = [
  {
    name: "初出茅庐",
    fits: "刚加入的召唤师",
    intro: "最初的伙伴就能守住塔：伊芙重创最前方的敌人，拉斯特换位，让合成更顺手",
    heroes: [11020, 11004, 11010, 13040, 12041],
    lord: 20001,
  },
  {
    name: "锡兵列阵",
    fits: "喜欢铺满棋盘的玩家",
    intro: "锡兵越多越强：镜儿变成锡兵的模样，糖糖帮它们升级",
    heroes: [14130, 13100, 12050, 12060, 13030],
    lord: 20006,
  },
  {
    name: "百般干扰",
    fits: "喜欢和对手斗智的玩家",
    intro: "蜗蜗让对手慢下来，船长击落等级，无影压制输出，红菱负责收尾",
    heroes: [13070, 13050, 14070, 12010, 13090],
    lord: 20007,
  },
  {
    name: "致命一击",
    fits: "追求爆发的玩家",
    intro: "小葵的花圃让暴击更频繁，多多让暴击更狠，把红菱和曜放在他们身边",
    heroes: [12010, 14040, 12110, 13080, 12070],
    lord: 20006,
  },
  {
    name: "群星汇聚",
    fits: "耐心经营的玩家",
    intro: "星官的等级加起来越高，出手越快；龟龟护住阵地，撑到攒满星星",
    heroes: [14100, 12050, 12060, 13001, 13060],
    lord: 20003,
  },
];

/** Side by side with another player. */
const waves: readonly Deck[] = [
  {
    name: "稳扎稳打",
    fits: "第一次合作的玩家",
    intro: "波波拖慢敌人，阿铁和噗噗清理成群的小怪，大壮专门对付首领",
    heroes: [11000, 11002, 11004, 11030, 12090],
    lord: 20001,
  },
  {
    name: "寒冬毒沼",
    fits: "喜欢控场的玩家",
    intro: "阿雪让敌人在菇菇的毒沼里走得更久，轰轰和墨白清扫整条道路",
    heroes: [12020, 13110, 12030, 13000, 12070],
    lord: 20004,
  },
  {
    name: "火海连天",
    fits: "合成飞快的玩家",
    intro: "不断把同伴合成到焰焰身上，咕咕补上新的英雄，小龙醒来后一起喷火",
    heroes: [14050, 14090, 12080, 13090, 12020],
    lord: 20004,
  },
  {
    name: "首领克星",
    fits: "总是倒在首领面前的玩家",
    intro: "大壮越战越勇，阿酣见到首领就惊醒，咚咚和多多在旁边助威",
    heroes: [11030, 14020, 14170, 12110, 12070],
    lord: 20006,
  },
  {
    name: "财源滚滚",
    fits: "想打得更久的玩家",
    intro: "小满和元宝带来更多银币，英雄来得更快；雷克和伊芙守住道路",
    heroes: [11001, 12100, 12000, 13001, 13040],
    lord: 20003,
  },
];

/**
 * Indexes 0 to 4 become IDs 1 to 5 with Pvp 1, and 5 to 9 become IDs 6 to 10 with Pvp 0. A sixth
 * duel would push each wave deck up by one ID.
 */
export default {
  RecommendDeckTable: [...duels, ...waves].map(({ name, fits, intro, heroes, lord }, i) => ({
    ID: i + 1,
    Pvp: i < duels.length ? 1 : 0,
    DeckName: name,
    FitPeople: fits,
    DeckIntro: intro,
    CardIDList: [...heroes],
    LordID: lord,
  })),
  TipsTable: {
    NonCpyCardTip: "还没有集齐这个卡组的英雄和领主",
  },
} satisfies Rows;
