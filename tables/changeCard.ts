/*
 * Expands four records, one for each card quality, into the rows of the change table, and adds its
 * help text and tips. A row's ID is the record's index from 0, so putting a machine anywhere but
 * at the end renumbers those after it.
 */
import { proto } from "@/Protocol/client_protocol";
import { HelpTitleName, ItemQuality } from "@/Table/enums";
import type { Rows } from ".";

const { CTI_Gold, CTI_Diamond } = proto.ConstItemID;
const { ItemQuality_White, ItemQuality_Blue, ItemQuality_Violet, ItemQuality_Golden } = ItemQuality;

/** Their ids are their places on the screen. A change costs about half of what the card is worth. */
const machines = [
  { name: "普通转换机", quality: ItemQuality_White, times: 10, cost: [CTI_Gold, 100], pass: 103 },
  { name: "稀有转换机", quality: ItemQuality_Blue, times: 5, cost: [CTI_Gold, 250], pass: 105 },
  { name: "史诗转换机", quality: ItemQuality_Violet, times: 3, cost: [CTI_Diamond, 25], pass: 110 },
  {
    name: "传说转换机",
    quality: ItemQuality_Golden,
    times: 1,
    cost: [CTI_Diamond, 200],
    pass: 205,
  },
] as const;

/**
 * `cost` is split into two columns, first the item and then its count: the third machine gets ID 2
 * and takes 25 of CTI_Diamond a card. `pass` is written like the ids in the chapter tables, so 205
 * means the fifth pass of chapter 2.
 */
export default {
  ChangeCardTable: machines.map(({ name, quality, times, cost, pass }, ID) => ({
    ID,
    Desc: name,
    CardQuality: quality,
    ChangeTimes: times,
    CardNeedLv: 1,
    CardChangeRandomIcon: "changeCard/any",
    EachCardCostID: cost[0],
    EachCardCostNum: cost[1],
    OpenConditionPvePass: pass,
  })),
  HelpTextTable: [
    {
      ID: HelpTitleName.HelpTitleName_ChangeCardMatch,
      Title: "卡牌转换",
      Content: [
        "1. 放入一张多余的卡牌，可以换成同品质的另一张卡牌",
        "2. 每种品质都有自己的转换机，通关对应的章节后开启",
        "3. 每次转换需要消耗金币或钻石",
        "4. 每台转换机每天的转换次数有限，次日重置",
      ],
    },
  ],
  TipsTable: {
    ChangeCardOnlyOneCard: "每次只能转换一种卡牌",
    ChangeCardOnlyOneCardAtOnce: "每次只能放入一张卡牌",
    ChangeCardCannotCost: "没有多余的卡牌可以转换",
    ChangeCardPleaseChooseCard: "请先选择要转换的卡牌",
    ChangeCardTimesNotEnough: "今日转换次数已用完",
  },
} satisfies Rows;
