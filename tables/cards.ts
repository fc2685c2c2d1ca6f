/*
 * Turns the short descriptions of heroes, lords, strays and skins into the full tables that
 * describe cards. A shared base row is widened differently for heroes and lords, while the same
 * lists also feed the items, figures and skills, so that one ID ties all these rows together.
 * Level growth, attributes and previews come ready-made from neighboring modules and are spread in
 * first, which lets a table named later in the export replace one of theirs.
 */
import {
  CardType,
  CompoundType,
  ItemQuality,
  ItemType,
  SortType,
  CardExtraAttrType as Special,
} from "@/Table/enums";
import type { Rows } from ".";
import { attributes } from "./cards/attributes";
import { levels } from "./cards/growth";
import { type Hero, heroes, ranges } from "./cards/heroes";
import { type Lord, lords } from "./cards/lords";
import { milestoneOf, previews } from "./cards/milestones";
import { skillsOf } from "./cards/skills";
import { tips } from "./cards/tips";
import { heroCores, lordCores } from "./cores";
import { firstLevelGift } from "./offers";

const {
  ItemQuality_White: White,
  ItemQuality_Violet: Violet,
  ItemQuality_Golden: Golden,
} = ItemQuality;

/**
 * `CardID` says who wears the skin, and a hero may have several: 11010 gets `SkinID` [30001,
 * 30004]. Skin IDs also serve as item and figure IDs, so they must not overlap with those of
 * cards.
 */
const skins = [
  { ID: 30001, CardID: 11010, Name: "月兔露娜", Quality: Violet, EquipmentProperty: 5 },
  { ID: 30002, CardID: 13040, Name: "春日伊芙", Quality: Violet, EquipmentProperty: 10 },
  { ID: 30003, CardID: 11020, Name: "红心黑桃", Quality: Golden, EquipmentProperty: 10 },
  { ID: 30004, CardID: 11010, Name: "星夜露娜", Quality: Golden, EquipmentProperty: 10 },
  { ID: 30005, CardID: 13100, Name: "海滩企企", Quality: Violet, EquipmentProperty: 5 },
  { ID: 30006, CardID: 14170, Name: "糖果阿尔法", Quality: Golden, EquipmentProperty: 10 },
];

/** What the boss turns heroes into. */
const stump = {
  id: 15001,
  name: "树桩",
  text: "被施了魔法的英雄，什么也做不了",
  quality: White,
  unlock: -1,
};

/** What another boss throws between them. */
const slime = {
  id: 15002,
  name: "黏液团",
  text: "占着地方，只能和另一团合成",
  quality: White,
  unlock: -1,
};

/** They stand on the board, but nobody can own them. */
const strays = [stump, slime];

/** Everything that has a figure: a small one for the board, and one to be presented. */
const figures = [...heroes, ...lords, ...strays]
  .map(({ id }) => id)
  .concat(skins.map(({ ID }) => ID));
/**
 * Two separate number ranges keep the figures apart: hero 11010 has 111010 on the board and 211010
 * as a portrait, and skin 30001 has 130001 and 230001. This holds as long as IDs stay below
 * 100000.
 */
const figureOf = (id: number) => ({ SpineID: 100_000 + id, PortraitSpineID: 200_000 + id });

const jobs = { attack: "输出", area: "群攻", control: "控制", support: "辅助", merge: "合成" };

/**
 * The `Record` type demands a text for each kind of merge, so a new member of the enum doesn't
 * compile until it has one here.
 */
const merges: Readonly<Record<CompoundType, string>> = {
  [CompoundType.CompoundType_SameAll]: "普通合成",
  [CompoundType.CompoundType_SameCompoundLv]: "同级合成",
  [CompoundType.CompoundType_SameCardID]: "同名合成",
  [CompoundType.CompoundType_Copy]: "复制同伴",
  [CompoundType.CompoundType_Any]: "万能合成",
  [CompoundType.CompoundType_Buff]: "祝福同伴",
  [CompoundType.CompoundType_AddCompoudLv]: "升级同伴",
  [CompoundType.CompoundType_Switch]: "交换位置",
};

/**
 * Needs just these four fields, which is why strays can pass through it as well. A card without
 * skins gets an empty `SkinID`.
 */
const card = ({
  id,
  name,
  text,
  unlock,
}: Pick<Hero | Lord, "id" | "name" | "text" | "unlock">) => ({
  ID: id,
  Name: name,
  Describe: text,
  UnlockRankLevel: unlock,
  SkinID: skins.filter(({ CardID }) => CardID === id).map(({ ID }) => ID),
  ...figureOf(id),
});

/**
 * The order of the spreads matters. Each skill puts its row's ID into the column that it names,
 * and a PvP merge skill fills `CooperationSkill` with the same ID. `data.card` comes last, so a
 * hero can replace any of these columns, for instance where the copied skill doesn't suit a
 * partner. `CompoundType` and `TypeDes` share one fallback, so the text fits the merge. Attributes
 * 1, 2 and 3 are the basic ones in `attributes.ts`.
 */
const hero = (data: Hero) => ({
  ...card(data),
  Type: data.shape ? CardType.CardType_Special : CardType.CardType_Hero,
  CorePassiveBuffID: heroCores,
  CompoundType: data.merge ?? CompoundType.CompoundType_SameAll,
  TypeDes: merges[data.merge ?? CompoundType.CompoundType_SameAll],
  LevelUpPreview: data.id,
  CardLevelGiftID: firstLevelGift(data),
  CardSoundID: `Voice_${data.job}`,
  AttrTypeDes: jobs[data.job],
  AttrTypeImg: `job/${data.job}`,
  AttrList: [1, 2, 3, ...(data.specials ?? [])],
  BulletDuration: 250,
  Tips: tips[data.id] ?? "",
  TipsY: 44,
  ...Object.fromEntries(
    skillsOf(data).flatMap(({ column, row: { ID } }) =>
      // Beside a partner a merge does the same, as far as it harms nobody.
      column === "PvpCompoundSkill"
        ? [
            [column, ID],
            ["CooperationSkill", ID],
          ]
        : [[column, ID]],
    ),
  ),
  ...data.card,
});

/**
 * The cooldown is put before a lord's own specials, so it needn't be repeated in the lord's data.
 */
const lord = (data: Lord) => ({
  ...card(data),
  Type: CardType.CardType_Lord,
  CorePassiveBuffID: lordCores,
  LevelUpPreview: data.id,
  CardSoundID: "Voice_lord",
  AttrTypeDes: "领主",
  AttrTypeImg: "job/lord",
  AttrList: [Special.CardExtraAttrType_DevilSkillCoolDown, ...data.specials],
});

/**
 * Levels 1 to 15. `countsAt` gives [2, 3, 3, 4, 4, 5, 5] at level 1, adds one to each from level 6
 * and another from level 12.
 */
const cardLevels = Array.from({ length: 15 }, (_, i) => i + 1);

/** By merges. */
const countsAt = (cardLv: number): number[] =>
  [0, 1, 1, 2, 2, 3, 3].map((more) => 2 + more + Math.floor(cardLv / 6));

/**
 * Indexed by the number of the quality, so the order must stay that of `ItemQuality`.
 */
const qualityNames = ["white", "blue", "violet", "golden"] as const;

/**
 * `SkillLvUpTable` replaces the one spread in from `attributes`, so it has to repeat those rows
 * before adding the two ranges; without that, the attributes would lose their values. Pumpkins
 * grow from 4 at level 1 to 5 at level 3 and 9 at level 15. `ActiveCD` is a thousand times the
 * lord's `cooldown`. Each figure gets two spine rows, whose IDs come from `figureOf` just as in
 * the card and skin rows, so the references always match.
 */
export default {
  ...attributes,
  ...levels,
  ...previews,
  CardLevelUpPreviewTable: [...heroes, ...lords].map(milestoneOf),
  CardTable: [
    ...heroes.map(hero),
    ...strays.map((stray) => ({ ...card(stray), Type: CardType.CardType_Special })),
    ...lords.map(lord),
  ],
  SkillTable: heroes.flatMap(skillsOf).map(({ row }) => row),
  SkillLvUpTable: [
    ...attributes.SkillLvUpTable,
    { ID: ranges.small, BaseValue: 60 },
    { ID: ranges.large, BaseValue: 90 },
  ],
  /** Whom shields and slime reach, and how many pumpkins grow: more with the levels. */
  ShieldCountTable: cardLevels.map((CardLv) => ({ CardLv, CompoundLv: countsAt(CardLv) })),
  BuffSpeedCountTable: cardLevels.map((CardLv) => ({ CardLv, CompoundLv: countsAt(CardLv) })),
  PumpkinGridCountTable: cardLevels.map((Level) => ({ Level, Count: 4 + Math.floor(Level / 3) })),
  LordSkillTable: lords.map(({ id, skill, cooldown }) => ({
    LordID: id,
    Type: skill,
    ActiveCD: 1000 * cooldown,
    CDLevel: 500,
    ShowPortrait: `lord/${id}`,
    TipPortrait: `lord/${id}`,
    TipType: [`${id}_own`, `${id}_other`],
  })),
  DevilPanelIconTable: lords.map(({ id, quality }) => ({
    ID: id,
    BgIcon: `lordPanel/${qualityNames[quality]}/ground`,
    QualityFrameIcon: `lordPanel/${qualityNames[quality]}/frame`,
  })),
  SkinTable: skins.map((skin) => ({ ...skin, ObtainProperty: 1, ...figureOf(skin.ID) })),
  SpineTable: [
    ...figures.flatMap((id) => [
      // It stands on the lower part of its cell.
      { ID: figureOf(id).SpineID, Url: `spine/hero/${id}`, ScaleX: 0.6, ScaleY: 0.6, OffsetY: -26 },
      { ID: figureOf(id).PortraitSpineID, Url: `spine/portrait/${id}`, ScaleX: 1, ScaleY: 1 },
    ]),
    { ID: 21001, Url: "spine/reward/star", ScaleX: 1, ScaleY: 1 },
    { ID: 21002, Url: "spine/reward/exp", ScaleX: 1, ScaleY: 1 },
  ],
  ItemTable: [
    ...[...heroes, ...lords, ...strays].map(({ id, name, text, quality }) => ({
      ID: id,
      Type: ItemType.ItemType_Tower,
      Name: name,
      Desc: text,
      Quality: quality,
      Icon: `card/${id}`,
    })),
    ...skins.map(({ ID, Name, Quality }) => ({
      ID,
      Type: ItemType.ItemType_CardSkinType,
      Name,
      Desc: "穿上它，英雄焕然一新",
      Quality,
      Icon: `card/${ID}`,
    })),
  ],
  CardSortTypeTable: [
    { SortType: SortType.SortType_CardLevelIncrease, TypeText: "等级升序" },
    { SortType: SortType.SortType_CardLevelDecrease, TypeText: "等级降序" },
    { SortType: SortType.SortType_CardQualityIncrease, TypeText: "品质升序" },
    { SortType: SortType.SortType_CardQualityDecrease, TypeText: "品质降序" },
    { SortType: SortType.SortType_AthleticsLevelDecrease, TypeText: "竞技场降序" },
    { SortType: SortType.SortType_AthleticsLevelIncrease, TypeText: "竞技场升序" },
  ],
  TipsTable: {
    UnSelectCard: "请先选择一张卡牌",
    TheChallengeNotChangeEvil: "本次挑战的领主不能更换",
    CopyTeamSuccess: "卡组复制成功",
    BattleLogCannotCopyTeam: "拥有卡组中的全部卡牌后才能复制",
    GameTrainingTips: "训练不影响奖杯，可以放心试验卡组。要开始吗？",
    SetKanbanNiang: "看板英雄已更换",
    SwitchDevilError: "更换领主失败，请稍后再试",
    ParamStrError: "操作失败，请稍后再试",
    ChallengeActivityNotOpen: "挑战活动尚未开启",
    CannotUseColorCard: "本次挑战不能使用这个品质的卡牌",
    SpecialCards: "本次挑战指定了这个位置的卡牌",
    GoldNotEnough: "金币不足",
    PieceNotEnough: "英雄数量不足",
    ReachMaxLevel: "已达到最高等级",
    InvalidOperator: "操作失败，请稍后再试",
  },
} satisfies Rows;
