/*
 * Checks the card attributes from the outside: small tables are filled once, a calculator is
 * picked by attribute and card, and the text it writes is compared with what a player would read.
 * Most cases run through one table of levels, view and expected text, with the manager, the
 * calculator and the text methods working in a chain. Skins and merge powers have tests of their
 * own, as they need a changed skin source or the bare numbers. The worn skin is shared state and
 * is set back after each test.
 */
import { afterEach, beforeAll, expect, test } from "vitest";
import { CardDisplayType } from "@/Logic/Common/CommonInterface/constants.rules";
import { tab } from "@/Table/table_gen";
import { useRows } from "@/testing/tables";
import { AttackAttr } from "./AttackAttr.rules";
import { ManagerCardAttr } from "./ManagerCardAttr";
import { VarkelPowerAttr } from "./VarkelPowerAttr";
import { useWornSkins } from "./wornSkin.rules";

const { CardAttrFinalValueType: Final, CardAttrValueType: Kind, SkillType } = tab;
/**
 * The view decides what the second number means: GAIN writes a difference in brackets, LEVEL_UP
 * the whole value a level higher, STARS and MERGED the value that the card's stars and merges lead
 * to.
 */
const {
  CARD_DISPLAY_TYPE_ATTR: GAIN,
  CARD_DISPLAY_TYPE_LEVELUP: LEVEL_UP,
  CARD_DISPLAY_TYPE_STAR_UPLV: STARS,
  CARD_DISPLAY_TYPE_SYNTHESIS: MERGED,
} = CardDisplayType;

/**
 * NOBODY has no row in any table, and LORD has one among the lords' skills but none among the
 * cards.
 */
const [HERO, WILD, SLEEPER, MAGICIAN, CLOCK, LORD, NOBODY] = [1, 2, 3, 4, 14092, 20001, 999];
const [ATTACK, INTERVAL, TARGET] = [1, 2, 3];
const {
  CardExtraAttrType_DamagePerSeconds: PER_SECOND,
  CardExtraAttrType_RandomDamage: RANDOM,
  CardExtraAttrType_TransformTime: TRANSFORM,
  CardExtraAttrType_CriticalRate: CRITICAL,
  CardExtraAttrType_DevilSkillCoolDown: COOLDOWN,
  CardExtraAttrType_SnipeFailRate: SNIPE,
  CardExtraAttrType_AwakenAttackSpd: AWAKENED,
  CardExtraAttrType_ShieldNum: SHIELDS,
  CardExtraAttrType_AtkSpeedDown: SLOWED,
  CardExtraAttrType_PumpkinGrid: PUMPKINS,
} = tab.CardExtraAttrType;
/** Any numbers that have no calculator of their own. */
const [STEPS, PERCENT, FALLING, DECIMALS, GROWS_NOT] = [4, 6, 11, 10, 12];

/**
 * With -1 in both columns a row points to no growth data, so the manager adds no general
 * calculator for it. Such a type works only if it has a calculator of its own, and GROWS_NOT has
 * none.
 */
const none = { BuffID: -1, SkillLvUpID: -1 };
const whole = { ...none, FinalAttrValue: Final.CardAttrFinalValueType_FloorInteger };
const fine = { ...none, FinalAttrValue: Final.CardAttrFinalValueType_FixedTwoDecimals };
/**
 * Stored in milliseconds and written in seconds with a minus before the next step, so 8000 reads
 * as 8 and a change of 200 as 0.2.
 */
const wait = { ...fine, AttrValueType: Kind.CardAttrValueType_SubFixedValueTime };
const plain = { AttrValueType: Kind.CardAttrValueType_AddFixedValue };

// Has to run before the first manager is made, because its constructor goes through CardAttrTable.
// The ids tie the rows together: buff 7 leads to level-up row 2, and skill 3 leads from SLEEPER to
// HERO, whose attack skill then gives the awakened interval. Level-up row 1 names four levels but
// three values, to try a step that has none.
beforeAll(() => {
  useRows({
    CardAttrTable: [
      // Its own calculator counts, not the buff.
      { AttrType: ATTACK, ...whole, BuffID: 7 },
      { AttrType: INTERVAL, ...fine, NoAttrValOfCards: [WILD], AttrNoValueText: "-" },
      { AttrType: TARGET, ...whole },
      { AttrType: PER_SECOND, ...whole },
      { AttrType: RANDOM, ...whole },
      { AttrType: TRANSFORM, ...wait },
      {
        AttrType: CRITICAL,
        ...none,
        AttrValueType: Kind.CardAttrValueType_AddPercentValue,
      },
      { AttrType: COOLDOWN, ...wait },
      {
        AttrType: SNIPE,
        ...none,
        AttrValueType: Kind.CardAttrValueType_SubPercentValue,
      },
      { AttrType: AWAKENED, ...wait },
      { AttrType: SHIELDS, ...none, ...plain },
      { AttrType: SLOWED, ...none, ...plain },
      { AttrType: PUMPKINS, ...none, ...plain },
      { AttrType: STEPS, ...whole, ...plain, SkillLvUpID: 1 },
      {
        AttrType: PERCENT,
        ...fine,
        AttrValueType: Kind.CardAttrValueType_AddPercentValueCalc,
        BuffID: 7,
        SkillLvUpID: 1,
      },
      { AttrType: FALLING, ...wait, SkillLvUpID: 3 },
      { AttrType: DECIMALS, ...none, ...plain, SkillLvUpID: 4 },
      { AttrType: GROWS_NOT, ...none },
    ],
    BuffTable: [{ ID: 7, ValueID: 2 }],
    SkillLvUpTable: [
      { ID: 1, BaseValue: 1, LevelUp: [1, 5, 10, 11], LevelUpValue: [2, 3, 4], Strength: 1 },
      { ID: 2, BaseValue: 1500 },
      { ID: 3, BaseValue: 8000, LevelUp: [3], LevelUpValue: [7800] },
      { ID: 4, BaseValue: 1.1, Compound: 1.1 },
      { ID: 5, BaseValue: 40, LevelUp: [3], LevelUpValue: [37], Compound: -4 },
      { ID: 6, LevelUp: [1, 2], LevelUpValue: [0.1, 0.1234], CompoundPower: 2 },
    ],
    CardTable: [
      { ID: HERO, AttackSkill: 1 },
      { ID: WILD, AttackSkill: 2 },
      { ID: SLEEPER, AttackSkill: 2, CreateSkill: 3, PvpCompoundSkill: 4, FlameGainID: 6 },
      { ID: MAGICIAN, TransformSkill: 6 },
      { ID: CLOCK, TransformSkill: 5 },
    ],
    SkillTable: [
      {
        ID: 1,
        Damage: 100,
        DamageLevel: 10,
        DamageStrength: 60,
        DamageCompound: 120,
        CD: 1000,
        CDLevel: 50,
        CDCompound: 30,
        CriticalRate: 25,
      },
      { ID: 2, Damage: 51, FixedDamageLevel: 6, RandomDamageMinMultiple: 2 },
      { ID: 3, AwakenCreateCardID: [SLEEPER, HERO] },
      { ID: 4, SnipingFailRateID: 5 },
      {
        ID: 5,
        Type: SkillType.SkillType_AddCompoundLvTransform,
        CD: 30_000,
        CDLevel: -1000,
        CDCompound: 30,
      },
      {
        ID: 6,
        Type: SkillType.SkillType_RandomTransform,
        CD: 20_000,
        CDLevel: 1000,
        CDCompoundMS: 500,
      },
    ],
    SkillAtkTargetDesTable: [{ ID: 0, TargetString: "最前方" }],
    LordSkillTable: [{ LordID: LORD, ActiveCD: 30_000, CDLevel: 500 }],
    ShieldCountTable: [
      { CardLv: 2, CompoundLv: [4, 5, 6] },
      { CardLv: 3, CompoundLv: [5, 6, 7] },
    ],
    BuffSpeedCountTable: [{ CardLv: 2, CompoundLv: [1, 3] }],
    PumpkinGridCountTable: [{ Level: 8, Count: 3 }],
    SkinTable: [
      { ID: 31, EquipmentProperty: 10 },
      { ID: 32, EquipmentProperty: 20 },
    ],
  });
});

// Without this the skin that one test puts on HERO would still raise the attack in the tests after
// it.
afterEach(() => useWornSkins(() => 0));

/**
 * In the order of getAttrValue's first three parameters, since the tuple is spread into the call.
 */
type Levels = readonly [cardLv: number, strengthLv: number, compoundLv: number];

/** As the card detail writes it: the value with its unit, and the next one if it changes. */
function written(type: number, card: number, levels: Levels, view: CardDisplayType): string {
  // A fresh manager reads the rows filled above, and no calculator is carried over from one case
  // to another.
  const calculator = new ManagerCardAttr().getCardAttrObj(type, card);
  if (!calculator) return "no calculator";
  const result = calculator.getAttrValue(...levels, view);
  const current = calculator.getAttrDescription(view, result, false) + calculator.getSuffixMark();
  return result.bChange
    ? `${current} ${calculator.getAttrDescription(view, result, true)}`
    : current;
}

// Some results traced: the attack at level 3 is 100 x 1.1 x 1.1 = 121, and level 4 comes to 133.1,
// a gain of 12 once rounded down. Damage per second on level 2 is 110 / 0.95, floored to 115.
// Level-up row 1 gives 2 up to level 4, 3 from level 5 and 4 from level 10; level 11 has no value,
// so 4 stays and no next number is written. The sniping row gives 37 at level 3, less 4 for each
// of two merges, which is 29 for this shot and the next.
test.each<[string, type: number, card: number, Levels, CardDisplayType, string]>([
  ["an attack grows by a tenth of what it is", ATTACK, HERO, [3, 0, 1], GAIN, "121 (+12)"],
  ["an attack on the next level", ATTACK, HERO, [2, 0, 1], LEVEL_UP, "110 121"],
  ["100 x 1.6 for a star x 2.2 for a merge", ATTACK, HERO, [1, 1, 2], STARS, "100 352"],
  ["an unknown card has no attack", ATTACK, NOBODY, [1, 0, 1], GAIN, "0"],
  ["an interval gets shorter", INTERVAL, HERO, [3, 0, 1], GAIN, "0.9秒 (-0.05)"],
  ["1 second / 1.3 for a merge", INTERVAL, HERO, [1, 0, 2], MERGED, "1秒 0.77"],
  ["a card for which a value means nothing", INTERVAL, WILD, [1, 0, 1], GAIN, "-"],
  ["a target is a text", TARGET, HERO, [1, 0, 1], GAIN, "最前方"],
  ["an unknown card has no target", TARGET, NOBODY, [1, 0, 1], GAIN, "-"],
  ["100 a second, then 110 every 0.95 seconds", PER_SECOND, HERO, [1, 0, 1], LEVEL_UP, "100 115"],
  ["no interval counts as a second", PER_SECOND, WILD, [1, 0, 1], GAIN, "51 (+6)"],
  ["damage from a half up", RANDOM, WILD, [1, 0, 1], GAIN, "25~51 +(3~6)"],
  ["a critical rate", CRITICAL, HERO, [9, 0, 1], GAIN, "25%"],
  ["a transformation comes sooner by level", TRANSFORM, MAGICIAN, [2, 0, 1], GAIN, "19秒 (-1)"],
  ["and half a second for a merge", TRANSFORM, MAGICIAN, [2, 0, 3], MERGED, "19秒 18"],
  ["the clock takes 3 tenths longer a merge", TRANSFORM, CLOCK, [11, 0, 2], MERGED, "20秒 26"],
  ["the clock gets no faster at the top", TRANSFORM, CLOCK, [20, 0, 1], GAIN, "16秒"],
  ["a lord's skill gets ready sooner", COOLDOWN, LORD, [2, 0, 1], GAIN, "29.5秒 (-0.5)"],
  ["a lord's skill on the next level", COOLDOWN, LORD, [2, 0, 1], LEVEL_UP, "29.5秒 29"],
  ["a shot misses less often", SNIPE, SLEEPER, [2, 0, 1], GAIN, "40% (-3)"],
  ["merges count for the next shot and this one", SNIPE, SLEEPER, [3, 0, 3], MERGED, "29%"],
  [
    "a sleeper's interval is that of its other shape",
    AWAKENED,
    SLEEPER,
    [3, 0, 1],
    GAIN,
    "0.9秒 (-0.05)",
  ],
  ["shields by level", SHIELDS, HERO, [2, 0, 1], GAIN, "4 (+1)"],
  ["shields by merge", SHIELDS, HERO, [2, 0, 3], STARS, "4 6"],
  ["merges beyond the end of the list", SLOWED, HERO, [2, 0, 7], MERGED, "1 3"],
  ["the level stands in where the table ends", PUMPKINS, HERO, [8, 0, 1], LEVEL_UP, "3 8"],
  ["just before a step", STEPS, HERO, [4, 0, 1], GAIN, "2 (+1)"],
  ["on a step", STEPS, HERO, [5, 0, 1], GAIN, "3"],
  ["the last step that has a value", STEPS, HERO, [10, 0, 1], LEVEL_UP, "4"],
  ["the step on the next level", STEPS, HERO, [9, 0, 1], LEVEL_UP, "3 4"],
  ["one more for each star", STEPS, HERO, [5, 2, 1], STARS, "3 5"],
  ["a buff's value, kept in hundredths", PERCENT, HERO, [1, 0, 1], GAIN, "15%"],
  ["a falling value has one sign only", FALLING, HERO, [2, 0, 1], GAIN, "8秒 (-0.2)"],
  ["3 x 1.1 has no tail", DECIMALS, HERO, [1, 0, 3], MERGED, "1.1 3.3"],
  ["a place without an attribute", -1, HERO, [1, 0, 1], GAIN, "0"],
  ["a row that names nothing to grow by", GROWS_NOT, HERO, [1, 0, 1], GAIN, "no calculator"],
])("%s", (_, type, card, levels, view, expected) => {
  expect(written(type, card, levels, view)).toBe(expected);
});

// The skin's 10 goes in before the level's tenth: (100 + 10) x 1.1 = 121. Added afterwards it
// would give 120.
test("a skin adds to the attack before it grows", () => {
  useWornSkins((card) => (card === HERO ? 31 : 0));
  expect(written(ATTACK, HERO, [2, 0, 1], GAIN)).toBe("121 (+12)");
  // A skin handed to the constructor takes the place of the worn one: 100 + 20 = 120, though skin
  // 31 is still on.
  expect(new AttackAttr(HERO, ATTACK, 32).calcAttack(1, 0, 1, MERGED)).toBe(120);
});

// Compares the numbers and not the text, as the steps here are finer than two decimals.
test("flames double with each merge", () => {
  const flames = new VarkelPowerAttr(SLEEPER, ATTACK);
  // Level 2 has 0.1234, so the gain over 0.1 is 0.0234.
  expect(flames.getAttrValue(1, 0, 1, GAIN)).toMatchObject({
    curAttrVal: 0.1,
    nextAttrVal: 0.0234,
  });
  // Synthesis level 3 means two merges: 0.1 x 2 x 2 = 0.4. The present value counts them too, so
  // both numbers are the same.
  expect(flames.getAttrValue(1, 0, 3, MERGED)).toMatchObject({ curAttrVal: 0.4, nextAttrVal: 0.4 });
});
