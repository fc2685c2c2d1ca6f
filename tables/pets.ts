import { ItemQuality, ItemType, PetGetWay, RechargeGoodsType } from "@/Table/enums";
import type { Rows } from ".";

const { PetGetWay_Shop, PetGetWay_Season, PetGetWay_ArenaShop, PetGetWay_Activities } = PetGetWay;

/** From each of these levels on a pet looks different, and can do more. */
const LevelUp = [1, 4, 7, 10];

interface Pet {
  id: number;
  name: string;
  text: string;
  quality: ItemQuality;
  from: PetGetWay;
  /** In yuan. */
  price?: number;
  /** What it does while it is the active one, by `LevelUp`. */
  hearts?: readonly number[];
  /** In percent. */
  attack?: readonly number[];
  /** How often a fight it clears its half. */
  clears?: readonly number[];
  /** The same in words: the page puts numbers in the place of "v" and "w". */
  effect: string;
}

const pets: readonly Pet[] = [
  {
    id: 1001,
    name: "团团",
    text: "胆子很小，却总守在最前面",
    quality: ItemQuality.ItemQuality_Blue,
    from: PetGetWay_Shop,
    price: 12,
    hearts: [1, 1, 2, 2],
    effect: "开局多v颗红心",
  },
  {
    id: 1002,
    name: "火火",
    text: "尾巴烧得越旺，心情就越好",
    quality: ItemQuality.ItemQuality_Violet,
    from: PetGetWay_Season,
    attack: [0.5, 1, 1.5, 2],
    effect: "全体英雄攻击力+w%",
  },
  {
    id: 1003,
    name: "卷卷",
    text: "八只手，什么忙都帮得上",
    quality: ItemQuality.ItemQuality_Violet,
    from: PetGetWay_ArenaShop,
    hearts: [1, 1, 1, 1],
    attack: [0.5, 0.5, 1, 1],
    effect: "开局多v颗红心\\n全体英雄攻击力+w%",
  },
  {
    id: 1004,
    name: "呼呼",
    text: "从来不着急，也从来没迟到",
    quality: ItemQuality.ItemQuality_Golden,
    from: PetGetWay_Activities,
    hearts: [1, 1, 1, 1],
    attack: [0.5, 1, 1, 1.5],
    effect: "开局多v颗红心\\n全体英雄攻击力+w%",
  },
  {
    id: 1005,
    name: "滚滚",
    text: "滚到哪里，哪里就有宝藏",
    quality: ItemQuality.ItemQuality_Golden,
    from: PetGetWay_Activities,
    hearts: [1, 1, 2, 2],
    attack: [0.5, 0.5, 0.5, 1],
    effect: "开局多v颗红心\\n全体英雄攻击力+w%",
  },
  {
    id: 1006,
    name: "轰隆",
    text: "只剩一颗红心时，一声吼清空道路",
    quality: ItemQuality.ItemQuality_Golden,
    from: PetGetWay_Shop,
    price: 30,
    hearts: [1, 1, 1, 2],
    clears: [1, 1, 1, 1],
    effect: "只剩一颗红心时清场v次\\n开局多w颗红心",
  },
];

const looks = LevelUp.map((_, i) => i + 1);
const spineOf = (id: number, look: number) => 300_000 + 10 * id + look;

/** What a pet gets with one of its later looks. */
function gainOf({ hearts, attack }: Pet, look: number): string {
  const now = (list: readonly number[] = []) => list[look] ?? 0;
  const before = (list: readonly number[] = []) => list[look - 1] ?? 0;
  const gains = [
    ...(now(hearts) > before(hearts) ? [`红心+${now(hearts)}`] : []),
    ...(now(attack) > before(attack) ? [`攻击力+${now(attack)}%`] : []),
  ];
  return `${gains.join(" ") || "模样更威风"}全新形象`;
}

export default {
  PetTable: pets.map(({ id, from, price, hearts = [], attack = [], clears = [], effect }) => ({
    ID: id,
    GetWay: from,
    ...(price && { RechargeID: 9000 + id }),
    LevelUp,
    // All pets count, and all growth together must not decide fights.
    LevelDamageUpPercent: 0.04,
    AddHp: [...hearts],
    AttackUpPercent: [...attack],
    AllDeadMonster: [...clears],
    ...(clears.length > 0 && { SkillSpineID: [20075, 20075] }),
    AttrDesc: effect,
    PetSpineID: looks.map((look) => spineOf(id, look)),
  })),
  /** The pet food that each level takes; pets begin at the first. */
  PetLevelTable: [0, 10, 20, 35, 55, 80, 110, 150, 200, 260].map((Cost, i) => ({
    PetLv: i + 1,
    Cost,
  })),
  PetLevelUpPreviewTable: pets.map((pet) => ({
    ID: pet.id,
    PetGradeLv: LevelUp.slice(1),
    PetGradeLvTxt: LevelUp.slice(1).map((_, i) => gainOf(pet, i + 1)),
  })),
  SpineTable: pets.flatMap(({ id }) =>
    looks.map((look) => ({
      ID: spineOf(id, look),
      Url: `spine/pet/${id}_${look}`,
      ScaleX: 1,
      ScaleY: 1,
    })),
  ),
  ItemTable: [
    {
      ID: 103,
      Name: "宠物粮",
      Desc: "提升战宠的等级",
      Icon: "ItemIcon/pet_food",
      Type: ItemType.ItemType_Item,
    },
    ...pets.map(({ id, name, text, quality }) => ({
      ID: id,
      Name: name,
      Desc: text,
      Icon: `pet/${id}_1`,
      Type: ItemType.ItemType_Pet,
      Quality: quality,
    })),
  ],
  RechargeTable: pets.flatMap(({ id, name, price }) =>
    price
      ? {
          ID: 9000 + id,
          Price: price,
          GoodsID: id,
          GoodsType: RechargeGoodsType.RechargeGoodsType_Pet,
          GoodsDesc: name,
        }
      : [],
  ),
} satisfies Rows;
