import { ItemQuality, RechargeGoodsType, RewardType } from "@/Table/enums";
import type { Rows } from ".";
import { heroes } from "./cards/heroes";
import { seasons } from "./season";

const { RewardType_ItemType, RewardType_BoxType, RewardType_Emotion, RewardType_SelectCardBySelf } =
  RewardType;
const { RechargeGoodsType_DemonPass } = RechargeGoodsType;

const TOP_LEVEL = 30;
const EMOTE = 6;

/*
 * Screens sum rewards up by their ids alone, so no id may stand for two kinds of reward here: there
 * is no wooden box, since gold has its id.
 */

type Reward = readonly [type: RewardType, id: number, count: number];

const item = (id: number, count: number): Reward => [RewardType_ItemType, id, count];
const gold = (count: number) => item(1, count);
const diamonds = (count: number) => item(2, count);
const advertTickets = (count: number) => item(5, count);
const summonStones = (count: number) => item(14, count);
const magicBox: Reward = [RewardType_BoxType, 3, 1];
const goldenBox: Reward = [RewardType_BoxType, 4, 1];
/** A golden hero that the player chooses. No item has this id. */
const choice: Reward = [RewardType_SelectCardBySelf, 200, 1];
const emote: Reward = [RewardType_Emotion, EMOTE, 1];

/** Each season favors other heroes. */
function copies(quality: ItemQuality, count: number, season: number): Reward {
  const common = heroes.filter((hero) => hero.quality === quality && !hero.shape);
  return item(common[season % common.length]?.id ?? 0, count);
}

/** What sets a level apart from the others, which take turns. */
const freeMilestones: Readonly<Record<number, Reward>> = {
  5: summonStones(1),
  10: summonStones(1),
  15: magicBox,
  20: summonStones(1),
  25: summonStones(1),
  [TOP_LEVEL]: choice,
};

const passMilestones: Readonly<Record<number, Reward>> = {
  0: choice,
  5: summonStones(2),
  10: magicBox,
  15: emote,
  20: goldenBox,
  25: summonStones(2),
  [TOP_LEVEL]: goldenBox,
};

const freeTurns = (season: number): readonly Reward[] => [
  gold(800),
  diamonds(15),
  copies(ItemQuality.ItemQuality_White, 4, season),
  advertTickets(2),
];

const passTurns = (season: number): readonly Reward[] => [
  diamonds(40),
  gold(2000),
  copies(ItemQuality.ItemQuality_Blue, 3, season),
  advertTickets(3),
];

const rewardOf = (
  level: number,
  milestones: Readonly<Record<number, Reward>>,
  turns: readonly Reward[],
): Reward => milestones[level] ?? turns[level % turns.length] ?? gold(800);

/** Points out the best of what is still to come: 1 for the pass, 2 for what is free. */
const previews: Readonly<Record<number, number>> = { 10: 1, 15: 1, 20: 1, [TOP_LEVEL]: 2 };

export default {
  BossBoxTable: seasons.flatMap(({ Id }, season) =>
    Array.from({ length: TOP_LEVEL + 1 }, (_, level) => {
      const [ItemType, ItemId, ItemCnt] = rewardOf(level, freeMilestones, freeTurns(season));
      const [PassItemType, PassItemId, PassItemCnt] = rewardOf(
        level,
        passMilestones,
        passTurns(season),
      );
      return {
        ID: season * (TOP_LEVEL + 1) + level,
        BelongSeasonID: Id,
        BossBoxLv: level,
        indexIcon: `seasonPass/badge/${Math.floor(level / 5)}`,
        ItemType,
        ItemId,
        ItemCnt,
        PassItemType,
        PassItemId,
        PassItemCnt,
        PreviewFlag: previews[level] ?? 0,
      };
    }),
  ),
  RechargeTable: [
    { ID: 3001, Price: 30, GoodsType: RechargeGoodsType_DemonPass, GoodsDesc: "赛季通行证" },
    /** With all levels, while the season ends. */
    { ID: 3003, Price: 88, GoodsType: RechargeGoodsType_DemonPass, GoodsDesc: "赛季通行证" },
  ],
  EmojiTable: [
    {
      ID: EMOTE,
      Name: "充能",
      SpineID: 22006,
      StaticIcon: "emote/charged",
      SoundKey: "Emote_charged",
    },
  ],
  SpineTable: [{ ID: 22006, Url: "spine/emote/charged", ScaleX: 1, ScaleY: 1 }],
  TipsTable: {
    AleadyBugEvilPass: "通行证购买成功",
    bossboxlevelnotenough: "还不能领取这个等级的奖励",
    unlockafterbuyevil: "购买通行证后即可解锁",
  },
} satisfies Rows;
