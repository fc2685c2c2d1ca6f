/*
 * Lists the tasks of the tutorial and the lines that are spoken in it. Tasks are made by three
 * helpers that build on each other, each replacing only what differs from the one before. Lines
 * are made by two helpers, one for fights and one for the lobby, which differ in where they place
 * the text. The two tables number their rows independently, so 200, 300 and 301 each occur as a
 * task and as a line.
 */
import { GuideScene, GuideType, OffsetType } from "@/Table/enums";
import type { Rows } from ".";

/**
 * The enum's name also serves as the type of a scene in the helper below, so the import is needed
 * for both.
 */
const { GuideScene_FightScene, GuideScene_MainScene } = GuideScene;

/** A task of the main line, whose number is how far the player has come with it. */
const trunk = (GuidID: number, PreGuide: number[], Scene: GuideScene) => ({
  GuidID,
  Type: GuideType.GuideType_Trunk,
  PreGuide,
  Scene,
  ScriptName: `task_${GuidID}`,
});

/**
 * The spread has to come first, so that the new type replaces the one from trunk. The script's
 * name is kept: task 10002 runs task_10002. All branches, and the teachers built on them, belong
 * to the main scene.
 */
const branch = (GuidID: number, PreGuide: number[]) => ({
  ...trunk(GuidID, PreGuide, GuideScene_MainScene),
  Type: GuideType.GuideType_Branch,
});

/** Runs when the player asks for it, again and again. */
const teacher = (GuidID: number, name: string) => ({
  ...branch(GuidID, []),
  Type: GuideType.GuideType_Teacher,
  ScriptName: `task_aiguide_${name}`,
});

/** Over the opponent's half: a newcomer looks at the lower one. */
const inFight = (DialogueID: number, Content: string) => ({
  DialogueID,
  Content,
  OffsetType: OffsetType.OffsetType_Top,
  YOffset: 121,
});

/** Between what there is to press above and below. */
const inLobby = (DialogueID: number, Content: string) => ({
  DialogueID,
  Content,
  OffsetType: OffsetType.OffsetType_Absolute,
  YOffset: 620,
});

/**
 * Marks the words that matter in a line, mostly what to press or whom to look at. It returns plain
 * text with colour tags, so it can be used several times within one line.
 */
const key = (text: string) => `<color=#ffe14d>${text}</color>`;

/**
 * A task names those that come before it, and one task can lead to several: 300 stands before both
 * 301 and 400, and 301 before 401, 10001 and 10004. Task 100, task 10005 and the teachers name
 * none. A new task should name an ID from this table. Where a line would cover what it talks
 * about, the helper's result is spread and its position replaced: 603 moves to 480 and stays
 * absolute, while 351 changes its OffsetType as well, since 12 is meant from the bottom.
 */
export default {
  GuideTable: [
    trunk(100, [], GuideScene_FightScene),
    trunk(200, [100], GuideScene_FightScene),
    trunk(300, [200], GuideScene_FightScene),
    trunk(301, [300], GuideScene_MainScene),
    trunk(400, [300], GuideScene_FightScene),
    branch(401, [301]),
    branch(10001, [301]),
    branch(10002, [10001]),
    branch(10003, [200]),
    branch(10004, [301]),
    branch(10005, []),
    branch(10006, [10004]),
    branch(10007, [10004]),
    teacher(2000, "skill"),
    teacher(2001, "strenge"),
    teacher(2002, "compound"),
    teacher(2003, "icer"),
    teacher(2004, "tree"),
    teacher(2005, "shouge"),
  ],
  GuideDialogueTable: [
    inFight(101, `召唤师，欢迎来到塔防战场！点击${key("召唤按钮")}，召唤第一位英雄。`),
    inFight(102, `召唤英雄要花费${key("银币")}，每召唤一次，下一次会更贵。`),
    inFight(103, `银币还够，再召唤${key("三位英雄")}吧！`),
    inFight(105, `敌人来了！它们沿着箭头前进，走到终点就会夺走你的${key("一颗心")}。`),
    inFight(106, "漂亮！英雄会自动攻击敌人。"),
    inFight(107, `每打倒一个敌人，都能得到${key("银币")}。`),
    inFight(108, `看，${key("黑桃")}又挖到了银币！有了银币，就继续召唤吧！`),
    inFight(200, "又见面了！这一次，我们来学习怎样让英雄变得更强。"),
    inFight(201, `先召唤${key("四位英雄")}。`),
    // Shown as pictures.
    inFight(202, ""),
    inFight(203, `合成会得到一位${key("更高星级")}的随机英雄，星级越高，攻击越快！`),
    inFight(208, `银币充足时，点击下方的头像，可以${key("强化")}场上所有同名英雄。`),
    inFight(300, `这次的对手也会召唤英雄。先召唤${key("四位英雄")}守住阵地！`),
    inFight(301, `双方各有三颗心，${key("先失去全部心的一方")}就输了。`),
    inFight(303, `${key("拉斯特")}很特别：把他拖到别的英雄身上，两人会${key("交换位置")}。`),
    inFight(304, ""),
    inFight(305, `首领太强了？点击${key("领主")}，释放他的技能！`),
    inFight(400, "你已经学会了一切。放手去战斗吧！"),
    inFight(708, `点击${key("伊芙")}的头像，花费银币，让场上所有的伊芙一起${key("升星")}！`),
    inFight(709, `空着的格子不会攻击。先召唤${key("四位英雄")}，把棋盘铺满！`),
    inFight(710, `铺满以后，就该合成了：把${key("露娜")}拖到旁边的露娜上！`),
    inFight(711, `${key("首领")}来了！他皮糙肉厚，光靠英雄要打很久。`),
    inFight(712, `点击领主${key("虎王")}，用怒吼震伤他！`),
    inFight(713, `首领倒下了！领主的技能${key("冷却好就用")}，别攒到最后。`),
    inFight(714, `极寒冰龙${key("冻住")}了这位英雄，他动弹不得。`),
    inFight(715, `把旁边的${key("艾比")}拖到他身上，合成以后冰就化了！`),
    inFight(716, `树藤守卫把这位英雄变成了${key("树桩")}，什么也做不了。`),
    inFight(717, `别急：等下一个树桩出现，${key("两个树桩")}就能合成。`),
    inFight(718, `就是现在！把下面的树桩拖上去，${key("合成")}以后又是英雄！`),
    inFight(719, `他又瞄准了${key("艾比")}。镰刀还没落下，快想办法！`),
    inFight(720, `把艾比拖到旁边的艾比上，${key("合成")}就能躲开！`),
    inFight(721, `这一次，他瞄准了${key("伊芙")}。`),
    inFight(722, `同样的办法：把伊芙拖到下面的伊芙上，${key("合成")}！`),
    inFight(723, `身边没有能合成的英雄？点击领主${key("堡垒")}，筑起盾墙！`),
    inFight(724, `有${key("护盾")}在，镰刀就伤不到他。`),
    inFight(725, `收割者会削掉英雄的等级，${key("一级的会消失")}。这里少了一位英雄！`),
    inLobby(350, `胜利带来了${key("宝箱")}！点击它看看。`),
    // Below the window, which tells what the chest holds.
    {
      ...inLobby(351, `宝箱要花时间解锁。点击${key("开始解锁")}！`),
      OffsetType: OffsetType.OffsetType_Bottom,
      YOffset: 12,
    },
    inLobby(360, `宝箱解锁了！点击${key("宝箱")}，看看里面有什么。`),
    inLobby(370, `集齐足够的卡牌，英雄就能${key("升级")}，变得更强。`),
    inLobby(371, "点击这名可以升级的英雄。"),
    inLobby(372, `花费金币，点击${key("升级")}！`),
    inLobby(373, `下一场对战在等着你，点击${key("对战")}！`),
    inLobby(420, "打得漂亮！英雄们都想知道你的名字。"),
    inLobby(600, `等级提升了！每升一级，都能得到${key("天赋点")}。`),
    inLobby(601, "每个卡组都有自己的天赋，这里是你现在的卡组。"),
    inLobby(602, `这里能看到你的等级，和还没用掉的${key("天赋点")}。`),
    // Below the talent and what it brings.
    { ...inLobby(603, `点击一项${key("天赋")}，加上第一点！`), YOffset: 480 },
    inLobby(700, `你赢得了奖杯！点击${key("段位徽章")}，看看赛季奖励。`),
    inLobby(701, `你有了新的英雄！点击${key("英雄")}，让他上阵。`),
    // Below the hero's card, also on short screens.
    { ...inLobby(702, "点击这名新英雄。"), YOffset: 320 },
    inLobby(703, `点击${key("上阵")}，把他放进卡组。`),
    inLobby(705, `卡组换好了！回到${key("战斗")}页面。`),
    // Below what the level has brought.
    { ...inLobby(706, "升级以后，别忘了继续收集卡牌！"), YOffset: 250 },
    inLobby(707, `带上新英雄，点击${key("对战")}试试身手吧！`),
  ],
} satisfies Rows;
