/*
 * Defines the four qualities with their colours and pictures, the items and currencies with fixed
 * ids, a few flying animations, and general messages. Small helpers turn short argument lists into
 * full rows. The qualities take their colours from the shared art style, so tables and drawn art
 * agree.
 */
import { qualityColors } from "@/art/style";
import { ItemQuality, ItemType } from "@/Table/enums";
import type { Rows } from ".";

/**
 * Expects a colour of the form `#rrggbb` and reads two hex digits each at 1, 3 and 5: `#ff8000`
 * becomes 255, 128, 0. A short form such as `#f80` would give 248, 0 and NaN.
 */
const rgb = (color: string): number[] =>
  [1, 3, 5].map((at) => Number.parseInt(color.slice(at, at + 2), 16));

/**
 * `name` picks the colour and is also the folder of the pictures, so renaming a key of
 * `qualityColors` means renaming its folder under `quality/` too.
 */
const quality = (
  Quality: ItemQuality,
  QualityDescrible: string,
  name: keyof typeof qualityColors,
) => ({
  Quality,
  QualityDescrible,
  ColorRGB: rgb(qualityColors[name]),
  QualityFrame: `quality/${name}/frame`,
  QualityBG: `quality/${name}/ground`,
  LevelBG: `quality/${name}/level`,
  QualityFile: `quality/${name}/mark`,
  PullCardFile: `quality/${name}/mark`,
  CardQualityEffectBg: `quality/${name}/glow`,
  CardQualityEffectLighting: `quality/${name}/rays`,
});

const {
  ItemQuality_White: White,
  ItemQuality_Blue: Blue,
  ItemQuality_Violet: Violet,
  ItemQuality_Golden: Golden,
} = ItemQuality;

/**
 * Leaving out the last argument makes an item white, which is why the plainest rows have only
 * four.
 */
const item = (ID: number, Name: string, icon: string, Desc: string, Quality = White) => ({
  ID,
  Name,
  Desc,
  Icon: `ItemIcon/${icon}`,
  Type: ItemType.ItemType_Item,
  Quality,
});

/**
 * Takes the same arguments as `item` and changes nothing but the type. `Type` has to come after
 * the spread, or the value from `item` would win.
 */
const money: typeof item = (...columns) => ({
  ...item(...columns),
  Type: ItemType.ItemType_Money,
});

/**
 * Other tables refer to these ids by plain numbers: the gift chains use 1, 2, 5, 14 and 18. Giving
 * a row another id would silently change what those rewards are, so add new items under unused
 * ids. The messages are keyed by name and become rows of `Key` and `Value` in `tableDocument`,
 * which joins the families without merging; a key used in two files would appear twice.
 */
export default {
  QualityTable: [
    quality(White, "普通", "white"),
    quality(Blue, "稀有", "blue"),
    quality(Violet, "史诗", "violet"),
    quality(Golden, "传说", "golden"),
  ],

  /** What the server counts under a fixed id. */
  ItemTable: [
    money(1, "金币", "gold", "升级英雄、购买物品都要用"),
    money(2, "钻石", "diamond", "珍贵的货币，能换到许多好东西", Violet),
    money(3, "能量", "energy", "提升赛季通行证的等级"),
    money(4, "经验", "role_exp", "提升账号等级"),
    item(5, "免广告券", "advert_ticket", "不看广告也能领取奖励", Blue),
    item(7, "代金券", "voucher", "购买礼包时代替现金，10张抵1元", Golden),
    item(8, "扫荡券", "sweep_ticket", "直接获得合作模式的奖励", Blue),
    money(9, "公会勋章", "alliance_medal", "累积到一定数量可以领取公会宝箱", Blue),
    item(12, "首领召唤券", "boss_summon_ticket", "召唤一次世界首领", Violet),
    item(13, "首领挑战券", "boss_challenge_ticket", "再挑战一次世界首领", Blue),
    money(14, "星石", "summon_stone", "召唤英雄", Violet),
    money(15, "战役体力", "stamina", "挑战恶魔战役时消耗", Blue),
    money(16, "源石", "origin_stone", "开启宝箱，收集英雄的核心", Violet),
    item(17, "肥料", "fertilizer", "让孵化基地的草长得更好"),
    money(18, "召唤星辰", "summon_star", "召唤限定英雄", Golden),
    item(63, "奖杯", "season_score", "提升赛季段位", Blue),
    item(64, "抽奖券", "treasure_ticket", "寻宝一次", Blue),
    money(65, "宝藏金币", "treasure_coin", "在寻宝商店兑换物品", Blue),
    item(66, "生化试剂", "biochemical_flask", "提升生化科技的等级", Blue),
    money(68, "能源晶石", "energy_crystal", "召唤生化科技", Violet),
    item(101, "罗盘券", "compass_ticket", "转动一次首领罗盘", Blue),
    money(102, "巅峰币", "peak_coin", "为巅峰赛下注，也能在巅峰商店兑换物品", Violet),
    money(104, "擂台币", "arena_coin", "在擂台商店兑换物品", Blue),
    money(105, "盲盒币", "blind_box_voucher", "打开一个盲盒", Violet),

    item(151, "随机传说卡", "random_card", "随机获得一张传说卡", Golden),
    item(152, "随机传说核心", "random_core", "随机获得一个传说核心", Golden),
  ],

  /** What flies to the counters or out of bought goods, and where emotes land. */
  SpineTable: [
    { ID: 20026, Url: "spine/fly/gold", ScaleX: 1, ScaleY: 1 },
    { ID: 20027, Url: "spine/fly/diamond", ScaleX: 1, ScaleY: 1 },
    { ID: 20028, Url: "spine/fly/roleExp", ScaleX: 1, ScaleY: 1 },
    { ID: 20030, Url: "spine/fly/taskScore", ScaleX: 1, ScaleY: 1 },
    { ID: 20032, Url: "spine/reward/gold", ScaleX: 1, ScaleY: 1 },
    { ID: 20033, Url: "spine/reward/diamond", ScaleX: 1, ScaleY: 1 },
    { ID: 20061, Url: "spine/fly/landing", ScaleX: 1, ScaleY: 1 },
  ],

  TipsTable: {
    DiamondNotEnough: "钻石不足",
    OnlyGoldNotEnough: "金币不足",
    LeftTimesNotEnough: "剩余次数不足",
    AleadyGet: "已经领取过了",
    StringIsEmpty: "请先输入内容",
    ExchangeCodeInvalid: "兑换码无效，请检查后再试",
    AlreadyUsedExchangeCode: "这个兑换码已经使用过了",
    ReceiveAfterBuyEvil: "购买通行证后才能领取",
  },
} satisfies Rows;
