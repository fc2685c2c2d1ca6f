/*
 * Builds the boss popup, with two pages in the same space above a fixed row of buttons.
 * `addSummon` makes the page for calling a boss, `addFight` the one for a boss that has been
 * called, which in turn holds a part for the fight and one for the boxes left behind. The helpers
 * return the nodes that `WorldBossView` fills and switches, and the clicks go straight to its
 * methods.
 */
import { fontSizes, palette } from "@/art/style";
import { addNode, addPart, Button, type Node, type NodeOptions, Sprite } from "@/engine";
import {
  amount,
  button,
  caption,
  figure,
  heading,
  headline,
  iconButton,
  inset,
  label,
  picture,
  popup,
  redDot,
  remark,
  row,
  simpleItemPrefab,
  strong,
} from "@/kit";
import { fightCardGroup } from "@/Logic/FightLaunch/fightCardGroup.part";
import { proto } from "@/Protocol/client_protocol";
import { BossBox } from "./BossBox";
import { WorldBossView } from "./WorldBossView";

const { FreeBox, KillBox } = proto.WorldBossBoxType;

/**
 * Common width of the insets; the two boxes side by side add up to it as well.
 */
const WIDTH = 552;
/**
 * Two of these at x -141 and 141 reach from -276 to -6 and from 6 to 276: 552 in all, with a gap
 * of 12.
 */
const BOX = { width: 270, height: 560 } as const;

export default popup(WorldBossView, { title: "世界首领", size: [600, 1000] }, (it, body) => {
  iconButton(body, "UI/help", { x: -246, y: 426, click: () => it.onBtnHelp() });
  // Shared by the three buttons of the bottom row. At 172 wide and 188 apart they leave gaps of
  // 16.
  const ways = { y: -430, width: 172, height: 76, fontSize: 26, color: "blue" } as const;
  const compass = button(body, "首领罗盘", { ...ways, x: -188, click: () => it.onCompass() });
  button(body, "伤害排行", { ...ways, click: () => it.onHurtRank() });
  button(body, "排行奖励", { ...ways, x: 188, click: () => it.onRewardRank() });
  // The results are merged into one object, so a name used by two helpers would silently lose the
  // earlier node.
  return {
    ...addSummon(body, it),
    ...addFight(body, it),
    compassRed: redDot(compass.node, { x: 80, y: 32 }),
  };
});

/**
 * This page starts visible and the other hidden, so it is what shows until the view switches them.
 */
function addSummon(body: Node, it: WorldBossView) {
  const zhaohuan_Node = addNode(body);
  const stage = inset(zhaohuan_Node, { y: 180, width: WIDTH, height: 420 });
  picture(stage, "quality/golden/rays", { width: 380, height: 380, opacity: 90 });
  // Nobody knows yet who will come.
  const shadow = figure(stage, "spine/enemy/101", { y: -60, scale: 1.9, color: "#1f1a4a" });
  // Played in a loop, as the shadow stays for as long as the page does.
  shadow.play("walk_0", true);
  label(stage, { ...headline, text: "?", fontSize: 110, color: palette.highlight });
  label(zhaohuan_Node, { ...heading, text: "- 召 唤 首 领 赢 取 奖 励 -", y: -62 });
  const rewards = inset(zhaohuan_Node, { y: -176, width: WIDTH, height: 166 });
  label(rewards, { ...caption, text: "召唤奖励", y: 60 });
  const summon = button(zhaohuan_Node, "召唤", {
    name: "btnSummon",
    y: -320,
    width: 280,
    height: 100,
    fontSize: fontSizes.title,
    click: () => it.onBtnSummon_open(),
  });
  picture(summon.node, "ItemIcon/boss_summon_ticket", { x: -96, y: 6, width: 60, height: 60 });
  // The reward row is handed over empty, together with a prefab for its items, since the layout
  // doesn't know the rewards.
  return {
    zhaohuan_Node,
    RewardNode: row(rewards, { y: -16, spacing: 20 }),
    simpleItem: simpleItemPrefab({ size: 92, named: false }),
    lbSummonTicket: label(zhaohuan_Node, { ...remark, x: 156, y: -320, align: "left" }),
  };
}

function addFight(body: Node, it: WorldBossView) {
  // Of the two parts inside, the fight starts active and the boxes don't. Showing this node alone
  // therefore shows the fight; for the boxes, both parts have to be switched.
  const tiaozhan_Node = addNode(body, { active: false });
  // Anchored at its right end, so the row grows to the left when the texts get longer and stays
  // within the popup.
  const time = row(tiaozhan_Node, { x: 262, y: 390, anchor: [1, 0.5], spacing: 10 });
  return {
    tiaozhan_Node,
    lb_term: label(tiaozhan_Node, { ...heading, x: -200, y: 390, align: "left" }),
    lbTimeDes: label(time, remark),
    lb_lessTime_boss: label(time, { ...heading, color: palette.highlight }),
    ...addBoss(tiaozhan_Node, it),
    ...addBoxes(tiaozhan_Node, it),
  };
}

function addBoss(parent: Node, it: WorldBossView) {
  const ketiaozhan_Node = addNode(parent);
  const stage = inset(ketiaozhan_Node, { y: 196, width: WIDTH, height: 330 });
  picture(stage, "quality/golden/rays", { x: -130, width: 270, height: 270, opacity: 90 });
  iconButton(stage, "ItemIcon/xz10", {
    x: -230,
    y: 118,
    width: 76,
    height: 76,
    click: () => it.onGetBossBox(),
  });
  // Shared by the description and the summoner's name, so that both begin at the same x, right of
  // the boss.
  const line = { x: 16, align: "left" } as const;
  fightCardGroup(ketiaozhan_Node, { y: -118 });
  const btnChallenge = button(ketiaozhan_Node, "挑战", {
    name: "btnChallenge",
    y: -326,
    width: 280,
    height: 100,
    fontSize: fontSizes.title,
    click: () => it.onBtnTiaozhan(),
  });
  // Anchored at its left end, unlike the time: icon and count grow towards the button from a fixed
  // edge.
  const left = row(ketiaozhan_Node, { x: -262, y: -326, anchor: [0, 0.5], spacing: 6 });
  return {
    ketiaozhan_Node,
    spineNode: addNode(stage, { x: -130, y: -60, scale: 1.5 }),
    spBoss: addNode(stage, { x: 66, y: 104, width: 84, height: 84 }).add(Sprite),
    lblName: label(stage, { ...heading, x: 118, y: 104, align: "left", width: 144, height: 44 }),
    lblDesc: label(stage, { ...line, y: -6, width: 244, height: 124, fontSize: fontSizes.small }),
    lb_summonRole: label(stage, { ...remark, ...line, y: -118, width: 244, height: 34 }),
    btnChallenge,
    icon_tzq: picture(left, "ItemIcon/boss_challenge_ticket", { width: 48, height: 48 }),
    lbFightCount: label(left, { ...amount, fontSize: fontSizes.heading }),
    lbChallengeTicket: label(ketiaozhan_Node, { ...remark, x: 156, y: -326, align: "left" }),
  };
}

function addBoxes(parent: Node, it: WorldBossView) {
  const tiaozhanjieshu_Node = addNode(parent, { active: false });
  label(tiaozhanjieshu_Node, { ...heading, text: "当 前 B O S S 挑 战 结 束", y: 306 });
  // Called once per box while building, it returns the click handler with the type already bound.
  const take = (type: proto.WorldBossBoxType) => () => it.toGetBox(type);
  return {
    tiaozhanjieshu_Node,
    FreeNode: box(tiaozhanjieshu_Node, "掉落宝箱", take(FreeBox), { x: -141, y: -30 }),
    KillNode: box(tiaozhanjieshu_Node, "击杀宝箱", take(KillBox), { x: 141, y: -30 }),
  };
}

/**
 * Makes one box whose whole area is the button. Its state comes later, through `setStatus`.
 */
function box(parent: Node, name: string, take: () => void, place: NodeOptions): BossBox {
  return addPart(parent, BossBox, { ...BOX, ...place }, (_, root) => {
    inset(root, BOX);
    const btnBox = root.add(Button);
    btnBox.onClick = take;
    // `setStatus` makes the button inactive while the box can't be taken. The box should not turn
    // grey then, as it has a faint picture of its own for that state.
    btnBox.greysOut = false;
    const taken = picture(root, "ItemIcon/xz10", { width: 170, height: 170, opacity: 110 });
    // Both the figure and the faint picture start visible; the first `setStatus` leaves one of
    // them. The title is a starting text, which `setCount` replaces with one that includes the
    // number.
    return {
      btnBox,
      boxSpineNode: figure(root, "spine/box/all", { y: -24, scale: 0.56 }),
      boxSpineNode_received: taken.node,
      tz_bxht: label(root, { ...strong, text: name, y: 234 }),
      lbhasDrop: label(root, { ...strong, y: -226 }),
    };
  });
}
