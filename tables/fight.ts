/*
 * Builds the rows for enemies, their skills, the effects on the board and the figures drawn for
 * them out of a few short lists. An enemy's id gives the numbers of its skill and its figure by
 * fixed offsets, and an effect's number gives that of its figure in the same way, so the tables
 * refer to each other without the numbers being written out. The helpers share no changing state.
 * Heroes, strikes and buff marks come from the card modules and get their effect and figure rows
 * here.
 */
import { BuffType, EffectType, EnemyType, SkillType } from "@/Table/enums";
import type { Rows } from ".";
import { buffMarks } from "./cards/buffMarks";
import { heroes } from "./cards/heroes";
import { shotEffectOf, strikes } from "./cards/shots";

const { EffectType_SkeletonData, EffectType_AnimationClip } = EffectType;
/**
 * Walkers use a skill type as `leaves`, which takes effect through `DeadSkillID`; bosses use one
 * as `skill`, through `SkillID`. Both kinds of number come from `skillOf`, so walker 10 has skill
 * 5010 and boss 102 has skill 5102.
 */
const {
  SkillType_Summon,
  SkillType_ChangeCard,
  SkillType_ChangeWood,
  SkillType_SummonSlime,
  SkillType_Sniping,
  SkillType_Freezing,
  SkillType_AddWalkSpeedBuff,
} = SkillType;

/** Who walks against the players. Their health is the server's business. `sign`: their strong side. */
// biome-ignore format: a line an enemy
const walkers = [
  { id: 1, name: "发条小怪", speed: 52, sign: "talent/balance", text: "到处都能遇见的普通敌人" },
  { id: 2, name: "快步小怪", speed: 70, sign: "attribute/speed", text: "走得快，但不禁打" },
  { id: 3, name: "胖胖怪", speed: 40, sign: "attribute/shield", text: "走得最慢，也最禁打" },
  { id: 4, name: "弹簧怪", speed: 60, sign: "attribute/speed", text: "一路蹦跳，比别人走得快些" },
  { id: 5, name: "齿轮怪", speed: 52, sign: "talent/balance", text: "转个不停，步子不快也不慢" },
  { id: 6, name: "铁皮怪", speed: 44, sign: "attribute/shield", text: "一身铁皮，走得慢，但很禁打" },
  { id: 7, name: "闪电怪", speed: 76, sign: "attribute/speed", text: "跑得最快，几下就能打倒" },
  { id: 8, name: "木头怪", speed: 50, sign: "talent/balance", text: "没有弱点，也没有长处" },
  { id: 9, name: "橡皮怪", speed: 56, sign: "attribute/speed", text: "又弹又滑，走得稍快" },
  // Two smaller ones are in it, which never come alone.
  { id: 10, name: "套娃怪", speed: 46, sign: "job/merge", text: "倒下后，里面会跑出两个小套娃", leaves: SkillType_Summon },
  { id: 11, name: "小套娃", speed: 62, sign: "attribute/speed", text: "藏在套娃怪里，跑得快" },
];

/** `wait`: seconds from one use of the skill to the next. `trait`: what to know a boss by. */
// biome-ignore format: a line a boss
const bosses = [
  { id: 101, name: "巨齿大王", trait: "皮糙肉厚", speed: 30, sign: "attribute/shield", text: "没有花招，只是皮糙肉厚。多合成，集中火力" },
  { id: 102, name: "钢铁上校", trait: "召唤士兵", speed: 28, sign: "job/lord", text: "召来士兵护驾。群攻英雄能一网打尽", skill: SkillType_Summon, wait: 12 },
  { id: 103, name: "摇摆公爵", trait: "变换英雄", speed: 36, sign: "attribute/luck", text: "把几名英雄变成别人。护盾能挡住，也别只靠一名英雄", skill: SkillType_ChangeCard, wait: 14 },
  { id: 104, name: "火炉元帅", trait: "越走越快", speed: 26, sign: "attribute/speed", text: "越走越快。让它减速，它又得从头加速", skill: SkillType_AddWalkSpeedBuff, wait: 5 },
  { id: 105, name: "树藤守卫", trait: "变成树桩", speed: 30, sign: "talent/swarm", text: "把英雄变成树桩。护盾能挡住，两个树桩合成后又是英雄", skill: SkillType_ChangeWood, wait: 14 },
  { id: 106, name: "极寒冰龙", trait: "冰冻英雄", speed: 32, sign: "attribute/slow", text: "冻住几名英雄，让他们动弹不得。护盾能挡住", skill: SkillType_Freezing, wait: 13 },
  { id: 107, name: "收割者", trait: "削减等级", speed: 30, sign: "attribute/weak", text: "削掉英雄的等级，一级的会消失。护盾能挡住", skill: SkillType_Sniping, wait: 14 },
  { id: 108, name: "黏黏博士", trait: "乱扔黏液", speed: 30, sign: "attribute/poison", text: "往空地上扔黏液团。两团合成后又是英雄", skill: SkillType_SummonSlime, wait: 8 },
];

/** Skills of enemies, and the buff that one of them brings. */
const skillOf = (id: number) => 5000 + id;
/**
 * Key of the single row in `BuffTable`, which ties the freezing buff to its mark. `looksOfSkill`
 * puts it into the freezing skills, those of boss 106 and of the raid boss's first grade, so both
 * places must use the same number.
 */
const FROZEN = 1000;

/** Two players fight it together. The less life it has left, the worse its skill: one a grade. */
const raidBoss = {
  id: 109,
  name: "双头魔王",
  text: "站在河心，两边的英雄都打得到它。每掉一段生命，就换一种更狠的招数",
  skills: [SkillType_Freezing, SkillType_ChangeWood, SkillType_Sniping],
};

/**
 * Adds the columns that depend on the type of a skill; spreading `false` adds nothing, so types
 * without looks of their own, such as `SkillType_ChangeWood`, give an empty object. Boss 106 ends
 * up with skill 5106, a `CD` of 13000 and `BuffID` 1000. Used for bosses and for the raid boss's
 * grades, while the row of walker 10 names its effect 20014 itself.
 */
const looksOfSkill = (type: SkillType) => ({
  ...(type === SkillType_Summon && { HitEffectID: 20014 }),
  ...(type === SkillType_Sniping && { PrepareEffectID: 20039, HitEffectID: 20052 }),
  ...(type === SkillType_Freezing && { BuffID: FROZEN }),
});

/**
 * `EnemyTable` refers to this number and `SpineTable` defines it, so both have to go through here:
 * enemy 10 has figure 400010. The offset keeps enemies apart from the figures of effects, which
 * start from 300000, as long as the effects' own numbers stay below 100000.
 */
const enemySpine = (id: number) => 400_000 + id;

/**
 * What flashes up on the board: how large it is, and under which number. Some are looked up as
 * effects, others are put up as figures.
 */
const effects: Readonly<
  Record<number, { figure: string; scale?: number; z?: number; loops?: boolean }>
> = {
  20001: { figure: "mana", scale: 0.35 },
  20002: { figure: "begin" },
  20004: { figure: "players" },
  20006: { figure: "strength", scale: 0.4 },
  20011: { figure: "change", scale: 0.4 },
  20012: { figure: "vanish", scale: 0.45 },
  20013: { figure: "orb", scale: 0.6, loops: true },
  20014: { figure: "born_red", scale: 0.4, z: -1 },
  20015: { figure: "born_blue", scale: 0.4, z: -1 },
  20025: { figure: "gold", scale: 1.2, loops: true },
  20028: { figure: "partners" },
  20035: { figure: "wood", scale: 0.4 },
  20036: { figure: "level_up", scale: 0.45 },
  20037: { figure: "level_up", scale: 0.6 },
  20039: { figure: "mark", scale: 0.6 },
  20052: { figure: "sniped", scale: 0.45 },
  20053: { figure: "missed", scale: 0.4 },
  20061: { figure: "aim", scale: 0.6, loops: true },
  20064: { figure: "shield", scale: 0.5, loops: true },
  20073: { figure: "glob", scale: 0.5, loops: true },
  20074: { figure: "splat", scale: 0.4 },
  20079: { figure: "mark", scale: 0.6 },
  20080: { figure: "sniped", scale: 0.5 },
  20082: { figure: "snow", scale: 0.6 },
  20081: { figure: "pond", scale: 0.55, z: -1, loops: true },
  30018: { figure: "poison", scale: 0.4 },
  30019: { figure: "poison", scale: 0.6 },
};

/**
 * An effect and its figure are rows in different tables, joined by this number: effect 20036 is
 * drawn with figure 320036. Effects that look alike still need a figure each, because the size is
 * kept there. 20036 and 20037 both show "level_up", one at 0.45 and the other at 0.6.
 */
const spineOfEffect = (id: number) => 300_000 + id;
/**
 * Takes the number as it is. Effects pass it through `spineOfEffect` first, while the figures at
 * the end of `SpineTable`, such as 20071, are put up directly and keep their plain number. The
 * default scale also steps in where an entry of `effects` has none, as with 20002, since an
 * undefined argument counts as left out.
 */
const figure = (ID: number, name: string, scale = 1) => ({
  ID,
  Url: `spine/fight/${name}`,
  ScaleX: scale,
  ScaleY: scale,
});

/**
 * Common start of the rows that play a figure's "idle" animation. Whether it repeats is up to
 * `Loop` in each row, which the strikes leave out. Spreading copies the reference only, so these
 * rows share one `AnimationName` list, and changing it in one row would change it in the others.
 */
const once = { Type: EffectType_SkeletonData, AnimationName: ["idle"] };

/**
 * Boss 101 has no skill, so its `SkillID` is 0 and `SkillTable` has no row for it. The raid boss's
 * row names skill 5109, and its further grades follow as 5110 and 5111; bosses with the ids 110 or
 * 111 would clash with them. `wait` is in seconds and `CD` in thousandths, so 12 becomes 12000. In
 * `EnemyOnlyShowTable` having a `trait` is what makes an enemy a boss, so walkers must not get
 * one. Keys of `effects` arrive as text, hence `Number`, and in rising order, whatever order they
 * are written in.
 */
export default {
  EnemyTable: [
    ...walkers.map(({ id, name, speed, leaves }) => ({
      ID: id,
      DeadSkillID: leaves ? skillOf(id) : 0,
      Name: name,
      Type: EnemyType.EnemyType_Normal,
      SpineID: enemySpine(id),
      Speed: speed,
      Icon: `enemy/${id}`,
      Portrait: `enemy/${id}`,
      HpBarY: 62,
      HpBarScaleX: 1,
      HpBarScaleY: 1,
      Hurt: 1,
    })),
    ...bosses.map(({ id, name, speed, text, skill }) => ({
      ID: id,
      SkillID: skill ? skillOf(id) : 0,
      Name: name,
      EnemyDesc: text,
      Type: EnemyType.EnemyType_Boss,
      SpineID: enemySpine(id),
      Speed: speed,
      Icon: `enemy/${id}`,
      Portrait: `enemy/${id}`,
      HpBarY: 104,
      HpBarScaleX: 1,
      HpBarScaleY: 1,
      Hurt: 2,
    })),
    {
      ID: raidBoss.id,
      SkillID: skillOf(raidBoss.id),
      Name: raidBoss.name,
      EnemyDesc: raidBoss.text,
      Type: EnemyType.EnemyType_RaidBoss,
      SpineID: enemySpine(raidBoss.id),
      Icon: `enemy/${raidBoss.id}`,
      Portrait: `enemy/${raidBoss.id}`,
      HpBarY: 120,
    },
  ],
  EnemyOnlyShowTable: [...bosses, ...walkers].map((enemy) => ({
    ID: enemy.id,
    EnemyTypes: "trait" in enemy ? EnemyType.EnemyType_Boss : EnemyType.EnemyType_Normal,
    Name1: enemy.name,
    Name2: "trait" in enemy ? enemy.trait : "",
    EnemyDesc: enemy.text,
    Icon: enemy.sign,
    pating: `enemyFigure/${enemy.id}`,
  })),
  EffectTable: [
    ...Object.entries(effects).map(([id, { z = 0, loops = false }]) => ({
      ...once,
      ID: Number(id),
      SpineID: spineOfEffect(Number(id)),
      Zindex: z,
      Loop: Number(loops),
    })),
    // Those that only pop up stay as they are; what lies on the ground would go at its end.
    ...Object.entries(buffMarks).map(([name, ID]) => ({
      ...once,
      ID,
      Loop: Number(/^ground_|shield/.test(name)),
      SpineID: spineOfEffect(ID),
      // In front of the rings that a tower stands on.
      Zindex: 10,
    })),
    // Mana that comes out of a cell, with its amount.
    { ID: 2, Type: EffectType_AnimationClip, Url: "prefab/fight/ManaGain" },
    ...heroes.map(({ id }) => ({
      ...once,
      ID: shotEffectOf(id),
      SpineID: spineOfEffect(shotEffectOf(id)),
      Loop: 1,
    })),
    ...Object.values(strikes).map((ID) => ({ ...once, ID, SpineID: spineOfEffect(ID) })),
  ],
  SpineTable: [
    ...walkers.map(({ id }) => ({
      ID: enemySpine(id),
      Url: `spine/enemy/${id}`,
      ScaleX: 0.55,
      ScaleY: 0.55,
    })),
    ...bosses.map(({ id }) => ({
      ID: enemySpine(id),
      Url: `spine/enemy/${id}`,
      ScaleX: 0.95,
      ScaleY: 0.95,
    })),
    {
      ID: enemySpine(raidBoss.id),
      Url: `spine/enemy/${raidBoss.id}`,
      ScaleX: 1.15,
      ScaleY: 1.15,
    },
    ...Object.entries(effects).map(([id, { figure: name, scale }]) =>
      figure(spineOfEffect(Number(id)), name, scale),
    ),
    ...heroes.map(({ id }) => figure(spineOfEffect(shotEffectOf(id)), `shot_${id}`, 0.6)),
    ...Object.entries(strikes).map(([job, id]) => figure(spineOfEffect(id), `hit_${job}`, 0.22)),
    ...Object.entries(buffMarks).map(([name, id]) => ({
      ID: spineOfEffect(id),
      Url: `spine/buff/${name}`,
      ScaleX: 1,
      ScaleY: 1,
    })),
    figure(11040, "slime", 0.6),
    figure(20071, "flames"),
    figure(20072, "flames"),
    figure(20075, "roar"),
    figure(20000, "build", 0.5),
    figure(20070, "hurry", 0.5),
    figure(30027, "raid_bolt", 0.7),
    figure(30028, "raid_strike"),
    figure(30030, "shockwave"),
    figure(30031, "fire"),
  ],
  SkillTable: [
    { ID: 20045, BulletEffectID: 20013 },
    ...walkers.flatMap(({ id, leaves }) =>
      leaves ? [{ ID: skillOf(id), Type: leaves, HitEffectID: 20014 }] : [],
    ),
    ...bosses.flatMap(({ id, skill, wait }) =>
      skill
        ? [
            {
              ID: skillOf(id),
              Type: skill,
              CD: 1000 * wait,
              ...looksOfSkill(skill),
            },
          ]
        : [],
    ),
    ...raidBoss.skills.map((skill, grade) => ({
      ID: skillOf(raidBoss.id) + grade,
      Type: skill,
      CD: 12_000,
      ...looksOfSkill(skill),
    })),
  ],
  BuffTable: [{ ID: FROZEN, Type: BuffType.BuffType_Freezing, EffectID: buffMarks.frozen }],
  TipsTable: {
    FightBuildNoSpace: "没有空位了",
    FightBuildNoMoney: "银币不足",
    FightWinBySurrender: "对手投降了",
    PeakMatchWillStart: "巅峰赛即将开始，请耐心等待",
    SilentEmotion: "已屏蔽对手的表情",
    UnlockSilentEmotion: "已取消屏蔽对手的表情",
    BeExpelAllianceTip: "您已被移出公会",
  },
  GameHelpTipsTable: [
    { ID: 1, GameHelpTips: "两座一样的塔叠在一起，会变成高一级的随机英雄" },
    { ID: 2, GameHelpTips: "点击下方的英雄头像，可以强化场上所有这名英雄" },
    { ID: 3, GameHelpTips: "首领出场时，会吸收道路上剩下的所有怪物" },
    { ID: 4, GameHelpTips: "盖满整个棋盘之前，先想想要合成哪两座塔" },
    { ID: 5, GameHelpTips: "领主技能冷却好了就用，别攒到最后" },
    { ID: 6, GameHelpTips: "怪物走到终点会夺走红心，三颗红心用完就输了" },
    { ID: 7, GameHelpTips: "对战中失去红心时，这条路上的其他怪物都会受到重创，抓紧翻盘" },
  ],
  GameHelpTipsAreaTable: [{ ID: 1, Area: [0, 1_000_000], TipsID: [1, 2, 3, 4, 5, 6, 7] }],
} satisfies Rows;
